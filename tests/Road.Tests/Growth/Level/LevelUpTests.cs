/*
 * Runs the level-up window from picker to result, through real taps against a server double. A
 * test opens a picker or a window directly, moves the slider, confirms, and then compares the
 * preview, the request that was sent and the hero's stored state. The window is found by type
 * whenever it is needed, and OpenPicker has to come before Pick, which needs the icons on screen.
 * WatchResult waits for the timeline and turns to the result's page, so one more tap is needed to
 * leave the result.
 */
using Quillfen.Engine.Workshop;
using Quillfen.Game.Cards;
using Quillfen.Game.Powerup;
using Xunit;
using ResultState = Quillfen.Game.Powerup.GrowthResultPresenter.ResultState;

namespace Quillfen.Tests.Growth;

public sealed class LevelUpTests : GrowthScreenTest
{
    /// <summary>
    /// Serves both as the key of the held items in the start data and as the item id expected in
    /// the request.
    /// </summary>
    private const int Candy = LvupPresenter.ExpItemId;

    // Levels 47 of 50, 30 of 30 and 55 of 60.
    private const int Shion = 1055, Jun = 1033, Mokube = 1116;

    private LvupPresenter Window => Shown<LvupPresenter>();

    /// <summary>
    /// Jun stands at 30 of 30 and is covered, while Shion at 47 of 50 is not. The long press must
    /// not count as a tap as well, so the level-up window has to stay closed.
    /// </summary>
    [Fact]
    public void ThePickerCoversHeroesAtTheirCapAndALongPressOpensTheDetails()
    {
        OpenPicker("PowerupButton");
        Assert.Equal((true, false), (IconOf(Jun).BlackOut!.IsActive, IconOf(Shion).BlackOut!.IsActive));
        Driver.LongPress(IconOf(Shion).Object);
        Driver.WaitFor("CharacterWatchButton");
        Assert.False(IsShown<LvupWindow>());
    }

    /// <summary>
    /// One item gives one point of experience here: with 150 points lacking and 400 items held the
    /// slider ends at 150, with 40 held it ends at 40 and the hero stays at level 49. The last case
    /// puts the hero 5000 points above the total for level 50, where the end must be 0 and not a
    /// negative number.
    /// </summary>
    [Theory]
    [InlineData(150, 400, 150, "50/50")]
    [InlineData(150, 40, 40, "49/50")]
    [InlineData(150, 0, 0, "49/50")]
    [InlineData(-5000, 400, 0, "50/50")]
    public void TheSliderEndsAtTheCapOrAtTheLastItem(int lacking, int held, int end, string level)
    {
        OpenPicker("PowerupButton", $$"""{ "items": { "{{Candy}}": {{held}} } }""");
        // The hero is changed after the picker has opened but before it is picked, so the window
        // is built from these values.
        var hero = UserHeroCard.Find(Shion)!;
        (hero.Level, hero.TotalExp) = (lacking > 0 ? 49 : 50, HeroCardExpMaster.Find(50)!.TotalExp - lacking);
        Pick(Shion);
        SlideToTheEnd();
        Assert.Equal((end, $"{end}", level), ((int)Window.Slider.Max, Window.ConsumeText.Value, Window.PowerUpStatusView.LvValue!.Value));
        // An end of 0 leaves nothing to buy, so the button is off and the obstacle lies over the
        // window.
        Assert.Equal((end > 0, end == 0), (Window.OKButton.Interactable, Window.Obstacle.IsActive));
        Assert.Equal(level != "50/50", Window.NextExpArea.IsActive);
    }

    [Fact]
    public void ThePreviewIsWhatTheHeroBecomesAndTheWindowStartsAnew()
    {
        // The slider can take the whole 2000 without reaching the cap. One step back makes it
        // 1999, which proves that the minus button counts single items and leaves one item to look
        // for at the end.
        OpenPicker("PowerupButton", $$"""{ "items": { "{{Candy}}": 2000 } }""");
        Pick(Shion);
        SlideToTheEnd();
        TapAndSettle("MinusSliderButton");
        var (preview, before) = (Window.PowerUpStatusView, UserHeroCard.Find(Shion)!.Parameter.HP);
        // Kept before the request, because the same view is reset once the result has been closed.
        var planned = (preview.LvValue!.Value, preview.HpValue.Value, Window.NextExpText.Value);
        Assert.Equal($"{before:N0}", preview.BeforeStatus!.HpValue.Value);
        Assert.Equal((StatusView.ColorOf(true), null), (preview.HpValue.Color, preview.ViewValue.Color));

        TapAndSettle("OKButton");
        Assert.Equal([$"{Candy} x 1999"], SentItems(UpgradeAPIConnector.LEVEL_UP));
        var result = WatchResult<LvupResultPresenter>();
        Assert.Equal(("47", "48"), (result.BeforeStatus.LvValue!.Value, result.Stage!.Number.Value));
        Assert.Equal($"{UserHeroCard.Find(Shion)!.Parameter.HP:N0}", result.NowStatus.HpValue.Value);
        // Compares just the end of the text, so the result may put other words before the planned
        // number.
        Assert.EndsWith(planned.Item3, result.NextExpText.Value, StringComparison.Ordinal);

        TapAndSettle("TapArea");
        // With nothing chosen the window now shows the hero as it is, and that must equal what the
        // preview promised before the request.
        Assert.Equal(planned, (preview.LvValue.Value, preview.HpValue.Value, Window.NextExpText.Value));
        Assert.Equal((0, "1", false), (Window.Consume, Window.HaveValue.Value, Window.OKButton.Interactable));
        Assert.Null(preview.HpValue.Color);
    }

