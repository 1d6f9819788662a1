/*
 * Walks through the lists of quests and chapters and checks what they offer, how they page, and
 * what changes when time runs out. Tests change the master tables or the player's records, open a
 * screen, and read its views. Where the change comes matters: before opening it tests what is
 * drawn, after opening it tests whether a screen already shown keeps up. RestUntil moves on to a
 * given time while the screen stays open. Views fetched before that are often read again
 * afterwards, to prove that the same row was redrawn.
 */
using Quillfen.Game.Quest;
using Quillfen.Game.Questselect;
using Quillfen.Game.Questselect.ChapterSelect;
using Quillfen.Game.Questselect.Condition;
using Quillfen.Game.Tutorial;
using Quillfen.Game.UI;
using Xunit;

namespace Quillfen.Tests;

public sealed class QuestListTests : QuestSelectTest
{
    [Fact]
    public void TheQuestScreenShowsTheEventThatBeganLast()
    {
        const int Expedition = 60;
        Start();
        foreach (var one in EventMaster.GetInSessionEvents())
        {
            // Puts the expedition one day after the other running events, so that the start time
            // alone decides the banner.
            one.StartTimeString = one.EventId == Expedition ? "2020-01-02 00:00:00" : "2020-01-01 00:00:00";
        }

        OpenScene();
        Assert.Equal("ui_banner_event_questbanner_expedition", Shown<EventBannerSetter>().Banner.Picture);
    }

    [Fact]
    public void TheMainStoryOpensOnItsLastChapterAndTheCarouselWraps()
    {
        OpenScene();
        TapAndSettle("MainQuestButton");
        // Chapter 104 is the last one, and its newest quest stands on top.
        Assert.Equal([104003, 104002, 104001], ListedQuests);

        TapAndSettle("Next");
        Assert.Equal(101, ShownChapter);
        // Next from the last chapter leads to the first, and the fourth then peeps in from the
        // left. The banner sets its text vertically, hence the line breaks.
        Assert.Equal("第\n4\n幕", Driver.FindAll<ChapterSelectBannerView>().Single().LeftPeeping.Value);
    }

    [Fact]
    public void TheTowerIsNoPageOfThePracticeChapters()
    {
        OpenChapter(220);
        TapAndSettle("Next");
        // From 220 the carousel wraps to 201 and does not stop at the tower.
        Assert.Equal(201, ShownChapter);
    }

    [Fact]
    public void AQuestOfTheDayLeavesTheListAtMidnight()
    {
        OpenChapter(202);
        // First takes the number now, while ListedQuests in the wait below reads the list anew at
        // each try.
        var ended = ListedQuests.First();
        RestUntil(Host.Time.GetUtcNow().AddDays(1));
        Driver.WaitUntil(() => !ListedQuests.Contains(ended), "the new day's quests");
    }

    [Fact]
    public void APriceThatChangesWhileItIsListedIsDrawnAnew()
    {
        const int teaHouse = 206002;
        Start();
        var end = WallClock.Instance.NowUTC.AddMinutes(5);
        // The table keeps its times as text in Japanese time, so the UTC end is converted before
        // it is written.
        QuestMaster.Find(teaHouse)!.OverwriteStamina!.EndTimeString = JapanTime.Format(end, "yyyy-MM-dd HH:mm:ss");
        OpenChapter(206);
        var banner = BannerOf(teaHouse);
        Assert.Equal(("4", true), (banner.StaminaArea!.StaminaValue.Value, banner.AddTermInformation!.IsActive));

        // Two seconds past the end the cheaper price of 4 must give way to 8 and the term must
        // vanish, on the banner fetched before.
        RestUntil(end.AddSeconds(2));
        Assert.Equal(("8", false), (banner.StaminaArea.StaminaValue.Value, banner.AddTermInformation.IsActive));
    }

    [Fact]
    public void AChapterThatEndsWhileItIsOfferedIsLocked()
    {
        const int eve = 305;
        Open(WindowMessage.CreateChapterSelectWindow(Scene, [eve, 306], fromPortal: true, logo: null));
        var row = Driver.FindAll<ChapterSelectCellView>().Single(one => one.Chapter!.ChapterId == eve);
        var end = row.Chapter!.EndAt!.Value;
        // Five and a half minutes before the end the row says 5, so the rest is rounded down, and
        // the chapter is still open.
        RestUntil(end.AddMinutes(-5.5));
        Assert.Equal(("のこり5分", false), (row.LimitDrawer.LimitText.Value, row.LockObject.IsActive));

        RestUntil(end.AddMinutes(1));
        Assert.Equal(("終了しました", true), (row.LimitDrawer.LimitText.Value, row.LockObject.IsActive));
        Assert.False(row.Button.Interactable);
    }

