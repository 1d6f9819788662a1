/*
 * Plays 200 seeded sample battles and prints the wins, the sum of turns and up to 40 distinct log
 * lines with their counts, skipping those about removals; a battle left without an End would
 * throw.
 */
using Quillfen.Game.Battle;
using Quillfen.Game.Battle.SkillEffect;
using Xunit;
namespace Quillfen.Tests.Battle;
public class TryTests : GameTest
{
    [Fact]
    public void Try()
    {
        var battles = new SampleBattles(SampleGame.Data);
        int wins = 0; var turns = 0;
        for (var seed = 1; seed <= 200; seed++)
        {
            var battle = new BattleDriver(battles.Create(seed), seed).Run();
            if (battle.End!.IsWin) wins++;
            turns += battle.NowTurn.CurrentValue;
        }
        Console.WriteLine($"wins {wins} turns {turns}");
        Console.WriteLine(string.Join("\n", Logged.Where(l => !l.Contains("is Removed")).GroupBy(l => l).Select(g => g.Count() + " " + g.Key).Take(40)));
    }
}
