using R3;

namespace Quillfen.Engine;

/// <summary>
/// The one way to answer the player.
/// <code>
/// OkButton.OnTap(this, Send);
/// </code>
/// A handler ends with its owner. One that returns a task ignores further taps until the task has ended; its failure is
/// logged, and its cancellation (the owner is gone, a request was given up) is not.
/// </summary>
public static class Taps
{
    /// <returns>Dispose it to end the handler before its owner does.</returns>
    public static IDisposable OnTap(this Control control, Component owner, Action action) =>
        control.OnClickAsObservable().Subscribe(_ => action()).AddTo(owner);

    /// <inheritdoc cref="OnTap(Control, Component, Action)"/>
    public static IDisposable OnTap(this Control control, Component owner, Func<Task> action) =>
        control.OnClickAsObservable().Handle(owner, _ => action());

    /// <summary>Waits for one tap; cancelled when the owner is destroyed first.</summary>
    public static async Task NextTap(this Control control, Component owner)
    {
        var tapped = new TaskCompletionSource();
        using var handler = control.OnTap(owner, () => tapped.TrySetResult());
        await tapped.Task.EndWith(owner);
    }

    /// <summary>Treats any stream like taps (long presses, messages): what comes while the action runs is dropped.</summary>
    public static IDisposable Handle<T>(this Observable<T> source, Component owner, Func<T, Task> action)
    {
        var isRunning = false;
        return source.Where(_ => !isRunning).Subscribe(value => Run(value).Forget()).AddTo(owner);

        async Task Run(T value)
        {
            isRunning = true;
            try
            {
                await action(value);
            }
            finally
            {
                isRunning = false;
            }
        }
    }
}
