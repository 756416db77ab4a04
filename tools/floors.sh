#!/usr/bin/env bash
# Names each include by which a header leads up out of a lower floor of the game, or any file out of the engine, and
# fails if there is one. game/README.md shows the floors.
set -euo pipefail
cd "$(dirname "$0")/.."
grep -rn --include='*.h' --include='*.cpp' '^#include "' engine game | awk -F'"' '
    function floorOf(path) {
        if (path ~ /^engine\//) return 0
        if (path ~ /^game\/(framework\/|data\/|Engine\.h|Version\.h)/) return 1
        if (path ~ /^game\/(state|net|platform)\//) return 2
        if (path ~ /^game\/(ui|camera)\//) return 3
        return 4
    }
    /^game.*\.cpp:/ { next }
    floorOf($2) > floorOf($1) {
        sub(/:#include $/, "", $1)
        print $1 ": error: the include of " $2 " leads up; game/README.md says what to do"
        found = 1
    }
    END { exit found }'
