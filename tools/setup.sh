# Functions of ./play, ./check and ./bench: they install missing packages, build the game and make the asset pack.
set -euo pipefail
cd "$(dirname "${BASH_SOURCE[0]}")/.."
ROOT=$PWD
JOBS=${DOVRELIN_JOBS:-$(nproc)}
export CCACHE_INODECACHE=1  # otherwise ccache hashes the precompiled header for every source

say() { printf '%s\n' "$*" >&2; }

# need COMMAND PACKAGE…, need /PATH PACKAGE…: marks the packages as missing if the command or file doesn't exist.
MISSING=()
need() {
    local wanted=$1; shift
    case $wanted in
        /*) compgen -G "$wanted" > /dev/null && return ;;
        *) command -v "$wanted" > /dev/null && return ;;
    esac
    MISSING+=("$@")
}

install_packages() {
    [ ${#MISSING[@]} -eq 0 ] && return
    if ! command -v apt-get > /dev/null; then
        say "Install these first (Debian's package names): ${MISSING[*]}"
        exit 1
    fi
    local sudo=''
    [ "$(id -u)" -eq 0 ] || sudo=sudo
    say "Installing: ${MISSING[*]}"
    local log=build/install.log
    if ! { $sudo apt-get update && $sudo env DEBIAN_FRONTEND=noninteractive \
            apt-get install -y --no-install-recommends "${MISSING[@]}"; } > "$log" 2>&1; then
        tail -n 20 "$log" >&2
        say "The packages could not be installed. $log has the full output."
        exit 1
    fi
    MISSING=()
}

install_missing() {
    mkdir -p build
    need g++ g++
    need cmake cmake
    need ninja ninja-build
    need pkg-config pkg-config
    need ccache ccache
    need mold mold
    need node nodejs
    need npm npm
    need openssl openssl
    need '/usr/include/SDL2/SDL.h' libsdl2-dev
    need '/usr/include/SDL2/SDL_mixer.h' libsdl2-mixer-dev
    need '/usr/include/GLES2/gl2.h' libgles-dev
    need '/usr/lib/*/dri/swrast_dri.so' libgl1-mesa-dri
    need '/usr/lib/*/libEGL_mesa.so.0' libegl-mesa0
    need '/usr/include/freetype2/ft2build.h' libfreetype-dev
    need '/usr/include/harfbuzz/hb.h' libharfbuzz-dev
    need '/usr/include/*/curl/curl.h' libcurl4-openssl-dev
    need '/usr/include/libwebsockets.h' libwebsockets-dev
    need '/usr/include/openssl/sha.h' libssl-dev
    need '/usr/include/png.h' libpng-dev
    need '/usr/include/litehtml/litehtml.h' liblitehtml-dev
    need '/usr/include/gumbo.h' libgumbo-dev
    need '/usr/include/picojson.h' picojson-dev
    need '/usr/include/pugixml.hpp' libpugixml-dev
    need '/usr/include/gtest/gtest.h' libgtest-dev
    need '/usr/include/librsvg-2.0/librsvg/rsvg.h' librsvg2-dev
    need '/usr/include/lame/lame.h' libmp3lame-dev
    need '/usr/share/fonts/opentype/mplus/Mplus1-Black.otf' fonts-mplus
    need '/usr/share/fonts/truetype/migmix/migmix-1p-bold.ttf' fonts-migmix
    need '/usr/lib/jvm/*/include/jni.h' default-jdk-headless
    install_packages
    install_npm .
}

# install_npm FOLDER: installs the npm packages of its package-lock.json, if that has changed.
install_npm() {
    [ "$1/package-lock.json" -nt "$1/node_modules/.package-lock.json" ] || return 0
    say "Installing the npm packages"
    (cd "$1" && npm ci --ignore-scripts --omit=optional) > build/npm.log 2>&1 ||
        { tail -n 20 build/npm.log >&2; exit 1; }
    touch "$1/node_modules/.package-lock.json"
}

# build KIND TARGET…: builds the targets in build/KIND, where KIND is release, check, clang or fuzz.
build() {
    local folder=build/$1 options
    case $1 in
        release) options=(-DCMAKE_BUILD_TYPE=Release) ;;
        check) options=(-DCMAKE_BUILD_TYPE=Debug -DDOVRELIN_SANITIZE=ON) ;;
        clang) options=(-DCMAKE_BUILD_TYPE=None -DCMAKE_COMPILE_WARNING_AS_ERROR=ON
                        -DCMAKE_CXX_COMPILER=clang++-19 -DCMAKE_CXX_FLAGS=-stdlib=libc++) ;;
        fuzz) options=(-DCMAKE_BUILD_TYPE=Debug -DDOVRELIN_SANITIZE=ON -DDOVRELIN_FUZZ=ON -DCMAKE_CXX_COMPILER=clang++-19) ;;
    esac
    shift
    mkdir -p "$folder"
    if [ ! -f "$folder/build.ninja" ]; then
        cmake -G Ninja -S . -B "$folder" "${options[@]}" > "$folder/configure.log" 2>&1 ||
            { tail -n 30 "$folder/configure.log" >&2; exit 1; }
    fi
    # Shown only if the build takes more than two seconds.
    { sleep 2 > /dev/null 2>&1 && say "Building. The first build takes several minutes."; } &
    local notice=$! failed=''
    ninja -C "$folder" -k 8 -j "$JOBS" "$@" > "$folder/build.log" 2>&1 || failed=yes
    kill "$notice" 2> /dev/null || true
    [ -z "$failed" ] && return
    { grep -E -A6 'error:|undefined (reference|symbol)' "$folder/build.log" || tail -n 30 "$folder/build.log"; } |
        head -n 80 >&2 || true
    say "The build failed. $folder/build.log has the full output."
    exit 1
}

# make_pack [--strict]: builds the asset pack in build/pack. With --strict, missing assets are errors.
make_pack() {
    build release assetc
    build/release/tools/assetc "$@" assets build/pack
}
