# Sourced by ./play, ./check and ./bench: installs what is missing from packages.txt, once. Whoever needs more than the
# game does, such as the fuzzer, names a list of its own.
set -eu
cd "$(dirname "$0")"

missing_packages() { # LIST
    sed 's/#.*//' "$1" | tr -s ' \n' '\n' | while read -r package; do
        [ -z "$package" ] && continue
        case "$(dpkg-query -W -f='${Status}' "$package" 2>/dev/null)" in
        *" installed") ;;
        *) printf '%s ' "$package" ;;
        esac
    done
}

set_up() { # [LIST]
    list=${1:-packages.txt}
    # Asking for each package takes a moment, so a complete answer is remembered until the list changes.
    stamp=build/${list%.txt}.checked
    if [ -e "$stamp" ] && cmp -s "$list" "$stamp"; then return; fi
    missing=
    if command -v dpkg-query >/dev/null && command -v apt-get >/dev/null; then
        missing=$(missing_packages "$list")
    else
        echo "If the build misses something, install what these packages hold:" >&2
        sed 's/#.*//' "$list" | tr -s '\n' ' ' >&2
        echo >&2
    fi
    if [ -n "$missing" ]; then
        echo "Installing: $missing" >&2
        install="sh cmake/install.sh $missing"
        # shellcheck disable=SC2086
        if [ "$(id -u)" = 0 ]; then
            $install
        elif command -v sudo >/dev/null && sudo true; then
            sudo $install
        else # whoever gave root a password when Debian was installed
            echo "Root's password, please." >&2
            su -c "$install"
        fi >&2 || exit
    fi
    mkdir -p "$(dirname "$stamp")"
    cp "$list" "$stamp"
}

# Configures a preset the first time and builds the targets named, or everything.
build() {
    preset=$1
    shift
    if [ ! -e "build/$preset/build.ninja" ]; then
        # The next try looks for the packages again.
        cmake --preset "$preset" >/dev/null || { rm -f build/*.checked; exit 1; }
    fi
    if [ $# -gt 0 ]; then set -- --target "$@"; fi
    cmake --build --preset "$preset" "$@"
}
