namespace Quillfen.Game.Battle;

public enum EndConditionType
{
    None = 0,
    KnockdownCharacter = 1,
    SaveCharacter = 2,
    ElapseTurnWin = 3,
    ElapseTurnLose = 4,
    StockBattleJudge = 5,
    KnockoutCharacter = 6,
    ScoreAttackBattle = 7,
    ScoreAttackKnockOutBattle = 8,
    ScoreAttackTurnWinBattleJudge = 9,
    TeamCharacterKnockOutBattleJudge = 10,
    SkillUpgradeBattleJudge = 11,
    BossHPMaxBattleJudge = 12,
    RogueBattleJudge = 13,
    RogueKnockOutBattleJudge = 14,
    KnockOutWithoutBossWinBattleJudge = 15,
    BattleTowerBattleJudge = 16,
}

public static class EndConditionTypes
{
    /// <summary>The battle ends when one side has fallen, which nobody needs to be told. Numbers without a name count the same.</summary>
    public static bool IsUsual(this EndConditionType type) =>
        type is EndConditionType.None or EndConditionType.KnockdownCharacter or EndConditionType.ScoreAttackBattle
            or EndConditionType.SkillUpgradeBattleJudge or EndConditionType.RogueBattleJudge or EndConditionType.BattleTowerBattleJudge
        || !Enum.IsDefined(type);
}
