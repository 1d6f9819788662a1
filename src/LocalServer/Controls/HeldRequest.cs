namespace Quillfen.LocalServer.Controls;

/// <summary>A request that the server keeps waiting, so that a test can act while it is under way.</summary>
public sealed class HeldRequest
{
    private readonly TaskCompletionSource _released = new(TaskCreationOptions.RunContinuationsAsynchronously);
    private volatile bool _hasArrived;
    private ITimer? _timer;

    public bool IsWaiting => _hasArrived && !_released.Task.IsCompleted;

    /// <summary>Lets the server carry it out and respond.</summary>
    public void Release()
    {
        _timer?.Dispose();
        _released.TrySetResult();
    }

    /// <summary>By the frame in which the time is over, so that a run always takes the same course.</summary>
    internal void ReleaseAfter(TimeSpan delay, TimeProvider time) =>
        _timer = time.CreateTimer(_ => Release(), null, delay, Timeout.InfiniteTimeSpan);

    internal Task Wait(CancellationToken aborted)
    {
        _hasArrived = true;
        return _released.Task.WaitAsync(aborted);
    }
}
