#!/usr/bin/env bash
# Whatever is under way, and whatever comes in between: each screen, each event, each thing begun by touch and each tap of
# the lessons meets all that can change behind it, and often something else in the same minute. Then the way leads home by
# touch alone, where nothing may be left behind. Ends with what failed.
#   tests/interruptions.sh SEED [COUNT] [GAME]     # that many of the plays, or all
set -euo pipefail
cd "$(dirname "$(realpath "$0")")/.."
seed=$1 count=${2:-all} game=${3:-}
source tests/machines.sh

screens=(AchievementUI AttendanceUI BannerUI BeginnerQuestUI ChangeProfileImageUI CraftUI DreamPictureUI InventoryUI
    MailBoxUI MiniGameCardMatchUI MiniGameDarkUI MiniGameFishUI MiniGameManagerUI MiniGamePuddingUI
    MiniGameShootingStarUI MoneyRewardUI_GiftGold MoveDataReadyPopupUI MoveDataDoPopupUI NickNameUI OptionUI
    PersonalPuzzleEventListUI PictureUI QuestUI ShopUI SocialManageUI TravelerBookUI TravelerInviteUI TravelerUI
    TreasureUI WardrobeUI)
deeds=(arrival boost boxes camp closeView decorate invite photo place purchase visit)
events=($(grep -oE '^[0-9]+' content/tables/EventData.csv))
lessons=(firstLessons laterLessons islandLessons)

# Lessons do without the last two.
changes=("open ReviewPopupUI" "away 5" "away 1200" "away 7200; AGAIN" "clock 86400" "clock 1209600" "restart; AGAIN"
    "kill; AGAIN" "network off; wait 3; network on" "network off; away 5; wait 2; network on"
    "slow 3 9; wait 5; slow 0 0" "resize 960 1280; wait 1; resize 720 1560" "resize 1280 720; wait 1; resize 720 1280"
    "weather Rain" "open TreasureUI" "give InviteTraveler 10012 1")
sale='{"start_date":"2026-01-05","end_date":"2026-01-06T08:00:00","ruby_sale_per":50,"package_sale_per":0,"package_sale_id":0}'

lines() { echo "${1//; /$'\n'}"; }
# change NUMBER WAY: that leads back into the game, should it have ended
change() { lines "${changes[$1]/AGAIN/$2}"; }

beginDeed() {
    case $1 in
    arrival) lines "give InviteTraveler 100$((10 + RANDOM % 3)) 1; wait 4" ;;
    boost) lines "open ShopUI; wait 1; tapIfShown item13/buyButton; wait 1; tapIfShown adOffer/adBtn" ;;
    boxes) lines "shortcut OpenMaterialBox; await open ShopUI; wait 1.5; tap item204/multiButton" ;;
    camp) lines "tap baseCampBtn; wait 1.5; tapIfShown levelUpBtn" ;;
    closeView) lines "open TravelerBookUI; wait 1; tap travelers/card1" ;;
    decorate) lines "tap decoBtn; await open DecoModeUI" ;;
    invite) lines "shortcut TravelerInvitation; await open TravelerUI; wait 1.2; tapIfShown randomTicket" ;;
    photo) lines "shortcut SharePicture; await open PictureUI; wait 2; tap 360 90" ;;
    place) lines "shortcut TravelAreaOpen 19; wait 2; tapIfShown TravelAreaOpenPopupUI/rubyBtn" ;;
    purchase) lines "tap MenuUI/shopBtn; await open ShopUI; wait 0.5; tap item3/buyButton; await open PurchasePopup; wait 0.5; tap purchaseBtn" ;;
    visit) lines "tap openBtnTr; wait 0.6; tap friendsBtn; await open SocialManageUI; wait 1; tap users/content/0/visitBtn" ;;
    *UI*) echo "open $1" ;;
    *) openEvent "$1" ;;
    esac
}

interruptScreen() {
    local order=() i
    for ((i = 0; i < ${#changes[@]}; i++)); do # a shuffle
        order[i]=$i
        local other=$((RANDOM % (i + 1)))
        order[i]=${order[other]} order[other]=$i
    done
    printf '%s\n' "begin month" restart "server login {\"sale_event\":$sale}" lobby "give Ruby 3000" # until midnight
    [ "$1" != visit ] || lines 'tap openBtnTr; wait 0.6; tap friendsBtn; await open NickNameUI; wait 0.5; type nickNameInput "Pim"; tap NickNameUI/confirmBtn; wait 1; home; lobby'
    for i in "${order[@]}"; do
        beginDeed "$1"
        choose frames 12 60
        choose wait 0.1 0.5 1.5 3
        ((RANDOM % 2)) || [ "$1" = OptionUI ] || echo "monkey 2" # who might sign out there, and leave no world to change
        change "$i" lobby
        ((RANDOM % 2)) || { choose wait 0.2 1 4 && change $((RANDOM % ${#changes[@]})) lobby; }
        choose wait 0.3 2
        printf '%s\n' home "frames 60" lobby # where a popup may still come
    done
}

# interruptLesson PAGE TAPS: another change after each
interruptLesson() {
    local tap first=$RANDOM possible=$((${#changes[@]} - 2))
    for ((tap = 0; tap < $2; tap++)); do
        echo "follow $1 1"
        choose wait 0.1 0.6 2
        change $(((first + tap) % possible)) $'tutorial\nwait 5'
        [ "$1" != 26 ] || lines "wait 5; home; wait 1; tap 660 300; wait 3" # "Decorate", where these lessons take place
    done
    echo "follow $1"
}

write() {
    local page claim=$'lobby\nawait open _doneBtn\nwait 1.5\ntap _doneBtn'
    case $1 in
    firstLessons*) echo tutorial && interruptLesson 8 34 && echo "follow 17" ;;
    laterLessons*)
        printf '%s\n' tutorial "begin camp"
        for page in 9 12 13 15 16; do
            interruptLesson $page 5
            [ $page = 16 ] || echo "$claim"
        done
        ;;
    islandLessons*) lines "begin camp; restart; change BaseCamp.envLevel 7; tutorial" && interruptLesson 26 20 ;;
    *) interruptScreen "${1%.*}" ;;
    esac
    echo home
}

plays=()
for name in "${screens[@]}" "${deeds[@]}" "${events[@]}" "${lessons[@]}"; do plays+=("$name.$seed"); done
RANDOM=$seed
while [ "$count" != all ] && ((${#plays[@]} > count)); do
    unset "plays[RANDOM % ${#plays[@]}]" && plays=("${plays[@]}")
done
playAll build/interruptions "${plays[@]}"
