/*
 * Checks that a button ignores taps while the action it started is unfinished, and that its
 * handler ends with its owner.
 */
using Xunit;

namespace Quillfen.Tests.UI;

public sealed class TapsTests : GameTest
{
    private readonly Button _button;
    private readonly Component _owner;
    private TaskCompletionSource _work = new();
    private int _runs;

    public TapsTests()
    {
        _button = new SceneObject("button").Add<Button>();
        _owner = new SceneObject("owner").Add<CanvasGroup>();
        _button.OnTap(_owner, () =>
        {
            // Each run leaves a fresh unfinished task in `_work`, which the test ends by hand.
            _runs++;
            return (_work = new()).Task;
        });
    }

    [Theory]
    [InlineData("succeeds")]
    [InlineData("fails")]
    [InlineData("is given up")]
    public void AnAwaitedActionRunsOnceUntilItEnds(string end)
    {
        _button.Click();
        _button.Click();
        Assert.Equal(1, _runs);
        _ = end switch
        {
            "succeeds" => _work.TrySetResult(),
            "fails" => _work.TrySetException(new InvalidOperationException("A fault")),
            _ => _work.TrySetException(new NetworkCanceledException(WebOperation.Cancel)),
        };
        // The end of the task is noticed within a frame; after that the button accepts a tap
        // again, however the task ended.
        Frame();
        _button.Click();
        Assert.Equal(2, _runs);
        // A fault is reported as an error, while a cancelled request is expected to pass quietly.
        if (end == "fails")
        {
            ExpectError("A fault");
        }
    }

    [Fact]
    public void AHandlerEndsWithItsOwner()
    {
        _owner.Destroy();
        _button.Click();
        Assert.Equal(0, _runs);
    }
}
