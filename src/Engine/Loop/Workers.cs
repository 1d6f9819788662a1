namespace Quillfen.Engine;

/// <summary>Runs work on the thread pool, and tells the frame thread that it is waiting for it.</summary>
public static class Workers
{
    public static Task Run(Action work) => Track(Task.Run(work));

    public static Task Run(Func<Task> work) => Track(Task.Run(work));

    public static Task<T> Run<T>(Func<T> work) => ResultOf(Task.Run(work));

    public static Task<T> Run<T>(Func<Task<T>> work) => ResultOf(Task.Run(work));

    private static async Task<T> ResultOf<T>(Task<T> job)
    {
        await Track(job);
        return job.Result;
    }

    private static Task Track(Task job) => SynchronizationContext.Current is FrameThread thread ? thread.Await(job) : job;
}
