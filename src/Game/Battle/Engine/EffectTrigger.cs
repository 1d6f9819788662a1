namespace Quillfen.Game.Battle.SkillEffect;

/// <summary>A condition that must hold for an effect to act.</summary>
public class EffectTrigger
{
    public int Value { get; set; }
}

public static class EffectTriggerFactory
{
    /// <summary>The triggers of an array in its order; elements that give none are left out.</summary>
    public static List<EffectTrigger> CreateEffectTriggers(JArray triggers) =>
        [.. triggers.OfType<JObject>().Select(CreateEffectTrigger).OfType<EffectTrigger>()];

    public static EffectTrigger? CreateEffectTrigger(JObject trigger) =>
        new() { Value = (int?)trigger["value"] ?? 0 };
}
