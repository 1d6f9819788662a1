using System.Collections.Concurrent;

namespace Quillfen.Engine;

/// <summary>The synchronization context that runs continuations from other threads on the frame thread.</summary>
public sealed class FrameThread : SynchronizationContext
{
    private const int RoundsPerFrame = 16;

    private readonly ConcurrentQueue<(SendOrPostCallback Step, object? State)> _steps = new();
    private readonly ConcurrentQueue<EndedJob> _endedJobs = new();
    private readonly int _thread = Environment.CurrentManagedThreadId;
    private int _runningJobs;
    private long _begunJobs;
    private long _jobsBeforeFrame;

    public bool IsCurrent => Environment.CurrentManagedThreadId == _thread;

    /// <summary>The jobs of <see cref="Workers"/> that other threads are still working on.</summary>
    public int RunningJobs => Volatile.Read(ref _runningJobs);

    /// <summary>Whether a job is running, or has ended and waits for the next frame.</summary>
    public bool HasJobs => RunningJobs > 0 || !_endedJobs.IsEmpty;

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

    /// <summary>A tap runs before the callbacks of its frame, and what it begins could have ended by then.</summary>
    internal void BeginFrame() => _jobsBeforeFrame = Interlocked.Read(ref _begunJobs);

    /// <summary>Completes at the start of a later frame's callbacks, however fast the job was.</summary>
    internal Task Await(Task job)
    {
        var awaited = new TaskCompletionSource();
        var number = Interlocked.Increment(ref _begunJobs);
        Interlocked.Increment(ref _runningJobs);
        job.ContinueWith(
            _ =>
            {
                _endedJobs.Enqueue(new EndedJob(number, awaited, job));
                Interlocked.Decrement(ref _runningJobs);
            },
            CancellationToken.None, TaskContinuationOptions.ExecuteSynchronously, TaskScheduler.Default);
        return awaited.Task;
    }

    /// <summary>Runs the posted callbacks and those that they post in turn, up to a limit.</summary>
    internal void Run()
    {
        HandBackJobs();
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

    /// <summary>In the order in which they began, so that a run whose frames wait for the jobs always takes the same course.</summary>
    private void HandBackJobs()
    {
        if (_endedJobs.IsEmpty)
        {
            return;
        }

        var ready = new List<EndedJob>();
        while (_endedJobs.TryDequeue(out var ended))
        {
            ready.Add(ended);
        }

        foreach (var job in ready.OrderBy(job => job.Number))
        {
            if (job.Number > _jobsBeforeFrame)
            {
                _endedJobs.Enqueue(job);
            }
            else
            {
                job.Awaited.SetFromTask(job.Job);
            }
        }
    }

    private readonly record struct EndedJob(long Number, TaskCompletionSource Awaited, Task Job);
}
