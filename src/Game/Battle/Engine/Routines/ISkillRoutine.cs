using Quillfen.Game.Battle.SkillEffect;

namespace Quillfen.Game.Battle;

/// <summary>
/// Chooses a combatant's skill in automatic play. Queries have no side effects: however often the order bar or the
/// player's taps query it, the combatant uses the skill that was shown.
/// </summary>
public interface ISkillRoutine
{
    /// <summary>The skill for the action now due.</summary>
    BattleSkill GetSkill(BattleCharacter invoker);

    /// <summary>The index of the skill for the next turn; 0 when it is undecided.</summary>
    int GetNextSkillIndex(BattleCharacter invoker) => 0;

    /// <summary>How many actions remain until the next periodic one.</summary>
    int? RemainTurn => null;

    /// <summary>Advances the routine after the combatant has acted.</summary>
    void Advance(BattleCharacter invoker)
    {
    }
}

/// <summary>Adjusts the weights of random targeting.</summary>
public interface ITargetRoutine
{
    /// <summary>One weight per candidate; the candidates are ordered by position.</summary>
    List<int> GetWeight(List<int> weights, IReadOnlyList<BattleCharacter> candidates, BattleSkill skill);
}

/// <summary>A routine that is derived from the combatant's role and need not be saved.</summary>
public abstract class RoleSkillRoutine : ISkillRoutine
{
    public abstract BattleSkill GetSkill(BattleCharacter invoker);
}

public sealed class SimpleAttackRoutine : RoleSkillRoutine
{
    public override BattleSkill GetSkill(BattleCharacter invoker) => invoker.Skill.Skills[0];
}

/// <summary>
/// The auto-skill rules from a hero's equipment. Each can override the choice of the earlier ones.
/// </summary>
public sealed class EquipSkillRoutine(DecideAutoSkill decider) : ISkillRoutine
{
    public List<DecideAutoSkill> Deciders { get; } = [decider];

    public BattleSkill GetSkill(BattleCharacter invoker) =>
        Deciders.Aggregate(invoker.Skill.Skills[0], (skill, decider) => decider.GetUsableSkill(invoker, skill));
}

/// <summary>The target preferences from a combatant's equipment; the latest one wins.</summary>
public sealed class EquipTargetRoutine(TargetWeightChange change) : ITargetRoutine
{
    public List<TargetWeightChange> WeightChanger { get; } = [change];

    public List<int> GetWeight(List<int> weights, IReadOnlyList<BattleCharacter> candidates, BattleSkill skill) =>
        WeightChanger.Aggregate(weights, (changed, changer) => changer.GetTargetWeight(changed, candidates, skill));
}
