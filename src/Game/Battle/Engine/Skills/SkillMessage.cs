using Quillfen.Game.Battle.SkillEffect;

namespace Quillfen.Game.Battle;

/// <summary>One effect of a skill on its way to its targets. They clone it, so it can be the skill's own.</summary>
/// <param name="Invoker">None for a skill that nobody uses.</param>
/// <param name="IsActiveSkill">Whether the skill is an action, rather than something that happens by itself.</param>
public sealed record SkillMessage(
    IReadOnlyList<BattleCharacter> Target,
    SkillEffectBase Effect,
    BattleCharacter? Invoker,
    BattleSkill? Skill,
    bool IsActiveSkill)
{
    public string SkillName => Skill?.SkillName ?? "";
}
