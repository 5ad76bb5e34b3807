# What ./play and ./test share: getting a fresh machine ready. To be sourced from the root of the repository.

export DOTNET_NOLOGO=1 DOTNET_CLI_TELEMETRY_OPTOUT=1

# Each entry is a library and, after the colon, Debian's packages that bring it.
# The loader is asked for the library, since packages change their names from release to release.
libraries=(
    "libGL.so.1:libgl1 libgl1-mesa-dri"
    "libX11.so.6:libx11-6"
    "libXrandr.so.2:libxrandr2"
    "libXinerama.so.1:libxinerama1"
    "libXcursor.so.1:libxcursor1"
    "libXi.so.6:libxi6"
    "libasound.so.2:^libasound2(t64)?$"
    "libicuuc.so:^libicu[0-9]+$"
    "libssl.so:^libssl3(t64)?$"
)

fail() {
    printf '%s\n' "$@" >&2
    exit 1
}

is_linux() { [ "$(uname -s)" = Linux ]; }

# prepare [COMMAND:PACKAGE...] makes sure of the SDK and, on Linux, of the libraries and these commands.
prepare() {
    command -v dotnet >/dev/null || fail "The .NET 10 SDK is missing. Install it, so that 'dotnet' is on the PATH."
    provide "${libraries[@]}" "$@" || exit 1
}

# provide NAME:PACKAGE... installs, on Linux, those of these libraries and commands that are missing. If it can't, it says so and fails.
provide() {
    is_linux || return 0

    local known entry missing=() packages=() more
    known=$(PATH="$PATH:/sbin:/usr/sbin" ldconfig -p 2>/dev/null) || return 0
    for entry in "$@"; do
        [[ $known == *$'\t'"${entry%%:*}"* ]] || command -v "${entry%%:*}" >/dev/null && continue
        missing+=("${entry%%:*}")
        read -ra more <<<"${entry#*:}"
        packages+=("${more[@]}")
    done
    [ ${#missing[@]} -gt 0 ] || return 0

    command -v apt-get >/dev/null || { echo "Please install the packages that bring these: ${missing[*]}" >&2; return 1; }
    can_be_root || { ask_for "${packages[@]}"; return 1; }
    echo "Installing what this machine lacks: ${missing[*]}"
    as_root apt-get update -qq || echo "The list of packages couldn't be updated; trying with the old one." >&2
    as_root env DEBIAN_FRONTEND=noninteractive apt-get install -y -qq --no-install-recommends "${packages[@]}" >/dev/null ||
        { ask_for "${packages[@]}"; return 1; }
}

# Some of the names are patterns, so each is quoted for the shell that the line is pasted into.
ask_for() { printf '%s\n' "Some packages are missing and couldn't be installed. Please run this as root:" "    apt-get install ${*@Q}" >&2; }

can_be_root() { [ "$(id -u)" = 0 ] || command -v sudo >/dev/null; }

# unpack PACKAGE puts the files of one of Debian's packages into .peers/PACKAGE, for a service that must not be installed.
unpack() {
    [ -d ".peers/$1" ] && return 0
    command -v apt-get >/dev/null && mkdir -p .peers || return 1

    local work status
    work=$(mktemp -d "$PWD/.peers/download.XXXXXX") || return 1
    (
        cd "$work" || exit 1
        apt-get download -qq "$1" 2>/dev/null || { can_be_root && as_root apt-get update -qq && apt-get download -qq "$1"; } || exit 1
        dpkg -x ./*.deb files && mv files "../$1"
    )
    status=$?
    rm -rf "$work"
    return $status
}

as_root() {
    if [ "$(id -u)" = 0 ]; then "$@"; else sudo "$@"; fi
}

# Gives ALSA a device that swallows all sound; without any it prints a page of complaints.
# It has to happen out here, because native libraries don't see variables that C# sets.
mute() { export ALSA_CONFIG_PATH="$PWD/scripts/silence.conf"; }

# build PROJECT prints nothing unless it fails.
build() {
    local output
    output=$(dotnet build "$1" --configuration Release --verbosity quiet 2>&1) || { echo "$output" >&2; return 1; }
}
