/*
 * Exercises the last picture, a kept image of the screen that covers a scene while its parts
 * prepare. The constructor builds a bare screen that can be drawn and touched. Tests add an
 * Unready part whose wait they control, call LastPicture.Keep or let closing windows cause it,
 * then pass time and look at the result. They judge it by LastPicture.IsKept, by what a touch in
 * the middle hits, by a drawn corner pixel or by the opacity of a fade.
 */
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

    /// <summary>
    /// True when a touch in the middle reaches anything but the bare screen, which is how a
    /// covering picture shows itself.
    /// </summary>
    private bool TakesTouches => Host.Picture.HitTest(Screen.Size / 2)?.Object != _screen;

    /// <summary>
    /// Each length is split: at 80 percent the picture must still cover a waiting screen, and 0.4
    /// later it must be gone. For 1.2 that means covering at 0.96 and gone at 1.36.
    /// </summary>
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
        // Only the overlay case ends the wait here. In the second row the part stays unready, so
        // the time limit alone has to remove the picture.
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
        // Three seconds exceed the usual limit of one, so only the open question can still hold
        // the picture.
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
        // One frame after the overlay is gone its pixel must still be seen, so it was taken into
        // the picture.
        Frame();
        Assert.Equal(seen, Corner());

        Pass(0.5);
        Assert.NotEqual(seen, Corner());
    }

    /// <summary>
    /// A fade of length 60 hardly moves in two frames. Reaching 1 therefore means it was cut short,
    /// which is expected only below a kept picture: order 950 is not hidden by it and stays at 0.
    /// </summary>
    [Theory]
    [InlineData(true, 0, 1)]
    [InlineData(true, 950, 0)]
    [InlineData(false, 0, 0)]
    public void FadesThatItHidesEndAtOnce(bool isKept, int order, float reached)
    {
        _screen.Add(new Unready { IsWaiting = isKept });
        var canvas = _screen.Get<Canvas>()!;
        (canvas.Layer, canvas.Order) = (DrawLayers.Front, order);
        if (isKept)
        {
            LastPicture.Keep();
        }

        var group = _screen.Add<CanvasGroup>();
        group.Opacity = 0;
        group.FadeTo(1, 60);
        Frame(2);
        Assert.Equal(reached, group.Opacity, 0.01f);
    }

    [Theory]
    [InlineData(0, false)]
    [InlineData(1, true)]
    public void TheScreenIsDrawnOnceMoreOnlyForWindowsThatClose(int windows, bool isKept)
    {
        var manager = new WindowManager { BaseObject = new SceneObject("base", _screen), WindowArea = _screen };
        _screen.Add(manager);
        Frame();
        for (; windows > 0; windows--)
        {
            manager.AddWindow(new SceneObject("window", _screen));
        }

        manager.CloseAllWindow(WindowMessage.CreateDestroyAllWindowMessage("Start"));
        Assert.Equal(isKept, LastPicture.IsKept);
    }

    [Fact]
    public void ItWaitsForPicturesAndNotForSounds()
    {
        Frame();
        var part = _screen.Get<TouchArea>()!;
        // Neither task source is ever completed, so both loads stay pending and only the type of
        // the asset decides.
        new TaskCompletionSource<SoundClip>().Task.For(part).Forget();
        Assert.False(_screen.IsPreparing);

        new TaskCompletionSource<Sprite>().Task.For(part).Forget();
        Assert.True(_screen.IsPreparing);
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
