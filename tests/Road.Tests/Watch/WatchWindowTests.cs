/*
 * Drives the watch windows of heroes and sidekicks by taps, drags, fingers and the wheel, and
 * reads the result from the presenter, the figure's picture pattern or the model. Each test opens
 * its own window. Folders such as faces and skins take the place of the column of buttons, so a
 * test has to leave one before it can tap the next.
 */
using System.Numerics;
using Quillfen.Engine.Skeletons;
using Quillfen.Game.Character.Detail;
using Quillfen.Game.Character.Detail.HeroSkin;
using Xunit;

namespace Quillfen.Tests;

public sealed class WatchWindowTests : PlayerTest
{
    /// <summary>
    /// The start of a hero's pattern. The card's visual type, a letter for the face and a suffix
    /// for the skin follow, the last two as in "b_skin2".
    /// </summary>
    private const string Honori = "fg_hisakahonori_h0";
    private static readonly Vector2 Middle = new(300, 500);

    private WatchCharacterPresenter Hero => Shown<WatchCharacterPresenter>();

    /// <summary>
    /// Looked up anew at each use, so it works only while the picture and not the model is shown.
    /// </summary>
    private CharacterDicingImage Figure => Shown<CharacterDicingImage>();

    [Fact]
    public void FacesAndSkinsKeepEachOtherAndAreNeverSent()
    {
        Open("HeroWatchWindow");
        // Counted after the window has opened, so that only requests made by trying on and closing
        // would change the number.
        var (requests, figure) = (Server.Requests.Count, $"{Honori}{(int)UserHeroCard.Find(1016)!.VisualType}");
        TapInTurn("FaceButton", "表情2");
        Assert.Equal($"{figure}b", Figure.Pattern);
        Assert.False(Driver.Sees("VoiceButton"));

        TapInTurn("LeaveFaces", "SkinButton", "衣装2");
        // The b of the second face has to outlast the change of skin, as the skin has to outlast
        // the next face.
        Assert.Equal($"{figure}b_skin2", Figure.Pattern);
        Assert.DoesNotContain(Driver.FindAll<HeroSkinSelectButton>(), button => button.Notice.IsActive);

        TapInTurn("LeaveSkins", "FaceButton", "表情3");
        Assert.Equal($"{figure}c_skin2", Figure.Pattern);
        Assert.Single(Driver.FindAll("表情3"));

        TapInTurn("CloseButton");
        Assert.Equal(requests, Server.Requests.Count);
    }

    [Fact]
    public void ASidekickTriesOnItsSkinsAndOffersTheFacesThatItHas()
    {
        Open("SidekickWatchWindow");
        TapInTurn("FaceButton");
        Assert.Equal(2, Driver.FindAll<FaceButtonView>().Single().Buttons.Count);
        TapInTurn("LeaveFaces", "SkinButton", "衣装3");
        Assert.Equal("fg_chuhachi_s01_skin3", Figure.Pattern);
        // The stored number is one less than the one in the label and the pattern.
        Assert.Equal("[2]", Preferences.GetString("Skin_201SidekickStand"));
    }

    [Theory]
    [InlineData("FaceButton")]
    [InlineData("SkinButton")]
    public void AFolderWithoutAFigureLeavesTheColumnOpen(string folder)
    {
        Open("HeroWatchWindow");
        // Without pictures there is nothing to choose from, so the tap must not replace the
        // column.
        Figure.Pictures = null;
        TapInTurn(folder);
        Assert.True(Driver.Sees("VoiceButton"));
    }

    [Fact]
    public void TheModelPlaysAnAnimationOnceAndHasItsOwnPlace()
    {
        Open("HeroWatchWindow");
        TapInTurn("BattleCategoryButton", "ModelSkinButton", "SpineAnimationButton");
        var model = Shown<Skeleton>();
        Assert.Equal("damage", model.Skin);
        Assert.Empty(Driver.FindAll<CharacterDicingImage>());

        Tap("AttackButton");
        Assert.Equal("Attack", model.Current);
        // A tenth of a second beyond the animation's length, so that it has surely ended and the
        // model is idle again.
        Driver.Seconds(model.LengthOf("Attack") + 0.1);
        Assert.Equal("Idle", model.Current);

        Driver.Drag(Middle, Middle + new Vector2(60, 0));
        TapInTurn("LeaveMotions", "BackFigureButton");
        Assert.False(model.IsActive);
        // The drag was 60 wide; the range lets up to 15 of it get lost. The picture's own place
        // must not have moved at all.
        Assert.InRange(Hero.SpineDrag.Place.Position.X, 45, 61);
        Assert.Equal(Vector2.Zero, Hero.ImageDrag.Place.Position);

        Tap("ResetButton");
        Assert.Equal(Vector2.Zero, Hero.SpineDrag.Place.Position);
    }

    [Fact]
    public void TwoFingersZoomWithoutDraggingAndHoldTheControlsUntilTheLastIsUp()
    {
        Open("HeroWatchWindow");
        Finger(TouchKind.Down, 1, 100);
        Finger(TouchKind.Down, 2, 300);
        Finger(TouchKind.Move, 2, 400);
        // The fingers were 200 apart and are now 300 apart: 300 / 200 = 1.5.
        Assert.Equal(1.5f, Hero.ImagePinch.Place.Scale.X, 3);
        Assert.Equal(Vector2.Zero, Hero.ImageDrag.Place.Position);

        Finger(TouchKind.Up, 2, 400);
        // One finger is still down, so the controls stay locked until the next line but one lifts
        // it.
        Assert.False(Hero.ResetButton.IsUsable);
        Finger(TouchKind.Up, 1, 100);
        Tap("ResetButton");
        Assert.Equal(Vector2.One, Hero.ImagePinch.Place.Scale);

        TapInTurn("CloseButton");
        Assert.False(Host.Touches.AllowsMany);
    }

    /// <summary>
    /// One step takes 1 to 1.1. From 0.52 down or 1.9 up the scale stays exactly as it was: the
    /// step is dropped whole, not cut off at the limit.
    /// </summary>
    [Theory]
    [InlineData(1, 1, 1.1f)]
    [InlineData(0.52f, -1, 0.52f)]
    [InlineData(1.9f, 1, 1.9f)]
    public void TheWheelZoomsAndAStepOverALimitIsDropped(float scale, float wheel, float expected)
    {
        Open("HeroWatchWindow");
        Hero.ImagePinch.Place.Scale = new Vector2(scale);
        Host.Touches.Add(new TouchInput(TouchKind.Wheel, Middle, Wheel: wheel));
        Driver.Frames(2);
        Assert.Equal(expected, Hero.ImagePinch.Place.Scale.X, 3);
    }

    [Fact]
    public void HiddenControlsComeBackByATapButNotByADrag()
    {
        Open("HeroWatchWindow");
        TapInTurn("VoiceButton", "HideButton");
        Driver.Drag(Middle, Middle + new Vector2(0, 80));
        Assert.False(Driver.Sees("CloseButton"));

        Driver.TapAt(Middle);
        Assert.True(Driver.Sees("FaceButton"));
        // The voices were open when the controls were hidden; the tap brings back the plain column
        // instead.
        Assert.False(Hero.VoiceView.IsOpened);
    }

    private void Finger(TouchKind kind, int pointer, float x)
    {
        // All fingers share one height, so their distance is the difference of x alone.
        Host.Touches.Add(new TouchInput(kind, Middle with { X = x }, pointer));
        Driver.Frames(2);
    }
}
