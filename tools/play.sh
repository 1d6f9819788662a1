# place_options [OPTION...]: sets options to them, with every file and folder where the player stands and not in the project.
place_options() {
    local name="" value
    options=()
    for value in "$@"; do
        case $name in
            --data | --content | --shot | --shots | --lifeline) value=$(seen_from_caller "$value") ;;
        esac
        options+=("$value") name=$value
    done
}

# play SERVER GAME [OPTION...]: runs the game on a local server of its own. Neither outlives the other, or this script.
play() {
    local server_program=$1 game_program=$2 server game address status=0
    shift 2
    trap end_both EXIT
    # A second Ctrl+C would end the script before it has ended them.
    trap 'trap "" INT TERM HUP; exit 130' INT
    trap 'trap "" INT TERM HUP; exit 143' TERM HUP

    start_server "$server_program" "$@" || return 1
    "$game_program" --api "$address" --resources "$address/content" "$@" &
    game=$!

    wait -n "$server" "$game" || status=$?
    if kill -0 "$game" 2>/dev/null; then
        echo "The local server has ended (status $status), so the game ends too." >&2
        return 1
    fi
    return "$status"
}

# Sets server and address. The server's records lie with the player's files. It also ends when nobody is left who holds its
# lifeline open: this script and the game do, and a script that is killed cannot end it.
start_server() {
    local program=$1 options=() pipes
    shift
    for ((; $# >= 2; )); do
        case $1 in
            --data) options+=(--data "$2/server.db") ;;
            --content) options+=(--content "$2") ;;
        esac
        shift 2
    done

    pipes=$(mktemp -d) # The project's folder may belong to somebody else.
    mkfifo "$pipes"/{address,lifeline}
    exec 4<>"$pipes/lifeline"
    "$program" "${options[@]}" --lifeline "$pipes/lifeline" >"$pipes/address" 4>&- &
    server=$!
    exec 3<"$pipes/address"
    read -r address <&3 || address=""
    rm -r "$pipes"
    [ -n "$address" ] || { echo "The local server did not start." >&2; return 1; }
}

# The game, which has started last, goes first, so that it never sees its server vanish.
end_both() {
    local process
    for process in $(jobs -p | tac); do
        kill "$process" 2>/dev/null || continue
        wait "$process" || true
    done
}
