# play SERVER GAME [OPTION...]: runs the game on a local server of its own. Neither outlives the other, or this script.
play() {
    local server_program=$1 game_program=$2 address status=0
    shift 2
    server="" game=""
    trap end_both EXIT
    trap 'exit 130' INT
    trap 'exit 143' TERM HUP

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
    local program=$1 options=() pipe=.build/server-address.$$ lifeline=.build/server-lifeline.$$
    shift
    for ((; $# >= 2; )); do
        case $1 in
            --data) options+=(--data "$2/server.db") ;;
            --content) options+=(--content "$2") ;;
        esac
        shift 2
    done

    mkfifo "$pipe" "$lifeline"
    exec 4<>"$lifeline"
    "$program" "${options[@]}" --lifeline "$lifeline" >"$pipe" 4>&- &
    server=$!
    exec 3<"$pipe"
    read -r address <&3 || address=""
    rm "$pipe" "$lifeline"
    [ -n "$address" ] || { echo "The local server did not start." >&2; return 1; }
}

# The game goes first, so that it never sees its server vanish.
end_both() {
    local process
    for process in $game $server; do
        kill "$process" 2>/dev/null || continue
        wait "$process" || true
    done
}
