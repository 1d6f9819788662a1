/*
 * Checks that of two overlapping loads begun on one LatestLoad the older is cancelled even if its
 * result comes last, and that Cancel ends the newer as well.
 */
using Quillfen.Engine;
using Xunit;

namespace Quillfen.Tests;

public sealed class LatestLoadTests : EngineTest
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void OnlyTheNewestLoadGoesOnUnlessItWasCancelled(bool isCancelled)
    {
        var latest = new LatestLoad();
        var (older, newer) = (new TaskCompletionSource<int>(), new TaskCompletionSource<int>());
        var first = latest.Begin().Await(older.Task);
        var second = latest.Begin().Await(newer.Task);
        // Taken before the cancelling, to show that Cancel also outdates what was already handed
        // out.
        var furtherStep = latest.Current;
        if (isCancelled)
        {
            latest.Cancel();
        }

        newer.SetResult(2);
        older.SetResult(1);
        Frame(3);

        Assert.True(first.IsCanceled);
        Assert.Equal(isCancelled ? TaskStatus.Canceled : TaskStatus.RanToCompletion, second.Status);
        Assert.Equal(!isCancelled, furtherStep.IsLatest);
    }
}
