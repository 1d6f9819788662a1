namespace Quillfen.Engine;

/// <summary>
/// Game time stands still while the process is stalled or the device sleeps. A gap of several seconds between two frames
/// therefore counts as a return from the background.
/// </summary>
public sealed class StallWatch
{
    private static readonly TimeSpan ShortestStall = TimeSpan.FromSeconds(3);

    private DateTimeOffset? _lastFrame;

    /// <param name="now">By the calendar clock: a stopwatch does not run during sleep on every system.</param>
    public void NoteFrame(DateTimeOffset now)
    {
        var gap = now - _lastFrame;
        _lastFrame = now;
        if (gap >= ShortestStall)
        {
            Device.ComeBack();
        }
    }
}
