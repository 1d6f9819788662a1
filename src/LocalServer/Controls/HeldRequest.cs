namespace Quillfen.LocalServer.Controls;

/// <summary>A request that the server keeps waiting, so that a test can act while it is under way.</summary>
public sealed class HeldRequest
{
    private readonly TaskCompletionSource _released = new(TaskCreationOptions.RunContinuationsAsynchronously);
    private volatile bool _hasArrived;

    public bool IsWaiting => _hasArrived && !_released.Task.IsCompleted;

    /// <summary>Lets the server carry it out and respond.</summary>
    public void Release() => _released.TrySetResult();

    internal Task Wait(CancellationToken aborted)
    {
        _hasArrived = true;
        return _released.Task.WaitAsync(aborted);
    }
}
