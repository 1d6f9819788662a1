using Quillfen.Game.Battle.SkillEffect;

namespace Quillfen.Game.Battle;

/// <summary>Carries one effect of a skill to its targets. They clone it, so the skill's template may be passed.</summary>
/// <param name="Invoker">Null for a system skill without a sender.</param>
/// <param name="IsActiveSkill">True for an active skill, false for a passive.</param>
public sealed record SkillMessage(
    IReadOnlyList<BattleCharacter> Target,
    SkillEffectBase Effect,
    BattleCharacter? Invoker,
    BattleSkill? Skill,
    bool IsActiveSkill,
    SkillRolls Rolls)
{
    public string SkillName => Skill?.SkillName ?? "";
}
