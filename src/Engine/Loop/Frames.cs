using System.Runtime.CompilerServices;

namespace Quillfen.Engine;

/// <summary>Waiting in frames and in the game's time. A cancelled wait ends in the next frame as cancelled.</summary>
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

    /// <summary>Lets work run that nobody waits for, without losing its failure. Cancelled work ends silently.</summary>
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

    /// <summary>Ends an await together with a component: what follows it does not run after the component's end.</summary>
    public static async Task<T> EndWith<T>(this Task<T> task, Component owner)
    {
        var result = await task.WaitAsync(owner.Ended);

        // Another thread may have finished the task while the owner still lived.
        owner.Ended.ThrowIfCancellationRequested();
        return result;
    }

    public static async Task EndWith(this Task task, Component owner)
    {
        await task.WaitAsync(owner.Ended);
        owner.Ended.ThrowIfCancellationRequested();
    }

    /// <summary>
    /// Gives a load to the component that asked for it. What is there already continues at once, so that reused icons do
    /// not flicker; but a component that has not started yet goes on in the next frame, so that whoever made it can still
    /// set it up. Ends with the component.
    /// </summary>
    public static Task<T> For<T>(this Task<T> load, Component requester) =>
        requester.IsStarted ? load.EndWith(requester) : AfterNextFrame(load, requester);

    /// <summary>Continues after the first-frame hooks of everything that is new now.</summary>
    internal static Task AfterStart()
    {
        var waiting = new TaskCompletionSource();
        GameHost.Current.AfterStart(waiting.SetResult);
        return waiting.Task;
    }

    private static async Task<T> AfterNextFrame<T>(Task<T> load, Component requester)
    {
        await Next(requester.Ended);
        return await load.EndWith(requester);
    }

    /// <summary>Sums of frame lengths miss round numbers by less than this.</summary>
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
