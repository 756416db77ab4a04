#!/usr/bin/env bash
# Somebody with three phones pays on all of them, while games are killed, networks end and the island is now that of one
# phone and now that of another. Whatever the order, all that was paid for is there in the end, and there once.
#   random-orders.sh GAME SEED...       # {1..60} take about an hour
set -euo pipefail
game=$1

# pick VARIABLE WORD...; not in a $(…), where RANDOM would begin anew
pick() {
    local -n picked=$1
    shift $((1 + RANDOM % ($# - 1)))
    picked=$1
}

shop='wait 1.2
tap MenuUI/shopBtn
await open ShopUI
wait 0.5
tap item3/buyButton
await open PurchasePopup
wait 0.5'
pay='tap purchaseBtn
await open deviceQuestion
wait 0.5
tap yesBtn
await closed deviceQuestion'

# arrive ISLAND: cloudBtn or localBtn, should both have been played
arrive() {
    printf '%s\n' "account pim" "wait 3" "tapIfShown allButton" "wait 0.5" "tapIfShown $1" "wait 0.5" \
        "tapIfShown _confirmBtn" "wait 1" lobby
}

# act NAME SECONDS: how long the game goes on afterwards
act() {
    local load=$'tap loadBtn\nwait 0.5\ntap _confirmBtn\nwait 1\ntap _confirmBtn\nwait 3\nlobby'
    case $1 in
    pay) printf '%s\n' "$shop" "$pay" ;;
    payOffline) printf '%s\n' "$shop" "service purchase 1" "$pay" "network off" "wait 2" ;;
    payAndLoad)
        printf '%s\n' "$shop" "service purchase 1" "$pay" "network off" "wait 3" "tap ShopUI/close-button" "wait 1.5" \
            "$options" "network on" "wait 0.4" "$load"
        ;;
    load) printf '%s\n' "$options" "$load" ;;
    play) printf '%s\n' "give Ruby 5" "give Deco 5 1" ;;
    signOut)
        printf '%s\n' "$options" "tap logOutButton" "wait 1.5" "tap _confirmBtn" "wait 3" "tapIfShown allButton" lobby \
            "$options" "tap logInButton" "wait 1.5" "tap CommonPopUpUI/_confirmBtn" "wait 3" lobby
        ;;
    wait) echo "$sent" ;;
    esac
    echo "wait $2"
}

round() {
    RANDOM=$1
    . "$(dirname "$0")/phones.sh"
    local phone island name pause end paid=0
    order="$1: an island is begun"
    serve 0
    on Moss <<<"account pim"$'\n'"begin day"$'\n'"wait 1"$'\n'"$sent"
    for step in {1..8}; do
        pick phone Moss Fern Reed
        pick island cloudBtn localBtn
        pick name pay payOffline payAndLoad load play signOut wait
        pick pause 0 0.03 0.3 2 20
        pick end restart kill kill
        order="$1, step $step: $phone $island $name $pause $end"
        on "$phone" "$end" < <(arrive "$island" && act "$name" "$pause")
        if [[ $name = pay* ]]; then paid=$((paid + 1)); fi
    done

    # Each phone may have promised the bonus of a first purchase before it heard of the others.
    local rubies=0
    if ((paid)); then rubies=$((160 * paid + 160))..$((160 * paid + 480)); fi
    for phone in Moss Fern Reed Moss Fern; do
        order="$1: $phone has the island of the others"
        on "$phone" < <(arrive cloudBtn && echo "wait 20"$'\n'"$sent")
    done
    order="$1: what was paid for $paid times is there"
    on Reed < <(arrive cloudBtn && echo "expect saved UserMoney.inappDia $((30 * paid))"$'\n'"expect saved User.inappCash $rubies")
}

for seed in "${@:2}"; do
    (round "$seed")
    echo "$seed: all is there"
done
