namespace Quillfen.Engine;

/// <summary>
/// Plays a timeline on its object. It keeps running while the object is hidden and always finishes: listeners are
/// notified exactly once per playback.
/// </summary>
public sealed class TimelinePlayer : Component, IMotion
{
    private readonly Dictionary<string, TimelineOutput> _outputs = [];
    private readonly List<Action<TimelinePlayer>> _stopped = [];
    private TimelineCue[] _cues = [];
    private bool _isConnected;
    private bool _isMoving;
    private int _next;
    private int _turn;
    private float _time;

    MotionKind IMotion.Kind => MotionKind.Timeline;

    /// <summary>Called in the order in which they were added when playback ends or is stopped.</summary>
    public event Action<TimelinePlayer> Stopped
    {
        add => _stopped.Add(value);
        remove => _stopped.Remove(value);
    }

    public Timeline Timeline
    {
        get;
        set
        {
            field = value;
            Wrap = value.Wrap;
            _isConnected = false;
            _outputs.Clear();
            foreach (var (name, track) in value.Tracks)
            {
                _outputs[name] = new TimelineOutput(value, track, Object, name);
            }
        }
    } = new();

    public TimelineWrap Wrap { get; set; }

    /// <summary>Seconds.</summary>
    public float Duration => Timeline.Length;

    public bool IsPlaying { get; private set; }

    /// <summary>Begun and not yet stopped.</summary>
    public bool IsPaused { get; private set; }

    /// <summary>Seconds since the beginning. Setting it jumps there: signals in between are not called.</summary>
    public float Time
    {
        get => _time;
        set
        {
            _turn++;
            _time = Math.Clamp(value, 0, Duration);
            _next = Array.FindIndex(_cues, cue => cue.At >= _time) is >= 0 and var found ? found : _cues.Length;
            Connect();
            Show();
            BeginStates();
        }
    }

    /// <summary>
    /// Binds a track to an outside object, place or component; null restores the timeline's own object of the track's
    /// name. Does nothing if there is no such track.
    /// </summary>
    public void Bind(string output, object? target)
    {
        if (_outputs.TryGetValue(output, out var found))
        {
            found.Bound = target;
        }
    }

    /// <summary>What was bound to a track.</summary>
    public object? BoundTo(string output) => _outputs.GetValueOrDefault(output)?.Bound;

    /// <summary>Plays from the beginning, or goes on after a pause.</summary>
    public void Play()
    {
        if (IsPlaying)
        {
            return;
        }

        Connect();
        if (IsPaused)
        {
            SetPaused(false);
        }
        else
        {
            (_time, _next) = (0, 0);
            foreach (var output in _outputs.Values)
            {
                output.Begin();
            }

            // Playback first advances in the next frame; this one would show the bare template.
            Show();
        }

        IsPlaying = true;
        if (!_isMoving)
        {
            _isMoving = true;
            GameHost.Current.Motions.Add(this);
        }
    }

    public void Pause()
    {
        if (IsPlaying)
        {
            IsPlaying = false;
            _turn++;
            SetPaused(true);
        }
    }

    /// <summary>Stops at the current pose.</summary>
    public void Stop()
    {
        if (!IsPlaying && !IsPaused)
        {
            return;
        }

        IsPlaying = IsPaused = false;
        _turn++;
        foreach (var output in _outputs.Values)
        {
            output.Stop();
        }

        foreach (var handler in _stopped.ToArray())
        {
            SafeCall.Run(() => handler(this), this);
        }

        if (Timeline.DestroyAtEnd && !IsPlaying)
        {
            Object.Destroy();
        }
    }

    bool IMotion.Move(FrameTime time)
    {
        if (!IsAlive)
        {
            Stop();
        }
        else if (IsPlaying)
        {
            Advance(time.ScaledDelta);
        }

        return _isMoving = IsPlaying;
    }

    protected override void OnStarted()
    {
        if (Timeline.PlayOnStart)
        {
            Play();
        }
    }

    protected override void OnDestroyed() => Stop();

    /// <summary>Fires the due cues in order, unless one of them pauses, stops or seeks the timeline.</summary>
    private void Advance(float seconds)
    {
        var turn = _turn;
        var goal = _time + seconds;
        while (_next < _cues.Length && _cues[_next].At <= goal)
        {
            var cue = _cues[_next++];
            _time = Math.Max(_time, cue.At);
            Begin(cue, goal - cue.At);
            if (turn != _turn)
            {
                return;
            }
        }

        _time = Math.Min(goal, Duration);
        Show();
        if (goal >= Duration)
        {
            Finish(goal - Duration);
        }
    }

    private void Finish(float left)
    {
        if (Wrap == TimelineWrap.Hold)
        {
            return;
        }

        if (Wrap == TimelineWrap.Loop && Duration > 0)
        {
            (_time, _next) = (0, 0);
            Advance(left % Duration);
            return;
        }

        Stop();
    }

    private void Connect()
    {
        if (_isConnected)
        {
            return;
        }

        _isConnected = true;
        foreach (var output in _outputs.Values)
        {
            SafeCall.Run(output.Connect, this);
        }

        var signals = Timeline.Signals.Select(signal => (signal.At, Call: TimelineSignals.Bind(Object, signal)));
        _cues = [.. _outputs.Values.SelectMany(output => output.Cues())
            .Concat(signals.Select(signal => new TimelineCue(signal.At, _ => signal.Call())))
            .OrderBy(cue => cue.At)];
    }

    /// <summary>A failing track must not keep the timeline from finishing.</summary>
    private void Show()
    {
        foreach (var output in _outputs.Values)
        {
            try
            {
                output.Show(_time);
            }
            catch (Exception failure)
            {
                output.Disconnect();
                Log.Error(failure, "A track of the timeline '{0}' failed", Object.Name);
            }
        }
    }

    private void Begin(TimelineCue cue, float late)
    {
        try
        {
            cue.Begin(late);
        }
        catch (Exception failure)
        {
            Log.Error(failure, "The timeline '{0}' failed at {1} s", Object.Name, cue.At);
        }
    }

    /// <summary>After a seek: starts the earlier cues that may still be running.</summary>
    private void BeginStates()
    {
        var passed = _cues.AsSpan(0, IsPlaying ? _next : 0);
        for (var i = 0; i < passed.Length; i++)
        {
            var series = passed[i].Series;
            if (series is not null && !IsIn(passed[(i + 1)..], series))
            {
                Begin(passed[i], _time - passed[i].At);
            }
        }
    }

    private static bool IsIn(Span<TimelineCue> cues, object series)
    {
        foreach (var cue in cues)
        {
            if (cue.Series == series)
            {
                return true;
            }
        }

        return false;
    }

    private void SetPaused(bool isPaused)
    {
        IsPaused = isPaused;
        foreach (var output in _outputs.Values)
        {
            output.Pause(isPaused);
        }
    }
}