    [Fact]
    public void ACancelledRequestLeavesSliderAndPreview()
    {
        OpenPicker("PowerupButton");
        Pick(Shion);
        SlideToTheEnd();
        // Remembered so that the slider can be compared after the refusal. The preview must still
        // say 50/50 while the stored hero stays at 47, which shows that nothing was applied early.
        var chosen = Window.Consume;
        Server.RefuseNext(UpgradeAPIConnector.LEVEL_UP);
        Tap("OKButton");
        TapAndSettle("CancelButton");
        Assert.Equal((chosen, "50/50", 47), (Window.Consume, Window.PowerUpStatusView.LvValue!.Value, UserHeroCard.Find(Shion)!.Level));

        // The refusal covers one request, so the same choice goes through on the second try
        // without touching the slider again.
        TapAndSettle("OKButton");
        Assert.True(IsShown<LvupResultWindow>());
    }

    /// <summary>
    /// Both heroes reach their cap, but the next step differs: Shion at 50 is asked about a rank
    /// up, Mokube at 60 about a limit break. After declining, the picker must already cover the
    /// hero that was just raised.
    /// </summary>
    [Theory]
    [InlineData(Shion, "UI_LVUP_ASK_RANK")]
    [InlineData(Mokube, "UI_LVUP_ASK_LIMIT_BREAK")]
    public void AtTheCapTheResultOffersTheNextStepAndDecliningReturnsToThePicker(int hero, string question)
    {
        LevelToTheCap(hero);
        Assert.Equal(GameText.Get(question), Shown<LvupResultConfirmPresenter>().Question.Value);
        TapAndSettle("CancelButton");
        Assert.True(IconOf(hero).BlackOut!.IsActive);
    }

    /// <summary>
    /// Shion is at level 47, so a level before of 40 means levels were gained, and 47 means
    /// experience without a new level. The plus button must be out of sight while the result is
    /// open and return when it closes.
    /// </summary>
    [Theory]
    [InlineData(40, "growth_level")]
    [InlineData(47, "growth_practice")]
    public void OnlyANewLevelIsCheeredAndNoShopOpensOverIt(int before, string timeline)
    {
        Open(WindowMessage.CreateLvUpResultWindow(Scene, Shion, before, LevelUpResultKind.Normal));
        Assert.Equal(timeline, Shown<GrowthStage>().Object.Name);
        Assert.False(Driver.Sees("EtherPlusButton"));
        WatchResult<LvupResultPresenter>();
        TapAndSettle("TapArea");
        Assert.True(Driver.Sees("EtherPlusButton"));
    }

    [Fact]
    public void TheTimelineIsNotSkippedByATapAndEndsOnItsLastNumber()
    {
        Open("LvupResultWindow");
        var result = Shown<LvupResultPresenter>();
        Assert.Equal((ResultState.PlayTimeline, "40"), (result.State, result.Stage!.Number.Value));
        // The state is checked a few frames after the tap, so that a skip which takes effect with
        // a short delay would be noticed too.
        Tap("TapArea");
        Driver.Frames(3);
        Assert.Equal(ResultState.PlayTimeline, result.State);

        Driver.WaitFor("TapHint");
        // The number has run from 40 to 47, but the result page is still hidden: it takes a tap
        // after the end to turn to it.
        Assert.Equal((ResultState.EndTimeline, "47", false), (result.State, result.Stage.Number.Value, result.Result.IsActive));
        Assert.Equal((GameText.Get("UI_LVUP_CHEER"), "b"), (result.Stage.Word.Value, result.Stage.Figure.GetPattern().FacePrefix));
    }

    /// <summary>
    /// Goes through the whole purchase and closes the result page, which leaves the question about
    /// the next step on screen.
    /// </summary>
    private void LevelToTheCap(int hero)
    {
        OpenPicker("PowerupButton");
        Pick(hero);
        SlideToTheEnd();
        TapAndSettle("OKButton");
        WatchResult<LvupResultPresenter>();
        TapAndSettle("TapArea");
    }

    /// <summary>
    /// Drags from the slider's middle at an unchanged height, so the handle is moved by touch and
    /// not by setting its value. Callers rely on the drag reaching the maximum; a changed layout
    /// would need another X.
    /// </summary>
    private void SlideToTheEnd()
    {
        var middle = GameDriver.ScreenPoint(Window.Slider.Object);
        Driver.Drag(middle, middle with { X = 630 });
    }
}
