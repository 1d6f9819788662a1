namespace Quillfen.LocalServer.Controls;

/// <summary>A clock that runs with another and can be set. The game learns the new time from its next response.</summary>
public sealed class ServerClock(TimeProvider source) : TimeProvider
{
    private long _aheadTicks;

    public override DateTimeOffset GetUtcNow() => source.GetUtcNow().AddTicks(Interlocked.Read(ref _aheadTicks));

    public void Set(DateTimeOffset now) => Interlocked.Exchange(ref _aheadTicks, (now - source.GetUtcNow()).Ticks);

    public void Advance(TimeSpan time) => Interlocked.Add(ref _aheadTicks, time.Ticks);
}
