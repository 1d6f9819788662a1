using Quillfen.Game.Battle.SkillEffect;

namespace Quillfen.Game.Battle;

/// <summary>
/// Chooses a combatant's skill when nobody commands it. Questions change nothing: however often the order bar or the
/// player's finger asks, the combatant does what it has announced.
/// </summary>
public interface ISkillRoutine
{
    /// <summary>The skill for the action now due.</summary>
    BattleSkill GetSkill(BattleCharacter invoker);

    /// <summary>The place in the skill list of what will follow it; 0 when that is open.</summary>
    int GetNextSkillIndex(BattleCharacter invoker) => 0;

    /// <summary>How many actions remain until the next one that comes regularly.</summary>
    int? RemainTurn => null;

    /// <summary>The combatant has acted on the answer.</summary>
    void Advance(BattleCharacter invoker)
    {
    }
}

/// <summary>Bends the draw of a target.</summary>
public interface ITargetRoutine
{
    /// <summary>The weights to draw with: one for each candidate, who stand in the order of their places.</summary>
    List<int> GetWeight(List<int> weights, IReadOnlyList<BattleCharacter> candidates, BattleSkill skill);
}

/// <summary>A routine that lies in the combatant's role and need not be saved.</summary>
public abstract class RoleSkillRoutine : ISkillRoutine
{
    public abstract BattleSkill GetSkill(BattleCharacter invoker);
}

public sealed class SimpleAttackRoutine : RoleSkillRoutine
{
    public override BattleSkill GetSkill(BattleCharacter invoker) => invoker.Skill.Skills[0];
}

/// <summary>
/// The choices that a hero's equipment has brought. Each can replace what those before it have chosen.
/// </summary>
public sealed class EquipSkillRoutine(DecideAutoSkill decider) : ISkillRoutine
{
    public List<DecideAutoSkill> Deciders { get; } = [decider];

    public BattleSkill GetSkill(BattleCharacter invoker) =>
        Deciders.Aggregate(invoker.Skill.Skills[0], (skill, decider) => decider.GetUsableSkill(invoker, skill));
}

/// <summary>The tastes in targets that a combatant's equipment has brought, the latest having the last word.</summary>
public sealed class EquipTargetRoutine(TargetWeightChange change) : ITargetRoutine
{
    public List<TargetWeightChange> WeightChanger { get; } = [change];

    public List<int> GetWeight(List<int> weights, IReadOnlyList<BattleCharacter> candidates, BattleSkill skill) =>
        WeightChanger.Aggregate(weights, (changed, changer) => changer.GetTargetWeight(changed, candidates, skill));
}
