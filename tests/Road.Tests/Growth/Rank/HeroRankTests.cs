/*
 * Covers rank ups and limit breaks of heroes: what the preview names, what is sent, which timeline
 * and pages follow, and what the window shows afterwards. A test opens the rank window through the
 * picker or directly by card id, where the id is the stock number times ten plus the rank. After
 * the confirming tap, SkipTimeline jumps to the end of the animation, and from there taps turn the
 * result's pages. The voices and skill blocks it compares are gathered by the base class.
 */
using Quillfen.Game.Powerup;
using Xunit;
using static Quillfen.Game.Powerup.RankupResultWindow;

namespace Quillfen.Tests.Growth;

public sealed class HeroRankTests : RankTest
{
    /// <summary>
    /// Two paths for the same button: ranks below 6 use the first, rank 6 the second.
    /// </summary>
    private const string Promotion = "/api/user/card/promotion", LimitBreak = "/api/user/card/limit/break";

    /// <summary>
    /// Looked up on each use, so the tests read the window that is on screen at that moment.
    /// </summary>
    private RankupPresenter Presenter => Shown<RankupPresenter>();

    [Fact]
    public void ARankUpFromTheMenuReplacesTheCardInWindowListAndTeam()
    {
        OpenPicker("RankupButton");
        Pick(1033);
        // The third skill of the new card, 1034, is the one this step brings. It is expected in
        // the details before the step and on the result's page after it.
        var learned = CardMaster.Find(1034)!.SkillIds![2];
        TapAndSettle("DetailButton");
        Assert.Equal([learned], ShownSkills);
        Assert.True(Driver.Sees("Lv30のとき"));
        Driver.Tap(Shown<RankUpDetailWindow>().Object.Find<WindowDestroyButton>()!.Object);

        TapAndSettle("OKButton");
        SkipTimeline();
        Assert.Equal(("3", "4"),
            (Shown<RankUpResultParameterView>().BeforeStatus.LvValue!.ShownText, Shown<GrowthStage>().Number.ShownText));
        TapAndSettle("TapArea");
        Assert.Equal([learned], ShownSkills);
        TapAndSettle("TapArea");

        // The window stays open and has moved on to the new card: four stars, level 40 needed and
        // its own list of items. The button is off, so the same step can't be confirmed twice.
        Assert.Equal((1034, 4, "40"), (Presenter.Hero!.CardId, Presenter.BeforeStar.Count, Presenter.NeedLvText.ShownText));
        Assert.Equal(3, Driver.FindAll<RankUpItemValueView>().Count());
        Assert.False(Presenter.OKButton.Interactable);
        // The hero's place in team 4 must follow the card, or the team would keep pointing at
        // 1033.
        Assert.Contains(UserTeam.Find(4)!.Positions, position => position.GetHeroCard()?.CardId == 1034);
        TapAndSettle("CloseButton");
        Assert.NotNull(IconOf(1034));
    }

    /// <summary>
    /// The rank is the one before the step: stock 112 at rank 3 opens card 1123, plays
    /// growth_rank_4 and ends at rarity 4. The pages are listed in the order in which they appear,
    /// separated by spaces.
    /// </summary>
    [Theory]
    [InlineData(112, 1, "growth_rank_2", "OpenParameterResult")]
    [InlineData(112, 2, "growth_rank_3", "OpenParameterResult")]
    [InlineData(112, 3, "growth_rank_4", "OpenParameterResult OpenGetSkill")]
    [InlineData(112, 4, "growth_rank_5", "OpenParameterResult OpenSkillEvolve")]
    [InlineData(112, 5, "growth_rank_6", "OpenParameterResult OpenSkillEvolve OpenGetSkillEquip")]
    [InlineData(103, 5, "growth_rank_6", "OpenParameterResult OpenSkillEvolve OpenGetSkillEquip OpenPlayRankUpSerif")]
    [InlineData(103, 6, "growth_limit_break", "OpenGetSkillEquip")]
    public void EachStepPlaysItsTimelineAndItsPages(int stock, int rank, string timeline, string pages)
    {
        // The level is ten times the rank, which is what the step asks for, so that a missing
        // level can't block it.
        Start(changes: $$"""
            { heroes: { {{stock}}: { rank: {{rank}}, level: {{rank * 10}} } }, items: { 202: 8 } }
            """);
        Open(WindowMessage.CreateRankUpWindow(Scene, (stock * 10) + rank, lvupSequence: false));
        TapAndSettle("OKButton");
        // A limit break asks once more. Nothing may have been sent before the second confirmation.
        if (rank == 6)
        {
            Assert.Empty(Server.BodiesOf(LimitBreak));
            TapAndSettle("OKButton");
        }

        Assert.Single(Server.BodiesOf(rank == 6 ? LimitBreak : Promotion));
        Assert.Equal(timeline, Shown<GrowthStage>().Object.Name);

        SkipTimeline();
        var seen = new List<RankupResultState>();
        // The limit of six pages ends the loop if the window never closes; the longest expected
        // list has four, so such a run fails at the comparison.
        while (IsShown<RankupResultWindow>() && seen.Count < 6)
        {
            seen.Add(Shown<RankupResultWindow>().State);
            TapAndSettle("TapArea");
        }

        Assert.Equal(pages, string.Join(' ', seen));
        Assert.Equal(pages.EndsWith("Serif", StringComparison.Ordinal) ? ["voice_nabekurajun_rankMax"] : [], Voices);
        // The rarity stops at 6: from rank 6 it stays there and the limit break count becomes 1,
        // while from rank 3 it becomes 4 with a count of 0.
        Assert.Equal((Math.Min(rank + 1, 6), rank == 6 ? 1 : 0), (Presenter.Hero!.Rarity, Presenter.Hero.LimitBreakCount));
    }

