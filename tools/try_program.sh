#!/usr/bin/env bash
# Plays the program itself by mouse and keyboard on a small laptop's screen: ./run, the title, the first story, and its window
# closed, all that without a working OpenGL driver; then it is opened once more with OpenGL, which a machine without a graphics card
# doesn't use by itself.
# Fails when it gets stuck, tells of an error or leaves a process behind.
set -uo pipefail
cd "$(dirname "$0")/.."
. ./tools/machine.sh

FOLDER=.build/tests/program
LOG=$FOLDER/data/game.log
LIMIT=180 # seconds for each step, as the machine may be busy

play_first_minutes() {
    LIMIT=900 wait_until "its window was open" find_window # It may have to build and pack first.
    grep -q "The processor draws the window" "$LOG" || fail "Something else than the processor drew"
    wait_until "every button lay on the screen" is_whole_on_screen
    tap_until TermWindow 450 682 # This begins the download too, which the title offers there.
    tap_until PlayerBodySelectWindow 450 790
    tap_until PlayerVoiceSelectWindow 320 1065
    tap_until PlayerInfoRegistrationWindow 320 1065
    wait_until "the name was taken" name_leads_on
    tap_until Main_QuestAdv 320 1065
    tap_until Main_QuestBattle 320 700
    leave
}

open_with_opengl() {
    wait_until "its window was open again" find_window
    grep -q "OpenGL draws the window" "$LOG" || fail "OpenGL was not used"
    tap_until Main_QuestBattle 320 700
    leave
}

leave() {
    xdotool key alt+F4
    wait_until "all its processes had ended" has_ended
    wait "$program" || fail "It ended with status $?"
    ! grep -qE '\[(Warning|Error)\]' "$LOG" || fail "It has told of errors"
}

# "cat" ends when the last process that ./run has started closes its output.
start() {
    set -m
    (./run --data "$FOLDER/data" "$@" 2>&1 </dev/null | cat >"$FOLDER/console.log") &
    program=$!
    processes="-$program $processes"
    set +m
}

find_window() { window=$(xdotool search --onlyvisible --class Starvale 2>/dev/null) && [ -n "$window" ]; }

# The pointer can't leave the screen, so it crosses less than the window's size where that lies beyond an edge.
is_whole_on_screen() {
    local size WIDTH HEIGHT X Y left top
    size=$(xdotool getwindowgeometry --shell "$window") && eval "$(grep -E 'WIDTH|HEIGHT' <<<"$size")"
    point_at 0 0
    left=$X top=$Y
    point_at $((WIDTH - 1)) $((HEIGHT - 1))
    [ $((X - left + 1)) -eq "$WIDTH" ] && [ $((Y - top + 1)) -eq "$HEIGHT" ]
}

# Sets X and Y to the screen's point that the pointer has reached.
point_at() { eval "$(xdotool mousemove --window "$window" "$1" "$2" getmouselocation --shell | grep -E '^[XY]=')"; }

# tap_until ADDRESS X Y: taps that point of the 640 x 1136 screen until the log names the window or scene to which it leads.
tap_until() { wait_until "$1 was open" leads_to "$@"; }

leads_to() {
    grep -q " $1 : " "$LOG" && return
    tap "$2" "$3"
    sleep 0.5
    false
}

name_leads_on() {
    tap 320 768
    xdotool type --delay 50 Mika
    leads_to ResumeConSfirmWindow 320 1065
}

tap() {
    local size WIDTH HEIGHT
    size=$(xdotool getwindowgeometry --shell "$window" 2>/dev/null) || return
    eval "$(grep -E 'WIDTH|HEIGHT' <<<"$size")"
    xdotool mousemove --window "$window" $(($1 * WIDTH / 640)) $(($2 * HEIGHT / 1136)) \
        sleep 0.05 mousedown 1 sleep 0.05 mouseup 1
}

# wait_until STATE COMMAND...: repeats the command until it succeeds.
wait_until() {
    local end=$((SECONDS + LIMIT))
    until "${@:2}"; do
        ! has_ended || "${@:2}" || fail "It ended before $1"
        [ $SECONDS -lt $end ] || fail "$LIMIT seconds passed before $1"
        sleep 0.2
    done
}

has_ended() { ! kill -0 "$program" 2>/dev/null; }

fail() {
    scrot --overwrite "$FOLDER/screen.png"
    echo "$1. The last picture is $FOLDER/screen.png, the log $LOG:"
    tail -5 "$LOG"
    echo "Errors and warnings:"
    tail -40 "$FOLDER/console.log"
    exit 1
}

# Sets DISPLAY to a small laptop's screen. Its window manager leaves each window the size it asks for, as some desktops do. Without
# -noreset the screen begins anew whenever its last program leaves, as each xdotool may be, and refuses who comes meanwhile.
open_screen() {
    local screen number
    exec {screen}< <(exec Xvfb -displayfd 1 -screen 0 1366x768x24 -noreset -nolisten tcp 2>"$FOLDER/screen.log")
    processes=$!
    read -r -t "$LIMIT" number <&"$screen" || { cat "$FOLDER/screen.log"; exit 1; }
    export DISPLAY=:$number SDL_VIDEODRIVER=x11 SDL_AUDIODRIVER=dummy
    printf '%s\n' RandomPlacement '"F4" = m : window : f.delete' >"$FOLDER/twmrc"
    LC_ALL=C twm -f "$FOLDER/twmrc" >"$FOLDER/twm.log" 2>&1 & # In another locale it wants fonts that the screen lacks.
    processes+=" $!"
}

need_commands Xvfb:xvfb xdotool twm scrot
rm -rf "$FOLDER"
mkdir -p "$FOLDER"
trap 'kill -- $processes 2>/dev/null' EXIT
open_screen

LIBGL_DRIVERS_PATH=/nonexistent start
play_first_minutes
start --graphics opengl
open_with_opengl
