/*
 * Answers the AllAttack question through GetStatus and widens single-target skills to a whole side
 * through CreateTargets. Both check the trigger anew, so the status can be present without effect.
 */
namespace Quillfen.Game.Battle.SkillEffect;

/// <summary>Lets its holder's skills reach a whole side, as long as they cost View.</summary>
public sealed class AllAttack : StatusEffect
{
    protected override StatusQuestion Answers => StatusQuestion.AllAttack;

    // The last of several has the last word.
    public override void GetStatus(StatusQuery query)
    {
        // Writes false as well as true, so a failed trigger clears a flag set earlier; Inner runs
        // afterwards and can overwrite it in turn.
        if (query.Question == StatusQuestion.AllAttack) query.Flag = CheckTrigger();
        Inner?.GetStatus(query);
    }

    public List<BattleCharacter> CreateTargets(
        BattleCharacter invoker, BattleCharacter? target, Target range, BattleSkill skill)
    {
        // Tests the cost after modifiers: a skill reduced to 0 View stays single-target.
        var isWide = CheckTrigger() && skill.GetModifiedNeedView(invoker) > 0;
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

    protected override bool ElapsesAt(EffectTiming timing) => timing == EffectTiming.OnTurnEnd;
}
