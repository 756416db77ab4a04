#!/usr/bin/env bash
# One player has two phones. Whatever the order in which they are played, the island goes on from where it was left last,
# and what was earned or paid is there once.
#   two-phones.sh GAME
set -euo pipefail
game=$1
. "$(dirname "$0")/phones.sh"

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
