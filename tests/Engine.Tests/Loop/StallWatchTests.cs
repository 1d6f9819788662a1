/*
 * Checks that StallWatch reports the frame after a gap of 596 s, from 104 to 700, but none after 2
 * s.
 */
using Quillfen.Engine;
using Xunit;

namespace Quillfen.Tests;

public sealed class StallWatchTests : EngineTest
{
    [Fact]
    public void OnlyALongGapCountsAsAReturnFromTheBackground()
    {
        var watch = new StallWatch();
        double[] frames = [100, 100.02, 102, 104, 700, 700.02];
        Assert.Equal([700], frames.Where(seconds => watch.NoteFrame(DateTimeOffset.UnixEpoch.AddSeconds(seconds))));
    }
}
