using System.Collections.Concurrent;

namespace Quillfen.Engine;

/// <summary>The synchronization context that runs continuations from other threads on the frame thread.</summary>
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

    /// <summary>Runs the posted callbacks and those that they post in turn, up to a limit.</summary>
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
