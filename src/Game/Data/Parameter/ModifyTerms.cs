namespace Quillfen.Game.Data.Parameter;

/// <summary>
/// What the nodes of a group come to. Percentages are in single precision, sums of nodes in double precision until
/// they are complete: other ways come out one off now and then.
/// </summary>
public struct ModifyTerms()
{
    private double _persistenceSum;
    private double _temporaryFixed;
    private double _persistenceFixed;

    /// <summary>Temporary percentages multiply.</summary>
    public float TemporaryMultiple { get; private set; } = 1;

    /// <summary>The persistent percentages multiplied.</summary>
    public float PersistenceProduct { get; private set; } = 1;

    /// <summary>100 % and all that the persistent percentages differ from it.</summary>
    public readonly float PersistenceMultiple => ((float)_persistenceSum + 100f) / 100f;

    public readonly int TemporaryFixed => MathUtility.FloorToIntWithTolerance((float)_temporaryFixed);

    public readonly int PersistenceFixed => MathUtility.FloorToIntWithTolerance((float)_persistenceFixed);

    public void Add(ParameterModifyNode node)
    {
        var isTemporary = node.ParameterType == EffectParameterType.FadeEffect;
        if (node.ValueType == EffectValueType.FixedValue)
        {
            if (isTemporary)
            {
                _temporaryFixed += node.Value;
            }
            else
            {
                _persistenceFixed += node.Value;
            }
        }
        else if (isTemporary)
        {
            TemporaryMultiple *= node.Value / 100f;
        }
        else
        {
            PersistenceProduct *= node.Value / 100f;
            _persistenceSum += node.Value - 100f;
        }
    }
}