    /// <summary>Hero 112 began too low to have a great picture.</summary>
    [Theory]
    [InlineData(105, 4, VisualType.Still)]
    [InlineData(105, 5, VisualType.Stand)]
    [InlineData(112, 4, VisualType.Stand)]
    public void TheRankThatBringsTheGreatPictureRevealsItAndLeavesTheHerosLook(int stock, int rank, VisualType revealed)
    {
        Start(changes: $$"""{ heroes: { {{stock}}: { rank: {{rank}}, level: {{rank * 10}} } }, items: { 202: 8 } }""");
        // The hero's own look is set to the standing picture, so a still in the reveal can come
        // from the step alone. The last line checks that the reveal did not write its picture back
        // to the hero.
        UserHeroCard.FindByStock(stock)!.VisualType = VisualType.Stand;
        Open(WindowMessage.CreateRankUpWindow(Scene, (stock * 10) + rank, lvupSequence: false));
        TapAndSettle("OKButton");
        Assert.Equal($"{(int)revealed}", Shown<GrowthStage>().Figure.GetPattern().VisualType);
        Assert.Equal(VisualType.Stand, UserHeroCard.FindByStock(stock)!.VisualType);
    }

    /// <summary>
    /// In the first three cases a step exists but something is short: one level below 30, too few
    /// of item 201, one level below 60. These heroes stay uncovered in the picker and their details
    /// can be opened. The last hero has no further step, so it is covered and a text takes the
    /// place of the items.
    /// </summary>
    [Theory]
    [InlineData(1033, "{ heroes: { 103: { level: 29 } } }", true)]
    [InlineData(1033, "{ items: { 201: 3 } }", true)]
    [InlineData(1026, "{ heroes: { 102: { level: 59 } } }", true)]
    [InlineData(1016, "{ heroes: { 101: { limitBreaks: 1 } } }", false)]
    public void AStepThatCannotBeTakenIsNotOffered(int cardId, string changes, bool hasNextStep)
    {
        Start(changes: changes);
        Open("RankUpCharacterSelectWindow");
        Assert.Equal(!hasNextStep, IconOf(cardId).BlackOut!.IsActive);

        Pick(cardId);
        Assert.False(Presenter.OKButton.Interactable);
        Assert.Equal((hasNextStep, hasNextStep), (Presenter.DetailButton.Interactable, IsShown<RankUpItemValueView>()));
        Assert.Equal(!hasNextStep, Presenter.CanNotRankUpText.IsActive);
    }

    [Theory]
    [InlineData("default", "ParameterView SkillLearnView")]
    [InlineData("lastRank", "ParameterView SkillUpgradeView EquipSkillSlotGet")]
    [InlineData("limitBreak", "EquipSkillSlotGet CustomItemGetWindow")]
    [InlineData("laterLimitBreak", "NoChange")]
    public void ThePreviewNamesWhatTheStepBrings(string sample, string shown)
    {
        // The names are checked in this order, so the expected strings must keep it too, whatever
        // the order on screen.
        string[] all = ["ParameterView", "SkillLearnView", "SkillUpgradeView", "EquipSkillSlotGet", "CustomItemGetWindow", "NoChange"];
        Open("RankUpDetailWindow", sample);
        Assert.Equal(shown, string.Join(' ', all.Where(name => Driver.Sees(name))));
    }

    [Fact]
    public void ARequestThatIsGivenUpLeavesTheWindowAsItWas()
    {
        Open("RankUpWindow");
        // After the refusal the old card must still be shown and the button usable, so that the
        // player can try again.
        TapRefused("OKButton", Promotion);
        Assert.Equal((1033, true), (Presenter.Hero!.CardId, Presenter.OKButton.Interactable));
    }

    [Fact]
    public void AfterALevelUpTheWayBackPassesItsWindows()
    {
        Start(changes: "{ heroes: { 103: { level: 29 } } }");
        Open("PowerUpCharacterSelectWindow");
        Pick(1033);
        Shown<Slider>().Value = Shown<Slider>().Max;
        // The first four taps buy the missing level, turn its result and accept the rank up; the
        // last three confirm that and turn its pages. Closing must then lead straight to the
        // picker and not back through the level windows.
        string[] road = ["OKButton", "TapHint", "TapHint", "RankupButton", "OKButton", "TapHint", "TapHint"];
        Array.ForEach(road, button => TapAndSettle(button));
        Assert.Equal(1034, Presenter.Hero!.CardId);
        TapAndSettle("CloseButton");
        Assert.True(IsShown<PowerupCharacterSelectWindow>());
    }

    /// <summary>
    /// With lvupSequence set, the picker does not open a rank window: the level window beneath
    /// takes over the chosen hero.
    /// </summary>
    [Fact]
    public void APickerOpenedForALevelUpHandsItsChoiceToTheWindowBelow()
    {
        Open("LvupWindow");
        Open(WindowMessage.CreateRankUpCharacterSelectWindow(Scene, lvupSequence: true));
        Pick(1033);
        Assert.Equal(1033, Shown<LvupPresenter>().Hero.CardId);
    }

    /// <summary>
    /// Must be called while the timeline is playing. A tap does cut this one short, so the hint has
    /// to be there after four frames, far sooner than by waiting for the end.
    /// </summary>
    private void SkipTimeline()
    {
        Assert.Equal(RankupResultState.PlayTimeline, Shown<RankupResultWindow>().State);
        Tap("TapArea");
        Driver.Frames(4);
        Assert.True(Driver.Sees("TapHint"));
    }
}
