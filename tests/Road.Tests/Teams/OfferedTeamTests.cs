using Xunit;

namespace Quillfen.Tests;

/// <summary>The team that a quest with rules offers is one that the server takes.</summary>
public sealed class OfferedTeamTests : PlayerTest
{
    private const int HonorisSolo = 801101, HonoriLeads = 220007, Honori = 101;

    /// <summary>Honori leads the first team, is not in the second and stands second in the third.</summary>
    [Theory]
    [InlineData(HonoriLeads, 1)]
    [InlineData(HonoriLeads, 3)]
    [InlineData(HonorisSolo, 2)]
    [InlineData(HonorisSolo, 3)]
    public void AQuestStartsWithTheHeroItAsksForWhereverSheStood(int questId, int activeTeam)
    {
        Start();
        UserProfile.Instance!.ActiveTeamId = activeTeam;
        Run(() => QuestAPIConnector.StartQuest(questId));
        var team = Assert.IsType<TeamEditQuestEvent>(QuestAPIConnector.NextEvent).GetInitialTeam();

        Run(() => QuestAPIConnector.ProgressEvent(questId, new TeamEditEventResult(team, null), forceLoad: false));

        var stocks = Assert.IsType<BattleQuestEvent>(QuestAPIConnector.NextEvent).Team!.Member.Select(hero => hero.StockId).ToList();
        Assert.Equal(Honori, stocks[0]);
        Assert.Distinct(stocks);
    }
}
