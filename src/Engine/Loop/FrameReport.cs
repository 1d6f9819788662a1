using System.Diagnostics;

namespace Quillfen.Engine;

public enum FramePhase { Input, Continuations, Hooks, Starts, Layout, Drawing }

/// <summary>What the last frame cost, in milliseconds by phase and in allocated bytes.</summary>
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
        Array.Clear(_milliseconds);
        _mark = Stopwatch.GetTimestamp();
        _allocated = GC.GetAllocatedBytesForCurrentThread();
    }

    internal void End(FramePhase phase)
    {
        var now = Stopwatch.GetTimestamp();
        _milliseconds[(int)phase] = (now - _mark) * 1000.0 / Stopwatch.Frequency;
        _mark = now;
        AllocatedBytes = GC.GetAllocatedBytesForCurrentThread() - _allocated;
    }
}
