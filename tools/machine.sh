# What ./run, ./test and ./bench need from the machine, installed where this user may.
mkdir -p .build

install_packages() {
    if [ "$(id -u)" -eq 0 ] && command -v apt-get >/dev/null; then
        { apt-get update -qq && apt-get install -y -qq "$@"; } >.build/apt.log 2>&1 || tail -5 .build/apt.log
    else
        echo "Please install: $*" >&2
    fi
}

need_fonts() {
    if ! ls /usr/share/fonts/opentype/mplus/Mplus1-ExtraBold.otf >/dev/null 2>&1; then
        install_packages fonts-mplus fontconfig
    fi
}
