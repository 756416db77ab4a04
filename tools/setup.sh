# What ./play and ./test share. Sourced in the project's folder.

# The Debian packages of packages.txt that this machine lacks. A command of the same name will do, too.
missingPackages() {
    comm -23 <(grep -v -e '^#' -e '^@' -e '^$' packages.txt | sort) \
             <(dpkg-query --show --showformat '${db:Status-Abbrev}${Package}\n' | sed -n 's/^ii //p' | sort) |
        while read -r package; do command -v "$package" >/dev/null || echo "$package"; done
}

installPackages() {
    local packages asRoot=()
    mapfile -t packages < <(missingPackages)
    [ ${#packages[@]} -eq 0 ] && return
    [ "$(id -u)" -eq 0 ] || asRoot=(sudo)
    echo "Installing ${packages[*]}"
    "${asRoot[@]}" apt-get update -qq
    "${asRoot[@]}" env DEBIAN_FRONTEND=noninteractive apt-get install -qq --no-install-recommends "${packages[@]}"
}

# Builds the targets given. Silent when there is nothing to do.
setUp() {
    installPackages
    if [ ! -f build/build.ninja ]; then
        echo "Building; the first time this takes some minutes."
        cmake --preset release --log-level=WARNING
    fi
    ninja -C build --quiet "$@"
}
