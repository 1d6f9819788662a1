# Building and packing for ./run, ./test, ./bench and ./score. Asking dotnet whether anything has changed takes seconds, so a
# step is skipped when no file is newer than its stamp.
BIN=bin/Debug/net10.0
PACKED=.build/content/packed.stamp
SETTINGS=(Directory.Build.props Directory.Packages.props tests/Directory.Build.props global.json .editorconfig)

# build FOLDER: the project in it, with all that it needs.
build() {
    local stamp=$1/obj/built.stamp folders options=()
    mapfile -t folders < <(folders_of "$1" | sort -u)
    [ ! -d "$1/$BIN" ] || is_stale "$stamp" "${SETTINGS[@]}" "${folders[@]}" || return 0
    ! is_fetched "$1" || is_stale "$stamp" "${SETTINGS[@]}" src/*/*.csproj tests/*/*.csproj || options=(--no-restore)
    find "${folders[@]}" -maxdepth 0 -type d -exec mkdir -p {}/bin {}/obj \; # Made later, they would count as a change.
    echo "building $1" >&2
    stamped "$stamp" quiet_build "$1" "${options[@]}"
}

# pack [FOLDER]: the content, but not for the sake of a change in that folder.
pack() {
    ! is_packed "$@" || return 0
    build_packer && run_packer
}

# build_and_pack PROJECT [FOLDER]: packs while the project compiles. The packer comes first: it shares most of the code.
build_and_pack() {
    if is_packed "${@:2}"; then
        build "$1"
        return
    fi

    build_packer || return
    set -m # In a process group of its own, so that all of it ends with this script.
    run_packer </dev/null &
    local packing=$!
    set +m
    trap "kill -- -$packing 2>/dev/null" EXIT
    build "$1" || return
    wait "$packing" || return
    trap - EXIT
}

# Of the code, only the packer, the skeletons and a bundle's index have a part in the content, so most changes of the game pack nothing anew.
is_packed() { ! IGNORED=${1:-} is_stale "$PACKED" Directory.*.props content src/Packing src/Engine/{Assets,Skeletons}; }

build_packer() {
    [ -d "src/Packing/$BIN" ] && ! is_stale src/Packing/obj/built.stamp Directory.*.props src/Packing src/Engine/{Assets,Skeletons} || build src/Packing
}

# After a power cut, what was packed in the last half minute can look whole and be empty. So it counts as packed when it is on the
# disk, and a packing that has ended with the machine begins anew.
run_packer() {
    forget_lost_packing && stamped "$PACKED" pack_onto_disk
}

# One at a time: a second start would take away what the first has begun to pack.
forget_lost_packing() {
    local boot
    boot=$(</proc/sys/kernel/random/boot_id)
    {
        flock 9
        [ -e "$PACKED" ] || grep -qs "$boot" .build/packing.boot || rm -rf .build/{packing,content}
        echo "$boot" >.build/packing.boot
    } 9>>.build/packing.boot
}

# The packer needs much memory again and again, and is faster when the C library keeps what it gives back.
pack_onto_disk() {
    MALLOC_ARENA_MAX=8 MALLOC_MMAP_THRESHOLD_=33554432 MALLOC_TRIM_THRESHOLD_=536870912 \
        "src/Packing/$BIN/Quillfen.Packing" pack >&2 && sync -f .build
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

# quiet_build [PROJECT] [OPTION...]: says nothing but errors, and that it needs the network, which may keep it waiting for minutes.
quiet_build() {
    local output
    [[ $* == *--no-restore* ]] || is_fetched "${1:-src/Engine}" ||
        echo "fetching packages from nuget.org, if any are missing" >&2
    # One at a time, as two starts would write the same files; but one that is suspended is waited for a minute only. What dotnet
    # leaves running must not keep the lock. It doesn't always obey Ctrl+C, so "timeout" ends it 2 s later. 0 sets no other limit.
    output=$({ flock -w 60 9; timeout --foreground -k 2 0 dotnet build "$@" -v q -clp:ErrorsOnly 9<&-; } 9<.build 2>&1) && return
    # An update of the SDK needs other packages.
    if [[ $* == *--no-restore* && $output =~ error\ (NETSDK|MSB|CS0006) ]]; then
        rm -f "$1/obj/project.assets.json"
        quiet_build "$1"
        return
    fi
    if [[ $output == *NU1301* ]]; then # It says the same of every project.
        output=$(grep -o 'NU1301:[^[]*[^[ ]' <<<"$output" | sort -u)
        output+=$'\nThe first build needs the network, for packages from nuget.org. Check the connection'
        output+=' and that the system has certificates (the package ca-certificates), and start this again.'
    fi
    echo "$output" >&2
    return 1
}

# is_fetched PROJECT: the packages that it needs are there, and have not been cleared since.
is_fetched() {
    ! is_stale "$1/obj/project.assets.json" Directory.Packages.props &&
        grep -os '/[^"]*\.sha512' "$1/obj/project.nuget.cache" | xargs -d '\n' ls &>/dev/null
}

# A project's folder, and those of the projects and files that it includes from elsewhere.
folders_of() {
    echo "$1"
    local path
    for path in $(grep -ohE '\.\./[^";]*\.cs(proj)?' "$1"/*.csproj); do
        case $path in
            *.csproj) folders_of "$(realpath "$1/${path%/*}")" ;;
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
    touch "$1.$$" && rm -f "$1" || return
    "${@:2}" || { rm -f "$1.$$"; return 1; }
    mv "$1.$$" "$1"
}
