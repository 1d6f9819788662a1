namespace Quillfen.Game.Battle.SkillEffect;

/// <summary>Changes the damage that its holder deals by the difference in speed, whoever is faster.</summary>
public sealed class SpdDifferenceMultipleAttack : StatusEffect
{
    public float GetSpdDiffAtkMult(int invokerSpd, int receiverSpd) =>
        CheckTrigger() ? ((SpdDifferenceProperties)Property).GetMult(invokerSpd, receiverSpd) : 0;

    protected override bool ElapsesAt(EffectTiming timing) => timing == EffectTiming.BeforeSkill;
}

/// <summary>Changes the damage that its holder takes by the difference in speed, whoever is faster.</summary>
public sealed class SpdDifferenceMultipleDefence : StatusEffect
{
    public float GetSpdDiffDefMult(int invokerSpd, int receiverSpd) =>
        CheckTrigger() ? ((SpdDifferenceProperties)Property).GetMult(invokerSpd, receiverSpd) : 0;

    protected override bool ElapsesAt(EffectTiming timing) => timing == EffectTiming.BeforeSkill;
}

public sealed class SpdDifferenceProperties
{
    [JsonProperty("minMult")] public float MinMult { get; init; }

    [JsonProperty("maxMult")] public float MaxMult { get; init; }

    /// <summary>Percent for each point of difference.</summary>
    [JsonProperty("spdMult")] public float SpdMult { get; init; }

    public float GetMult(int invokerSpd, int receiverSpd)
    {
        var mult = SpdMult * Math.Abs(invokerSpd - receiverSpd);
        return (mult < MinMult ? MinMult : mult > MaxMult ? MaxMult : mult) / 100;
    }
}
