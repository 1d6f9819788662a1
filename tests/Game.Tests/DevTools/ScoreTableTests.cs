/*
 * Plays small battles and follows their numbers into the score tables. DebugBattleResult gathers
 * what happens while skills are used, and SetResult closes a battle with its turn, outcome and
 * combatants. DebugBattleResultExporter then writes the gathered battles as CSV files below the
 * device's data folder, where Read picks them up. Skills must therefore be used before the
 * SetResult call of their battle.
 */
using Quillfen.Game.Battle;
using Quillfen.Game.Character;
using Quillfen.Tests.Battle;
using Xunit;

namespace Quillfen.Tests.DevTools;

/// <summary>From the messages of small battles to the lines of the score tables.</summary>
public class ScoreTableTests : BattleTest
{
    private readonly DebugBattleResult _result = new();
    /// <summary>
    /// The exporter holds this same group, so names that a test adds later still reach the tables.
    /// </summary>
    private readonly DebugStockGroup _names = new();
    private readonly DebugBattleResultExporter _exporter;

    public ScoreTableTests() => _exporter = new DebugBattleResultExporter(_names, "0401", "Q") { Root = Device.DataFolder };

    public override void Dispose()
    {
        _result.Dispose();
        base.Dispose();
    }

    /// <summary>
    /// A winner gets (10 - turn) / 10, which is 0.7 at turn 3 and 0 at turn 10. A defeat at turn 3
    /// costs 2 points when no enemies are passed; with enemies the heroes get 0 and the enemies
    /// score as winners.
    /// </summary>
    [Theory]
    [InlineData(3, true, false, new[] { 0.7f })]
    [InlineData(3, false, false, new[] { -2f })]
    [InlineData(10, false, false, new[] { 0f })]
    [InlineData(10, true, true, new[] { 0f, 0f })]
    [InlineData(3, true, true, new[] { 0.7f, 0f })]
    [InlineData(3, false, true, new[] { 0f, 0.7f })]
    public void PointsGoByTurnsAndOutcome(int turn, bool isWin, bool withEnemies, float[] points)
    {
        _result.SetResult(turn, isWin, [Hero()], withEnemies ? [Enemy()] : null);

        Assert.Equal(points, _result.ExportTotalResult().Select(total => total.Score));
    }

    [Fact]
    public void DamageHealingAndViewGoToWhoCausedThem()
    {
        var (fighter, healer, enemy) = (Hero(attack: 100, view: 7), Hero(attack: 40), Enemy());
        // The comma and the quotes force the field to be quoted, with each inner quote doubled.
        // The healer has no entry and shows as "-".
        _names.StockNames[fighter.StockId] = "剣士, \"改\"";
        // Leaves room for the heal: 100 percent of the healer's attack of 40 lifts the fighter to
        // 540.
        SetHp(fighter, 500);
        Use(fighter, enemy, Skill(Target.Enemy, SkillTiming.Active, 1, Once("Damage")));
        Use(healer, fighter, Once("Heal", new { value = 100 }, Target.Team));
        _result.SetResult(2, isWin: true, [fighter, healer]);
        _result.SetResult(4, isWin: false, [fighter]);

        const string Quoted = "\"剣士, \"\"改\"\"\"";
        // The last four columns are damage, healing, view and consumed view. Healing counts as
        // negative damage, hence -40. The fighter's second line is back to zero there, because
        // each battle counts for itself.
        Assert.Equal(
            [
                "試行回数:1,ターン数:2,勝利か否か:True",
                $"{fighter.StockId},{Quoted},0,-,0,0,540,100,0,7,1",
                $"{healer.StockId},-,0,-,0,0,1000,0,-40,0,0",
                "試行回数:2,ターン数:4,勝利か否か:False",
                $"{fighter.StockId},{Quoted},0,-,0,0,540,0,0,0,0",
            ],
            Read(_exporter.Export(_result)).Skip(1));
        // The largest heal is the lowest number, so -40 comes first, whereas the other top tables
        // begin with the highest.
        Assert.Equal("0,-,-,-40", Read(_exporter.ExportHealTop20(_result))[0]);
        Assert.Equal($"0,{Quoted},-,100", Read(_exporter.ExportDamageTop20(_result))[0]);
        Assert.Equal($"0,{Quoted},-,7", Read(_exporter.ExportViewTop20(_result))[0]);
        Assert.Equal($"0,{Quoted},-,1", Read(_exporter.ExportConsumeViewTop20(_result))[0]);
    }

    [Fact]
    public void ATotalStandsForHeroSidekickAndFirstEquipment()
    {
        var (sword, shield) = (Skill(Target.Own).SkillId, Skill(Target.Own).SkillId);
        _result.SetResult(5, isWin: true, [Wearing(sword)]);
        _result.SetResult(2, isWin: false, [Wearing(sword, shield)]);
        _result.SetResult(5, isWin: true, [Wearing(shield)]);
        _result.SetResult(10, isWin: true, [Wearing(shield)]);

        // The shield as second equipment does not split the sword's group: wins and defeats at
        // turns 5 and 2 give (0.5 - 2) / 2 = -0.75. The shield's group gets (0.5 + 0) / 2 = 0.25.
        // The average turn is 22 / 4 = 5.5, with 3 of 4 battles won.
        Assert.Equal(
            ["1,-,2,-,-0.75,2,50", "1,-,2,-,0.25,2,100", "AverageTurn,5.5,AverageWinRate,75"],
            Read(_exporter.ExportTotalResult(_result)).Skip(1));
    }

    [Theory]
    [InlineData(7, 7)]
    [InlineData(21, 20)]
    public void ATopTableCountsFromZeroAndEndsAtTwentyRows(int combatants, int rows)
    {
        // Nobody deals damage, yet all are listed up to the limit: 21 combatants give ranks 0 to
        // 19.
        _result.SetResult(1, isWin: true, [.. Enumerable.Range(0, combatants).Select(_ => Hero())]);

        Assert.Equal(
            Enumerable.Range(0, rows).Select(rank => $"{rank},-,-,0"), Read(_exporter.ExportDamageTop20(_result)));
    }

    [Fact]
    public void TheEnemyTableHasTwoHeadersAndLinesThatEndWithAComma()
    {
        var enemy = Enemy(hp: 30, attack: 20, agility: 10, view: 5).BattleHero;

        var lines = Read(_exporter.ExportEnemy(new BattleQuestEvent { Enemies = [enemy] }));

        Assert.StartsWith("HeroStockId,HeroName,", lines[0]);
        Assert.Equal(["エネミーID,エネミー名,Lv,HP,ATK,SPD,VIEW", $"{enemy.StockId},Combatant,0,30,20,10,5,"], lines[1..]);
    }

    private static string[] Read(string path) => File.ReadAllLines(path, Csv.ShiftJis);

    /// <summary>
    /// Hero and sidekick ids are fixed, so only the equipment tells the totals apart.
    /// </summary>
    private BattleCharacter Wearing(params int[] equipment)
    {
        var hero = Record(1, 1, 1, 0, Element.None, []);
        hero.StockId = 1;
        hero.Sidekick = new UserBattleSidekick { StockId = 2 };
        hero.EquipmentSkillIds = [.. equipment];
        return new BattleCharacter(hero, 0, isSub: false, isEnemy: false, isBoss: false);
    }
}
