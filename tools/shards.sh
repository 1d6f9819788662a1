# The tests of one process run in turn, because they share the game's static state. So a slow project is split by class
# into shards, each a process with a data folder of its own. Uses JOBS and LOGS; adds to passed and failed.

# A process takes seconds to warm up, so a shard is worth it only for this much work.
SHARD_SECONDS=12
UNKNOWN_CLASS_SECONDS=2

# plan_shards PROJECT [PATTERN or FOLDER...]: prints "SECONDS PROJECT NUMBER CLASS..." for each shard.
plan_shards() {
    local project=$1 pattern filters=()
    for pattern in "${@:2}"; do
        if [ -d "tests/$project/$pattern" ]; then
            mapfile -t -O ${#filters[@]} filters < <(classes_in "tests/$project/$pattern" | sed 'i-class')
        else
            filters+=(-class "$pattern")
        fi
    done
    rm -f "$LOGS/$project".*.{log,xml,status}
    touch "$LOGS/$project.times"

    local classes
    if ! classes=$("tests/$project/$BIN/$project" -noLogo -noColor -list classes "${filters[@]}" 2>&1); then
        echo "$classes" >&2
        return
    fi
    grep -E '^[[:alnum:]_.+]+$' <<<"$classes" | with_times "$LOGS/$project.times" | sort -rn | deal_out "$project"
}

classes_in() { grep -rhoP --include='*.cs' '^public .*\bclass \K\w+' "$1" | sed 's/^/*./'; }

with_times() {
    awk -v unknown="$UNKNOWN_CLASS_SECONDS" '
        FILENAME != "-" { seconds[$2] = $1; next }
        { print ($1 in seconds ? seconds[$1] : unknown), $1 }' "$1" -
}

# Each class, the slowest first, goes to the shard that has the least to do.
deal_out() {
    awk -v project="$1" -v most="$JOBS" -v worth="$SHARD_SECONDS" '
        { seconds[NR] = $1; name[NR] = $2; total += $1 }
        END {
            count = int(total / worth) + 1
            if (count > most) count = most
            for (class = 1; class <= NR; class++) {
                least = 1
                for (shard = 2; shard <= count; shard++) if (load[shard] + 0 < load[least] + 0) least = shard
                load[least] += seconds[class]
                classes[least] = classes[least] " " name[class]
            }
            for (shard in classes) print load[shard], project, shard classes[shard]
        }'
}

# Runs the shards that it reads, the slowest first.
run_shards() {
    export BIN LOGS
    export -f run_shard
    sort -rn | xargs -r -L 1 -P "$JOBS" bash -c 'run_shard "${@:2}"' shard
}

# run_shard PROJECT NUMBER CLASS...
run_shard() {
    local result=$LOGS/$1.$2 class filters=()
    for class in "${@:3}"; do
        filters+=(-class "$class")
    done
    touch "$result.status"
    "tests/$1/$BIN/$1" -noLogo -noColor -result-xml "$result.xml" "${filters[@]}" >"$result.log" 2>&1
    echo $? >"$result.status"
}

report_shards() {
    local project=$1 status passed_before=$passed failed_before=$failed
    for status in "$LOGS/$project".*.status; do
        if [ -e "$status" ]; then
            count_shard "${status%.status}"
        else
            echo "$project: no test class was found"
            failed=$((failed + 1))
        fi
    done
    echo "$project: $((passed - passed_before)) passed, $((failed - failed_before)) failed"
    remember_times "$project"
}

count_shard() {
    local status summary='Total: *([0-9]+), Errors: *([0-9]+), Failed: *([0-9]+), Skipped: *([0-9]+), Not Run: *([0-9]+)'
    status=$(<"$1.status")
    if ! [[ $(grep 'Total:' "$1.log" | tail -1) =~ $summary ]]; then
        tail -40 "$1.log"
        echo "${1##*/} did not run to its end (exit code $status)"
        failed=$((failed + 1))
        return
    fi

    local bad=$((BASH_REMATCH[2] + BASH_REMATCH[3]))
    passed=$((passed + BASH_REMATCH[1] - BASH_REMATCH[3] - BASH_REMATCH[4] - BASH_REMATCH[5]))
    [ "$status" != 0 ] && [ "$bad" -eq 0 ] && bad=1
    [ "$bad" -gt 0 ] && grep -vE '^\s*$' "$1.log" | tail -200
    failed=$((failed + bad))
}

# The seconds of each class, for the next plan. Classes that did not run keep theirs.
remember_times() {
    local times=$LOGS/$1.times
    cat "$LOGS/$1".*.xml 2>/dev/null | grep -oE '<test [^>]*' | awk '
        function value(key) { match($0, " " key "=\"[^\"]*"); return substr($0, RSTART + length(key) + 3, RLENGTH - length(key) - 3) }
        FILENAME != "-" { earlier[$2] = $1; next }
        { seconds[value("type")] += value("time") }
        END {
            for (class in earlier) if (!(class in seconds)) seconds[class] = earlier[class]
            for (class in seconds) printf "%.3f %s\n", seconds[class], class
        }' "$times" - >"$times.new"
    mv "$times.new" "$times"
}
