namespace Quillfen.Engine;

/// <summary>
/// Moves a value to a goal in a given time, by default slowing down towards it (<see cref="Ease.OutQuad"/>) and in game
/// time. It starts in the frame that makes it, goes on while its owner is hidden and ends with the owner's destruction.
///     await window.FadeTo(0, 0.2f).Task;
///     Tween.Value(this, 0, score, 1, value => Label.Text = value.ToString()).With(Ease.Linear).Then(Close);
/// </summary>
public abstract class Tween : IMotion, IDisposable
{
    /// <summary>Tolerance for the rounding error in summed frame times.</summary>
    private const double Tolerance = 1e-5;

    private readonly object _owner;
    private readonly float _seconds;
    private double _start;
    private Ease _ease;
    private bool _isRealTime;
    private bool _endsUnseen;
    private bool _hasBegun;
    private Action? _completed;
    private TaskCompletionSource? _waiting;

    private protected Tween(object owner, float seconds)
    {
        _owner = owner;
        _seconds = seconds;
        _start = GameHost.Current.Time.ScaledNow;
        GameHost.Current.Motions.Add(this);
    }

    MotionKind IMotion.Kind => MotionKind.Tween;

    public bool IsRunning { get; private set; } = true;

    /// <summary>
    /// Completes when the tween ends or is cancelled; is itself cancelled when the owner is destroyed.
    /// </summary>
    public Task Task
    {
        get
        {
            if (_waiting is null)
            {
                _waiting = new TaskCompletionSource();
                if (!IsRunning)
                {
                    _waiting.SetResult();
                }
            }

            return _waiting.Task;
        }
    }

    private SceneObject OwnerObject => _owner is Component component ? component.Object : (SceneObject)_owner;

    private bool IsOwnerAlive => _owner is Component component ? component.IsAlive : ((SceneObject)_owner).IsAlive;

    /// <summary>Tweens a property from its current value to a target.</summary>
    public static Tween To<T>(Component owner, Func<T> get, Action<T> set, T goal, float seconds) =>
        new ValueTween<T>(owner, seconds, get, set, goal);

    /// <summary>Calls back with each value between two; the first call is immediate.</summary>
    public static Tween Value<T>(Component owner, T from, T goal, float seconds, Action<T> set)
    {
        set(from);
        return new ValueTween<T>(owner, seconds, () => from, set, goal);
    }

    public Tween With(Ease ease)
    {
        _ease = ease;
        return this;
    }

    /// <summary>Starts later by a number of seconds.</summary>
    public Tween After(float seconds)
    {
        _start += seconds;
        return this;
    }

    /// <summary>Ignores the game's time scale.</summary>
    public Tween InRealTime()
    {
        if (!_isRealTime)
        {
            var time = GameHost.Current.Time;
            _start += time.Now - time.ScaledNow;
            _isRealTime = true;
        }

        return this;
    }

    /// <summary>
    /// Jumps to the goal while the picture of an earlier screen hides it, so that the new screen stands when that picture goes.
    /// All fades do.
    /// </summary>
    public Tween EndingUnseen()
    {
        _endsUnseen = true;
        return this;
    }

    /// <summary>Called at the goal, not after a cancellation.</summary>
    public Tween Then(Action completed)
    {
        _completed += completed;
        return this;
    }

    /// <summary>Jumps to the goal.</summary>
    public void Complete()
    {
        if (IsRunning)
        {
            Begin();
            Show(1);
            End();
        }
    }

    /// <summary>Stops at the current value. Awaiters continue normally.</summary>
    public void Cancel()
    {
        if (IsRunning)
        {
            IsRunning = false;
            Cancelled();
        }

        _waiting?.TrySetResult();
    }

    public void Dispose() => Cancel();

    bool IMotion.Move(FrameTime time)
    {
        if (!IsOwnerAlive)
        {
            IsRunning = false;
            _waiting?.TrySetCanceled();
        }

        if (!IsRunning)
        {
            return false;
        }

        try
        {
            Step((_isRealTime ? time.Now : time.ScaledNow) - _start);
        }
        catch (Exception failure) when (_waiting is not null)
        {
            IsRunning = false;
            _waiting.TrySetException(failure);
        }

        return IsRunning;
    }

    private protected abstract void Start();

    private protected abstract void Show(float way);

    private protected virtual void Cancelled() { }

    private void Step(double passed)
    {
        if (passed < 0)
        {
            return;
        }

        Begin();
        if (passed < _seconds - Tolerance && !(_endsUnseen && GameHost.Current.Picture.Hides(OwnerObject)))
        {
            Show(_ease.At((float)(passed / _seconds)));
            return;
        }

        Show(1);
        End();
    }

    private void Begin()
    {
        if (!_hasBegun)
        {
            _hasBegun = true;
            Start();
        }
    }

    private void End()
    {
        IsRunning = false;
        _completed?.Invoke();
        _waiting?.TrySetResult();
    }
}
