using Xunit;

namespace Quillfen.Tests;

/// <summary>The team that a quest with rules offers is one that the server takes.</summary>
public sealed class OfferedTeamTests : PlayerTest
{
    private const int HonorisSolo = 801101, Honori = 101;

    /// <summary>Honori leads the first team and stands second in the third.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(3)]
    public void ASoloQuestStartsWithItsHeroWhereverSheStood(int activeTeam)
    {
        Start();
        UserProfile.Instance!.ActiveTeamId = activeTeam;
        Run(() => QuestAPIConnector.StartQuest(HonorisSolo));
        var team = Assert.IsType<TeamEditQuestEvent>(QuestAPIConnector.NextEvent).GetInitialTeam();

        Run(() => QuestAPIConnector.ProgressEvent(HonorisSolo, new TeamEditEventResult(team, null), forceLoad: false));

        var stocks = Assert.IsType<BattleQuestEvent>(QuestAPIConnector.NextEvent).Team!.Member.Select(hero => hero.StockId).ToList();
        Assert.Equal(Honori, stocks[0]);
        Assert.Distinct(stocks);
    }
}
