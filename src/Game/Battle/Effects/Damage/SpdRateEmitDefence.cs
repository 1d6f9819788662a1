namespace Quillfen.Game.Battle.SkillEffect;

/// <summary>A chance to take less from a hit; it grows with the lead in speed.</summary>
public sealed class SpdRateEmitDefence : StatusEffect
{
    /// <summary>The factor of one hit. Every question draws anew.</summary>
    public float GetDodgeMult(int invokerSpd, int receiverSpd)
    {
        var properties = (Properties)Property;
        return CheckTrigger() && EffectCalculationModel.IsLucky(properties.BaseRate, receiverSpd - invokerSpd)
            ? properties.Mult / 100f
            : 1;
    }

    protected override bool ElapsesAt(EffectTiming timing) => timing == EffectTiming.OnTurnEnd;

    public sealed class Properties
    {
        [JsonProperty("mult")] public int Mult { get; init; } = 100;

        /// <summary>The chance in percent for each point of the lead.</summary>
        [JsonProperty("rate")] public float BaseRate { get; init; } = 1;
    }
}
