namespace Quillfen.Game.Battle.SkillEffect;

/// <summary>A target preference for automatic play. The data names only its subclasses.</summary>
public abstract class TargetWeightChange : EffectDecorator
{
    private const int AimedWeight = 100;

    public sealed override bool IsSkillWeightChange() => true;

    // Not a status: the receiver stores it in its target routine.
    public sealed override void ExecSkillEffect(EffectTiming timing, BattleCharacterData receiver)
    {
    }

    /// <summary>One weight per candidate; the candidates are ordered by position.</summary>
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

    /// <summary>The preferred targets. An empty list leaves the weights unchanged.</summary>
    protected abstract List<BattleCharacter> Aim(IReadOnlyList<BattleCharacter> candidates);

    /// <summary>Whether the skill targets the side that the preference applies to.</summary>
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
