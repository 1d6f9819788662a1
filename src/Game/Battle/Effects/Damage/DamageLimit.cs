namespace Quillfen.Game.Battle.SkillEffect;

/// <summary>Limits the damage that its holder takes in one action.</summary>
public class DamageLimit : EffectDecorator
{
    /// <summary>The HP that a percentage limit is based on.</summary>
    protected virtual int Whole => ReceiverData!.MaxHp;

    public int GetLimit()
    {
        if (!CheckTrigger())
        {
            return int.MaxValue;
        }

        var properties = (Properties)Property;
        return properties.IsMult
            ? MathUtility.FloorToIntWithTolerance(properties.Mult / 100 * Whole)
            : properties.Value;
    }

    protected override bool ElapsesAt(EffectTiming timing) => timing == EffectTiming.OnTurnEnd;

    public sealed class Properties
    {
        [JsonProperty("value")] public int Value { get; init; }

        /// <summary>The limit in percent of HP.</summary>
        [JsonProperty("mult")] public float Mult { get; init; }

        /// <summary>Whether the percentage is the limit, rather than the fixed value.</summary>
        [JsonProperty("isMult")] public bool IsMult { get; init; }
    }
}

/// <summary>Limits the damage of one action to a share of what its holder has left.</summary>
public sealed class NowHPDependDamageLimit : DamageLimit
{
    protected override int Whole => ReceiverData!.NowHp;
}
