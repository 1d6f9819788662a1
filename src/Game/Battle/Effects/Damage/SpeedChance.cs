namespace Quillfen.Game.Battle.SkillEffect;

/// <summary>A chance to modify a hit; it grows with the speed advantage.</summary>
public abstract class SpeedChance : StatusEffect
{
    /// <summary>The multiplier of one hit. Every call rolls again.</summary>
    protected float DrawMult(int lead)
    {
        var properties = (Properties)Property;
        return CheckTrigger() && EffectCalculationModel.IsLucky(properties.BaseRate, lead) ? properties.Mult / 100f : 1;
    }

    public sealed class Properties
    {
        [JsonProperty("mult")] public int Mult { get; init; } = 100;

        /// <summary>The chance in percent per point of speed advantage.</summary>
        [JsonProperty("rate")] public float BaseRate { get; init; } = 1;
    }
}

/// <summary>A chance for harder hits, for a number of skills.</summary>
public sealed class Critical : SpeedChance
{
    public float GetCriticalMult(int invokerSpd, int receiverSpd) => DrawMult(invokerSpd - receiverSpd);

    protected override bool ElapsesAt(EffectTiming timing) => timing == EffectTiming.BeforeSkill;
}

/// <summary>A chance to take less from a hit.</summary>
public sealed class SpdRateEmitDefence : SpeedChance
{
    public float GetDodgeMult(int invokerSpd, int receiverSpd) => DrawMult(receiverSpd - invokerSpd);

    protected override bool ElapsesAt(EffectTiming timing) => timing == EffectTiming.OnTurnEnd;
}
