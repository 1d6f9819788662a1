using System.Runtime.CompilerServices;

namespace Quillfen.Engine;

/// <summary>Awaitable waits in frames and in game time. A cancellation takes effect in the next frame.</summary>
public static class Frames
{
    public static Task Next(CancellationToken end = default) => Skip(1, end);

    public static Task Skip(int count, CancellationToken end = default)
    {
        var target = GameHost.Current.Time.FrameCount + count;
        return Wait(() => GameHost.Current.Time.FrameCount >= target, end);
    }

    /// <summary>Checks once a frame, from now on.</summary>
    public static Task Until(Func<bool> condition, CancellationToken end = default) =>
        condition() && !end.IsCancellationRequested ? Task.CompletedTask : Wait(condition, end);

    public static Task Delay(double seconds, CancellationToken end = default)
    {
        var due = GameHost.Current.Time.Now + seconds - Tolerance;
        return Wait(() => GameHost.Current.Time.Now >= due, end);
    }

    public static Task DelayScaled(double seconds, CancellationToken end = default)
    {
        var due = GameHost.Current.Time.ScaledNow + seconds - Tolerance;
        return Wait(() => GameHost.Current.Time.ScaledNow >= due, end);
    }

    /// <summary>Fire and forget: logs the task's exception and ignores cancellation.</summary>
    public static async void Forget(
        this Task task,
        [CallerMemberName] string caller = "",
        [CallerFilePath] string file = "",
        [CallerLineNumber] int line = 0)
    {
        try
        {
            await task;
        }
        catch (OperationCanceledException)
        {
        }
        catch (Exception failure)
        {
            Log.Error(failure, "{0} ({1}:{2}) failed in the background", caller, Path.GetFileName(file), line);
        }
    }

    /// <summary>
    /// Ties an await to a component's lifetime: the continuation does not run once the component is destroyed.
    /// </summary>
    public static async Task<T> EndWith<T>(this Task<T> task, Component owner)
    {
        var result = await task.WaitAsync(owner.Ended);

        // The task may have completed on another thread before the owner was destroyed.
        owner.Ended.ThrowIfCancellationRequested();
        return result;
    }

    public static async Task EndWith(this Task task, Component owner)
    {
        await task.WaitAsync(owner.Ended);
        owner.Ended.ThrowIfCancellationRequested();
    }

    /// <summary>
    /// Awaits a load for a component. A cached asset continues synchronously, so that recycled icons do not flicker; a
    /// component that has not started yet continues in the next frame, so that its creator can still set it up.
    /// Cancelled when the component is destroyed.
    /// </summary>
    public static Task<T> For<T>(this Task<T> load, Component requester) =>
        requester.IsStarted ? load.PreparedBy(requester) : AfterNextFrame(load, requester);

    /// <summary>Like <see cref="EndWith{T}"/>; until the load has ended, its owner counts as preparing. No screen waits for a sound.</summary>
    internal static async Task<T> PreparedBy<T>(this Task<T> load, Component owner)
    {
        if (typeof(T) == typeof(SoundClip))
        {
            return await load.EndWith(owner);
        }

        owner.LoadsUnderWay++;
        try
        {
            return await load.EndWith(owner);
        }
        finally
        {
            owner.LoadsUnderWay--;
        }
    }

    /// <summary>Continues after the start hooks of all new components have run.</summary>
    internal static Task AfterStart()
    {
        var waiting = new TaskCompletionSource();
        GameHost.Current.AfterStart(waiting.SetResult);
        return waiting.Task;
    }

    private static async Task<T> AfterNextFrame<T>(Task<T> load, Component requester)
    {
        await Next(requester.Ended);
        return await load.PreparedBy(requester);
    }

    /// <summary>Tolerance for the rounding error in summed frame times.</summary>
    private const double Tolerance = 1e-6;

    private static Task Wait(Func<bool> condition, CancellationToken end)
    {
        if (end.IsCancellationRequested)
        {
            return Task.FromCanceled(end);
        }

        var waiter = new FrameWaiter(condition, end);
        GameHost.Current.Waiters.Add(waiter);
        return waiter.Task;
    }
}
