/*
 * Turns a recorded series into CSV files: all battles in detail, totals per hero combination, four
 * rankings and the enemies of a battle. Each export builds its lines from the DebugBattleResult or
 * the battle it is given, and all go through Write, which settles the path and leaves encoding and
 * folder to Csv. The rankings share WriteTop and differ only in figure and direction. Names come
 * from the stock group at the time of the export, so it has to be filled before.
 */
namespace Quillfen.DevTools;

/// <summary>Writes the tables of a series to the folder "Score". Each export returns the path of its file.</summary>
public sealed class DebugBattleResultExporter(DebugStockGroup names, string datePath, string questName)
{
    private const int TopRows = 20;

    /// <summary>The folder in which "Score" lies; the working folder by default.</summary>
    public string Root { get; init; } = "";

    public string QuestName { get; } = questName;

    public string Export(DebugBattleResult result) =>
        Write("BattleScore_", [CreateStartLine(), .. result.AllResult.SelectMany(CreateBattleLines)]);

    public string ExportTotalResult(DebugBattleResult result)
    {
        // Only winners are counted, so a combination that never won is missing here and gets 0
        // from the lookup below.
        var wins = result.Entities.Where(entity => entity.IsWin).CountBy(entity => entity.Key).ToDictionary();
        var totals = result.ExportTotalResult()
            .Select(total => CreateTotalResultLine(total, wins.GetValueOrDefault(total.Key)));
        return Write("BattleTotalScore", [CreateTotalStartLine(), .. totals, CreateTotalResultTurnAndWinRate(result)]);
    }

    public string ExportDamageTop20(DebugBattleResult result) =>
        WriteTop("DamageScore", result, entity => entity.EarnDamage);

    /// <summary>
    /// Healing is recorded as 0 or less, so the lowest figure is the best: -300 ranks before -50.
    /// </summary>
    public string ExportHealTop20(DebugBattleResult result) =>
        WriteTop("HealScore", result, entity => entity.EarnHeal, isLowestFirst: true);

    public string ExportViewTop20(DebugBattleResult result) =>
        WriteTop("ViewScore", result, entity => entity.EarnView);

    public string ExportConsumeViewTop20(DebugBattleResult result) =>
        WriteTop("ConsumeScore", result, entity => entity.ConsumeView);

    /// <summary>
    /// A battle without an enemy list still gives a file, with the heading lines alone.
    /// </summary>
    public string ExportEnemy(BattleQuestEvent battle) => Write("EnemyInfo",
    [
        CreateStartLine(),
        Csv.Line("エネミーID", "エネミー名", "Lv", "HP", "ATK", "SPD", "VIEW"),
        .. (battle.Enemies ?? []).Select(CreateEnemyLine),
    ]);

    private static string CreateStartLine() => Csv.Line(
        "HeroStockId", "HeroName", "SidekickStockId", "SidekickName", "EquipSkillId1", "EquipSkillId2",
        "RemainingHp", "TotalDamage", "TotalHeal", "TotalCalcView", "TotalConsumeView");

    /// <summary>
    /// The index counts from 0 within the whole series, the printed attempt from 1.
    /// </summary>
    private IEnumerable<string> CreateBattleLines(BattleResult battle, int index) =>
    [
        Csv.Line($"試行回数:{index + 1}", $"ターン数:{battle.Turn}", $"勝利か否か:{battle.IsWin}"),
        .. battle.Entities.Select(CreateResultLine),
    ];

    private string CreateResultLine(DebugBattleCharacterResultEntity entity) => Csv.Line(
        entity.HeroStockId, names.GetName(entity.HeroStockId),
        entity.SidekickStockId, names.GetName(entity.SidekickStockId),
        entity.EquipmentSkillId1, entity.EquipmentSkillId2,
        entity.Hp, entity.EarnDamage, entity.EarnHeal, entity.EarnView, entity.ConsumeView);

    private static string CreateTotalStartLine() => Csv.Line(
        "HeroStockId", "Name", "SidekickStockId", "SidekickName",
        "AverageScore", "Number of battle participation", "WinRate");

    /// <summary>
    /// The score is a sum over battles and is averaged here. A win in turn 3 (0.7) and a loss with
    /// only the team scored (-2) make -1.3 / 2 = -0.65, with a win rate of 50.
    /// </summary>
    private string CreateTotalResultLine(BattleTotalResult total, int wins) => Csv.Line(
        total.StockId, names.GetName(total.StockId), total.SidekickStockId, names.GetName(total.SidekickStockId),
        total.Score / total.BattleNumber, total.BattleNumber, GetPercent(wins, total.BattleNumber));

    private static string CreateTotalResultTurnAndWinRate(DebugBattleResult result)
    {
        var battles = result.AllResult;
        // The cast comes before the division to keep the fraction: turns 4 and 7 average 5.5. A
        // series without battles gives NaN in both figures and no exception.
        return Csv.Line(
            "AverageTurn", (float)battles.Sum(battle => battle.Turn) / battles.Count,
            "AverageWinRate", GetPercent(battles.Count(battle => battle.IsWin), battles.Count));
    }

    // The line ends with a comma.
    private static string CreateEnemyLine(UserBattleHero enemy) =>
        Csv.Line(enemy.StockId, enemy.Name, enemy.Level, enemy.HP, enemy.Attack, enemy.Agility, enemy.AddView, "");

    /// <summary>
    /// Multiplying by 100f first makes this a float division; 1 of 3 gives about 33.3, where
    /// integers would give 0.
    /// </summary>
    private static float GetPercent(int part, int all) => 100f * part / all;

    private string WriteTop(
        string name, DebugBattleResult result, Func<DebugBattleCharacterResultEntity, int> figure, bool isLowestFirst = false)
    {
        // Each row is one combatant in one battle, not a total, so a hero can appear several
        // times. Both sorts are stable: equal figures stay in the order of recording.
        var ranked = isLowestFirst ? result.Entities.OrderBy(figure) : result.Entities.OrderByDescending(figure);
        // The printed rank starts at 0, and the table has no heading line.
        return Write(name, ranked.Take(TopRows).Select((entity, rank) =>
            Csv.Line(rank, names.GetName(entity.HeroStockId), names.GetName(entity.SidekickStockId), figure(entity))));
    }

    private string Write(string name, IEnumerable<string> lines) => Csv.Write(GetPath(name), lines);

    /// <summary>
    /// The date text is the only part that tells series apart; a second export with the same root
    /// and date text replaces the first one's file.
    /// </summary>
    private string GetPath(string name) => Path.Combine(Root, "Score", name + datePath + ".csv");
}
