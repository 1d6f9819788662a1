namespace Quillfen.Game.Battle.SkillEffect;

/// <summary>A chance for harder hits; it grows with the lead in speed and lasts for a number of skills.</summary>
public sealed class Critical : StatusEffect
{
    /// <summary>The factor of one hit. Every question draws anew.</summary>
    public float GetCriticalMult(int invokerSpd, int receiverSpd)
    {
        var properties = (Properties)Property;
        return CheckTrigger() && EffectCalculationModel.IsLucky(properties.BaseRate, invokerSpd - receiverSpd)
            ? properties.Mult / 100f
            : 1;
    }

    protected override bool ElapsesAt(EffectTiming timing) => timing == EffectTiming.BeforeSkill;

    public sealed class Properties
    {
        [JsonProperty("mult")] public int Mult { get; init; } = 100;

        /// <summary>The chance in percent for each point of the lead.</summary>
        [JsonProperty("rate")] public float BaseRate { get; init; } = 1;
    }
}
