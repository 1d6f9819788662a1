namespace Quillfen.Engine;

/// <summary>
/// A piece of behaviour on a <see cref="SceneObject"/>. Hooks run in this order: created (inside the call that adds it,
/// also on a hidden object), enabled, started (once, before the first active frame), each frame, disabled, destroyed.
/// What a component subscribes to or waits for ends with its destruction, never with hiding.
/// </summary>
public abstract class Component
{
    private List<IDisposable>? _owned;
    private CancellationTokenSource? _end;
    private bool _isEnabled = true;
    private bool _wasRunning;

    public SceneObject Object { get; private set; } = null!;

    public Place Place => Object.Place;

    /// <summary>The scene that holds this component: the owner of its assets and the receiver of its window messages.</summary>
    public string SceneName => Object.Scene.Name;

    public bool IsAlive { get; private set; } = true;

    /// <summary>Whether the start hook has run.</summary>
    public bool IsStarted { get; private set; }

    public bool Enabled
    {
        get => _isEnabled;
        set
        {
            if (_isEnabled == value)
            {
                return;
            }

            _isEnabled = value;
            RefreshRunning();
            GameHost.Current.Picture.StructureChanged();
        }
    }

    /// <summary>Enabled on an object that is active in the tree.</summary>
    public bool IsActive => IsAlive && _isEnabled && Object.IsActive;

    /// <summary>Cancelled at the moment of destruction.</summary>
    public CancellationToken Ended => (_end ??= NewEnd()).Token;

    /// <summary>
    /// Whether it still waits for something that it is going to show. A new screen is only shown when nothing on it does.
    /// </summary>
    protected internal virtual bool IsPreparing => LoadsUnderWay > 0;

    /// <summary>Assets that it has asked for and still waits for.</summary>
    internal int LoadsUnderWay { get; set; }

    internal bool IsRunning { get; private set; }

    internal bool IsCreated { get; private set; }

    /// <summary>Registered for per-frame updates.</summary>
    internal bool HasFrameTurn { get; set; }

    /// <summary>Disposes something when this component is destroyed.</summary>
    public void Own(IDisposable thing)
    {
        if (IsAlive)
        {
            (_owned ??= []).Add(thing);
        }
        else
        {
            thing.Dispose();
        }
    }

    /// <summary>Destroys this component but not its object.</summary>
    public void Destroy()
    {
        if (IsAlive)
        {
            Object.Remove(this);
            Die();
            End();
            GameHost.Current.Destroyed(this);
        }
    }

    /// <summary>Continues in the next frame; never when this component has been destroyed meanwhile.</summary>
    protected Task NextFrame() => Frames.Next(Ended);

    protected Task SkipFrames(int count) => Frames.Skip(count, Ended);

    protected Task Until(Func<bool> condition) => Frames.Until(condition, Ended);

    /// <summary>Waits for real time, whatever the game's time scale.</summary>
    protected Task Delay(double seconds) => Frames.Delay(seconds, Ended);

    protected Task DelayScaled(double seconds) => Frames.DelayScaled(seconds, Ended);

    protected virtual void OnCreated() { }

    protected virtual void OnEnabled() { }

    protected virtual void OnStarted() { }

    protected virtual void OnFrame() { }

    protected virtual void OnDisabled() { }

    protected virtual void OnDestroyed() { }

    internal void AttachTo(SceneObject owner) => Object = owner;

    internal void RunCreated()
    {
        if (IsCreated || !IsAlive)
        {
            return;
        }

        IsCreated = true;
        SafeCall.Run(OnCreated, this);
    }

    /// <summary>Runs the enabled or disabled hook if the active state has changed.</summary>
    internal void RefreshRunning()
    {
        var shouldRun = IsCreated && IsActive;
        if (shouldRun == IsRunning)
        {
            return;
        }

        IsRunning = shouldRun;
        if (shouldRun)
        {
            SafeCall.Run(OnEnabled, this);
            if (IsRunning)
            {
                GameHost.Current.Activated(this);
            }
        }
        else
        {
            SafeCall.Run(OnDisabled, this);
        }
    }

    internal void RunStarted()
    {
        IsStarted = true;
        SafeCall.Run(OnStarted, this);
    }

    internal void RunFrame() => OnFrame();

    internal void Die()
    {
        _wasRunning |= IsRunning;
        IsAlive = IsRunning = false;
    }

    /// <summary>Ends subscriptions and waits at once; the destroy hooks follow at the end of the frame.</summary>
    internal void End()
    {
        if (_end is not null)
        {
            SafeCall.Run(_end.Cancel, this);
        }

        if (_owned is not { } owned)
        {
            return;
        }

        _owned = null;
        foreach (var thing in owned)
        {
            SafeCall.Run(thing.Dispose, this);
        }
    }

    internal void RunDestroyed()
    {
        if (_wasRunning)
        {
            _wasRunning = false;
            SafeCall.Run(OnDisabled, this);
        }

        if (IsCreated)
        {
            IsCreated = false;
            SafeCall.Run(OnDestroyed, this);
        }
    }

    private CancellationTokenSource NewEnd()
    {
        var end = new CancellationTokenSource();
        if (!IsAlive)
        {
            end.Cancel();
        }

        return end;
    }
}
