/*
 * Plays score attack quests, in which the stages are fought one after another and their scores are
 * added up. One test goes through three stages to the stored record, and two lose the last stage
 * and then fail to report it or close the game. All of them read scores as the text on screen, so
 * what is compared is what the player sees.
 */
using Quillfen.Game.Battle;
using Xunit;

namespace Quillfen.Tests;

public sealed class ScoreAttackTests : BattleEndTest
{
    private const int ThreeStages = 604001, Hardest = 603001;
    private const string Next = "/api/quest/battle/next";

    private int Total => Number(Window.Find<ScoreAttackBattleResultPresenter>()!.TotalScoreView.TotalScore);

    [Fact]
    public void ThreeStagesAddUpToATotal()
    {
        StartBattle(ThreeStages, auto: true);
        // The first report of the stage fails and is dismissed. The result window must still open,
        // with a button to report again.
        Server.RefuseNext(Next);
        Tap("CancelButton");
        PlayTo<ScoreAttackBattleResultWindow>();
        Tap("ReportButton");
        // The first stage is already fought. Battle numbers count from 0, so the two passes expect
        // 1 and 2.
        for (var stage = 1; stage < 3; stage++)
        {
            TapForNextBattle("次の勝負へ");
            Assert.True(Battle.NowTurn.Value <= 1, "A stage begins anew, not from the save of the last one");
            Assert.Equal(stage, Battle.BattleQuestEvent!.ContinuousBattleInfo!.NowBattleNo);
            PlayTo<ScoreAttackBattleResultWindow>();
        }

        Tap("とじる");
        Driver.Settle();
        var presenter = Window.Find<ScoreAttackBattleResultPresenter>()!;
        // The total is added up again from the cells of the stages, then compared with the total
        // shown and, after the quest, with the stored record.
        var total = presenter.StageScoreDrawer.TotalScore.ScoreViews.Sum(cell => Number(cell.Score));
        Assert.Equal((total, true), (Number(presenter.TotalScoreView.TotalScore), Driver.Sees("NewRecord")));
        Assert.All(presenter.StageScoreDrawer.ScoreViews["VIEW"].ScoreViews, cell => Assert.True(Number(cell.Score) > 0));
        Tap("おひらきにする");
        WaitForQuestEnd();
        Assert.Equal(total, UserQuestScore.Find(ThreeStages)!.MaxScore);
    }

    [Fact]
    public void ALostStageThatCannotBeReportedLeavesTheQuestOpen()
    {
        Start(changes: Beginner);
        StartBattle(Hardest, auto: true);
        // Waiting for either ending lets a wrong one fail at the next line at once, not after a
        // long wait.
        PlayUntil(() => PlayingCutin is "battle_end" or "battle_quiet_end", "the end");
        Assert.Equal("battle_quiet_end", PlayingCutin);
        Server.RefuseNext(Next);
        Tap("CancelButton");
        Assert.Equal("惜しい！", PlayTo<ScoreAttackBattleResultWindow>().Cheer.Value);
        Tap("TitleButton");
        Driver.WaitUntil(() => Host.Scenes.Find("Main_Title") is not null, "the title");
        // The report never got through, so the quest must still be offered for resuming.
        Assert.Equal(Hardest, Run(QuestAPIConnector.ResumeQuest));
    }

    [Fact]
    public void WhoClosesTheGameOnALostLastStageComesBackToItsScore()
    {
        Start(changes: Beginner);
        StartBattle(Hardest, auto: true);
        PlayTo<ScoreAttackBattleResultWindow>();
        var score = Total;
        CloseAndResume(Hardest);
        // The team comes back already beaten, so the score below is the old one and not that of a
        // new fight.
        Assert.DoesNotContain(Battle.TeamList, hero => hero.IsAlive);

        PlayTo<ScoreAttackBattleResultWindow>();
        Assert.Equal(score, Total);
    }

    /// <summary>
    /// The shown numbers have commas between thousands, which int.Parse does not accept by default.
    /// </summary>
    private static int Number(Text text) => int.Parse(text.ShownText.Replace(",", ""));
}
