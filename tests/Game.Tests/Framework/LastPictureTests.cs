using SkiaSharp;
using Xunit;

namespace Quillfen.Tests.Framework;

public sealed class LastPictureTests : PersistentRootTest
{
    private readonly SceneObject _screen;

    public LastPictureTests()
    {
        _screen = new SceneObject("Screen");
        _screen.Add<Canvas>();
        _screen.Add<TouchArea>();
    }

    private bool TakesTouches => Host.Picture.HitTest(Screen.Size / 2)?.Object != _screen;

    [Theory]
    [InlineData(false, false, 0.2)]
    [InlineData(true, false, 1.2)]
    [InlineData(true, true, 5)]
    public void ItGoesWithTheLastThingThatPreparesOrAfterASecondUnlessAnOverlayTellsOfTheWait(
        bool isPreparing, bool hasOverlay, double seconds)
    {
        _screen.Add(new Unready { IsWaiting = isPreparing });
        LastPicture.Keep();
        using var overlay = hasOverlay ? LoadingOverlay.Raise() : null;
        Pass(seconds * 0.8);
        Assert.True(TakesTouches == (isPreparing || hasOverlay), "Too early or too late");

        overlay?.Dispose();
        _screen.Get<Unready>()!.IsWaiting &= !hasOverlay;
        Pass(0.4);
        Assert.False(TakesTouches);
    }

    [Fact]
    public void ItStaysBelowTheQuestionWhetherAFailedRequestIsSentAgain()
    {
        _screen.Add(new Unready { IsWaiting = true });
        LastPicture.Keep();
        var answer = WebErrorMessage.Ask(WebErrorMessage.PROCESS_FAILED, "", WebOperation.GoTitle);
        Pass(3);
        Assert.True(LastPicture.IsKept);

        WebManager.Instance.ErrorWindow!.SendRetryMessage();
        Pass(1.2);
        Assert.Equal((true, false), (answer.IsCompleted, LastPicture.IsKept));
    }

    [Fact]
    public void AnOverlayThatWasSeenIsPartOfIt()
    {
        var overlay = LoadingOverlay.Raise();
        Pass(1);
        var seen = Corner();
        overlay.Dispose();
        Frame();
        Assert.Equal(seen, Corner());

        Pass(0.5);
        Assert.NotEqual(seen, Corner());
    }

    private SKColor Corner()
    {
        using var picture = Driver.Picture(64, 114);
        return picture.GetPixel(2, 2);
    }

    private sealed class Unready : Component
    {
        public bool IsWaiting { get; set; }

        protected override bool IsPreparing => IsWaiting;
    }
}
