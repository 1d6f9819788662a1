/*
 * Builds the text that explains a battle's special rules from the same end conditions that the
 * judges are created from. Describe turns each condition into at most one line through
 * DescribeEnd, then adds the limits on automatic play and on details. Null stands for "nothing to
 * tell" throughout and is filtered out just before the lines are joined.
 */
namespace Quillfen.Game.Battle;

/// <summary>Tells in words how a battle is won, lost or played otherwise than usual.</summary>
public static class BattleRules
{
    /// <summary>A line for each rule; empty for a usual battle.</summary>
    public static string Describe(BattleDataHolder battle)
    {
        var questEvent = battle.BattleQuestEvent;
        var ends = (questEvent?.EndCondition ?? []).OfType<JObject>().Select(end => DescribeEnd(battle, end));
        // The ban on automatic play is mentioned only until the event is cleared, whereas the one
        // on details does not depend on that.
        var noAuto = questEvent is { CanNotAuto: true, IsCleared: false } ? GameText.Get("UI_BATTLE_RULE_NO_AUTO") : null;
        var noDetail = questEvent is { CanNotDetail: true } ? GameText.Get("UI_BATTLE_RULE_NO_DETAIL") : null;
        return string.Join('\n', ends.Append(noAuto).Append(noDetail).OfType<string>());
    }

    private static string? DescribeEnd(BattleDataHolder battle, JObject end)
    {
        // Both numbers are read up front with 0 as fallback, though many kinds use neither.
        var position = (int?)end["position"] ?? 0;
        var turn = (int?)end["turn"] ?? 0;
        return (EndConditionType)((int?)end["conditionType"] ?? 0) switch
        {
            EndConditionType.SaveCharacter => Tell("PROTECT", FindHero(battle, (int?)end["stockId"] ?? 0)),
            EndConditionType.TeamCharacterKnockOutBattleJudge => Tell("PROTECT", battle.GetCharacterFromPositionId(false, position)),
            EndConditionType.ElapseTurnWin => GameText.Get("UI_BATTLE_RULE_LAST", turn),
            EndConditionType.ElapseTurnLose => GameText.Get("UI_BATTLE_RULE_HURRY", turn),
            EndConditionType.ScoreAttackTurnWinBattleJudge => GameText.Get("UI_BATTLE_RULE_SCORE", turn),
            EndConditionType.StockBattleJudge => GameText.Get("UI_BATTLE_RULE_LOSS"),
            EndConditionType.KnockoutCharacter or EndConditionType.RogueKnockOutBattleJudge =>
                Tell("AIM", battle.GetCharacterFromPositionId(true, position)),
            EndConditionType.ScoreAttackKnockOutBattle => Tell("STOP", battle.GetCharacterFromPositionId(true, position)),
            EndConditionType.BossHPMaxBattleJudge => Tell("HEAL", FindBoss(battle)),
            EndConditionType.KnockOutWithoutBossWinBattleJudge => Tell("SPARE", FindBoss(battle)),
            _ => null,
        };
    }

    /// <summary>
    /// The rule completes the text key, so "AIM" looks up UI_BATTLE_RULE_AIM with the name filled
    /// in. If the combatant is not found, the line is dropped.
    /// </summary>
    private static string? Tell(string rule, BattleCharacter? about) =>
        about is null ? null : GameText.Get("UI_BATTLE_RULE_" + rule, about.Data.Name);

    /// <summary>
    /// The reserve is searched too, because a protected hero may be waiting there.
    /// </summary>
    private static BattleCharacter? FindHero(BattleDataHolder battle, int stockId) =>
        battle.TeamList.Concat(battle.SubTeamList).FirstOrDefault(hero => hero.StockId == stockId);

    private static BattleCharacter? FindBoss(BattleDataHolder battle) => Array.Find(battle.EnemyList, enemy => enemy.IsBoss);
}
