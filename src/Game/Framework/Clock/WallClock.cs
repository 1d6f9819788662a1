namespace Quillfen.Utility;

/// <summary>
/// The server's time. Every response sets it, and between responses it ticks once a second. It is never ahead of the server, which
/// would refuse what the game offers too early. The device's clock is ignored, because the player can change it.
/// </summary>
public partial class WallClock : SingletonBehaviour<WallClock>
{
    private static readonly TimeSpan Second = TimeSpan.FromSeconds(1);

    private readonly ReactiveProperty<DateTimeOffset> _now;
    private readonly ITimer _seconds;

    public WallClock()
    {
        BaseTime = DeviceTime;
        _seconds = GameHost.Current.Time.CreateTimer(_ => Tick(), null, Second, Second);
        _now = new ReactiveProperty<DateTimeOffset>(BaseTime);
    }

    /// <summary>The server's time as last received and advanced since, in UTC.</summary>
    public DateTimeOffset BaseTime { get; private set; }

    /// <summary>Seconds by which a test server shifts the clock.</summary>
    public int DebugTime { get; private set; }

    public DateTimeOffset NowUTC => BaseTime.AddSeconds(DebugTime);

    /// <summary>Emits the current time on subscription, then every second.</summary>
    public ReadOnlyReactiveProperty<DateTimeOffset> NowReactive => _now;

    /// <summary>The current day of the week in Japan.</summary>
    public DayOfWeek DayOfWeek => JapanTime.DayOfWeek(_now.Value);

    protected override bool IsDontDestroyOnLoad => false;

    private static DateTimeOffset DeviceTime => GameHost.Current.Time.GetUtcNow();

    /// <summary>Sets the clock from the server time in a response.</summary>
    public DateTimeOffset UpdateServerTime(string serverTime)
    {
        var parsed = ParseDateString(serverTime);
        if (parsed == null)
        {
            Log.Error("server time parse is failed. set UTC Now from system. serverTime = {0}", serverTime);
        }
        else
        {
            Log.Info("set server time. serverTime = {0}", serverTime);
        }

        BaseTime = parsed ?? DeviceTime;
        _seconds.Change(Second, Second);
        return _now.Value = NowUTC;
    }

    public DateTimeOffset SetDebugTime(int seconds)
    {
        DebugTime = seconds;
        Log.Info("debug time set. debugTime = {0}, nowJST = {1}", seconds, JapanTime.Format(NowUTC, "G"));
        return NowUTC;
    }

    /// <summary>Negative once the end has passed.</summary>
    public TimeSpan DifferenceWithCurrent(DateTimeOffset end) => end - NowUTC;

    protected override void OnStarted() => Device.Resumed += Synchronize;

    protected override void OnDestroyed()
    {
        _seconds.Dispose();
        Device.Resumed -= Synchronize;
    }

    // Every response carries the server's time. Skipped before login, because the request needs a user.
    private static void Synchronize()
    {
        if (UserProfile.Instance != null)
        {
            StatusAPIConnector.Sync().Forget();
        }
    }

    private void Tick()
    {
        BaseTime += Second;
        _now.Value = NowUTC;
    }
}
