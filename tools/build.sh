# Building and packing for ./run, ./test and ./bench. Asking dotnet whether anything has changed takes seconds, so a
# step is skipped when no file is newer than its stamp.
BIN=bin/Debug/net10.0
SETTINGS=(Directory.Build.props Directory.Packages.props tests/Directory.Build.props global.json .editorconfig)

# build FOLDER: the project in it, with all that it needs.
build() {
    local stamp=$1/obj/built.stamp folders options=()
    mapfile -t folders < <(folders_of "$1" | sort -u)
    [ ! -d "$1/$BIN" ] || is_stale "$stamp" "${SETTINGS[@]}" "${folders[@]}" || return 0
    is_stale "$stamp" "${SETTINGS[@]}" src/*/*.csproj tests/*/*.csproj || options=(--no-restore)
    echo "building $1" >&2
    stamped "$stamp" quiet_build "$1" "${options[@]}"
}

# pack [FOLDER]: the content, but not for the sake of a change in that folder. No code of the game has a part in it.
pack() {
    local stamp=.build/content/packed.stamp
    IGNORED=${1:-} is_stale "$stamp" Directory.*.props content src/Packing src/Engine/Skeletons || return 0
    local built=src/Packing/obj/built.stamp
    if [ ! -d "src/Packing/$BIN" ] || is_stale "$built" Directory.*.props src/Packing src/Engine/Skeletons; then
        build src/Packing || return
    fi
    stamped "$stamp" "src/Packing/$BIN/Quillfen.Packing" pack >&2
}

# Code compiled before it first runs starts a game faster and holds up no frame of a battle, but takes half a minute to make.
# is_ahead FOLDER: what the project's last build made lies compiled in .build/ahead.
is_ahead() { ! is_stale ".build/ahead/$1/made.stamp" "$1/obj/built.stamp"; }

# compile_ahead FOLDER: one at a time, with what others leave of the machine.
compile_ahead() {
    mkdir -p ".build/ahead/$1"
    (
        flock 9
        is_ahead "$1" || stamped ".build/ahead/$1/made.stamp" nice -n 19 \
            dotnet publish "$1" --no-build -c Debug -o ".build/ahead/$1" -v q -m:1 -nodeReuse:false
    ) 9>".build/ahead/$1/lock" >".build/ahead/$1/made.log" 2>&1
}

quiet_build() {
    local output
    output=$(dotnet build "$@" -v q -clp:ErrorsOnly 2>&1) || { echo "$output" >&2; return 1; }
}

# A project's folder, and those of the projects and files that it includes from elsewhere.
folders_of() {
    echo "$1"
    local path
    for path in $(grep -ohE '\.\./[^";]*\.cs(proj)?' "$1"/*.csproj); do
        case $path in
            *.csproj) folders_of "$(cd "$1/${path%/*}" && pwd)" ;;
            *) echo "$1/$path" ;;
        esac
    done
}

# is_stale STAMP PATH...: folders count too, for they are all that a deleted file changes.
is_stale() {
    [ ! -e "$1" ] || [ -n "$(find "${@:2}" \( -name bin -o -name obj -o -path "${IGNORED:-bin}" \) -prune \
        -o -newer "$1" -print -quit 2>&1)" ]
}

# stamped STAMP COMMAND...: the stamp bears the time of the start, so what is saved meanwhile counts as newer.
stamped() {
    mkdir -p "${1%/*}"
    rm -f "$1"
    touch "$1.$$"
    "${@:2}" || { rm -f "$1.$$"; return 1; }
    mv "$1.$$" "$1"
}
