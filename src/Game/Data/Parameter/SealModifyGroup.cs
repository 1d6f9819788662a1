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

/// <summary>The changes of one parameter: percentages multiply, and fixed amounts follow.</summary>
public class SealModifyGroup
{
    private readonly List<SealModifyNode> _nodes = [];

    public IReadOnlyList<SealModifyNode> Nodes => _nodes;

    public void Add(SealModifyNode node) => _nodes.Add(node);

    // Single precision, the sum in double precision, as everywhere in the parameters.
    public int Modify(int value)
    {
        var multiple = 1f;
        var sum = 0d;
        foreach (var node in _nodes)
        {
            if (node.EffectValueType == EffectValueType.Percent)
            {
                multiple *= node.Value / 100f;
            }
            else
            {
                sum += node.Value;
            }
        }

        return MathUtility.FloorToIntWithTolerance(
            multiple * value + MathUtility.FloorToIntWithTolerance((float)sum));
    }
}
