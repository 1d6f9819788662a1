namespace Quillfen.Game.Battle.SkillEffect;

/// <summary>A taste in targets for a combatant that acts by itself. Data name only its kinds.</summary>
public abstract class TargetWeightChange : EffectDecorator
{
    public override bool IsSkillWeightChange() => true;

    // It is no status: whoever receives it keeps it in its target routine.
    public override void ExecSkillEffect(EffectTiming timing, BattleCharacterData receiver)
    {
    }

    /// <summary>The weights to draw with: one for each candidate, who stand in the order of their places.</summary>
    public abstract List<int> GetTargetWeight(
        List<int> weights, IReadOnlyList<BattleCharacter> candidates, BattleSkill skill);

    /// <summary>Whether the skill is aimed at the side that the taste is for.</summary>
    protected bool IsTarget(BattleSkill skill) => skill.Target switch
    {
        Target.Team or Target.TeamAll or Target.TeamAllWithoutOwn => !((Properties)Property).TargetIsEnemy,
        Target.Enemy or Target.EnemyAll => ((Properties)Property).TargetIsEnemy,
        Target.FromAll => true,
        _ => false,
    };

    public sealed class Properties
    {
        [JsonProperty("isTarget")] public bool TargetIsEnemy { get; init; }
    }
}
