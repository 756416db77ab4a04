#!/usr/bin/env bash
# Random play, up to four hours with each seed: players of all stages in the lobby, the events and other screens, while the
# network, the server and the clock play tricks on them and the game ends at any moment. Ends with what failed.
#   tests/monkey.sh HOURS [FIRST SEED] [GAME]
set -euo pipefail
cd "$(dirname "$0")/.."
hours=$1 first=${2:-1}
export game=${3:-build/fernhollow} each=$((hours < 4 ? hours : 4))
export GALLIUM_NOOP=1 # nobody looks, so the driver draws nothing
export SDL_NO_SIGNAL_HANDLERS=1 MALLOC_PERTURB_=165 # the games end with this, and what is used after its end is seen

# Writes the command with one of the words. No $(…) may use RANDOM: it would begin anew there, and no seed could be replayed.
choose() {
    local command=$1
    shift $((1 + RANDOM % ($# - 1)))
    echo "$command $1"
}

openEvent() {
    local events buttons=(mainEvent1 mainEvent2 seasonEvent mainEvent3) event button item
    mapfile -t events < <(tail -n +2 content/tables/EventData.csv)
    IFS=, read -r event button _ <<<"${events[RANDOM % ${#events[@]}]}"
    echo "event $event"
    for item in $(grep -oE "^90$(printf %02d "$event")." content/tables/EventMaterialData.csv); do echo "give Item $item 100"; done
    echo "tapIfShown ${buttons[button]}/eventBtn" # there are none for who has deleted the account and begins anew
}

# The switch for it counts from the next start on.
banner() { ((RANDOM % 2)) || echo 'server remote_config {"config_ver":"1.0.0","isOnBanner":true}'; }

mischief() {
    local api
    case $((RANDOM % 7)) in
    0) printf '%s\n' "network off" "monkey 60" "network on" ;;
    1) choose away 5 700 4000 100000 ;;
    2) echo "clock 86400" ;;
    3) printf '%s\n' "slow 3 25" "monkey 300" "slow 0 0" "wait 30" ;; # which is as long as an answer may take
    4) for _ in {1..20}; do echo "monkey 4" && choose away 5 900; done ;; # in the middle of everything
    *)
        for api in $(grep -oP '"\K[\w/]+(?=")' game/net/ServerAPI.h); do
            ((RANDOM % 2)) || choose "server $api" 1234 empty half garbage broken cut
        done
        ;;
    esac
}

# Through some screens and home again, while something changes behind them.
roam() {
    echo "monkey $((3 + RANDOM % 10))"
    case $((RANDOM % 8)) in
    0) choose away 5 70 1300 ;;
    1) echo "clock 86400" ;;
    2) printf '%s\n' "network off" "monkey 5" "network on" ;;
    3) printf '%s\n' "resize 960 1280" "monkey 5" "resize 720 1560" ;;
    4) choose open ReviewPopupUI TreasureUI MailBoxUI ;;
    5) openEvent ;;
    esac
    printf '%s\n' "monkey $((2 + RANDOM % 6))" home
}

arrive() {
    case $((RANDOM % 3)) in
    0) openEvent ;;
    1) choose open ShopUI QuestUI MiniGameManagerUI InventoryUI TravelerUI TravelerBookUI WardrobeUI MailBoxUI \
        SocialManageUI DreamPictureUI CraftUI OptionUI HealingPointRecoveryUI ChangeProfileImageUI TreasureUI ReviewPopupUI ;;
    esac
}

write() {
    RANDOM=$1
    local start=lobby half
    banner
    if ((RANDOM % 5)); then
        choose begin camp day week month
        echo "give Ruby 3000"
    else
        start=tutorial
        echo tutorial
    fi
    for ((half = 0; half < 2 * each; half++)); do
        choose frames 10 10 10 10 60
        choose stutter 0 0.02
        [ $start = tutorial ] || arrive
        printf '%s\n' "monkey 300" home
        for _ in {1..5}; do mischief && printf '%s\n' "monkey 300" home; done
        for _ in {1..20}; do [ $start = tutorial ] || roam; done
        printf '%s\n' census "expect under 400" # of which a driver that draws nothing takes half
        ((RANDOM % 2)) && echo restart || echo kill
        banner
        echo $start
    done
}

play() {
    local file=build/monkey/$1
    write "$1" >"$file.play"
    "$game" --seed "$1" --script "$file.play" &>"$file.log" && return
    printf '\ntests/monkey.sh %s %s:\n' "$each" "$1"
    grep -aE -A 14 'error: |\.play:[0-9]+: ' "$file.log" || tail "$file.log"
    return 1
}

mkdir -p build/monkey
export -f banner choose openEvent mischief arrive write play
seq "$first" $((first + (hours + each - 1) / each - 1)) | xargs -P "${JOBS:-$(nproc)}" -I SEED nice bash -c 'play SEED'
