/*
 * Plays quests from a list to their result and checks the screen to which they return. Fight
 * carries a test from the team step to the result window, ClosePanels then clears what lies over
 * the list, and the test reads the list beneath. Other tests skip the battle by opening the quest
 * scene with the values of a return: back, questId and fromPortal. Limits per day are checked by
 * playing and then moving the clock.
 */
using Quillfen.Game.Battle;
using Quillfen.Game.Quest;
using Quillfen.Game.Questselect;
using Quillfen.Game.Questselect.ChapterSelect;
using Quillfen.Game.Support;
using Xunit;

namespace Quillfen.Tests;

/// <summary>From a list through a quest, and back to that list.</summary>
public sealed class QuestReturnTests : QuestSelectTest
{
    /// <summary>
    /// A wait here can span a whole battle, so it needs more patience than a wait for a screen.
    /// </summary>
    public QuestReturnTests() => Driver.Patience = 900;

    [Fact]
    public void AWonFloorReturnsToTheNextOneWhichIsAnnouncedAfterTheRewards()
    {
        // One floor is cleared, so the second is played and 501003 is the next.
        Start(changes: """{ "chapters": { "501": 1 } }""");
        OpenScene();
        TapAndSettle("TrainingQuestButton");
        var chapters = Shown<ChapterSelectWindow>().List;
        // The tower's row lies at the end of the list and must be scrolled into view before it can
        // be tapped.
        chapters.ScrollPosition = chapters.ScrollSize;
        Driver.Settle();
        TapAndSettle(Driver.FindAll<ChapterSelectCellView>().Single(row => row.Chapter!.ChapterId == 501).Object);
        Driver.Tap("DecideButton");
        Fight<TowerBattleResultWindow>();
        Driver.WaitFor("TapHint");
        Driver.Tap("TapButton");
        Driver.Tap("HomeButton");

        var tower = WaitForScreen<TowerQuestSelectPresenter>();
        var sign = tower.PlayableSwitchTimeline.Object.Get<CanvasGroup>()!;
        // The next floor is selected already, but its sign stays invisible while the rewards lie
        // over it.
        Assert.Equal((501003, 0), (tower.NowSelectQuest!.QuestId, sign.Opacity));
        ClosePanels();
        Assert.Equal(1, sign.Opacity);
    }

    [Fact]
    public void AScoreAttackReturnsToItsChapterWithTheNewBest()
    {
        OpenChapter(602);
        Driver.Tap("OKButton");
        Fight<ScoreAttackBattleResultWindow>();
        Driver.Tap("とじる");
        Driver.Tap("おひらきにする");

        var selector = WaitForScreen<ScoreAttackQuestSelector>();
        ClosePanels();
        Assert.Equal(602001, selector.Quest!.QuestId);
        Assert.Equal(GameText.Get("UI_SCORE_ATTACK_POINTS", UserQuestScore.Find(602001)!.MaxScore), selector.MaxScore.Value);
    }

    [Fact]
    public void TheRewardsOfAQuestDoNotLieOverTheTitle()
    {
        StartHome();
        // Raises the reward window by hand, so that no quest has to be played before the way to
        // the title is tested.
        QuestManager.Instance.RewardWindow!.Object.ActiveSelf = true;
        NetworkCanceledException.GoTitle();
        Driver.WaitUntil(() => Host.Scenes.Find("Main_Title") is not null, "the title");
        Driver.Settle();
        Assert.False(QuestManager.Instance.IsOpenWindow);
    }

    [Fact]
    public void APlayCountsAgainstTheLimitUntilTheNextDay()
    {
        OpenChapter(204);
        Driver.Tap("Button", BannerOf(204003).Object);
        Fight<BattleResultWindow>();
        Driver.Tap("HomeButton");
        WaitForScreen<QuestSelector>();
        ClosePanels();
        // The quest allows two plays a day, and one has been used.
        Assert.Equal("のこり 1/2", BannerOf(204003).ExecuteCount!.Value);

        PassTime(TimeSpan.FromDays(1));
        // The new login fetches the records for the new day, after which both plays are free
        // again.
        Run(UserAPIConnector.ReloginUser);
        Assert.Equal(2, QuestMaster.Find(204003)!.RestExecuteCount);
    }

