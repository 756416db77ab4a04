#!/usr/bin/env bash
# Names each component that nobody can meet in the game: neither code makes it, nor a template that something leads to.
# Fails if there is one.
set -euo pipefail
cd "$(dirname "$(realpath "$0")")/.."
export LC_ALL=C # in Turkish, [A-Z] lacks a letter

source() { grep -rh --include='*.h' --include='*.cpp' "$@"; }
words='[A-Za-z0-9_-]+'

# Each line is a name, and one that it brings along: the game what its code and tables name, a template its words, a
# class its bases.
{
    {
        source -oP '\b(add|needDrawing|_GetPostEffect)<(\w+::)*\K\w+|\w+(?=::Instance\(\))' engine game server
        source -v '^#include' game server | grep -oE '"[^"]*"' | grep -oE "$words"
        grep -rhoE "$words" --include='*.csv' content/tables
        sed -n '/^ENUM(E_UIType/,/)/p' game/data/Enumerations.h | grep -oE "$words"
        ls content/templates/scenes | sed 's/\.xml//'
    } | sort -u | sed 's/^/game /'
    grep -roE "$words" --include='*.xml' content/templates | sed -E 's/.*\/([^/]+)\.xml:/\1 /' | sort -u
    source -oE '^\s*class \w+ .*: .*\{' engine game | awk '{ for (i = 3; i <= NF; i++) print $2, $i }' | tr -d ',{'
    source -oP '^COMPONENT\(\K\w+' engine game | sed 's/$/ is-component/'
} | awk '
    $2 == "is-component" { components[$1]; next }
    { brings[$1] = brings[$1] " " $2 }
    function className(element,    parts, count, name, i) {
        count = split(element, parts, "-")
        for (i = 1; i <= count; i++) name = name toupper(substr(parts[i], 1, 1)) substr(parts[i], 2)
        return name
    }
    function find(name,    names, i) {
        if (name in found) return
        found[name]
        split(brings[name], names, " ")
        for (i in names) find(names[i])
        if (name ~ /^[a-z]/) find(className(name))
    }
    END {
        find("game")
        for (component in components) if (!(component in found)) {
            print "error: nobody can meet " component " in the game"
            failed = 1
        }
        exit failed
    }'
