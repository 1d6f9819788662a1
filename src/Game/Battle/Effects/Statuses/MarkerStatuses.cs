namespace Quillfen.Game.Battle.SkillEffect;

// Marker statuses: they have no effect, but are displayed, counted and checked by triggers. They differ in the
// timing that uses up their turns.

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
