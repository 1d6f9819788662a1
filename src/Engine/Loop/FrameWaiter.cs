/*
 * A task that ends when a polled condition holds, throws or is cancelled.
 */
namespace Quillfen.Engine;

internal sealed class FrameWaiter(Func<bool> condition, CancellationToken end) : TaskCompletionSource
{
    /// <summary>True when the wait is over and its continuation has run.</summary>
    public bool TryEnd()
    {
        // Checked first, so a cancelled wait does not evaluate its condition again, which might
        // use things already destroyed.
        if (end.IsCancellationRequested)
        {
            SetCanceled(end);
            return true;
        }

        try
        {
            if (!condition())
            {
                return false;
            }
        }
        catch (Exception failure)
        {
            SetException(failure);
            return true;
        }

        SetResult();
        return true;
    }
}
