using System.Collections.Concurrent;

namespace Quillfen.Engine;

/// <summary>The synchronization context that runs continuations from other threads on the frame thread.</summary>
public sealed class FrameThread : SynchronizationContext
{
    private const int RoundsPerFrame = 16;

    private readonly ConcurrentQueue<(SendOrPostCallback Step, object? State)> _steps = new();
    private readonly List<Task> _jobs = [];
    private readonly ManualResetEventSlim _posted = new();
    private readonly int _thread = Environment.CurrentManagedThreadId;

    public bool IsCurrent => Environment.CurrentManagedThreadId == _thread;

    /// <summary>The jobs of <see cref="Workers"/> whose end has not reached this thread yet.</summary>
    public int Jobs => _jobs.Count;

    /// <summary>Blocks until no job runs any more, or the time is up. Their continuations do not run.</summary>
    public void WaitForJobs(TimeSpan most) => Task.WaitAny([Task.WhenAll(_jobs)], most);

    public override void Post(SendOrPostCallback d, object? state)
    {
        _steps.Enqueue((d, state));
        _posted.Set();
    }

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

    /// <summary>Never continues at once, so that the order of events does not depend on how fast the job was.</summary>
    internal async Task Await(Task job)
    {
        _jobs.Add(job);
        try
        {
            await job.ConfigureAwait(ConfigureAwaitOptions.ContinueOnCapturedContext | ConfigureAwaitOptions.ForceYielding);
        }
        finally
        {
            _jobs.Remove(job);
        }
    }

    /// <summary>Runs callbacks between two frames, as soon as there are any.</summary>
    internal void RunWhenPosted(TimeSpan most)
    {
        _posted.Wait(most);
        _posted.Reset();
        Run();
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
