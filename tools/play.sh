# place_options [OPTION...]: sets options to them, with every file and folder where the player stands and not in the project.
place_options() {
    local name="" value
    options=()
    for value in "$@"; do
        case $name in
            --data | --content | --shot | --shots) value=$(seen_from_caller "$value") ;;
        esac
        options+=("$value") name=$value
    done
}

# play SERVER GAME [OPTION...]: runs the game on a local server of its own. Neither outlives the other, or this script.
play() {
    local server_program=$1 game_program=$2 server address status=0
    shift 2
    trap end_both EXIT
    # A second Ctrl+C would end the script before it has ended them.
    trap 'trap "" INT TERM HUP; exit 130' INT
    trap 'trap "" INT TERM HUP; exit 143' TERM HUP

    start_server "$server_program" "$@" || return 1
    as_game "$game_program" --api "$address" --resources "$address/content" "$@" &
    wait -n "$server" $! || status=$?
    if kill -0 $! 2>/dev/null; then
        echo "The local server has ended (status $status), so the game ends too." >&2
        return 1
    fi
    return "$status"
}

# as_game PROGRAM [OPTION...]: .NET maps the memory of its code twice, so that nothing can write where it runs. That holds up the frame
# thread for up to 20 ms whenever it compiles a method anew, so the game goes without. The server, which takes requests, keeps it.
as_game() { DOTNET_EnableWriteXorExecute=0 exec "$@"; }

# Sets server and address. The server's records lie with the player's files. It also ends when nobody is left who holds its
# lifeline open: this script and the game do, and a script that is killed cannot end it.
start_server() {
    local program=$1 options=()
    shift
    for ((; $# >= 2; )); do
        case $1 in
            --data) options+=(--data "$2/server.db") ;;
            --content) options+=(--content "$2") ;;
        esac
        shift 2
    done

    # Each "<(:)" is a new pipe that lies in no folder: 3 is for the address, 4 is the lifeline. Both ends are open before the
    # server starts, so neither side waits for the other.
    exec 3<> <(:) 4<> <(:)
    "$program" "${options[@]}" --lifeline 0 >&3 </proc/self/fd/4 3>&- 4>&- &
    server=$!
    exec 3</proc/self/fd/3 # No longer for writing, too, or reading would not end with the server.
    read -r address <&3 || address=""
    [ -n "$address" ] || { echo "The local server did not start." >&2; return 1; }
}

# The game goes first, so that it never sees its server vanish. A process that has only just been started can miss a signal, so the
# game is asked until it has ended. The server ends with its lifeline, too.
end_both() {
    local process
    exec 4>&-
    for process in $(jobs -p); do
        [ "$process" = "${server:-}" ] || while kill "$process" 2>/dev/null; do sleep 0.05; done
    done
    kill "${server:-}" 2>/dev/null || true
    wait
}
