/*
 * Turns the end conditions in a battle's event data into judge objects. Each JSON object's
 * conditionType picks a constructor from a table, which reads the further numbers it needs from
 * the same object and may attach a special Ending. Without any conditions, the sequence holds a
 * single BattleJudge. Otherwise it is evaluated lazily, so enumerating it again creates new
 * judges, and array items that are not objects are left out.
 */
namespace Quillfen.Game.Battle;

/// <summary>Creates the judges that a battle's event specifies.</summary>
public static class BattleJudgeFactory
{
    /// <summary>
    /// Several kinds share a judge class and differ only in the Ending, which decides the
    /// presentation rather than the result. None and KnockdownCharacter have no entry and so get
    /// the plain BattleJudge, as do undefined numbers.
    /// </summary>
    private static readonly Dictionary<EndConditionType, Func<JObject, BattleJudgeBase>> Judges = new()
    {
        [EndConditionType.SaveCharacter] = json => new CharacterAliveBattleJudge(Read(json, "stockId")),
        [EndConditionType.ElapseTurnWin] = json => new TurnWinBattleJudge(Read(json, "turn")),
        [EndConditionType.ElapseTurnLose] = json => new TurnLoseBattleJudge(Read(json, "turn")),
        [EndConditionType.StockBattleJudge] = _ => new BattleJudge { Ending = new StockEnding() },
        [EndConditionType.KnockoutCharacter] = json => new CharacterKnockOutBattleJudge(Read(json, "position")),
        [EndConditionType.ScoreAttackBattle] = _ => new BattleJudge { Ending = new ScoreAttackEnding() },
        [EndConditionType.ScoreAttackKnockOutBattle] = json =>
            new CharacterKnockOutBattleJudge(Read(json, "position")) { Ending = new ScoreAttackEnding() },
        [EndConditionType.ScoreAttackTurnWinBattleJudge] = json =>
            new TurnWinBattleJudge(Read(json, "turn")) { Ending = new ScoreAttackEnding() },
        [EndConditionType.TeamCharacterKnockOutBattleJudge] = json =>
            new TeamCharacterKnockOutBattleJudge(Read(json, "position")),
        [EndConditionType.SkillUpgradeBattleJudge] = _ => new BattleJudge { Ending = new SkillUpgradeEnding() },
        [EndConditionType.BossHPMaxBattleJudge] = _ => new BossHPMaxBattleJudge(),
        [EndConditionType.RogueBattleJudge] = _ => new BattleJudge { Ending = new RogueEnding() },
        [EndConditionType.RogueKnockOutBattleJudge] = json =>
            new CharacterKnockOutBattleJudge(Read(json, "position")) { Ending = new RogueEnding() },
        [EndConditionType.KnockOutWithoutBossWinBattleJudge] = _ => new KnockOutWithoutBossWinBattleJudge(),
        [EndConditionType.BattleTowerBattleJudge] = _ => new BattleJudge { Ending = new BattleTowerEnding() },
    };

    /// <summary>One judge per end condition, in order; the default judge if there are none.</summary>
    public static IEnumerable<BattleJudgeBase> CreateBattleJudges(JArray? endConditions) =>
        endConditions is { Count: > 0 }
            ? endConditions.OfType<JObject>().Select(CreateBattleJudge)
            : [new BattleJudge()];

    /// <summary>An unknown kind gets the default judge.</summary>
    public static BattleJudgeBase CreateBattleJudge(JObject endCondition) =>
        Judges.TryGetValue((EndConditionType)Read(endCondition, "conditionType"), out var create)
            ? create(endCondition)
            : new BattleJudge();

    /// <summary>
    /// A missing or null value counts as 0; an object without conditionType therefore reads as None
    /// and gets the default judge.
    /// </summary>
    private static int Read(JObject json, string key) => (int?)json[key] ?? 0;
}
