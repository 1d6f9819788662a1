# What ./run, ./test and ./bench need from the machine, installed where this user may.
CALLED_FROM=$OLDPWD # The folder that the script has left for the project's.
trap 'exit 130' INT # Otherwise bash goes on after Ctrl+C when the program that runs at that moment misses it and ends well.
mkdir -p .build
export DOTNET_CLI_TELEMETRY_OPTOUT=1 DOTNET_NOLOGO=1
export DOTNET_SYSTEM_GLOBALIZATION_INVARIANT=1 # Without it, dotnet ends on a system that has no ICU.

# A program that is ended leaves the doors for debuggers behind, three files in /tmp. 1 opens them.
export DOTNET_EnableDiagnostics=${DOTNET_EnableDiagnostics:-0}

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

# An older .NET may come first in PATH, and the install script puts one into ~/.dotnet, which is in no PATH. What is built looks
# for .NET in DOTNET_ROOT and where installers put it, but not where the "dotnet" that has built it lies.
find_sdk() {
    local program sdk
    while read -r program; do
        sdk=$("$program" --list-sdks 2>/dev/null | grep '^10\.' | tail -1) # 10.0.100 [/usr/lib/dotnet/sdk]
        [ -n "$sdk" ] || continue
        sdk=${sdk#*[}
        export DOTNET_ROOT=${sdk%/sdk]}
        export PATH=$DOTNET_ROOT:$PATH
        return
    done < <(type -aP dotnet; echo ~/.dotnet/dotnet)
    return 1
}

# Ends the script when the font is missing: pictures drawn without it would have no letters.
need_fonts() {
    [ -z "${STARVALE_FONTS:-}" ] || add_font_folder "$(seen_from_caller "$STARVALE_FONTS")"
    has_font && return
    install_packages fonts-mplus fontconfig
    has_font && return
    echo "The font M PLUS 1 is missing. Install it (since Debian 12 the packages fonts-mplus and fontconfig)," \
        "or fetch it from https://mplusfonts.github.io and name its folder in STARVALE_FONTS." >&2
    exit 1
}

# The game and the packer both ask fontconfig, so the folder is added to what that knows.
add_font_folder() {
    local settings=$PWD/.build/fonts.conf
    [ "${FONTCONFIG_FILE:-}" != "$settings" ] || return 0
    printf '<fontconfig><include ignore_missing="yes">%s</include><dir>%s</dir></fontconfig>\n' \
        "$(as_xml "${FONTCONFIG_FILE:-fonts.conf}")" "$(as_xml "$1")" >"$settings"
    export FONTCONFIG_FILE=$settings
}

seen_from_caller() { [[ $1 == /* ]] && echo "$1" || echo "$CALLED_FROM/$1"; }

as_xml() { sed 's/&/\&amp;/g; s/</\&lt;/g' <<<"$1"; }

has_font() { fc-list -q "M PLUS 1" 2>/dev/null; }

# tell_help ARGUMENT...: the script's opening comment is its help.
tell_help() {
    [[ " $* " =~ " -h "|" --help " ]] || return 0
    sed -n '2,/^[^#]/s/^# \?//p' "${0##*/}"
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
    # One source out of order fails the update, but the others still have the packages. Nobody could see or answer a question.
    { apt-get update -qq; DEBIAN_FRONTEND=noninteractive apt-get install -y -qq "$@"; } </dev/null >.build/apt.log 2>&1 ||
        tail -5 .build/apt.log >&2
}
