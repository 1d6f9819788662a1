/*
 * Drives the score attack's selection screens by taps and checks what they show and send: the
 * start of a quest, the turn of a round, the countdown, the side buttons and the mark for the best
 * score. Tests of time move the server's clock or rest until a moment computed from the schedule.
 * Others edit the loaded master data or the player's score in place and then make the selector
 * read it again. GiveUpSchedule prepares the state in which the home is open but the round is
 * unknown, so that a later screen has to fetch it.
 */
using Quillfen.Game.LoginBonus;
using Quillfen.Game.Mission;
using Quillfen.Game.Questselect;
using Quillfen.Game.Shop;
using Quillfen.Game.Tutorial;
using Xunit;

namespace Quillfen.Tests;

public sealed class ScoreAttackSelectTests : QuestSelectTest
{
    /// <summary>
    /// Looked up anew at each access, and fails unless exactly one selector exists.
    /// </summary>
    private ScoreAttackQuestSelector Selector => Driver.FindAll<ScoreAttackQuestSelector>().Single();

    [Theory]
    [InlineData(601)]
    [InlineData(604)]
    public void AScheduledChapterLeadsToItsQuest(int chapterId)
    {
        OpenScene();
        TapAndSettle("RegularScoreAttackButton");
        Driver.Tap(Driver.FindAll<RegularScoreAttackCellView>().Single(row => row.ChapterId == chapterId).Object);
        Driver.Settle();
        Assert.False(IsShown<RegularScoreAttackSelectWindow>());
        Assert.True(Driver.Sees("TimeUntilText"), "The round's end stands in for the chapter's");

        Driver.Tap("OKButton");
        WaitForStart();
        // A chapter's first quest has the chapter's number followed by 001, so 601 must send
        // 601001.
        Assert.Equal((chapterId * 1000) + 1, (int)Server.BodiesOf(StartPath)[0]["questId"]!);
    }

    /// <summary>The game has been left open since Sunday.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheNewRoundIsOpenOnMonday(bool isAtTheQuests)
    {
        var midnight = new DateTimeOffset(2026, 4, 6, 0, 0, 0, TimeSpan.FromHours(9));
        // The clock starts at 23:00 on Sunday, so that the rest below crosses midnight with the
        // game running.
        Server.Clock.Set(midnight.AddHours(-1));
        if (isAtTheQuests)
        {
            OpenScene();
        }
        else
        {
            StartHome();
        }

        RestUntil(midnight.AddMinutes(1));
        // The case that rested at home still has to open the quest menu; the other must get the
        // new round on a menu that was already open.
        if (!isAtTheQuests)
        {
            Driver.Tap("クエスト");
            WaitForScreen<QuestTypeSelectPresenter>();
        }

        TapAndSettle("RegularScoreAttackButton");
        Assert.NotEmpty(Driver.FindAll<RegularScoreAttackCellView>());
        // The window has to go before the back button of the screen beneath is tapped. The way
        // back then meets the login bonus of the new day.
        WindowMessage.CreateDestroyWindowMessage(QuestScene).Publish();
        Driver.Settle();
        TapAndSettle("BackButton");
        Assert.NotEmpty(Driver.FindAll<LoginBonusPresenter>());
    }

    /// <summary>The menu asks for the round only once.</summary>
    [Fact]
    public void ARoundWhoseRequestWasGivenUpIsThereOnceAScreenNeedsIt()
    {
        // The schedule is known to be missing here, so the rows found below can only come from a
        // request made after the home was opened.
        GiveUpSchedule();
        Driver.Tap("クエスト");
        WaitForScreen<QuestTypeSelectPresenter>();
        TapAndSettle("RegularScoreAttackButton");
        Assert.NotEmpty(Driver.FindAll<RegularScoreAttackCellView>());
    }

    [Fact]
    public void TheStoreOfTheScoreAttackKnowsItsEndAlsoAfterTheRequestWasGivenUp()
    {
        GiveUpSchedule();
        // Store 6 is the one that chapter 601 leads to. Its term can be shown only if opening the
        // store gets the schedule that the home failed to get.
        Open(() => WindowMessage.CreateStoreWindow(HomeScene, storeAddress: null, storeId: 6));
        Assert.True(Shown<StoreTermInformationView>().TermInformationText.Object.IsActive);
    }

