/*
 * Widens a skill from one target to its whole side while the trigger holds and the skill's
 * modified View cost is above 0.
 */
namespace Quillfen.Game.Battle.SkillEffect;

/// <summary>Lets its holder's skills reach a whole side, as long as they cost View.</summary>
public sealed class AllAttack() : FlagEffect(StatusQuestion.AllAttack)
{
    public List<BattleCharacter> CreateTargets(
        BattleCharacter invoker, BattleCharacter? target, Target range, BattleSkill skill)
    {
        var isWide = CheckTrigger() && skill.GetModifiedNeedView(invoker) > 0;
        // Kinds that are already wide, and Own, pass through unchanged; kinds not listed, such as
        // EnemyRandom, give an empty list.
        return range switch
        {
            Target.Own or Target.TeamAll or Target.EnemyAll or Target.TeamAllWithoutOwn => Create(range),
            Target.Team => Create(isWide ? Target.TeamAll : range),
            Target.Enemy => Create(isWide ? Target.EnemyAll : range),
            _ => [],
        };

        List<BattleCharacter> Create(Target kind) =>
            DecideSkillTarget.CreateTargets(invoker, target, kind, isInAuto: false);
    }
}
