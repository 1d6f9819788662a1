namespace Quillfen.Engine;

/// <summary>
/// Plays named clips on its object. It keeps running while the object is hidden, so that awaiters never hang.
/// </summary>
public sealed class ClipPlayer : Component, IMotion
{
    private readonly Dictionary<Clip, KeyedValue[]> _bound = [];
    private Clip? _clip;
    private KeyedValue[] _values = [];
    private TaskCompletionSource? _waiting;
    private float _time;
    private bool _isMoving;
    private bool _isLoading;

    MotionKind IMotion.Kind => MotionKind.Clip;

    /// <summary>The clips that can be played.</summary>
    public ClipSet Clips { get; set; } = [];

    /// <summary>The address of the clips: in a template, <c>class="ClipPlayer" source="..."</c>.</summary>
    public AssetReference? Source { get; set; }

    /// <summary>The name of the clip to start with.</summary>
    public string PlayOnStart { get; set; } = "";

    public float Speed { get; set; } = 1;

    /// <summary>The name of the clip that was played last.</summary>
    public string Current { get; private set; } = "";

    public bool IsPlaying { get; private set; }

    /// <summary>Completes when the clips of <see cref="Source"/> have loaded.</summary>
    public Task Ready { get; private set; } = Task.CompletedTask;

    /// <summary>Seconds since the clip's beginning. Setting it shows that moment at once.</summary>
    public float Time
    {
        get => _time;
        set
        {
            _time = value;
            Show();
        }
    }

    public bool Has(string clip) => Clips.ContainsKey(clip);

    /// <summary>A clip's length in seconds; 0 for an unknown clip.</summary>
    public float LengthOf(string clip) => Clips.TryGetValue(clip, out var found) ? found.Length : 0;

    /// <summary>Plays a clip from its beginning in place of what plays now.</summary>
    public void Play(string clip) => Start(clip, null);

    /// <summary>Plays a clip and completes when it ends or is replaced. Do not await a looping clip.</summary>
    public Task PlayToEnd(string clip)
    {
        var waiting = new TaskCompletionSource();
        Start(clip, waiting);
        return waiting.Task.EndWith(this);
    }

    /// <summary>Stops at the current pose.</summary>
    public void Stop()
    {
        IsPlaying = false;
        ExchangeWaiting(null);
    }

    bool IMotion.Move(FrameTime time)
    {
        if (IsPlaying && IsAlive)
        {
            Advance(time.ScaledDelta * Speed);
        }

        return _isMoving = IsPlaying && IsAlive;
    }

    protected override void OnCreated()
    {
        if (Source is { IsValid: true })
        {
            Ready = Load(Source.Address);
            Ready.Forget();
        }
        else if (PlayOnStart.Length > 0)
        {
            Play(PlayOnStart);
        }
    }

    /// <summary>A clip requested before loading has finished is played afterwards.</summary>
    private async Task Load(string address)
    {
        _isLoading = true;
        Current = PlayOnStart;
        try
        {
            Clips = await this.LoadAsset<ClipSet>(address);
        }
        finally
        {
            _isLoading = false;
            if (IsAlive && Current.Length > 0)
            {
                var waiting = _waiting;
                _waiting = null;
                Start(Current, waiting);
            }
        }
    }

    private void Start(string name, TaskCompletionSource? waiting)
    {
        if (_isLoading)
        {
            Current = name;
            ExchangeWaiting(waiting);
            return;
        }

        if (!Clips.TryGetValue(name, out var clip))
        {
            Log.Error("'{0}' has no clip '{1}'", Object.Name, name);
            waiting?.SetResult();
            return;
        }

        _clip = clip;
        Current = name;
        _values = _bound.TryGetValue(clip, out var known) ? known : _bound[clip] = clip.Bind(Object);
        IsPlaying = true;
        Time = 0;
        if (!_isMoving)
        {
            _isMoving = true;
            GameHost.Current.Motions.Add(this);
        }

        ExchangeWaiting(waiting);
    }

    /// <summary>Done last, because an awaiter may start another clip at once.</summary>
    private void ExchangeWaiting(TaskCompletionSource? next)
    {
        var before = _waiting;
        _waiting = next;
        before?.SetResult();
    }

    private void Advance(float seconds)
    {
        var length = _clip!.Length;
        var next = _time + seconds;
        if (_clip.IsLoop && length > 0)
        {
            Time = next % length;
            return;
        }

        Time = Math.Min(next, length);
        if (next >= length)
        {
            Stop();
        }
    }

    private void Show()
    {
        foreach (var value in _values)
        {
            value.Show(_time);
        }
    }
}
