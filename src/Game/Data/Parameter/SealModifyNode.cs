namespace Quillfen.Game.Data.Parameter;

/// <summary>One change of a seal level: a percentage, 100 for no change, or a fixed amount.</summary>
public class SealModifyNode(EffectValueType effectValueType, float value)
{
    public SealModifyNode(JObject effect)
        : this(
            (bool?)effect["isPercent"] == true ? EffectValueType.Percent : EffectValueType.FixedValue,
            (float?)effect["value"] ?? 0)
    {
    }

    public EffectValueType EffectValueType { get; } = effectValueType;

    public float Value { get; } = value;
}
