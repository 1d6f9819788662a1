namespace Quillfen.Game.Data.Parameter;

/// <summary>The nodes that modify one parameter, and the formula that combines them.</summary>
public class ParameterModifyGroup
{
    // Every node counts in a group whose nodes have no key.
    protected const int NoKey = 0;

    private readonly List<ParameterModifyNode> _nodes = [];

    public IReadOnlyList<ParameterModifyNode> Nodes => _nodes;

    public void Add(ParameterModifyNode? node)
    {
        if (node is not null)
        {
            _nodes.Add(node);
        }
    }

    public void Clear() => _nodes.Clear();

    public virtual int Modify(int value) => Modify(value, NoKey);

    protected virtual bool IsTarget(ParameterModifyNode node, int key) => true;

    /// <summary>Scales the value by the percentages, then adds the fixed amounts unscaled.</summary>
    protected int Modify(int value, int key)
    {
        var terms = GetTerms(key);
        var scaled = terms.TemporaryMultiple * value * terms.PersistenceMultiple;
        return MathUtility.FloorToIntWithTolerance(scaled + terms.TemporaryFixed + terms.PersistenceFixed);
    }

    protected ModifyTerms GetTerms(int key)
    {
        var terms = new ModifyTerms();
        foreach (var node in _nodes)
        {
            if (IsTarget(node, key))
            {
                terms.Add(node);
            }
        }

        return terms;
    }
}
