/*
 * Drives the window that spends tea on the bond between a hero and a sidekick, and the result view
 * that plays afterwards. Several tests seed and open a pair with OpenPair, move the slider with
 * Plan and tap OK. The result view then runs through its timelines until TapHint appears, and
 * further taps turn its pages, which ReadPages collects. Presenter and Result look their window up
 * at every use, so they follow whatever is shown at that moment.
 */
using Quillfen.Game.Character;
using Quillfen.Game.Powerup;
using Xunit;
using static Quillfen.Game.Powerup.LoveIndexResultView;

namespace Quillfen.Tests.Growth;

public sealed class RelationRaiseTests : RankTest
{
    private const string Cooperation = "/api/user/card/cooperation";
    private const string HeroVoice = "voice_awayashabo_train", SidekickVoice = "voice_awakin_trained";
    /// <summary>
    /// Hero is a card id, while the bond is kept per pair of characters: card 1064 belongs to hero
    /// 106 and card 2046 to sidekick 204. Windows therefore take card ids, but seeds and
    /// UserFavorability take 106 and 204.
    /// </summary>
    private const int Hero = 1064, Tea = 30;

    private LoveIndexupPresenter Presenter => Shown<LoveIndexupPresenter>();

    private LoveIndexResultView Result => Shown<LoveIndexResultView>();

    [Fact]
    public void APairIsChosenPlannedAndRaised()
    {
        OpenPicker("LoveindexupButton");
        Pick(Hero);
        Assert.Equal(("-", 0f, false), (Presenter.Level.ShownText, Presenter.Slider.Max, Presenter.OKButton.Interactable));
        TapAndSettle("SidekickButton");
        PickSidekick(2041);
        Assert.Equal("42/50", Presenter.Level.Value);

        // This sidekick's cap is 50, so planning level 50 spends all that the slider allows and
        // its maximum equals the returned amount.
        var spent = Plan(50);
        Assert.Equal(("<color=orange>42→50</color>/50", spent), (Presenter.Level.Value, (int)Presenter.Slider.Max));
        Assert.False(Presenter.EquipIndicator.Lock.IsActive);
        TapAndSettle("DetailButton");
        TapAndSettle("CloseButton");
        Assert.Equal(spent, Presenter.UseValue);

        TapAndSettle("OKButton");
        Driver.WaitFor("SidekickSerifView");
        Driver.WaitFor("TapHint");
        Assert.Equal([HeroVoice, SidekickVoice], Voices);
        ReadPages();
        // The player began with 3600 tea. The pair now stands at its cap, so the slider has
        // nothing left to offer and its maximum drops to zero.
        Assert.Equal(("50/50", $"{3600 - spent:N0}"), (Presenter.Level.Value, Presenter.UserValue.ShownText));
        Assert.Equal((0, 0f, "-"), (Presenter.UseValue, Presenter.Slider.Max, Presenter.TotalLoveIndex.Value));
    }

    /// <summary>
    /// The grades are indexes into the sidekick's EquipmentSkillIds, in the order expected on
    /// screen, and the last is the one the hero ends up with. From 58 to 61 both 0 and 1 are listed
    /// but just 1 is learned afterwards; from 48 to 63 grade 1 appears alone.
    /// </summary>
    [Theory]
    [InlineData(45, 48, new int[0])]
    [InlineData(48, 63, new[] { 1 })]
    [InlineData(55, 58, new int[0])]
    [InlineData(58, 61, new[] { 0, 1 })]
    public void PreviewResultAndServerAgreeOnTheSkill(int from, int to, int[] grades)
    {
        OpenPair(from);
        var skills = grades.Select(grade => SidekickMaster.Find(2046)!.EquipmentSkillIds![grade]).ToList();
        Plan(to);
        Assert.Equal(to >= 60 ? 1 : 0, Presenter.EquipIndicator.Indicators.Count(lamp => lamp.IsOn));
        Assert.Equal(skills.Count > 0, Presenter.DetailButton.Interactable);
        if (skills.Count > 0)
        {
            TapAndSettle("DetailButton");
            Assert.Equal(skills, ShownSkills);
            TapAndSettle("CloseButton");
        }

        // The first hint tap leaves the timeline for the result page. The second leads to the
        // skill page or, when no skill changed, closes the view.
        TapAndSettle("OKButton");
        TapAndSettle("TapHint");
        TapAndSettle("TapHint");
        Assert.Equal(skills, ShownSkills);
        Assert.Equal(skills.Count > 0, IsShown<LoveIndexResultView>());
        Assert.Equal(skills.TakeLast(1), skills.Where(UserHeroCard.Find(Hero)!.IsLearnedSkill));
    }

