#!/usr/bin/env bash
# An hour of random play with each seed: players of all stages in the lobby, the events and other screens, while the network,
# the server and the clock play tricks on them and the game ends at any moment. Ends with what failed.
#   tests/monkey.sh HOURS [FIRST SEED] [GAME]
set -euo pipefail
cd "$(dirname "$0")/.."
hours=$1 first=${2:-1}
export game=${3:-build/fernhollow}
export SDL_NO_SIGNAL_HANDLERS=1 MALLOC_PERTURB_=165 # the games end with this, and what is used after its end is seen

pick() { shift $((RANDOM % $#)) && echo "$1"; }

openEvent() {
    local events buttons=(mainEvent1 mainEvent2 seasonEvent mainEvent3) event button item
    mapfile -t events < <(tail -n +2 content/tables/EventData.csv)
    IFS=, read -r event button _ <<<"$(pick "${events[@]}")"
    echo "event $event"
    for item in $(grep -oE "^90$(printf %02d "$event")." content/tables/EventMaterialData.csv); do echo "give Item $item 100"; done
    echo "tap ${buttons[button]}/eventBtn"
}

mischief() {
    local api
    case $((RANDOM % 5)) in
    0) printf '%s\n' "network off" "monkey 60" "network on" ;;
    1) echo "away $(pick 5 700 4000 100000)" ;;
    2) echo "clock 86400" ;;
    *)
        for api in $(grep -oP '"\K[\w/]+(?=")' game/net/ServerAPI.h); do
            ((RANDOM % 2)) || echo "server $api $(pick 1234 empty half garbage broken cut)"
        done
        ;;
    esac
}

write() {
    RANDOM=$1
    local arrive=lobby
    case $((RANDOM % 5)) in
    0) arrive=tutorial && echo tutorial ;;
    *) echo "begin $(pick camp day week month)" && echo "give Ruby 3000" ;;
    esac
    for _ in {1..3}; do
        echo "frames $(pick 10 10 10 10 60)"
        [ $arrive = tutorial ] || case $((RANDOM % 3)) in
        0) openEvent ;;
        1) echo "open $(pick ShopUI QuestUI MiniGameManagerUI InventoryUI TravelerUI TravelerBookUI WardrobeUI MailBoxUI SocialManageUI DreamPictureUI CraftUI)" ;;
        esac
        echo "monkey 300"
        for _ in {1..3}; do mischief && echo "monkey 300"; done
        pick restart kill
        echo $arrive
    done
}

play() {
    local file=build/monkey/$1
    write "$1" >"$file.play"
    "$game" --seed "$1" --script "$file.play" &>"$file.log" && return
    printf '\ntests/monkey.sh 1 %s:\n' "$1"
    grep -aE -A 14 'error: |\.play:[0-9]+: ' "$file.log" || tail "$file.log"
    return 1
}

mkdir -p build/monkey
export -f pick openEvent mischief write play
seq "$first" $((first + hours - 1)) | xargs -P "${JOBS:-$(nproc)}" -I SEED nice bash -c 'play SEED'