    [Fact]
    public void AQuestThatHasEndedIsRefusedAndLeavesTheList()
    {
        OpenChapter(202);
        var ended = ListedQuests.First();
        // The quest ends only after the list was drawn, so the refusal must come from a check at
        // the tap.
        QuestMaster.Find(ended)!.EndTimeString = "2020-01-01 00:00:00";
        TapQuest(ended);
        Assert.True(Driver.Sees(GameText.Get("UI_QUEST_OUT_OF_TERM")));
        // The list is renewed when the notice is closed; until then the ended quest may still
        // stand in it.
        TapAndSettle("CloseButton");
        Assert.DoesNotContain(ended, ListedQuests);
    }

    [Fact]
    public void TheGroupsLeadBackHome()
    {
        OpenScene();
        TapAndSettle("BackButton");

        Driver.WaitFor("MissionButton");
        Assert.Null(Host.Scenes.Find(QuestScene));
        Assert.Equal(SceneCategory.Add_Home, Driver.FindAll<Quillfen.Game.Menu.UnderMenuPresenter>().Single().NowSelectScene);
    }

    [Fact]
    public void QuestsOfEqualWeightAreListedInReverseTableOrder()
    {
        Start();
        // Higher weights come first, and equal ones run backwards through the table: 204003 and
        // 204001 with weight 5, then 204005, 204004 and 204002 with weight 1.
        foreach (var (id, weight) in new[] { (204001, 5), (204002, 1), (204003, 5), (204004, 1), (204005, 1) })
        {
            QuestMaster.Find(id)!.SortWeight = weight;
        }

        OpenChapter(204);
        Assert.Equal([204003, 204001, 204005, 204004, 204002], ListedQuests);
    }

    [Fact]
    public void TrainingLeadsThroughTheChoiceOfAChapter()
    {
        OpenScene();
        TapAndSettle("TrainingQuestButton");
        Driver.Tap(Driver.FindAll<ChapterSelectCellView>().Single(row => row.Chapter!.ChapterId == 204).Object);
        Driver.Settle();

        Assert.Equal(204, ShownChapter);
        // An overlay left raised would block the list that has just opened.
        Assert.False(LoadingOverlay.IsRaised);
        Assert.Equal(["6", "9"], Driver.FindAll<Quillfen.Game.UI.View.UserItemView>().Select(bar => bar.Num.Value));
    }

    [Fact]
    public void AGroupWhoseChaptersHaveEndedClosesAgainAndIsSwitchedOff()
    {
        OpenScene();
        // The chapters end after the groups were drawn, so the button can still be tapped and the
        // emptiness shows only then.
        ChapterMaster.GetGroupChapter(QuestGroupType.Special).ForEach(chapter => chapter.EndTimeString = "2020-01-01 00:00:00");
        TapAndSettle("SpecialQuestButton");

        // The way back out of the empty group must lower the overlay too, or the screen would stay
        // blocked.
        Assert.False(LoadingOverlay.IsRaised);
        Assert.False(Driver.FindAll<QuestTypeSelectPresenter>().Single().SpecialQuestButton.Button.Interactable);
    }

    [Fact]
    public void AChapterTellsItsEndItsHelpAndLeadsToItsCondition()
    {
        OpenScene();
        TapAndSettle("SpecialQuestButton");
        Assert.True(Driver.Sees("2035/12/31 23:59まで", Driver.WaitFor("OverIndicator")));
        // The special group opens on chapter 206, whose second quest shows the campaign's price.
        Assert.Equal("4", BannerOf(206002).StaminaArea!.StaminaValue.Value);

        TapAndSettle("HelpObject");
        Assert.True(IsShown<TutorialScrollWindow>());
        TapAndSettle("SkipButton");
        // The condition's button leads from the special chapter to the first act, which has no
        // help to show.
        TapAndSettle("第1幕へ");
        Assert.Equal(101, ShownChapter);
        Assert.False(Driver.Sees("HelpObject"));

        // The covered window must not answer as well.
        Driver.LongPress("Button", BannerOf(101006).Object);
        Driver.Settle();
        // Two windows here would mean that the list beneath had answered the same press.
        Assert.Single(Driver.FindAll<QuestDetailWindow>());
    }

