namespace Quillfen.Game.Data.Parameter;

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