    [Fact]
    public void TheTimeUntilTheRoundEndsRunsOn()
    {
        OpenScene();
        var end = RegularScoreAttackMaster.GetNowActiveChapters()[0].EndAt!.Value;
        // The text counts whole minutes, rounded down: 5.5 left reads 5, and 3.5 reads 3. The half
        // minute keeps the check away from the moment at which the number changes.
        RestUntil(end.AddMinutes(-5.5));
        Assert.True(Driver.Sees("千秋楽まで5分"));

        TapAndSettle("RegularScoreAttackButton");
        RestUntil(end.AddMinutes(-3.5));
        Assert.All(Driver.FindAll<RegularScoreAttackCellView>(), cell => Assert.Equal("のこり3分", cell.LimitDrawer.LimitText.Value));
    }

    [Theory]
    [InlineData(601, "StrategyInformationButton", typeof(QuestHintWindow))]
    [InlineData(601, "BonusButton", typeof(BattleBonusCharacterWindow))]
    [InlineData(601, "HelpObject", typeof(TutorialScrollWindow))]
    [InlineData(304, "HelpObject", typeof(TutorialScrollWindow))]
    public void ItsButtonsExplainTheQuest(int chapterId, string button, Type panel)
    {
        OpenChapter(chapterId);
        TapAndSettle(button);
        // Accepts a component of the expected type or of one derived from it.
        Assert.Contains(Driver.FindAll<Component>(), panel.IsInstanceOfType);
    }

    [Theory]
    [InlineData(601, 6)]
    [InlineData(304, 5)]
    public void TheStoreButtonOpensTheChaptersStore(int chapterId, int storeId)
    {
        OpenChapter(chapterId);
        TapAndSettle("StoreButton");
        // Only the first product is compared; it shows which store the window was opened for.
        Assert.Equal(storeId, Driver.FindAll<ProductBanner>().First().Product.StoreId);
        Assert.False(LoadingOverlay.IsRaised);
    }

    [Theory]
    [InlineData(601, 12001, "腕くらべ")]
    [InlineData(304, 11003, "大漁まつり")]
    public void TheMissionButtonOpensTheChaptersMissions(int chapterId, int missionId, string tab)
    {
        OpenChapter(chapterId);
        TapAndSettle("Missions");
        // The tab's label is checked as well as the row, since it has to name the chapter's own
        // event.
        Assert.Contains(Driver.FindAll<MissionBannerPresenter>(), row => row.MissionId == missionId);
        Assert.Equal(tab, Driver.FindAll<MissionCategoryTab>().Single(one => one.Category == MissionCategory.Event).Label.GetText());
    }

    [Fact]
    public void AChapterWithoutAQuestDoesNotOfferThePreviousOne()
    {
        OpenChapter(601);
        // An end in 2020 leaves chapter 602 without a running quest. It has to be set before the
        // tap on Next, which moves the selector there from 601.
        QuestMaster.Find(602001)!.EndTimeString = "2020-01-01 00:00:00";
        TapAndSettle("Next");

        Assert.True(Driver.Sees("NoQuest"));
        // The three buttons would still act on the quest of 601 if they stayed usable.
        Assert.False(Selector.OKButton.Interactable || Selector.BonusButton.Interactable
            || Selector.StrategyInformationButton.Interactable);
    }

    [Theory]
    [InlineData(30000, false, "ui_symbol_estimation_B")]
    [InlineData(30000, true, "ui_symbol_estimation_EX")]
    [InlineData(50, false, null)]
    public void TheBestScoreEarnsAMarkUntilItIsReset(int score, bool isReset, string? mark)
    {
        Start(changes: """{ "chapters": { "601": 1 } }""");
        OpenChapter(601);
        // Without a threshold at 0 a score can lie below the lowest one, which the case of 50
        // needs to earn no mark.
        QuestMaster.Find(601001)!.ScoreThreshold.RemoveAll(threshold => threshold.Score == 0);
        UserQuestScore.SetData(new UserQuestScore { QuestId = 601001, MaxScore = score, IsReset = isReset });
        // The selector is already open, so it is told by hand to read the score that was just set.
        // The same 30000 gives B before the reset and EX after it.
        Selector.OnEnableAction();

        var image = Selector.EstimationView.EstimationImage;
        // A hidden image may still hold a picture, so it counts as no mark.
        Assert.Equal(mark, image.IsActive ? image.Picture : null);
    }

    private void GiveUpSchedule()
    {
        Start();
        // The refusal must be in place before the home opens, because that opening sends the
        // request. The last assertion makes sure that the round is really unknown to the callers.
        Server.RefuseNext("/api/quest/scoreAttack/get");
        Open(HomeScene, []);
        GiveUpRequest();
        Assert.False(RegularScoreAttackMaster.IsOpenRegularScoreAttack());
    }
}
