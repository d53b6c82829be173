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
        as_root=
        if [ "$(id -u)" != 0 ]; then as_root=sudo; fi
        # A fresh machine may be updating itself. apt waits for the packages when told to, but never for their lists.
        while true; do
            said=$($as_root env LC_ALL=C apt-get update -q 2>&1) || true
            echo "$said" >&2
            case $said in *"Could not get lock"*) sleep 5 ;; *) break ;; esac
        done
        # shellcheck disable=SC2086
        $as_root env DEBIAN_FRONTEND=noninteractive apt-get install -y -q --no-install-recommends \
            -o DPkg::Lock::Timeout=300 $missing >&2 || exit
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
