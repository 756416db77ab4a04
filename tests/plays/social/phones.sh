# Games that play scripts out of pipes, one for each phone, and their server. Sourced with game=PROGRAM.
#
# After a restart a game reads its pipe anew: so the phone lies on the table until its turn comes, and its files can be
# copied.
folder=$(mktemp -d)
export XDG_DATA_HOME=$folder TMPDIR=$folder
trap 'kill $(jobs -p) 2>/dev/null || true; wait; rm -r "$folder"' EXIT

# serve SECONDS: the server's clock is wrong by so many
serve() {
    if [ "${server:-}" ] && ! { kill "$server" && wait "$server" && [ ! -e "$folder/Fernhollow/server.db-wal" ]; }; then
        echo "the server has not ended in order, which leaves one whole file" >&2
        exit 1
    fi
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

# on PHONE [kill] < SCRIPT
on() {
    local line
    while read -r line; do
        script[$1]+=$line$'\n'
        if [[ $line = restart || $line = kill ]]; then turn "$1"; fi
    done < <(cat && echo "${2:-restart}")
}

options=$'tap openBtnTr\nwait 0.4\ntap optionBtn\nwait 0.8\ntap serviceTab\nwait 0.3'
sent=$'away 3600\nlobby\nwait 1' # the game starts over, and the server gets all that was played before
take() { echo $'await open LoadServerDataPopupUI\nwait 0.3\ntap '"$1"$'\nwait 0.5\ntap _confirmBtn\nlobby'; }
