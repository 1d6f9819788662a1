/*
 * Tests hints, the connecting indicator and the web error window on the persistent root that the
 * base class creates. Messages are published as in the game, and the results are read from the
 * pooled hint views, from hit tests in the middle of the screen, or from the answer to an error
 * question.
 */
using System.Numerics;
using Quillfen.Engine.Workshop;
using Xunit;

namespace Quillfen.Tests.Framework;

public sealed class PersistentRootTests : PersistentRootTest
{
    /// <summary>
    /// Hints are 130 apart, starting 130 from the finger. From 300 they go up to 430, 560 and 690;
    /// from 800 they go down to 670, 540 and 410.
    /// </summary>
    [Theory]
    [InlineData(300, "430 560 690")]
    [InlineData(800, "670 540 410")]
    public void HintsLieOneAfterTheOtherAwayFromTheFinger(float finger, string heights)
    {
        Host.Touches.Add(new TouchInput(TouchKind.Move, new Vector2(100, finger)));
        Frame();

        for (var hint = 0; hint < 3; hint++)
        {
            Messenger.Publish(HintMessage.CreateHintMessage("title", "detail", HintType.Skill));
        }

        Assert.Equal(heights, string.Join(" ", ShownHints().Select(view => Screen.FromCanvas(view.Place.WorldPosition).Y)));

        Messenger.Publish(HintMessage.CreateHintOffMessage());
        Assert.Empty(ShownHints());
    }

    [Fact]
    public void AStatusThatThePlayerIsNotToldAboutHasNoHint()
    {
        // Status 7 is listed and yields no message at all, while 8 is not listed and yields a
        // hint.
        Assets.Current.Provide("NotDisplayStatusList", new NotDisplayStatusList { NotDisplayStatusIds = [7] });

        Assert.Null(Run(() => HintMessage.CreateStatusHintMessage("title", "text", 7)));
        Assert.Equal(HintType.Status, Run(() => HintMessage.CreateStatusHintMessage("title", "text", 8))!.Hint!.HintType);
    }

    [Fact]
    public void TheConnectingIndicatorStopsTouchesAtOnceAndTheErrorWindowAboveItStaysUsable()
    {
        ConnectingWindowMessage.SetActive(true);
        Assert.Equal("ConnectingWindow", Touched());

        Messenger.Publish(new LoadMessage(isComplete: false, displayTips: false));
        Assert.Equal("LoadWindow", Touched());

        // The loading window is still up here, so the tap succeeds only if the error window lies
        // above it.
        var answer = WebErrorMessage.Ask("cause", "reason", WebOperation.Cancel);
        new GameDriver(Host).Tap(WebManager.Instance.ErrorWindow!.RetryButton.Object);
        Assert.Equal(WebOperation.Retry, Run(() => answer).Operation);
    }

    /// <summary>The part of the screen that a touch in its middle would reach.</summary>
    private string? Touched() => Host.Picture.HitTest(Screen.Size / 2)?.Object.Parent?.Name;

    /// <summary>
    /// The pool also keeps hints that are switched off, hence the filter.
    /// </summary>
    private static List<HintView> ShownHints() => HintPresenter.Instance.ObjectPool.FindAll(view => view.Object.IsActive);
}
