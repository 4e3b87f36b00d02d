# What ./run, ./test and .ci/run share: the machine's packages and the build. To be sourced by bash in the root.
set -euo pipefail

packages=(
    g++ cmake ninja-build ccache       # the build
    binutils-mingw-w64-x86-64          # compiles resource scripts
    zlib1g-dev                         # pictures are saved as PNG
    libfreetype-dev fonts-liberation   # glyph tables and drawn pictures are made from these
    qt6-base-dev libxcb1-dev           # the desktop's windows
    fonts-dejavu-core                  # its menus
    qt6-translations-l10n              # its file dialogs in Russian
    libgtest-dev                       # the tests
)
test_packages=(
    xvfb xauth xdotool                 # a display of their own, and a hand for its mouse and keys
    ffmpeg                             # makes and decodes the movie frame's clips
)

fail() {
    echo "$*" >&2
    exit 1
}

# install_packages [FURTHER PACKAGE …]
install_packages() {
    local missing=() package
    for package in "${packages[@]}" "$@"; do
        [[ $(dpkg-query -W -f='${db:Status-Status}' "$package" 2>/dev/null) == installed ]] ||
            missing+=("$package")
    done
    ((${#missing[@]})) || return 0

    local hint="Please install these packages first: ${missing[*]}"
    command -v apt-get >/dev/null || fail "$hint"
    local as_root=()
    if ((EUID != 0)); then
        command -v sudo >/dev/null || fail "Neither root nor sudo is at hand. $hint"
        as_root=(sudo)
    fi
    echo "Installing ${missing[*]}"
    "${as_root[@]}" apt-get -q update || echo "The package lists can't be renewed, going on with the old ones." >&2
    "${as_root[@]}" env DEBIAN_FRONTEND=noninteractive \
        apt-get -q install -y --no-install-recommends "${missing[@]}" || fail "The installation failed. $hint"
}

# One compiler for each core, as long as each finds a gigabyte and a half of free memory.
job_count() {
    local by_memory
    by_memory=$(awk '/MemAvailable/ { print int($2 / 1572864) }' /proc/meminfo)
    local jobs=$(($(nproc) < by_memory ? $(nproc) : by_memory))
    echo $((jobs > 0 ? jobs : 1))
}

# build DIRECTORY TARGET [CMAKE OPTION …]
build() {
    local directory=$1 target=$2 log
    shift 2
    mkdir -p "$directory"
    log=$directory/configure.log
    cmake -S . -B "$directory" -G Ninja "$@" >"$log" 2>&1 || {
        cat "$log" >&2
        fail "The build can't be set up: see above."
    }
    ninja -C "$directory" -j "${LAB_JOBS:-$(job_count)}" "$target" || fail "The build failed: see above."
}

run_tests() {
    ctest --test-dir "$1" -j "${LAB_JOBS:-$(nproc)}" --output-on-failure --timeout 300 --no-tests=error
}
