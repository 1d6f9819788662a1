/*
 * Keeps game time in ticks that change only in Advance, and a queue of timers that fire against
 * it. The host calls Advance at the start of a step and FireTimers later in it, so callbacks see
 * the time of the whole frame, not their exact due time. Timers follow the unscaled clock.
 * Changing or disposing a timer does not search the queue: it raises the timer's round, and
 * entries with an older round are skipped when they come up.
 */
namespace Quillfen.Engine;

/// <summary>
/// The game clock. The host advances it once a frame, so a test can run a minute in a second. As a
/// <see cref="TimeProvider"/> it also drives streams and delays; a timer shorter than a frame fires as often as it is
/// due.
/// </summary>
public sealed class FrameTime : TimeProvider
{
    /// <summary>
    /// Ordered by due tick, then by number, so timers due at the same tick fire in the order in
    /// which they were scheduled.
    /// </summary>
    private readonly PriorityQueue<(FrameTimer Timer, int Round), (long Due, long Number)> _timers = new();
    private readonly DateTimeOffset _start;
    private long _ticks;
    private long _number;

    internal FrameTime(DateTimeOffset start) => _start = start;

    /// <summary>Seconds since the start.</summary>
    public double Now => _ticks / (double)TimeSpan.TicksPerSecond;

    /// <summary>Seconds of game time, which runs at <see cref="Scale"/>.</summary>
    public double ScaledNow { get; private set; }

    /// <summary>Seconds that the last frame took.</summary>
    public float Delta { get; private set; }

    public float ScaledDelta { get; private set; }

    public float Scale { get; set; } = 1;

    public long FrameCount { get; private set; }

    public override long TimestampFrequency => TimeSpan.TicksPerSecond;

    public override TimeZoneInfo LocalTimeZone => TimeZoneInfo.Utc;

    public override long GetTimestamp() => _ticks;

    public override DateTimeOffset GetUtcNow() => _start.AddTicks(_ticks);

    public override ITimer CreateTimer(TimerCallback callback, object? state, TimeSpan dueTime, TimeSpan period)
    {
        var timer = new FrameTimer(this, callback, state);
        timer.Change(dueTime, period);
        return timer;
    }

    internal void Advance(double seconds)
    {
        FrameCount++;
        Delta = (float)seconds;
        ScaledDelta = Delta * Scale;
        ScaledNow += seconds * Scale;
        _ticks += (long)(seconds * TimeSpan.TicksPerSecond);
    }

    internal void FireTimers()
    {
        while (true)
        {
            FrameTimer timer;
            int round;
            lock (_timers)
            {
                if (!_timers.TryPeek(out var next, out var due) || due.Due > _ticks)
                {
                    return;
                }

                _timers.Dequeue();
                (timer, round) = next;
                // Schedules the repeat before the callback runs, so a Change or Dispose inside the
                // callback also outdates that entry. It counts from the due time: with a period of
                // 10 ms, a first frame of 33 ms fires at 10, 20 and 30, and leaves 40 for later.
                timer.Repeat(round, due.Due);
            }

            // Called outside the lock, so other threads can schedule timers while the callback
            // runs.
            timer.Fire(round);
        }
    }

    private void Schedule(FrameTimer timer, int round, long due)
    {
        lock (_timers)
        {
            _timers.Enqueue((timer, round), (due, _number++));
        }
    }

    private sealed class FrameTimer(FrameTime time, TimerCallback callback, object? state) : ITimer
    {
        private int _round;
        private long _period;

        public bool Change(TimeSpan dueTime, TimeSpan period)
        {
            var round = Interlocked.Increment(ref _round);
            // A zero or negative period, such as the infinite time span, means that the timer
            // fires once.
            _period = period > TimeSpan.Zero ? period.Ticks : 0;
            // A negative due time schedules nothing; the raised round has already stopped the
            // timer.
            if (dueTime >= TimeSpan.Zero)
            {
                time.Schedule(this, round, time._ticks + dueTime.Ticks);
            }

            return true;
        }

        public void Repeat(int round, long due)
        {
            if (round == _round && _period > 0)
            {
                time.Schedule(this, round, due + _period);
            }
        }

        public void Fire(int round)
        {
            if (round != _round)
            {
                return;
            }

            try
            {
                callback(state);
            }
            catch (Exception failure)
            {
                Log.Error(failure, "A timer failed");
            }
        }

        /// <summary>
        /// The queued entry stays until it is due and is then dropped without a call.
        /// </summary>
        public void Dispose() => Interlocked.Increment(ref _round);

        public ValueTask DisposeAsync()
        {
            Dispose();
            return ValueTask.CompletedTask;
        }
    }
}
