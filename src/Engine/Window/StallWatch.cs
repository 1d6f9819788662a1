namespace Quillfen.Engine;

/// <summary>
/// Game time stands still while the process is stalled or the device sleeps. A gap of several seconds between two frames
/// therefore counts as a return from the background.
/// </summary>
public sealed class StallWatch
{
    private static readonly TimeSpan ShortestStall = TimeSpan.FromSeconds(3);

    private DateTimeOffset? _lastFrame;

    /// <summary>Returns whether such a gap has ended with this frame.</summary>
    /// <param name="now">By the calendar clock: a stopwatch does not run during sleep on every system.</param>
    public bool NoteFrame(DateTimeOffset now)
    {
        var gap = now - _lastFrame;
        _lastFrame = now;
        return gap >= ShortestStall;
    }
}
