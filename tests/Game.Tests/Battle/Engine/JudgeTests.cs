/*
 * Checks which end conditions finish a battle and who wins. A case sets HP by short texts, sets
 * the turn, lets BattleJudgeFactory build the judges from a condition and asks IsBattleEnd. An
 * expected null means that the battle goes on and has no end yet.
 */
using Quillfen.Game.Battle;
using Xunit;

namespace Quillfen.Tests.Battle;

public class JudgeTests : BattleTest
{
    // The texts are HP, of at most 9. The last enemy is the boss.
    [Theory]
    [InlineData("{conditionType: 1}", 1, "1 1", "0 0 0", true)]
    [InlineData("{conditionType: 1}", 1, "0 0", "0 0 0", true)]
    [InlineData("{conditionType: 1}", 1, "0 0", "1 1 1", false)]
    [InlineData("{conditionType: 99}", 1, "0 1", "1 1 1", null)]
    [InlineData("{conditionType: 2, stockId: 1}", 1, "0 1", "1 1 1", false)]
    [InlineData("{conditionType: 2, stockId: 1}", 1, "1 0", "1 1 1", null)]
    [InlineData("{conditionType: 3, turn: 3}", 3, "1 1", "1 1 1", null)]
    [InlineData("{conditionType: 3, turn: 3}", 4, "1 1", "1 1 1", true)]
    [InlineData("{conditionType: 4, turn: 3}", 4, "1 1", "1 1 1", false)]
    [InlineData("{conditionType: 4, turn: 3}", 4, "1 1", "0 0 0", true)]
    [InlineData("{conditionType: 6, position: 1}", 1, "0 0", "1 0 1", true)]
    [InlineData("{conditionType: 6, position: 7}", 1, "1 1", "1 0 1", null)]
    [InlineData("{conditionType: 10, position: 0}", 1, "0 1", "1 1 1", false)]
    [InlineData("{conditionType: 12}", 1, "1 1", "1 1 9", true)]
    [InlineData("{conditionType: 12}", 1, "1 1", "1 1 0", false)]
    [InlineData("{conditionType: 12}", 1, "0 0", "1 1 5", false)]
    [InlineData("{conditionType: 15}", 1, "1 1", "0 0 9", true)]
    [InlineData("{conditionType: 15}", 1, "1 1", "0 0 0", false)]
    [InlineData("{conditionType: 15}", 1, "0 0", "1 0 9", false)]
    public void ABattleEndsAsItsJudgesSay(string condition, int turn, string heroes, string enemies, bool? isWin)
    {
        foreach (var (hp, index) in Numbers(heroes))
        {
            // Created with 9 HP and only then lowered, so full HP stays 9. Stock numbers start at
            // 1, so stockId 1 means the first hero; enemies get 0 and cannot be mistaken for one.
            Set(Hero(hp: 9), hp, stock: index + 1);
        }

        foreach (var (hp, index) in Numbers(enemies))
        {
            // Three enemies are listed in every case, so index 2 is the last one.
            Set(Enemy(hp: 9, isBoss: index == 2), hp, stock: 0);
        }

        // A limit of 3 is passed only in turn 4, not in turn 3 itself. When several ends meet, the
        // win comes first in types 1 and 4: fallen enemies win even if the heroes have fallen too
        // or the limit is over.
        Battle.NowTurn.Value = turn;
        Battle.BattleJudges.AddRange(BattleJudgeFactory.CreateBattleJudges([DataJson.ReadObject(condition)]));

        Assert.Equal(isWin != null, Battle.IsBattleEnd());
        Assert.Equal(isWin, Battle.End?.IsWin);
    }

    [Fact]
    public void ABossWithMoreThanItsFullHpIsHealedToo()
    {
        Hero();
        // Lifts the boss above its full HP, so a judge that asked for exactly the full value would
        // miss it.
        Enemy(isBoss: true).ForceResurrectHeal(10);
        Battle.BattleJudges.Add(new BossHPMaxBattleJudge());

        Assert.True(Battle.IsBattleEnd());
    }

    /// <summary>
    /// Pairs each number with its place in the text, which serves as position, stock number and
    /// mark of the boss.
    /// </summary>
    private static IEnumerable<(int Hp, int Index)> Numbers(string text) =>
        text.Split(' ').Select((number, index) => (int.Parse(number), index));

    private static void Set(BattleCharacter character, int hp, int stock)
    {
        character.BattleHero.StockId = stock;
        SetHp(character, hp);
    }
}
