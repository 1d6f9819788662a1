/*
 * Opens the result windows from sample arguments and checks their contents, sounds and buttons
 * without fighting. A test takes a case, changes the part it is about, opens the window and lets
 * time pass, since icons, bars and timelines appear step by step. The constructor listens for
 * sounds and for the message that ends the quest scene, and the tests read order, pauses and
 * endings from what it has gathered.
 */
using Quillfen.Engine.Workshop;
using Quillfen.Game.Battle;
using Quillfen.Game.Battle.QuestEffectBattle;
using Quillfen.Game.Quest;
using Quillfen.Game.Quest.QuestEffect;
using Quillfen.Game.UI;
using Xunit;

namespace Quillfen.Tests;

/// <summary>What the result windows show for given arguments, without a battle behind them.</summary>
public sealed class ResultWindowTests : PlayerTest
{
    private const string Victory = "BattleResultWindow", Tower = "BattleTowerBattleResultWindow", Scores = "ScoreAttackBattleResultWindow";

    /// <summary>
    /// Sounds in the order in which they were asked for, each with the time on the host's clock.
    /// The pauses between them are measured from this.
    /// </summary>
    private readonly List<(string Name, double At)> _sounds = [];
    private int _endings;

    /// <summary>
    /// xUnit builds a new instance for each test, so the list and the counter start empty, and both
    /// subscriptions stand before a window opens.
    /// </summary>
    public ResultWindowTests()
    {
        Messenger.Subscribe<SoundManagementRequest>(request => _sounds.Add((request.Filename, Host.Time.Now)));
        Messenger.Subscribe<QuestSceneEndMessage>(_ => _endings++);
    }

    private SceneObject Window => Stage.WindowsOf(Scene).Top!;

    [Fact]
    public void ItemsPopUpOneByOneWithOverflowAndExtraDropsLast()
    {
        Open(Victory);
        // No icon may be there at the start, which shows that the six below came in over time.
        Assert.Empty(Window.FindAll<ItemIconObject>());
        Driver.Seconds(5);

        // Two heroes and one relation are at their caps; the fifth hero is at its cap too, but borrowed.
        Assert.Equal(
            [(210, 6), (221, 2), (20, 1200), (11, 2480), (30, 85), (200, 1)],
            Window.FindAll<ItemIconObject>().Select(icon => (icon.ItemId, icon.Reward!.GetBonusIncludeValue())));
        var pops = TimesOf("se_itemget");
        Assert.Equal(6, pops.Count);
        // Each sound is paired with the next one, so six pops give five pauses, each about a fifth
        // of a second.
        Assert.All(pops.Zip(pops.Skip(1)), pair => Assert.InRange(pair.Second - pair.First, 0.19, 0.24));
        Assert.True(pops[0] - TimesOf("se_lvup")[^1] >= 0.4, "The rank has a pause before and after it");
    }

    [Fact]
    public void ABarStopsFullAtTheCap()
    {
        Start(changes: """{ "heroes": { "107": { "level": 18 } } }""");
        var arguments = Case(Victory);
        // With a single hero left in the case, the banner found below can only be the one whose
        // level was set above.
        arguments["heroes"] = new JArray(arguments["heroes"]![2]!);
        // Far more experience than two levels need. The hero goes from 18 to 19 to 20, which makes
        // two level-up sounds, and the bar then stays full instead of starting again from empty.
        arguments["rewards"] = DataJson.ToToken(new[] { new Reward(ResourceObjectType.CardExp, 0, 100_000) });
        Open(Victory, arguments);
        Driver.Seconds(5);

        var banner = Window.Find<ExpBannerDrawer>()!;
        Assert.Equal(("Lv:20", 1f), (banner.LvValueText!.Value, banner.Slider.Object.Get<Gauge>()!.Value));
        Assert.Equal(2, TimesOf("se_lvup").Count);
    }

