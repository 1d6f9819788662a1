using Quillfen.Game.Battle;
using Xunit;

namespace Quillfen.Tests;

/// <summary>The quests that are not won with the last opponent's fall, played by newcomers of the quest's level.</summary>
public class OddBillTests : GameTest
{
    private const int Times = 10;
    private const int GuestQuest = 207001, Guest = 104, GuestSidekick = 202;

    private readonly SampleBattles _sample;

    public OddBillTests() => _sample = new SampleBattles(SampleGame.Data);

    /// <param name="aims">The positions of the opponents whom the heroes attack.</param>
    [Theory]
    [InlineData(GuestQuest, "0 1 2", true, false)]
    [InlineData(207002, "0 1", true, true)]
    [InlineData(207003, "0 1 2", true, false)]
    [InlineData(207004, "1", true, true)]
    [InlineData(207005, "0 1", true, false)]
    [InlineData(207006, "0 2", true, true)]
    [InlineData(207006, "1", false, true)]
    [InlineData(207007, "0 2", true, true)]
    [InlineData(207007, "1", false, true)]
    public void ItEndsAsItsSubtitleSays(int questId, string aims, bool isWin, bool leavesOpponents)
    {
        for (var seed = 1; seed <= Times; seed++)
        {
            var end = Play(questId, seed, [.. aims.Split(' ').Select(int.Parse)]);

            Assert.Equal((isWin, leavesOpponents), (end.End!.IsWin, end.EnemyList.Any(enemy => enemy.IsAlive)));
        }
    }

    private BattleDataHolder Play(int questId, int seed, int[] aims)
    {
        var level = SampleBattles.GetLevel(questId);
        var troupe = QuestRehearsal.Newcomers.ToArray();
        if (questId == GuestQuest)
        {
            troupe[0] = (Guest, GuestSidekick);
        }

        var battle = _sample.Create(questId, troupe.Select(pair => SampleCast.CreatePair(pair.Hero, pair.Sidekick, level)));
        return new BattleDriver(battle, seed) { Choose = actor => Choose(actor, aims) }.Run();
    }

    /// <summary>Nobody can wait twice in a turn, so in the end even those who should be spared are hit.</summary>
    private static BattleCommand Choose(BattleCharacter actor, int[] aims)
    {
        var living = Array.FindAll(BattleDataHolder.Instance.EnemyList, enemy => enemy.IsAlive);
        if (Array.Find(living, enemy => aims.Contains(enemy.PositionId)) is { } aim)
        {
            return new BattleCommand(0, aim.BattleId);
        }

        return actor.IsWait()
            ? new BattleCommand(0, living[0].BattleId)
            : new BattleCommand(BattleCommand.Wait, actor.BattleId);
    }
}
