using Quillfen.Game.Battle.SkillEffect;

namespace Quillfen.Game.Battle;

/// <summary>What a combatant who plays for View asks of its skills.</summary>
public static class ViewerSkillRoutine
{
    /// <summary>Whether the skill adds View or lets somebody gather more of it.</summary>
    public static bool IsViewUpSkill(BattleSkill skill) => skill.Effects.Exists(entity => IsViewUp(entity.SkillEffectBase));

    private static bool IsViewUp(SkillEffectBase effect) =>
        effect.HasClass<ChangeView>() || effect.GetClass<MultipleBaseView>() is { IsAboveUsual: true };
}
