namespace Quillfen.Game.Battle.SkillEffect;

/// <summary>A taste in targets for a combatant that acts by itself. Data name only its kinds.</summary>
public abstract class TargetWeightChange : EffectDecorator
{
    private const int AimedWeight = 100;

    public sealed override bool IsSkillWeightChange() => true;

    // It is no status: whoever receives it keeps it in its target routine.
    public sealed override void ExecSkillEffect(EffectTiming timing, BattleCharacterData receiver)
    {
    }

    /// <summary>The weights to draw with: one for each candidate, who stand in the order of their places.</summary>
    public List<int> GetTargetWeight(
        List<int> weights, IReadOnlyList<BattleCharacter> candidates, BattleSkill skill)
    {
        if (!IsTarget(skill))
        {
            return weights;
        }

        var aimed = Aim(candidates);
        if (aimed.Count == 0)
        {
            return weights;
        }

        return [.. candidates.Select(candidate => aimed.Contains(candidate) ? AimedWeight : 0)];
    }

    /// <summary>Whom the combatant wants to hit. Nobody leaves the draw as it is.</summary>
    protected abstract List<BattleCharacter> Aim(IReadOnlyList<BattleCharacter> candidates);

    /// <summary>Whether the skill is aimed at the side that the taste is for.</summary>
    private bool IsTarget(BattleSkill skill) => skill.Target switch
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