    /// <summary>
    /// Hero 103 shares the sidekick. If that hero already stands at 100, the voice page is left
    /// out, while the skill page comes in both rows.
    /// </summary>
    [Theory]
    [InlineData(18, "PlayResult PlaySkillResult PlayMaxVoiceRelease")]
    [InlineData(100, "PlayResult PlaySkillResult")]
    public void OnlyTheFirstHeroAtTheTopReleasesTheSidekicksVoice(int otherHerosRelation, string pages)
    {
        OpenPair(95, otherHerosRelation);
        Plan(100);
        TapAndSettle("OKButton");
        Assert.Equal(pages, string.Join(' ', ReadPages()));
    }

    [Fact]
    public void ATapWhileTheHerosVoiceLoadsLetsOnlyTheSidekickSpeak()
    {
        OpenPair(45);
        Plan(46);
        Presenter.OKButton.Click();
        // The window is still fading in: its first visible frame comes after this short voice has loaded.
        RunUntil(() => Host.Scenes.FindFirst<LoveIndexResultView>()?.NowState == PlayLoveIndexState.PlayHeroTimeline);
        // FindFirst reaches the view before it is visible, and clicking the area directly needs no
        // settled screen, so the tap lands while the voice is still loading.
        Host.Scenes.FindFirst<LoveIndexResultView>()!.TapArea.Click();
        Driver.WaitFor("SidekickSerifView");
        Assert.Equal(PlayLoveIndexState.PlaySidekickTimeline, Result.NowState);

        // The hero's overtaken wait does not lead on.
        Driver.WaitFor("TapHint");
        // Five more seconds give the hero's wait time to run out, so a late step from it would
        // show in the state or the voices.
        Driver.Seconds(5);
        Assert.Equal(PlayLoveIndexState.EndTimeline, Result.NowState);
        Assert.Equal([SidekickVoice], Voices);
    }

    /// <summary>
    /// The pair starts at 45 and the plus button adds one tea to the plan. In the second row that
    /// one tea is spent without gaining a level, so the word is the one for tea.
    /// </summary>
    [Theory]
    [InlineData(49, "UI_RELATION_CHEER")]
    [InlineData(45, "UI_RELATION_TEA")]
    public void TheBowPlaysToItsEndWithTheLevelAndBothLinesInSightAndOnlyANewLevelIsCheered(int level, string word)
    {
        OpenPair(45);
        Plan(level);
        Tap("PlusSliderButton");
        Tap("OKButton");
        RunUntil(() => IsShown<LoveIndexResultView>() && Result.NowState == PlayLoveIndexState.PlayMixTimeline);
        Tap("TapArea");
        Driver.Frames(3);
        Assert.Equal(PlayLoveIndexState.PlayMixTimeline, Result.NowState);

        Driver.WaitFor("TapHint");
        Assert.Equal((PlayLoveIndexState.EndTimeline, $"{level}"), (Result.NowState, Shown<GrowthStage>().Number.ShownText));
        Assert.Equal(GameText.Get(word), Shown<GrowthStage>().Word.Value);
        Assert.Equal(2, Driver.FindAll<LoveIndexMessageView>().Count());
    }

