# What ./run, ./test and ./bench need from the machine, installed where this user may.
mkdir -p .build
export DOTNET_CLI_TELEMETRY_OPTOUT=1 DOTNET_NOLOGO=1

# Pictures are decoded on many threads. With a heap for each of them, the C library would give little of that memory back.
export MALLOC_ARENA_MAX=2

# Ends the script when the .NET SDK is missing: nothing can be built without it.
need_sdk() {
    find_sdk && return
    echo "The .NET 10 SDK is missing." >&2
    install_packages dotnet-sdk-10.0
    find_sdk && return
    echo "Install it from https://dotnet.microsoft.com/download/dotnet/10.0, or as the package dotnet-sdk-10.0" \
        "where your system has that, and start this again." >&2
    exit 1
}

# What is built looks for .NET in DOTNET_ROOT and where installers put it, but not where the "dotnet" that has built it lies.
find_sdk() {
    local sdk
    sdk=$(dotnet --list-sdks 2>/dev/null | grep '^10\.' | tail -1) # 10.0.100 [/usr/lib/dotnet/sdk]
    sdk=${sdk#*[}
    [ -n "$sdk" ] && export DOTNET_ROOT=${sdk%/sdk]}
}

# Ends the script when the font is missing: pictures drawn without it would have no letters.
need_fonts() {
    [ -z "${STARVALE_FONTS:-}" ] || add_font_folder "$STARVALE_FONTS"
    has_font && return
    install_packages fonts-mplus fontconfig
    has_font && return
    echo "The font M PLUS 1 is missing. Install it (on Debian the packages fonts-mplus and fontconfig)," \
        "or name its folder in STARVALE_FONTS." >&2
    exit 1
}

# The game and the packer both ask fontconfig, so the folder is added to what that knows.
add_font_folder() {
    local settings=$PWD/.build/fonts.conf
    [ "${FONTCONFIG_FILE:-}" != "$settings" ] || return 0
    printf '<fontconfig><include ignore_missing="yes">%s</include><dir prefix="cwd">%s</dir></fontconfig>\n' \
        "$(as_xml "${FONTCONFIG_FILE:-fonts.conf}")" "$(as_xml "$1")" >"$settings"
    export FONTCONFIG_FILE=$settings
}

as_xml() { sed 's/&/\&amp;/g; s/</\&lt;/g' <<<"$1"; }

has_font() { fc-list -q "M PLUS 1" 2>/dev/null; }

# tell_help ARGUMENT...: the script's opening comment is its help.
tell_help() {
    [[ " $* " =~ " -h "|" --help " ]] || return 0
    sed -n '2,/^[^#]/s/^# \?//p' "$0"
    exit
}

# need_commands COMMAND[:PACKAGE]...: installs what is missing, or ends the script.
need_commands() {
    local commands=("${@%:*}") packages=("${@#*:}")
    type "${commands[@]}" &>/dev/null && return
    install_packages "${packages[@]}"
    type "${commands[@]}" >/dev/null || exit 1
}

install_packages() {
    [ "$(id -u)" -eq 0 ] && command -v apt-get >/dev/null || return 0
    echo "Installing $*" >&2
    { apt-get update -qq && apt-get install -y -qq "$@"; } >.build/apt.log 2>&1 || tail -5 .build/apt.log >&2
}
