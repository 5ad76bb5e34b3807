# What ./play and ./test share: getting a fresh machine ready. To be sourced from the root of the repository.

export DOTNET_NOLOGO=1 DOTNET_CLI_TELEMETRY_OPTOUT=1

# Some computers and compilers' consoles have these variables, and the build would take them for its own settings.
unset Platform PLATFORM Version VERSION

# Each entry is a library, a command or a file and, after the colon, Debian's packages that bring it.
# The loader is asked for a library, since packages change their names from release to release.
needs=(
    "libGL.so.1:libgl1 libgl1-mesa-dri"
    "libX11.so.6:libx11-6"
    "libXrandr.so.2:libxrandr2"
    "libXinerama.so.1:libxinerama1"
    "libXcursor.so.1:libxcursor1"
    "libXi.so.6:libxi6"
    "libasound.so.2:^libasound2(t64)?$"
    "libicuuc.so:^libicu[0-9]+$"
    "libssl.so:^libssl3(t64)?$"
    "/etc/ssl/certs/*:ca-certificates"
)

# The same, but without these only some tests are skipped.
wishes=()

fail() {
    printf '%s\n' "$@" >&2
    exit 1
}

is_linux() { [ "$(uname -s)" = Linux ]; }

# Makes sure of the SDK and, on Linux, of all needs and wishes. What can't be installed is named in one go.
prepare() {
    command -v dotnet >/dev/null || fail "The .NET 10 SDK is missing. Install it, or a later one, so that 'dotnet' is on the PATH."
    is_linux || return 0

    local missing
    mapfile -t missing < <(missing_of "${needs[@]}" "${wishes[@]}")
    [ ${#missing[@]} -eq 0 ] || provide "${missing[@]}" || [ -z "$(missing_of "${needs[@]}")" ] || exit 1
}

missing_of() {
    local known entry name
    known=$(PATH="$PATH:/sbin:/usr/sbin" ldconfig -p 2>/dev/null) || return 0
    for entry in "$@"; do
        name=${entry%%:*}
        [[ $known == *$'\t'"$name"* ]] || command -v "$name" >/dev/null || compgen -G "$name" >/dev/null || echo "$entry"
    done
}

provide() {
    local entry packages refused=()
    command -v apt-get >/dev/null || { echo "Please install the packages that bring these: ${*%%:*}" >&2; return 1; }
    if can_be_root; then
        echo "Installing what this machine lacks: ${*%%:*}"
        as_root apt-get update -qq || echo "The list of packages couldn't be updated; trying with the old one." >&2
    fi
    install "$@" && return

    # apt-get itself fails with 100. With 1 sudo has refused, and would ask for the password again for each package.
    if [ $? -eq 1 ]; then
        refused=("$@")
    else
        # A package that this release doesn't have must stop no other.
        for entry in "$@"; do install "$entry" 2>/dev/null || refused+=("$entry"); done
    fi
    [ ${#refused[@]} -eq 0 ] && return

    # Some of the names are patterns, so each is quoted for the shell that the line is pasted into.
    read -ra packages <<<"${refused[*]#*:}"
    printf '%s\n' "Some packages are missing and couldn't be installed. Please run this as root:" \
        "    apt-get update && apt-get install ${packages[*]@Q}" >&2
    return 1
}

install() {
    local packages
    read -ra packages <<<"${*#*:}"
    can_be_root && as_root env DEBIAN_FRONTEND=noninteractive apt-get install -y -qq --no-install-recommends "${packages[@]}" >/dev/null
}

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

# build PROJECT prints nothing unless it fails.
build() {
    local output
    output=$(dotnet build "$1" --configuration Release --verbosity quiet 2>&1) || { echo "$output" >&2; return 1; }
}