    /// <summary>A wolf with a long muzzle, who holds a staff out to the other side.</summary>
    [Fact]
    public void TheBannersLeaveTheFaceFree()
    {
        var arguments = Case(Victory);
        var hero = new JObject { ["heroCardId"] = 1204, ["stockId"] = 120, ["resourceName"] = "yomawariro", ["rarity"] = 4 };
        // Four heroes give the window a full set of banners, which is when they cover the most of
        // the figure.
        arguments["heroes"] = new JArray(hero, hero, hero, hero);
        Open(Victory, arguments);
        var figure = Window.Find<CharacterDicingImage>()!;
        // The face is looked for with the banners in place first, then with them hidden. Equal
        // counts mean that the banners cover none of it.
        var seen = FindFace(figure);
        Window.Find<BattleResultExpPresenter>()!.Object.ActiveSelf = false;
        Assert.Equal(FindFace(figure).Count, seen.Count);
    }

    [Fact]
    public void AHeroWhoWasRankedUpWhileTheBattleWaitedGainsOnTheNewCard()
    {
        // The saved card is ahead of the one in the arguments. The bar and the experience icon
        // below appear only if the window goes by the saved card.
        Start(changes: """{ "heroes": { "107": { "rank": 3, "level": 30 } } }""");
        var arguments = Case(Victory);
        arguments["heroes"] = new JArray(arguments["heroes"]![2]!);
        Open(Victory, arguments);
        Assert.True(Window.Find<ExpBannerDrawer>()!.Slider.Object.IsActive);
        Driver.Seconds(5);
        Assert.Contains(Window.FindAll<ItemIconObject>(), icon => icon.ItemId == ItemIds.CardExp);
    }

    [Fact]
    public void AHeroInAnotherOutfitCheersToo()
    {
        var arguments = Case(Victory);
        var hero = arguments["heroes"]![0]!;
        hero["skinId"] = 2;
        arguments["heroes"] = new JArray(hero);
        Open(Victory, arguments);
        Assert.EndsWith("b_skin2", Window.Get<BattleResultWindow>()!.DicingImage.Pattern);
    }

    [Fact]
    public void AResultWithMissingPicturesStillCountsAndCanBeLeft()
    {
        var arguments = Case(Victory);
        foreach (var hero in arguments["heroes"]!)
        {
            // No picture goes by this name, so each hero's lookup fails. The items must still all
            // arrive, and the button must still end the scene once.
            hero["resourceName"] = "nobody";
        }

        Open(Victory, arguments);
        Driver.WaitUntil(() => Window.FindAll<ItemIconObject>().Count == 6, "the items");
        Tap("HomeButton");
        Assert.Equal(1, _endings);
        ExpectError("nobody");
    }

    [Fact]
    public void TheTowersTimelinesAreSteppedThroughByTaps()
    {
        Open(Tower);
        var emitter = Window.Find<TowerBattleResultTimelineEmitter>()!;
        var first = emitter.NowPlay!;
        Assert.Equal(TowerTimelineStatus.Playing, emitter.Status);

        // The first tap skips to the end of the running timeline instead of starting the next. The
        // window then waits, with no home button and no winning sound yet.
        Tap("TapButton");
        Assert.True(first.Time >= first.Duration - 0.101f);
        Driver.Seconds(1);
        Assert.Equal((TowerTimelineStatus.Stopping, false), (emitter.Status, Driver.Sees("HomeButton")));
        Assert.DoesNotContain(_sounds, sound => sound.Name.EndsWith("_win"));

        // Only a tap made during the wait brings on the second timeline, which has the home button
        // and the winning sound.
        Tap("TapButton");
        Assert.NotSame(first, emitter.NowPlay);
        Tap("HomeButton");
        Assert.Equal((TowerTimelineStatus.End, 1), (emitter.Status, _endings));
        Assert.Single(_sounds, sound => sound.Name.EndsWith("_win"));
    }

