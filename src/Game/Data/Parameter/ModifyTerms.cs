namespace Quillfen.Game.Data.Parameter;

/// <summary>
/// The totals of a group's nodes. Percentages use single precision, and sums use double precision until they are
/// complete: any other rounding makes some results off by one.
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

    /// <summary>Persistent percentages add up: 100 % plus each one's difference from 100 %, as a factor.</summary>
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
