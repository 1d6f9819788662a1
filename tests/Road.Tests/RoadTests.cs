/*
 * Runs the game's requests from a new device onwards, without screens. One test swaps two heroes
 * and plays two quests; the other stops the server in the middle of a quest and lets the player
 * retry. Both begin with BeginAsNewPlayer, on which the quest calls depend.
 */
using Xunit;

namespace Quillfen.Tests;

/// <summary>From a new device to the end of a quest.</summary>
public sealed class RoadTests : RoadTest
{
    [Fact]
    public void ANewPlayerChangesTheTeamAndPlaysTwoQuests()
    {
        BeginAsNewPlayer();
        var team = UserTeam.GetActiveTeam();
        // The cards are read before the swap, as the team object may change with it. Positions
        // count from 1, the list from 0.
        var (first, second) = (team.GetTeamHero()[0].CardId, team.GetTeamHero()[1].CardId);
        team.SwapPosition(1, 2);
        // The swap could show on the old object at once; a different object shows that the team
        // has been replaced since.
        RunUntil(() => UserTeam.Find(1)!.GetTeamHero()[0].CardId == second && !ReferenceEquals(team, UserTeam.Find(1)));

        Run(() => Play(FirstQuest));
        Run(() => Play(SecondQuest));

        Assert.Equal(UserQuestLog.ClearStatus.Cleared, UserQuestLog.GetClearStatus(SecondQuest));
        Assert.True(UserHeroCard.Find(first)!.TotalExp > 0);
        Assert.True(UserProfile.Instance!.UserTotalExp > 0);
        Assert.Equal(0, Run(QuestAPIConnector.ResumeQuest));
    }

    [Fact]
    public void WhenTheServerHasStoppedThePlayerIsAskedAndRetryGoesOnWhereTheQuestStood()
    {
        // Ten pauses of half a second: the question may not come before 5 seconds of trying.
        const double tenPauses = 10 * 0.5;
        BeginAsNewPlayer();
        Run(() => QuestAPIConnector.StartQuest(FirstQuest));
        var story = Finish(QuestAPIConnector.NextEvent!);
        var questions = new List<OpenWebErrorWindowMessage>();
        using var window = Messenger.Receive<OpenWebErrorWindowMessage>().Subscribe(questions.Add);

        Server.Stop();
        var begun = Host.Time.Now;
        // The report is left pending while the server is down. The same task has to complete after
        // the retry below, so the step is not reported by a new call.
        var report = QuestAPIConnector.ProgressEvent(FirstQuest, story, forceLoad: false);
        RunUntil(() => questions.Count > 0);
        Assert.True(Host.Time.Now - begun >= tenPauses);
        Assert.Equal(WebOperation.Cancel, questions[0].Type);
        ExpectError("WebRequest Error");

        Server.StartAgain();
        Messenger.Publish(WebErrorMessage.RetryMessage);
        Assert.Equal(QuestProgress.NextEvent, Run(() => report));
        Assert.IsType<BattleQuestEvent>(QuestAPIConnector.NextEvent);
        // The retry succeeded without asking the player again.
        Assert.Single(questions);
    }
}
