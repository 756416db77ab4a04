#!/usr/bin/env bash
# One player has two phones. Whatever the order in which they are played, the island goes on from where it was left last,
# and what was earned or paid is there once.
#   two-phones.sh GAME
#
# Each phone is a game that plays a script out of a pipe. After a restart it reads the pipe anew: so it lies on the table
# until its turn comes, and its files can be copied.
set -euo pipefail
game=$1 folder=$(mktemp -d)
export XDG_DATA_HOME=$folder
trap 'kill $(jobs -p) 2>/dev/null || true; rm -r "$folder"' EXIT

# serve SECONDS: the server's clock is wrong by so many
serve() {
    if [ "${server:-}" ]; then kill "$server" && wait "$server" || true; fi
    : >"$folder/server.log"
    "$game" --serve "127.0.0.1:${port:-0}" --now $(($(date +%s) + $1)) >"$folder/server.log" &
    server=$!
    until address=$(grep -o 'http://.*' "$folder/server.log"); do sleep 0.1; done
    port=${address##*:}
}

declare -A process=() script=()
files() { echo "${TMPDIR:-/tmp}/fernhollow-${process[$1]}"; }
starts() { tr '\0' '\n' 2>/dev/null <"/proc/${process[$1]}/cmdline" | grep -c -- --from || true; }

# turn PHONE: plays what its script has grown by, until the phone starts again
turn() {
    local phone=$1 before
    if [ ! "${process[$phone]:-}" ]; then
        mkfifo "$folder/$phone"
        "$game" --server "$address" --script "$folder/$phone" &
        process[$phone]=$!
    fi
    before=$(starts "$phone")
    echo "${script[$phone]}" >"$folder/$phone"
    until (($(starts "$phone") > before)) || fails "$phone"; do sleep 0.1; done
    if fails "$phone"; then
        echo "$order: that failed on $phone" >&2
        exit 1
    fi
}
fails() { ! kill -0 "${process[$1]}" 2>/dev/null; }

# on PHONE < SCRIPT
on() {
    local line
    while read -r line; do
        script[$1]+=$line$'\n'
        if [[ $line = restart || $line = kill ]]; then turn "$1"; fi
    done < <(cat && echo restart)
}

options=$'tap openBtnTr\nwait 0.4\ntap optionBtn\nwait 0.8\ntap serviceTab\nwait 0.3'
sent=$'away 3600\nlobby\nwait 1' # the game starts over, and the server gets all that was played before
take() { echo $'await open LoadServerDataPopupUI\nwait 0.3\ntap '"$1"$'\nwait 0.5\ntap _confirmBtn\nlobby'; }

serve 0
order='Moss is played first'
on Moss <<<"account pim
begin day
restart
change User.freeCash 0
lobby
give Ruby 10
$sent
expect saved User.freeCash 10"

order='Fern is new, and has the island without a question'
on Fern <<<"account pim
lobby
expect saved User.user_idx 1
expect saved User.freeCash 10
give Ruby 5
give Deco 5 2
$sent"

order='Moss finds that Fern has gone on'
on Moss <<<"$(take cloudBtn)
expect saved User.freeCash 15
open MailBoxUI
wait 2
tap mails/mailText
wait 0.5
key back
wait 2
expect saved User.freeCash 35
key back
wait 1
$sent"

order='Moss is played without a network, and killed: its own island needs no question'
on Moss <<<"lobby
network off
give Ruby 7
wait 1
kill
await open TitleUI
expect closed LoadServerDataPopupUI
lobby
wait 2
expect saved User.freeCash 42"

order='The letter that Moss has taken pays nothing on Fern'
on Fern <<<"$(take cloudBtn)
expect saved User.freeCash 42
open MailBoxUI
wait 2
expect open mails/disableRewardObj
expect saved User.freeCash 42
key back
wait 1
$sent"

order='Fern is restored from a backup'
cp -r "$(files Fern)" "$folder/backup"
on Fern <<<"lobby
give Ruby 8
$sent"
rm -r "$(files Fern)" && cp -r "$folder/backup" "$(files Fern)"
on Fern <<<"$(take cloudBtn)
expect saved User.freeCash 50
wait 1.2
tap MenuUI/shopBtn
await open ShopUI
wait 0.5
tap item3/buyButton
await open PurchasePopup
wait 0.5
tap purchaseBtn
wait 1.5
tap yesBtn
wait 2
expect saved User.inappCash 320
expect saved UserMoney.inappDia 30"

order='Moss keeps its own island, the letter that came with it, and what was paid for on Fern'
on Moss <<<"$(take localBtn)
wait 2
expect saved User.freeCash 42
expect saved User.inappCash 320
expect saved UserMoney.inappDia 30
open MailBoxUI
wait 2
expect saved User.freeCash 42"

order='Who signs out and in again has all of it'
on Moss <<<"lobby
give Ruby 1
$options
tap logOutButton
wait 2
tap _confirmBtn
wait 2
tap allButton
lobby
expect saved User.user_idx 2
expect saved User.freeCash 0
$options
tap logInButton
wait 1.5
tap CommonPopUpUI/_confirmBtn
wait 3
lobby
expect saved User.user_idx 1
expect saved User.freeCash 43
wait 2"

order='For one evening the clock of the server is a month ahead'
serve 2592000
on Fern <<<"$(take cloudBtn)
expect saved User.freeCash 43..48
give Ruby 100
$sent"
serve 0
on Fern <<<"await open TitleUI
expect closed LoadServerDataPopupUI
lobby
expect saved User.freeCash 143..148"
on Moss <<<"$(take cloudBtn)
expect saved User.freeCash 143..148"
