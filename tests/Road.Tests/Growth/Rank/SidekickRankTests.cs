/*
 * Raises sidekicks with two kinds of hearts, their own and general ones, and checks the preview,
 * the request and the result. Add taps the plus buttons of the two areas, the preview follows the
 * chosen total, and the OK button sends items and ranks in one request. The hint is then tapped
 * once per result page, with one page more when the skill changes. Other tests cover the timeline,
 * a refused request and the covers in the picker.
 */
using Quillfen.Engine.Workshop;
using Quillfen.Game.Powerup;
using Xunit;

namespace Quillfen.Tests.Growth;

public sealed class SidekickRankTests : RankTest
{
    /// <summary>
    /// SentItems expects a single request to this path, so a test that uses it can confirm just one
    /// step.
    /// </summary>
    private const string Promotion = "/api/user/card/sidekick/promotion/item";
    private const string Own = "MainHeartArea", General = "GeneralHeartArea";

    private RankupSidekickCharacterPresenter Preview => Shown<RankupSidekickCharacterPresenter>();

    private RankUpSidekickConditionPresenter Hearts => Shown<RankUpSidekickConditionPresenter>();

    [Fact]
    public void BothKindsOfHeartsBuyTheRanksThatAreLeft()
    {
        OpenPicker("SidekickRankupButton");
        PickSidekick(2084);
        // Four taps, but two ranks are left: the first heart of each kind uses them up and the
        // later taps add nothing. The request therefore names one of each and a rise of two ranks.
        Add(Own, General, Own, General);
        Assert.Equal("絆の上限:100", Preview.AfterRelationLimit.ShownText);
        Assert.False(Preview.SkillEnhance.IsActive);

        TapAndSettle("OKButton");
        Assert.Equal(["1208 x 1", "321 x 1"], SentItems(Promotion));
        Assert.Equal(2, (int)Server.BodiesOf(Promotion)[0]["increaseRank"]!);
        TapAndSettle("TapHint");
        Assert.Contains("100", Shown<RankUpSidekickStatusView>().Words.ShownText);
        TapAndSettle("TapHint");

        // At the last rank the limit reached becomes the present one, the counters are back at 0,
        // and neither the arrow nor the button is offered.
        Assert.Equal(("絆の上限:100", 0), (Preview.BeforeRelationLimit.ShownText, Hearts.TotalReact.CurrentValue));
        Assert.False(Preview.ArrowImage.IsActive || Hearts.OKButton.Interactable);
    }

    [Fact]
    public void ARankThatChangesTheSkillShowsItBeforeAndAfter()
    {
        Open("RankUpSidekickWindow");
        // The first skill before and after the step from 2023 to 2024. The same pair is expected
        // in the details and on the result's page, the old one first.
        int[] skills = [SidekickMaster.Find(2023)!.SkillIds![0], SidekickMaster.Find(2024)!.SkillIds![0]];
        // Without a chosen heart there is no step to describe, so the details open after the first
        // one.
        Assert.False(Preview.DetailButton.Interactable);
        Add(General);
        Assert.True(Preview.SkillEnhance.IsActive);
        TapAndSettle("DetailButton");
        Assert.Equal(skills, ShownSkills);
        Driver.Tap(Shown<RankupSidekickDetailWindow>().Object.Find<WindowDestroyButton>()!.Object);

        TapAndSettle("OKButton");
        Assert.Equal(["321 x 1"], SentItems(Promotion));
        TapAndSettle("TapHint");
        TapAndSettle("TapHint");
        Assert.Equal(skills, ShownSkills);
        TapAndSettle("TapHint");
        Assert.Equal(("絆の上限:80", "2"), (Preview.BeforeRelationLimit.ShownText, Hearts.GeneralHeartArea.HaveValue.ShownText));
    }

    [Fact]
    public void TheTimelinePlaysToItsEndAtTheNewRank()
    {
        Open("RankUpSidekickWindow");
        Add(Own, Own);
        Tap("OKButton");
        // The tap before does not wait, so the test runs on until the timeline is really playing;
        // an earlier tap would prove nothing about skipping.
        RunUntil(() => IsShown<GrowthStage>() && Shown<GrowthStage>().Timeline.IsPlaying);
        Tap("TapArea");
        Driver.Frames(3);
        Assert.True(Shown<GrowthStage>().Timeline.IsPlaying);

        Driver.WaitFor("TapHint");
        // Two hearts raise rank 3 to 5, and the stage must end on the final rank and not on the
        // one between.
        Assert.Equal("5", Shown<GrowthStage>().Number.ShownText);
    }

    [Fact]
    public void ThePlayersOwnCharacterFitsOnTheScreen()
    {
        Open("RankUpSidekickResultWindow", new JObject { ["sidekickId"] = 9994, ["beforeId"] = 9993 });
        var stage = Shown<GrowthStage>();
        Driver.WaitUntil(() => !stage.Timeline.IsPlaying, "the end of the timeline");
        // Takes the middle of the figure's upper edge, (0.5, 1), as a point on the screen. Its
        // height must lie within the screen, or the head would be cut off.
        Assert.InRange(GameDriver.ScreenPoint(stage.Figure.Object, new Vector2(0.5f, 1)).Y, 0, Screen.Height);
    }

    [Fact]
    public void ARequestThatIsGivenUpKeepsTheCounters()
    {
        Open("RankUpSidekickWindow");
        Add(Own, Own);
        TapRefused("OKButton", Promotion);
        // Both chosen hearts are still counted and the button still works, so the same request can
        // be sent again.
        Assert.Equal((2, true), (Hearts.TotalReact.CurrentValue, Hearts.OKButton.Interactable));
    }

    [Fact]
    public void ThePickerCoversThoseAtTheLastRankAndThoseWithoutHearts()
    {
        Start(changes: "{ items: { 321: null } }");
        Open("RankUpSidekickSelectWindow");

        // At the last rank; no heart; own hearts only; general hearts only.
        Assert.Equal([true, true, false, false], new[] { 2016, 2041, 2023, 2063 }.Select(id => SidekickIconOf(id).BlackOut!.IsActive));
    }

    private void Add(params string[] areas)
    {
        foreach (var area in areas)
        {
            // Both areas have a button of the same name, so it is searched inside the given area.
            // Areas are tapped in the order given, and naming one twice adds two hearts if the
            // counter allows it.
            Driver.TapAt(GameDriver.ScreenPoint(Driver.WaitFor("PlusButton", Driver.WaitFor(area))));
        }
    }
}
