namespace Quillfen.Game.Data.Parameter;

/// <summary>
/// The nodes that change one parameter, and the rule by which they do. Values are in single precision and in this
/// order, sums of nodes in double precision: other ways come out one off now and then.
/// </summary>
public class ParameterModifyGroup
{
    // Every node counts in a group whose nodes have no key.
    protected const int NoKey = 0;

    readonly List<ParameterModifyNode> nodes = [];

    public IReadOnlyList<ParameterModifyNode> Nodes => nodes;

    public void Add(ParameterModifyNode? node)
    {
        if (node is not null) nodes.Add(node);
    }

    public virtual int Modify(int value) => Modify(value, NoKey);

    protected virtual bool IsTarget(ParameterModifyNode node, int key) => true;

    /// <summary>Temporary percentages multiply, persistent ones add up, and fixed amounts follow unscaled.</summary>
    protected int Modify(int value, int key)
    {
        var scaled = CalcMultiple(EffectParameterType.FadeEffect, key) * value * CalcPersistenceMultiple(key);
        return MathUtility.FloorToIntWithTolerance(
            scaled
            + CalcFixed(EffectParameterType.FadeEffect, key)
            + CalcFixed(EffectParameterType.Persistence, key));
    }

    /// <summary>The product of the percentages of one type.</summary>
    protected float CalcMultiple(EffectParameterType type, int key)
    {
        var product = 1f;
        foreach (var node in nodes)
            if (IsTarget(node, type, EffectValueType.Percent, key))
                product *= node.Value / 100f;
        return product;
    }

    /// <summary>100 % and all that the persistent percentages differ from it.</summary>
    protected float CalcPersistenceMultiple(int key)
    {
        var sum = 0d;
        foreach (var node in nodes)
            if (IsTarget(node, EffectParameterType.Persistence, EffectValueType.Percent, key))
                sum += node.Value - 100f;
        return ((float)sum + 100f) / 100f;
    }

    protected int CalcFixed(EffectParameterType type, int key)
    {
        var sum = 0d;
        foreach (var node in nodes)
            if (IsTarget(node, type, EffectValueType.FixedValue, key))
                sum += node.Value;
        return MathUtility.FloorToIntWithTolerance((float)sum);
    }

    bool IsTarget(ParameterModifyNode node, EffectParameterType type, EffectValueType valueType, int key) =>
        node.ParameterType == type && node.ValueType == valueType && IsTarget(node, key);
}

/// <summary>The group of damage received: 80 % lets 80 % of it through.</summary>
public class DefenceParameterModifyGroup : ParameterModifyGroup
{
    public float GetDefenceRate() =>
        CalcMultiple(EffectParameterType.FadeEffect, NoKey) * CalcPersistenceMultiple(NoKey);
}
