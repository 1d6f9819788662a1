using Quillfen.Game.Battle.SkillEffect;
using Quillfen.Game.Character;

namespace Quillfen.Game.Battle;

/// <summary>A combatant is in a pinch below half of its HP. Skills can depend on that.</summary>
public static class PinchChecker
{
    public static bool IsPinch(int maxHp, int nowHp) => maxHp * 0.5f > nowHp;

    /// <summary>Whether a pinch triggers the skill, or its effects have pinch conditions.</summary>
    public static bool IsContainPinch(SkillInfo skill) =>
        IsPinchTimingSkill(skill) || skill.GetSkillEffectTiming().Exists(IsPinchConditionEffect);

    public static bool IsPinchTimingSkill(SkillInfo skill) =>
        skill.GetMaster()?.TimingEntity is { } timing
        && (timing.CanExec(SkillTiming.TakeOffSelf) || timing.CanExec(SkillTiming.TakeOffOpponent));

    private static bool IsPinchConditionEffect(SkillEffectTiming effect) =>
        IsPinchCondition(effect.TriggerJson) || IsPinchCondition(effect.GetSkill()?.SkillEffectJSON.Trigger);

    private static bool IsPinchCondition(JToken? triggers) =>
        triggers is JArray list && list.OfType<JObject>().Any(trigger =>
            (string?)trigger["class"] is nameof(PinchExecTrigger) or nameof(NotPinchExecTrigger));
}