    [Theory]
    [InlineData("default", null)]
    [InlineData("noSidekick", null)]
    [InlineData("noTea", "UI_RELATION_NO_ITEM")]
    [InlineData("atCap", "UI_RELATION_AT_CAP")]
    [InlineData("atTop", "UI_RELATION_AT_TOP")]
    public void APairThatCanSpendNothingIsToldWhy(string sampleCase, string? reason)
    {
        Open("LoveIndexUpWindow", sampleCase);
        // A hidden obstacle counts as null, so text left in it while it is inactive cannot affect
        // the comparison.
        Assert.Equal(reason is null ? null : GameText.Get(reason), Presenter.Obstacle.IsActive ? Presenter.ObstacleText.Value : null);
    }

    [Fact]
    public void TheSliderEndsAtWhatIsHeldAndSurvivesARequestThatIsGivenUp()
    {
        Start(changes: $"{{ items: {{ {Tea}: 2 }} }}");
        Open("LoveIndexUpWindow");
        Tap("PlusSliderButton");
        Tap("PlusSliderButton");
        Assert.False(Presenter.PlusSliderButton.Interactable);
        TapRefused("OKButton", Cooperation);
        Assert.Equal((2, true), (Presenter.UseValue, Presenter.OKButton.Interactable));
    }

    [Fact]
    public void APairBeyondTheStartOfItsCapCanSpendNothing()
    {
        Open("LoveIndexUpWindow", "noSkill");
        // Five points past the start of level 50, the distance to the cap would come out as -5,
        // and the slider must show 0 instead. The value is changed behind the window's back, so
        // OnEnableAction is called to make it read again.
        UserFavorability.Find(UserFavorability.GetKey(106, 204))!.TotalExp = SidekickCardExpMaster.Find(50)!.TotalExp + 5;
        Presenter.OnEnableAction(null);
        Assert.Equal((0f, false), (Presenter.Slider.Max, Presenter.OKButton.Interactable));
    }

    [Theory]
    [InlineData(1183, false)]
    [InlineData(Hero, true)]
    public void AHeroIsNeverOfferedItsOwnCharacter(int heroId, bool isOffered)
    {
        // The sidekick must be owned first, otherwise its absence from the list would prove
        // nothing.
        Start(changes: "{ sidekicks: { 217: { rank: 1 } } }");
        Open(WindowMessage.CreateLoveIndexSelectSidekickWindow(Scene, heroId));
        Assert.Equal(isOffered, Driver.FindAll<SidekickIconObject>().Any(icon => icon.SidekickId == 2171));
    }

    private void OpenPair(int relation, int otherHerosRelation = 18)
    {
        Start(changes: $$"""
            { sidekicks: { 204: { rank: 6 } },
              heroes: { 106: { relations: { 204: {{relation}} } }, 103: { relations: { 204: {{otherHerosRelation}} } } } }
            """);
        Open(WindowMessage.CreateLoveIndexUpWindow(Scene, Hero, 2046));
    }

    /// <summary>Moves the slider to the start of a level and returns what that spends.</summary>
    private int Plan(int level)
    {
        // The slider counts from the pair's present experience, so the target is the level's total
        // minus what the pair already has. The amount is read back from the presenter, which makes
        // it what the window really plans.
        Presenter.Slider.Value = SidekickCardExpMaster.Find(level)!.TotalExp - UserFavorability.GetTotalExp(106, 204);
        return Presenter.UseValue;
    }

    private List<PlayLoveIndexState> ReadPages()
    {
        var pages = new List<PlayLoveIndexState>();
        // Expects the view to be waiting at TapHint. The tap comes before the state is read, so
        // the timeline is not recorded and two pages take three taps, the last of which closes the
        // view. The limit of five ends the loop if the view never closes.
        for (TapAndSettle("TapHint"); IsShown<LoveIndexResultView>() && pages.Count < 5; TapAndSettle("TapHint"))
        {
            pages.Add(Result.NowState);
        }

        return pages;
    }
}
