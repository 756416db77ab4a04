#!/usr/bin/env bash
# Pictures every screen that the plays reach, in four languages on a wide and a tall display, and tells which texts fit
# badly in any language: build/pictures/sheets/page-*.png.
#   tests/sheets.sh [PART]    only of plays with this in their names, like events/bingo
#   tests/sheets.sh guests [WHAT…]    instead all guests and costumes with that: accessories, a pose, an action
#   tests/sheets.sh icons TABLE       instead all pictures that the table names
set -euo pipefail
cd "$(dirname "$(realpath "$0")")/.."
source tools/setup.sh
setUp fernhollow gallery content
if [[ "${1:-}" == guests || "${1:-}" == icons ]]; then
    name=$(tr ' ' - <<<"$*")
    build/gallery --script /dev/stdin <<END
scene $1
resize 3200 1640 0
type what "${*:2}"
key enter
wait 1
shot $name.png
wait 1
shot $name-later.png
END
    exit
fi
rm -rf build/pictures/sheets
mkdir -p build/pictures/sheets/{wide,tall}

pictureOn() { # NAME SIZE NOTCH PLAY
    local game=fernhollow
    grep -q '^scene ' "$4" && game=gallery
    build/$game --sheets build/pictures/sheets/"$1" --size "$2" --notch "$3" --script "$4" 2>&1 |
        grep -E '\.play:|^warning: [a-z]+(-[A-Za-z]+)?: |^  ' | sed "s|^|$1 $(basename "$4"): |" || true
}
export -f pictureOn
grep -rlE '^shot|^follow .* pictures' tests/plays --include='*.play' | { grep -- "${1:-}" || true; } |
    xargs -P "$(nproc)" -I '{}' bash -c 'pictureOn wide 960x1280 0 {}; pictureOn tall 720x1560 60 {}'
build/gallery --scene sheet-pages --offscreen --size 2160x2048
