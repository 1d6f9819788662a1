using Quillfen.Engine;
using Xunit;

namespace Quillfen.Tests;

public sealed class StallWatchTests : EngineTest
{
    [Fact]
    public void OnlyALongGapCountsAsAReturnFromTheBackground()
    {
        var watch = new StallWatch();
        var (now, returns) = (0.0, new List<double>());
        void Note() => returns.Add(now);
        Device.Resumed += Note;
        foreach (var seconds in new[] { 100, 100.02, 102, 104, 700, 700.02 })
        {
            watch.NoteFrame(DateTimeOffset.UnixEpoch.AddSeconds(now = seconds));
        }

        Device.Resumed -= Note;
        Assert.Equal([700], returns);
    }
}
