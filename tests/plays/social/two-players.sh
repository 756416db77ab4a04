#!/usr/bin/env bash
# Two games on one server find each other, visit and help each other both ways.
#   two-players.sh GAME
#
# Each game plays a script out of a pipe. After a restart it reads the pipe anew, and so waits for what the other has done.
set -euo pipefail
game=$1 folder=$(mktemp -d)
export XDG_DATA_HOME=$folder TMPDIR=$folder
trap 'kill $(jobs -p) 2>/dev/null || true; wait; rm -r "$folder"' EXIT

touch "$folder/server.log"
"$game" --serve 127.0.0.1:0 >"$folder/server.log" &
until address=$(grep -o 'http://.*' "$folder/server.log"); do sleep 0.1; done

arrive='begin day
tap openBtnTr
wait 0.6
tap friendsBtn
await open NickNameUI
wait 0.5
type nickNameInput "NAME"
tap NickNameUI/confirmBtn
await open SocialManageUI
wait 1
key back
wait 2
tap decoBtn
await open DecoModeUI
await closed DecoLoadingUI
wait 1
key back
await closed DecoModeUI
await closed DecoLoadingUI
wait 3
tap funcBtn3
await open HealingPointRecoveryUI
wait 1.2
tap harvestBtn
await open GuidePopUpUI
wait 1
key back
wait 2
restart'
visit='lobby
tap openBtnTr
wait 0.6
tap friendsBtn
await open SocialManageUI
wait 1
type tagInput "TAG"
tap searchBtn
wait 0.5
expect text users/content/0/_nickName FRIEND
tap users/content/0/visitBtn
await open SocialModeUI
await closed SocialLoadingUI
wait 1
tap SocialModeUI/helpBtn
wait 1
shot two-players-NAME.png
key back
await closed SocialModeUI
await closed SocialLoadingUI
restart'
thank='lobby
tap openBtnTr
wait 0.6
tap friendsBtn
await open SocialManageUI
wait 1
tap helpTab
wait 0.6
expect text users/content/0/_nickName FRIEND'

declare -A process=() pipe=() tag=() script=() friend=([Pim]=Ada [Ada]=Pim)

# Goes on with a script, once both games have come to the end of what they had.
go_on() {
    local player to text
    for player in Pim Ada; do
        exec {to}>"$folder/$player" # waits until it is read
        pipe[$player]=$to
        rm "$folder/$player" && mkfifo "$folder/$player"
    done
    for player in Pim Ada; do # none before they have come
        tag[$player]=$(grep -aoP '"UserTag":"\K\w+' "${TMPDIR:-/tmp}/fernhollow-${process[$player]}/saved.db" 2>/dev/null | tail -1) || true
    done
    for player in Pim Ada; do
        text=${1//NAME/$player}
        text=${text//TAG/${tag[${friend[$player]}]}}
        script[$player]+=${text//FRIEND/${friend[$player]}}$'\n'
        echo "${script[$player]}" >&"${pipe[$player]}"
        eval "exec ${pipe[$player]}>&-"
    done
}

for player in Pim Ada; do
    mkfifo "$folder/$player"
    "$game" --server "$address" --script "$folder/$player" &
    process[$player]=$!
done
go_on "$arrive"
go_on "$visit"
go_on "$thank"
for player in Pim Ada; do wait "${process[$player]}"; done
