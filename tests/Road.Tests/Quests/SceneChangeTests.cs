/*
 * Checks the pictures drawn while the game moves between scenes. Two tests subscribe a check of
 * the whole picture to Driver.FrameEnded, so that passing states are examined and not just the
 * end; the popup test watches the home's opacity in the same way. A handler is added only once the
 * first screen is up, which leaves the start of the game out of the watch. ExpectFinishedPicture
 * and ExpectLightInANewScene both rest on ExpectLight, and the latter keeps the watched scene and
 * its beginning in two fields.
 */
using Quillfen.Game.Battle;
using Quillfen.Game.Home;
using Quillfen.Game.Menu;
using SkiaSharp;
using Xunit;

namespace Quillfen.Tests;

/// <summary>What a player sees while scenes change, frame by frame: never a black screen, nor a window that is still being drawn.</summary>
public sealed class SceneChangeTests : QuestSelectTest
{
    private const int Width = 160, Height = 284;

    /// <summary>The share of a picture that may be black: letters, outlines and night skies.</summary>
    private const double MostBlack = 0.2;

    /// <summary>The mean difference of two pictures, of 255, that breathing figures and sparks make.</summary>
    private const double MostMotion = 8;

    /// <summary>How long a new main scene is watched.</summary>
    private const double WatchedSeconds = 1.5;

    private const int Quest = 104004;

    /// <summary>
    /// Starting from home, no entry repeats the place before it, so each tap really changes the
    /// scene.
    /// </summary>
    private static readonly SceneCategory[] Walk =
    [
        SceneCategory.Add_Shop, SceneCategory.Add_Home, SceneCategory.Add_Gacha, SceneCategory.Add_Teamedit, SceneCategory.Add_Powerup,
        SceneCategory.Add_Sales, SceneCategory.Add_Questselect, SceneCategory.Add_Gacha, SceneCategory.Add_Home,
    ];

    private Scene? _scene;
    private double _sceneBegan;

    [Fact]
    public void EveryPlaceOfTheFooterAppearsFinished()
    {
        StartHome();
        Driver.FrameEnded += ExpectFinishedPicture;
        foreach (var category in Walk)
        {
            Driver.Tap(Shown<UnderMenuPresenter>().Buttons.Find(button => button.Category == category)!.Object);
            // Opacity 1 of the window's first group marks the end of its fade; a picture taken
            // earlier would differ from the later one through the fade alone.
            Driver.WaitUntil(() => Host.Scenes.Find(category.ToString())?.Roots.Select(root => root.Find<WindowUIAnimation>())
                .OfType<WindowUIAnimation>().FirstOrDefault() is { CanvasGroups: [{ Opacity: >= 1 }, ..] }, $"{category} in full view");
            using var first = Driver.Picture(Width, Height);
            Driver.Settle();
            using var later = Driver.Picture(Width, Height);
            Assert.True(Difference(first, later) < MostMotion,
                $"{category} still changes after it has appeared: {Difference(first, later)}");
        }
    }

    [Fact]
    public void APopupThatClosesLeavesTheHomeAsItWas()
    {
        StartHome();
        TapAndSettle("MissionButton");
        var home = Shown<HomeWindow>().Object.Get<CanvasGroup>()!;
        Driver.FrameEnded += () => Assert.Equal(1, home.Opacity);
        TapAndSettle(Shown<WindowDestroyButton>().Object);
        Assert.True(Driver.CanReach(Driver.WaitFor("MissionButton")));
    }

    [Fact]
    public void AQuestAndTheWayBackAreNeverBlack()
    {
        Start(changes: """{ "chapters": { "104": 3 } }""");
        BattleMode.Instance.SetAutoMode(true);
        OpenChapter(104);
        Driver.FrameEnded += ExpectLightInANewScene;
        Driver.Tap("Button", BannerOf(Quest).Object);
        PlayUntil(() => UserQuestLog.IsClearedQuest(Quest) && Host.Scenes.Find("Main_Menu") is not null && !LoadingOverlay.IsRaised);
        Driver.Settle();
    }

    private void ExpectLightInANewScene()
    {
        // A change of the main scene restarts the watch: one first seen at 12.0 s is examined
        // while the time is below 13.5 s.
        if (_scene != Host.Scenes.Main)
        {
            (_scene, _sceneBegan) = (Host.Scenes.Main, Host.Time.Now);
        }

        if (Host.Time.Now < _sceneBegan + WatchedSeconds)
        {
            ExpectLight();
        }
    }

    private void ExpectFinishedPicture()
    {
        ExpectLight();
        // An image that is loading passes if it already has a sprite to show.
        Assert.DoesNotContain(Driver.FindAll<Image>(), image => image is { IsLoading: true, Sprite: null });
    }

    private void ExpectLight()
    {
        using var picture = Driver.Picture(Width, Height);
        // A pixel is black only if its brightest channel is below 24. Of the 45440 pixels fewer
        // than 9088 may be so.
        var black = picture.Pixels.Count(pixel => Math.Max(pixel.Red, Math.Max(pixel.Green, pixel.Blue)) < 24) / (double)(Width * Height);
        Assert.True(black < MostBlack, $"{black:P0} of the picture are black at {Host.Time.Now:0.00} s");
    }

    /// <summary>
    /// Averages the channel differences per pixel, then over the pixels: (10, 20, 30) against (16,
    /// 20, 24) gives 12 / 3 = 4. Zip stops at the shorter list, so both pictures need the same
    /// size.
    /// </summary>
    private static double Difference(SKBitmap one, SKBitmap other) => one.Pixels.Zip(other.Pixels, (a, b) =>
        (Math.Abs(a.Red - b.Red) + Math.Abs(a.Green - b.Green) + Math.Abs(a.Blue - b.Blue)) / 3.0).Average();
}
