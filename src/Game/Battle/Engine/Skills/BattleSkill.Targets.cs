/*
 * Resolves the skill's Target setting in two separate ways. GetTargetList gathers candidates from
 * the battle's sides and reserves, while CheckTrigger judges one given pair, after checking that
 * the skill is active and usable. Neither consults the other, so a new Target value needs a case
 * in both switches.
 */
namespace Quillfen.Game.Battle;

// The skill's valid targets.
public sealed partial class BattleSkill
{
    /// <summary>Whether the player may use the skill on the combatant now.</summary>
    public bool CheckTrigger(BattleCharacter invoker, BattleCharacter target) =>
        IsActive && IsUsable(invoker) && IsAccepted(invoker, target);

    /// <summary>The possible targets. Automatic targeting prefers marked opponents.</summary>
    public List<BattleCharacter> GetTargetList(BattleCharacter invoker, bool isInAuto)
    {
        var battle = BattleDataHolder.Instance;
        // Deferred: the living are filtered only when a case below enumerates this, so cases that
        // ignore it cost nothing.
        var own = battle.GetOwnSide(invoker).Where(member => member.IsAlive);
        // Own skips the living check, and isInAuto matters only for Enemy and EnemyRandom. A value
        // without a case yields an empty list, not an exception.
        return Target switch
        {
            Target.Own => [invoker],
            Target.Team or Target.TeamAll or Target.TeamRandom => [.. own],
            Target.NeedHealTeam or Target.MostDamagedTeamCharacter => [.. own],
            Target.Enemy or Target.EnemyRandom =>
                DecideSkillTarget.CreateEnemyRandomTargetList(invoker, Target, isInAuto),
            Target.EnemyAll => [.. battle.GetOtherSide(invoker).Where(member => member.IsAlive)],
            Target.NeedCureTeam => [.. own.Where(DecideSkillTarget.HasDebuff)],
            Target.FromAll => [.. battle.GetLivingCharacters()],
            Target.HighestAtkTeamCharacter => DecideSkillTarget.AsList(DecideSkillTarget.GetHighestAtk(own)),
            Target.TeamAllWithoutOwn => [.. own.Where(member => member.BattleId != invoker.BattleId)],
            Target.SubTeamAll => [.. battle.GetOwnReserve(invoker).Where(member => member.IsAlive)],
            Target.SubEnemyAll => [.. battle.GetOtherReserve(invoker).Where(member => member.IsAlive)],
            _ => [],
        };
    }

    /// <summary>
    /// Compares identity or side only; being alive or having a debuff is not tested here. Values
    /// without a case are refused.
    /// </summary>
    private bool IsAccepted(BattleCharacter invoker, BattleCharacter target) => Target switch
    {
        Target.Own => target == invoker,
        Target.Team or Target.TeamAll or Target.TeamRandom or Target.TeamAllWithoutOwn => IsOnOwnSide(invoker, target),
        Target.NeedHealTeam or Target.NeedCureTeam => IsOnOwnSide(invoker, target),
        Target.HighestAtkTeamCharacter => IsOnOwnSide(invoker, target),
        Target.Enemy or Target.EnemyAll or Target.EnemyRandom => !IsOnOwnSide(invoker, target),
        _ => false,
    };

    /// <summary>
    /// Relative to the invoker: for two enemies both flags are true, so they count as one side.
    /// </summary>
    private static bool IsOnOwnSide(BattleCharacter invoker, BattleCharacter target) =>
        target.IsEnemy == invoker.IsEnemy;
}
