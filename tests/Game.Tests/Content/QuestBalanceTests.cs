/*
 * Plays the sample game's quests many times over to see that they are neither too hard nor too
 * easy. QuestRehearsal fights single quests with a given troupe and level, and NewPlayerCareer
 * goes through the story as a new player would.
 */
using Xunit;

namespace Quillfen.Tests;

public class QuestBalanceTests : GameTest
{
    private const int Times = 100;
    private const int Final = 105006;

    private readonly QuestRehearsal _rehearsal;

    public QuestBalanceTests() => _rehearsal = new QuestRehearsal(new SampleBattles(SampleGame.Data));

    [Fact]
    public void NewcomersWinTheFirstAct()
    {
        var sample = new SampleBattles(SampleGame.Data);
        // Play throws for a quest without a battle event, so those are filtered out first.
        foreach (var quest in QuestMaster.GetAllValues().Where(quest => quest.ChapterId == 101 && sample.HasBattle(quest.QuestId)))
        {
            var (wins, _) = _rehearsal.Play(quest.QuestId, QuestRehearsal.Newcomers, quest.EnemyLevel, Times);
            // Wins is a share, so one loss in 100 battles gives 0.99 and fails.
            Assert.True(wins == 1, quest.Name);
        }
    }

    [Theory]
    [InlineData(801101, 101, 201)]
    [InlineData(801102, 102, 203)]
    [InlineData(801113, 113, 207)]
    public void AGrownHeroWinsTheSoloThatOpensTheTree(int questId, int hero, int sidekick) =>
        Assert.InRange(_rehearsal.Play(questId, [(hero, sidekick)], SampleCast.LastLevel, Times).Wins, 0.9, 1);

    [Fact]
    public void TheFirstTroupeGetsThroughTheStoryAndTheLastNightTakesPractice()
    {
        var stages = new NewPlayerCareer(SampleGame.Data, new SampleBattles(SampleGame.Data)).Play().ToList();
        Assert.DoesNotContain(stages, stage => stage.Wins < NewPlayerCareer.EnoughWins);
        Assert.True(stages.Single(stage => stage.Quest.QuestId == Final).Runs > 10);
        // First throws if no stage runs short, so a story without shortages fails too.
        Assert.InRange(stages.First(stage => stage.Shortages > 0).Quest.ChapterId, 102, 103);
    }
}
