#!/usr/bin/env bash
# Random play, up to four hours with each seed: players of all stages in the lobby, the events and other screens, while the
# network, the server and the clock play tricks on them and the game ends at any moment. Ends with what failed.
#   tests/monkey.sh HOURS [FIRST SEED] [GAME]
set -euo pipefail
cd "$(dirname "$(realpath "$0")")/.."
hours=$1 first=${2:-1}
game=${3:-} each=$((hours < 4 ? hours : 4))
source tests/machines.sh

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
    *) # an answer that is lost three times stays lost, though the server has done what was asked
        for api in $(grep -oP '"\K[\w/]+(?=")' game/net/ServerAPI.h); do
            ((RANDOM % 2)) || choose "server $api" 1234 empty half "half half half" garbage broken cut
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

playAll build/monkey $(seq "$first" $((first + (hours + each - 1) / each - 1)))
