# For scripts that write plays by chance. Sourced in the project's folder; `game` is the program that plays them. Where
# it is empty, that of this folder does, built anew with what has changed.
if [ -z "$game" ]; then
    source tools/setup.sh
    setUp fernhollow content
    game=build/fernhollow
fi

# Writes the command with one of the words. No $(…) may use RANDOM: it would begin anew there, and no seed could be replayed.
choose() {
    local command=$1
    shift $((1 + RANDOM % ($# - 1)))
    echo "$command $1"
}

# openEvent [ID], with enough of what its game takes
openEvent() {
    local events buttons=(mainEvent1 mainEvent2 seasonEvent mainEvent3) event button item
    mapfile -t events < <(grep "^${1:-[0-9]*}," content/tables/EventData.csv)
    IFS=, read -r event button _ <<<"${events[RANDOM % ${#events[@]}]}"
    echo "event $event"
    for item in $(grep -oE "^90$(printf %02d "$event")." content/tables/EventMaterialData.csv); do echo "give Item $item 100"; done
    echo "tapIfShown ${buttons[button]}/eventBtn" # there are none for who has deleted the account and begins anew
}

play() {
    local seed=${1##*[!0-9]}
    "$game" --seed "$seed" --script "$1.play" &>"$1.log" && return
    printf '\n%s --seed %s --script %s.play\n' "$game" "$seed" "$1"
    grep -aE -A 14 'error: |\.play:[0-9]+: ' "$1.log" || tail "$1.log"
    return 1
}

# playAll FOLDER NAME...: of what `write NAME` says, several at a time. Their seeds are the numbers at the end of the
# names. Tells what failed.
playAll() {
    local folder=$1 name
    shift
    mkdir -p "$folder"
    for name; do
        RANDOM=${name##*[!0-9]}
        write "$name" >"$folder/$name.play"
    done
    export LP_NO_RAST=1 # nobody looks, so the driver of machines without a graphics card draws nothing
    export MALLOC_PERTURB_=165 # what is used after its end is seen
    export game
    export -f play
    printf "$folder/%s\n" "$@" | xargs -P "${JOBS:-$(nproc)}" -I PLAY nice bash -c 'play PLAY'
}
