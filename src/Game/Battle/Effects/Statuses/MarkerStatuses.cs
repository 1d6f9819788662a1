namespace Quillfen.Game.Battle.SkillEffect;

// Statuses that do nothing but be there, to be seen, counted and asked for by conditions. They differ in what costs
// them their turns.

public sealed class NoneEffect : StatusEffect
{
    protected override bool ElapsesAt(EffectTiming timing) => timing == EffectTiming.OnTurnEnd;
}

public sealed class NoneEffectElapseAfterTurnEnd : StatusEffect
{
    protected override bool ElapsesAt(EffectTiming timing) => timing == EffectTiming.AfterTurnEnd;
}

public sealed class NoneEffectElapseTurnBeforeSkill : StatusEffect
{
    protected override bool AvoidExtensionTurn => ((Properties)Property).AvoidExtensionTurn;

    protected override bool ElapsesAt(EffectTiming timing) => timing == EffectTiming.BeforeSkill;

    public sealed class Properties
    {
        [JsonProperty("avoidExtensionTurn")] public bool AvoidExtensionTurn { get; init; }
    }
}

public sealed class NoneEffectElapseTurnDamage : StatusEffect
{
    protected override bool ElapsesAt(EffectTiming timing) => timing == EffectTiming.Defenced;
}

public sealed class NoneEffectElapseTurnDamageAndTurnEnd : StatusEffect
{
    protected override bool ElapsesAt(EffectTiming timing) =>
        timing is EffectTiming.Defenced or EffectTiming.OnTurnEnd;
}
