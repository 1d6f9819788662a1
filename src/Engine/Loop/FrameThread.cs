using System.Collections.Concurrent;

namespace Quillfen.Engine;

/// <summary>Brings what other threads have finished back to the frame thread, where awaited game code continues.</summary>
public sealed class FrameThread : SynchronizationContext
{
    private const int RoundsPerFrame = 16;

    private readonly ConcurrentQueue<(SendOrPostCallback Step, object? State)> _steps = new();
    private readonly int _thread = Environment.CurrentManagedThreadId;

    public bool IsCurrent => Environment.CurrentManagedThreadId == _thread;

    public override void Post(SendOrPostCallback d, object? state) => _steps.Enqueue((d, state));

    public override void Send(SendOrPostCallback d, object? state)
    {
        if (IsCurrent)
        {
            d(state);
            return;
        }

        using var done = new ManualResetEventSlim();
        Post(
            _ =>
            {
                try
                {
                    d(state);
                }
                finally
                {
                    done.Set();
                }
            },
            null);
        done.Wait();
    }

    /// <summary>Runs what has been posted, and what that posts in turn as long as it does not go on for ever.</summary>
    internal void Run()
    {
        for (var round = 0; round < RoundsPerFrame && !_steps.IsEmpty; round++)
        {
            for (var count = _steps.Count; count > 0 && _steps.TryDequeue(out var step); count--)
            {
                try
                {
                    step.Step(step.State);
                }
                catch (Exception failure)
                {
                    Log.Error(failure, "A continuation failed");
                }
            }
        }
    }
}
