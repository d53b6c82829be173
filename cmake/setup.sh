# Sourced by ./play, ./check and ./bench: installs what is missing from packages.txt, once. Whoever needs more than the
# game does, such as the fuzzer, names a list of its own.
set -eu
cd -P "$(dirname "$0")"

missing_packages() { # LIST
    sed 's/#.*//' "$1" | tr -s ' \n' '\n' | while read -r package; do
        [ -z "$package" ] && continue
        case "$(dpkg-query -W -f='${Status}' "$package" 2>/dev/null)" in
        *" installed") ;;
        *) printf '%s ' "$package" ;;
        esac
    done
}

# Asking for each package takes a moment, so an answer is remembered until the list or the system's packages change.
answer_for() { # LIST
    cat "$1"
    cksum /var/lib/dpkg/status 2>/dev/null || true
}
remember() { # LIST
    mkdir -p "$(dirname "build/$1")"
    rm -f "build/${1%.txt}.checked" # which may be root's
    answer_for "$1" >"build/${1%.txt}.checked" || true # a full disk is no reason not to play
}

set_up() { # [LIST]
    list=${1:-packages.txt}
    if [ "$(answer_for "$list")" = "$(cat "build/${list%.txt}.checked" 2>/dev/null)" ]; then return; fi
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
        trap : INT # Ctrl+C at the password or in a slow network ends this step only
        # shellcheck disable=SC2086
        if [ "$(id -u)" = 0 ]; then
            $install
        elif command -v sudo >/dev/null && sudo true; then
            sudo $install
        else # whoever gave root a password when Debian was installed
            echo "Root's password, please." >&2
            su -c "$install"
        fi >&2 && missing=
        trap - INT
    fi
    if [ -n "$missing" ]; then
        echo "Nothing was installed. Trying without." >&2
    else
        remember "$list"
        touch -c -t 200001010000 "build/${list%.txt}.checked" # ./play goes by its time, which only a good build renews
    fi
}

# The folder and the compiler that a build is for: CMake's notes name both everywhere.
place_and_compiler() { # PRESET
    pwd
    LC_ALL=C "$(sed -n 's/^CMAKE_CXX_COMPILER:[A-Z]*=//p' "build/$1/CMakeCache.txt")" --version
}

# Whether a preset is to be set up: the first time, and anew where the folder was moved or copied or has another
# compiler, and where Ctrl+C came while ninja renewed its own file, which it then deletes.
is_new() { # PRESET
    [ ! -e "build/$1/build.ninja" ] ||
        [ "$(place_and_compiler "$1" 2>/dev/null)" != "$(cat "build/$1/CMakeFiles/made_for" 2>/dev/null)" ] ||
        # The presets once took the system's compiler: where that is clang, the build failed.
        { grep -q '^CMAKE_CXX_COMPILER:.*/c++$' "build/$1/CMakeCache.txt" && c++ --version | grep -q clang; }
}

# Builds the targets named, or everything.
build() { # PRESET [TARGET...]
    preset=$1
    shift
    if [ $# -gt 0 ]; then set -- --target "$@"; fi
    mkdir -p "build/$preset"
    { # Of two starts at once, the second waits.
        if command -v flock >/dev/null; then flock 9; fi
        if is_new "$preset"; then
            # --fresh alone would leave what was compiled for folders with a CMakeLists.txt of their own.
            find "build/$preset" -name CMakeFiles -prune -exec rm -rf {} +
            cmake --fresh --preset "$preset" >/dev/null &&
                place_and_compiler "$preset" >"build/$preset/CMakeFiles/made_for"
        fi && cmake --build --preset "$preset" "$@"
    } 9<"build/$preset" || {
        rm -f build/*.checked # the next try looks for the packages again
        return 1
    }
}
