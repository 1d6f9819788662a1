using System.Diagnostics;

namespace Quillfen.Engine;

public enum FramePhase { Input, Continuations, Hooks, Starts, Layout, Drawing }

/// <summary>
/// What the last frame cost, in milliseconds by phase and in allocated bytes. Drawing is that of the last finished picture,
/// since the report is shown while the next one is drawn.
/// </summary>
public sealed class FrameReport
{
    private readonly double[] _milliseconds = new double[Enum.GetValues<FramePhase>().Length];
    private long _mark;
    private long _allocated;

    public double this[FramePhase phase] => _milliseconds[(int)phase];

    public double Total => _milliseconds.Sum();

    public long AllocatedBytes { get; private set; }

    internal void Begin()
    {
        Mark();
        _allocated = GC.GetAllocatedBytesForCurrentThread();
    }

    internal void Mark() => _mark = Stopwatch.GetTimestamp();

    internal void End(FramePhase phase)
    {
        var now = Stopwatch.GetTimestamp();
        _milliseconds[(int)phase] = (now - _mark) * 1000.0 / Stopwatch.Frequency;
        _mark = now;
        AllocatedBytes = GC.GetAllocatedBytesForCurrentThread() - _allocated;
    }
}