    [Fact]
    public void AListThatIsOpenAtMidnightOffersTheNewDaysPlays()
    {
        const int daily = 204003;
        Start();
        // Two plays use up the day's limit before the list is opened.
        Run(() => RoadTest.Play(daily));
        Run(() => RoadTest.Play(daily));
        OpenChapter(204);
        Assert.Equal("のこり 0/2", BannerOf(daily).ExecuteCount!.Value);

        RestUntil(Host.Time.GetUtcNow().AddDays(1));
        Driver.WaitUntil(() => BannerOf(daily).ExecuteCount!.Value == "のこり 2/2", "the new day's plays");
        // The banner is looked up anew, and the start request proves that the renewed plays can be
        // used and not only read.
        Driver.Tap("Button", BannerOf(daily).Object);
        WaitForStart();
    }

    /// <summary>
    /// Only the first case has both an event's quest and the portal as its origin, so only there a
    /// third window lies in the stack.
    /// </summary>
    [Theory]
    [InlineData(303001, true, 3)]
    [InlineData(303001, false, 2)]
    [InlineData(204001, true, 2)]
    public void OnlyAnEventsQuestFromItsPortalReturnsAboveThatPortal(int questId, bool fromPortal, int windows)
    {
        Open(QuestScene, new JObject { ["back"] = true, ["questId"] = questId, ["fromPortal"] = fromPortal });
        WaitForScreen<QuestSelector>();

        Assert.Equal((questId / 1000, windows), (ShownChapter, Stage.WindowsOf(QuestScene).WindowStack.Count));
        Driver.Tap("Button", BannerOf(questId).Object);
        WaitForStart();
        // The origin must survive into the next play, or its return would miss the portal.
        Assert.Equal(windows == 3, QuestManager.Instance.ReturnInfo.FromEventPortal);
    }

    [Fact]
    public void TheQuestPlayedLastIsInViewInALongList()
    {
        const int last = 207001;
        Open(QuestScene, new JObject { ["back"] = true, ["questId"] = last });
        WaitForScreen<QuestSelector>();
        // Being listed is not enough: the row must have been scrolled to where a tap reaches it.
        Assert.True(Driver.CanReach(BannerOf(last).Object));
    }

    [Fact]
    public void AChapterThatHasEndedMeanwhileReturnsToTheGroups()
    {
        Start();
        // Ended before the scene opens, so the return finds no list for quest 206001 and falls
        // back to the groups.
        ChapterMaster.Find(206)!.EndTimeString = "2020-01-01 00:00:00";
        Open(QuestScene, new JObject { ["back"] = true, ["questId"] = 206001 });

        Assert.True(Driver.CanReach(WaitForScreen<QuestTypeSelectPresenter>().MainQuestButton.Object));
    }

    /// <summary>
    /// Works with and without a support list, and expects the quest to have been started by the
    /// caller. TResult is the result window that ends the wait, which differs between kinds of
    /// quest.
    /// </summary>
    private void Fight<TResult>() where TResult : WindowBase
    {
        Driver.WaitUntil(
            () => (IsShown<BattleSupportBanner>() || Driver.Sees("BattleButton")) && !LoadingOverlay.IsRaised,
            "the team step");
        Driver.Settle();
        // Quests that offer supports show their list first; the first lender will do.
        if (Driver.FindAll<BattleSupportBanner>().FirstOrDefault() is { } support)
        {
            TapAndSettle(support.Object);
        }

        Driver.Tap("BattleButton");
        Driver.WaitUntil(() => Host.Scenes.Find("Main_QuestBattle") is not null && BattleDataHolder.Instance.IsPrepared, "the battle");
        // The button toggles, so it is tapped only when auto play is off; a tap while it is on
        // would leave the battle waiting for input.
        if (!Driver.Sees("OnImage", Driver.WaitFor("AutoButton")))
        {
            Driver.Tap("AutoButton");
        }

        WaitForScreen<TResult>();
    }

    /// <summary>Puts away the friend request and the first-clear rewards.</summary>
    private void ClosePanels()
    {
        // Where is evaluated lazily, so the second button is looked for only after the first panel
        // has been closed and may have uncovered it.
        foreach (var button in new[] { "CancelButton", "CloseButton" }.Where(button => Driver.Sees(button)))
        {
            TapAndSettle(button);
        }
    }
}