    [Fact]
    public void AScoreFirstMetInALaterStageGetsItsLineBelowTheOthers()
    {
        var arguments = Case(Scores, "firstLost");
        // The second stage lacks b and brings in a, so the lines cannot be taken from one stage
        // alone.
        arguments["questEvent"]!["continuousBattleInformation"]!["battleScores"] =
            JArray.Parse("""[{ "scores": { "c": 3, "b": 2 } }, { "scores": { "c": 30, "a": 10 } }]""");
        Open(Scores, arguments);

        // The scores of the first stage come first, as b and c, and a follows below them although
        // it sorts before both. A dash stands where a stage has no value. The sums go down the
        // columns: 2 + 3 = 5 and 30 + 10 = 40.
        Assert.Equal(
            ["b 2 - -", "c 3 30 -", "a - 10 -", "合計 5 40 -"],
            Window.FindAll<ScoreViewDrawer>().Select(line => string.Join(' ', line.Object.FindAll<Text>().Select(text => text.ShownText))));
        Assert.False(Driver.Sees("TotalScoreView"));
    }

    /// <summary>Two heroes and one relation are at their caps.</summary>
    [Theory]
    [InlineData(Scores, "×700", "×70")]
    [InlineData("QuestEffectBattleResultWindow", "×1,000", "×100")]
    public void AResultWithoutAListOfItemsTellsTheOverflowInAPopup(string address, string candies, string tea)
    {
        Open(address);
        Driver.WaitFor("とじる");
        Driver.Settle();
        // The rows are compared in order, candies before tea, and nothing else may be listed.
        Assert.Equal([candies, tea], Window.FindAll<RewardBanner>().Select(row => row.Num.ShownText));
    }

    /// <summary>
    /// Of the six effects, 21, 22 and 23 are counted as debuffs, and all three together make it
    /// perfect. Effect 12 turns the buffs on. Selecting 21 and 23 gives 2/3, two banners and four
    /// blacked-out places.
    /// </summary>
    [Theory]
    [InlineData("21 22 23 12", "3/3", true, "ON", 4)]
    [InlineData("21 23", "2/3", false, "OFF", 2)]
    [InlineData("", "0/3", false, "OFF", 0)]
    public void QuestEffectsAreSummedUp(string selected, string debuffs, bool isPerfect, string buffs, int banners)
    {
        const string address = "QuestEffectBattleResultWindow";
        var arguments = Case(address);
        foreach (var effect in arguments["questEffects"]!)
        {
            effect["isSelected"] = selected.Split(' ').Contains((string?)effect["skillId"]);
        }

        Open(address, arguments);
        var window = Window.Get<QuestEffectBattleResultWindow>()!;
        Assert.Equal((debuffs, isPerfect, buffs),
            (window.DebuffArea.Number.ShownText, Driver.Sees("PERFECT"), window.BuffArea.Number.ShownText));
        Assert.Equal((banners, 6 - banners), (Window.FindAll<QuestEffectBanner>().Count, Driver.FindAll("BlackOut", Window).Count));
    }

    [Theory]
    [InlineData("OKButton", true, false)]
    [InlineData("CancelButton", false, true)]
    public void TheAnswerAboutTheLastTeamIsKept(string button, bool uses, bool skips)
    {
        Open("ConfirmUseBeforeTeamPopup");
        // Starts as null, so that a window which sends no answer is told apart from one that
        // answers false.
        bool? result = null;
        using var listening = Messenger.Subscribe<WindowMessage>(message => result = message.Read<bool>("useBeforeTeam"));
        if (skips)
        {
            Tap("IsSkipSetting");
        }

        Tap(button);
        // The answer must be both sent in the message and stored in the profile. The tick is
        // stored even when the last team is declined.
        Assert.Equal((uses, uses, skips), (result, UserProfile.UseTemporaryBeforeTeam, UserProfile.IsSkipTemporaryBeforeTeamConfirmWindow));
        Assert.False(Driver.Sees(button));
    }

    /// <summary>
    /// Sample arguments for a window, which the tests alter before opening it.
    /// </summary>
    private JObject Case(string address, string? name = null) => SampleCases.Of(Stage.Templates, address).Arguments(name);

    /// <summary>
    /// Keeps the order of playing, on which the tests rely when they take the first or the last
    /// time.
    /// </summary>
    private List<double> TimesOf(string sound) => [.. _sounds.Where(played => played.Name == sound).Select(played => played.At)];
}