    /// <summary>A cleared solo costs nothing, the others cost stamina, are still to be cleared or only tell a story.</summary>
    [Theory]
    [InlineData(801101, true)]
    [InlineData(801102, false)]
    [InlineData(101006, false)]
    [InlineData(101007, false)]
    public void AQuestThatPaysNoMoreSaysSoBeforeItIsPlayed(int questId, bool isPaidOut)
    {
        // A quest's number divided by 1000 is its chapter: 801101 belongs to 801.
        OpenChapter(questId / 1000);
        Assert.Equal(isPaidOut, BannerOf(questId).PaidOut!.ActiveSelf);
    }

    [Theory]
    [InlineData(0, true)]
    [InlineData(3, false)]
    public void AHiddenRewardIsMaskedUntilTheFirstClear(int cleared, bool isMasked)
    {
        // The doubled dollar sign keeps the single braces as JSON, and only the doubled ones take
        // the value.
        Start(changes: $$"""{ "chapters": { "206": {{cleared}} } }""");
        Open(WindowMessage.CreateQuestDetailWindow(Scene, 206003));

        var marks = Driver.FindAll<FirstRewardIcon>().ToList();
        // The quest has two first rewards. The first is never masked here; the second is masked
        // with 0 clears and open with 3.
        Assert.Equal([false, isMasked], marks.Select(mark => mark.MaskImage.ActiveSelf));
        // A masked reward must not give itself away through its preview either.
        Assert.Equal(!isMasked, marks[1].Object.Parent!.Get<IconObject>()!.PreviewHint);
        Assert.Equal(2, Driver.FindAll<Quillfen.Game.Battle.EnemyDetailIcon>().Count());
        // Masked or not, the icon itself must stay within reach of a tap.
        Assert.True(Driver.CanReach(marks[1].Object.Parent!));
        Assert.True(Driver.Sees("SpecialConditionText"));
    }

    [Fact]
    public void AnEventsHelpNeedsItsTutorialKeyAndFallsBackToTheChapters()
    {
        Start();
        var (chapter, portal) = (ChapterMaster.Find(303)!, EventMaster.Find(1)!.EventPortalInfo!);
        chapter.HelpPrefabAddress = "TouringHelpWindow";
        // The portal's key has precedence: as loaded it yields the event's help although the
        // chapter has an address of its own. The chapter's address is used only when the key
        // matches no help.
        Assert.Equal("HarbourHighDifficultyHelpWindow", QuestSelectHelpModel.GetAddress(chapter));
        portal.TutorialKey = "Unknown";
        Assert.Equal("TouringHelpWindow", QuestSelectHelpModel.GetAddress(chapter));
        portal.TutorialKey = "";
        Assert.Equal("", QuestSelectHelpModel.GetAddress(chapter));
    }

    [Fact]
    public void ABonusCharacterTellsItsSkillWhilePressed()
    {
        Open(() => WindowMessage.CreateBattleBonusCharacterWindow(Scene, QuestMaster.Find(601001)!.ScoreAttackBonuses));
        var hints = new List<bool>();
        // Has to listen before the press, since messages sent earlier would be missed; it ends
        // with the test.
        using var listening = Messenger.Receive<HintMessage>().Subscribe(hint => hints.Add(hint.IsOn));
        Driver.LongPress(Driver.FindAll<Quillfen.Game.Character.HeroSimpleIconObject>().First().Object);

        // Pressing sends true and letting go sends false, once each.
        Assert.Equal([true, false], hints);
    }

    [Fact]
    public void ALockedQuestShowsWhichConditionsAreMet()
    {
        OpenChapter(206);
        TapQuest(206005);

        // The tap opens the conditions instead of the quest: the quest to be cleared is named, and
        // the condition on cards is already met.
        Assert.True(Driver.Sees("旅まわり ご指名", Driver.FindAll<QuestClearIndicator>().Single().Object));
        Assert.True(Driver.FindAll<CardConditionIndicator>().Single().ClearedImage.ActiveSelf);
        Assert.Empty(Server.BodiesOf(StartPath));
    }
}
