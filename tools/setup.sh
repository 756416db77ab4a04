# What ./play and ./test share. Sourced in the project's folder.

# What packages.txt lists for Debian and this machine lacks. A command of the first name will do, too.
missingPackages() {
    dpkg-query --show --showformat '${db:Status-Abbrev} ${Package} ${Version}\n' | awk '
        function number(version) { sub(/^[0-9]+:/, "", version); return version + 0 }
        NR == FNR { if ($1 ~ /^.i/) installed[$2] = $3; next }
        /^[a-z]/ {
            for (i = 1; i <= NF; i++) if ($i in installed && number(installed[$i]) >= number($(i + 2))) next
            print
        }' - packages.txt |
        while read -r name others; do command -v "$name" >/dev/null || echo "$name $others"; done
}

installPackages() {
    local packages asRoot=(sudo bash -c)
    if ! command -v apt-get >/dev/null; then
        trap '(($?)) && echo "There is no apt-get here: install what packages.txt lists, then try again."' EXIT
        return
    fi
    packages=$(missingPackages | paste --serial --delimiters=,)
    [ -z "$packages" ] && return
    echo "Installing $packages"
    if [ "$(id -u)" -eq 0 ]; then
        asRoot=(bash -c)
    elif ! command -v sudo >/dev/null; then # as Debian leaves it where root has a password
        echo "This takes the password of root."
        asRoot=(su --login --command)
    fi
    # Another installation may be under way, as on machines that have just started. Nothing is removed: other work may
    # count on it.
    "${asRoot[@]}" "for _ in 1 2 3 4 5 6; do apt-get update -qq && break; sleep 10; done
        DEBIAN_FRONTEND=noninteractive apt-get satisfy -qq --no-install-recommends --no-remove \\
            -o DPkg::Lock::Timeout=600 '$packages' </dev/null" && return
    echo "Should packages of yours be in the way, this names them and asks before it removes any. As root:"
    echo "apt-get satisfy --no-install-recommends '$packages'"
    return 1
}

# Builds the targets given, after whoever builds here already. Silent when there is nothing to do.
setUp() {
    mkdir -p build
    (
        flock --nonblock 9 || { echo "Waiting for the build that is under way here."; flock 9; }
        installPackages
        # A build folder that was moved here, whose first setting up failed or whose compiler is gone, is of no use.
        if [ ! -f build/build.ninja ] || ! grep -qxF "CMAKE_HOME_DIRECTORY:INTERNAL=$PWD" build/CMakeCache.txt ||
            [ ! -x "$(sed -n 's/^CMAKE_CXX_COMPILER:.*=//p' build/CMakeCache.txt)" ]; then
            echo "Building; the first time this takes some minutes."
            # What was cloned before the clock was set right would never be up to date.
            find . -path ./.git -prune -o -newermt now -exec touch {} +
            cmake --fresh --preset release --log-level=WARNING
            ninja -C build "$@" # shows how far it is
        fi
        ninja -C build "$@" | sed --unbuffered '/Entering directory\|Re-checking globbed\|no work to do/d'
    ) 9>build/.lock
}
