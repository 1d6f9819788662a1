namespace Quillfen.Engine;

/// <summary>
/// Base class for press-and-hold gestures: a timer that starts with the press and stops on release, when a list starts
/// to scroll under the finger, or when the object is hidden.
/// </summary>
public abstract class HeldPress : Component, IDownHandler, IUpHandler
{
    private ITimer? _timer;
    private TouchEvent? _press;

    public void OnPointerDown(TouchEvent e)
    {
        _press = e;
        _timer ??= GameHost.Current.Time.CreateTimer(
            _ => Fire(), null, Timeout.InfiniteTimeSpan, Timeout.InfiniteTimeSpan);
        var (first, next) = Times;
        _timer.Change(TimeSpan.FromSeconds(first), next > 0 ? TimeSpan.FromSeconds(next) : Timeout.InfiniteTimeSpan);
    }

    public void OnPointerUp(TouchEvent e) => Release();

    /// <summary>
    /// Seconds from the press to the first call and from there to each further one; 0 means one call only.
    /// </summary>
    protected abstract (double First, double Next) Times { get; }

    protected abstract void OnHeld(TouchEvent press);

    protected virtual void OnReleased() { }

    protected override void OnDisabled() => Release();

    private void Fire()
    {
        if (_press is not null)
        {
            OnHeld(_press);
        }
    }

    private void Release()
    {
        if (_press is not null)
        {
            _press = null;
            _timer?.Change(Timeout.InfiniteTimeSpan, Timeout.InfiniteTimeSpan);
            OnReleased();
        }
    }
}
