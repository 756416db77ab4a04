#!/usr/bin/env bash
# Names each include by which a header leads up, or any file out of the engine, each body in a file where nobody looks
# for it, and each file that a comment or page leads to in vain. Fails if there is one. game/README.md tells of the
# first two.
set -euo pipefail
cd "$(dirname "$(realpath "$0")")/.."
export LC_ALL=C # in Turkish, [A-Z] lacks a letter

# Bodies stand beside a header of their file's name, or else in a file that is called as what they belong to.
strays=$(find game -name '*.cpp' | while read -r file; do
    name=${file##*/} name=${name%%.*}
    [ -f "${file%/*}/$name.h" ] ||
        grep -HnE '^[A-Za-z][^;{}()=]*[A-Za-z0-9]::~?[A-Za-z0-9_]+\(' "$file" | grep -vE "[ &*:]$name::" |
        sed -E 's/^([^:]+:[0-9]+:).*/\1 error: this belongs beside the header of its class/' || true
done)
[ -z "$strays" ] || { echo "$strays"; exit 1; }

sources=$(find engine game server tests tools -name '*.cpp' -printf '%f\n' -o -name '*.h' -printf '%f\n')
lost=$(grep -rnE --include='*.md' --include='*.h' --include='*.cpp' --include='*.xml' '(//|<!--|`).*\.(cpp|h)\b' \
    README.md engine game server content tests tools |
    while IFS=: read -r file line text; do
        for name in $(grep -oE '[A-Za-z0-9_.]+\.(cpp|h)\b' <<<"$text"); do
            grep -qxF "$name" <<<"$sources" || echo "$file:$line: error: there is no $name"
        done
    done)
[ -z "$lost" ] || { echo "$lost"; exit 1; }

# From the ground up; those in one line may know each other.
floors='engine
framework data Engine.h Version.h
state net platform
ui camera
scenery
lobby
rewards
travelers
actors
items
quests
social
events
economy
deco
shop
minigames
tutorial
account
shell desktop developer Options.h'
grep -rn --include='*.h' --include='*.cpp' '^#include "' engine game | awk -F'"' -v floors="$floors" '
    BEGIN {
        count = split(floors, lines, "\n")
        for (i = 1; i <= count; i++) {
            split(lines[i], names, " ")
            for (n in names) floorOf[names[n]] = i
        }
    }
    function height(path) {
        sub(/^game\//, "", path)
        sub(/\/.*/, "", path)
        return floorOf[path]
    }
    /^game.*\.cpp:/ { next }
    { sub(/:#include $/, "", $1); file = $1; sub(/:.*/, "", file) }
    height($2) > height(file) || !height(file) {
        print $1 ": error: the include of " $2 " leads up; game/README.md tells of the floors"
        found = 1
    }
    END { exit found }'
