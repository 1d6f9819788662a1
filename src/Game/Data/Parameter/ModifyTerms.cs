namespace Quillfen.Game.Data.Parameter;

/// <summary>
/// What the nodes of a group come to. Percentages are in single precision, sums of nodes in double precision until
/// they are complete: other ways come out one off now and then.
/// </summary>
public struct ModifyTerms()
{
    double persistenceSum;
    double temporaryFixed;
    double persistenceFixed;

    /// <summary>Temporary percentages multiply.</summary>
    public float TemporaryMultiple { get; private set; } = 1;

    /// <summary>The persistent percentages multiplied.</summary>
    public float PersistenceProduct { get; private set; } = 1;

    /// <summary>100 % and all that the persistent percentages differ from it.</summary>
    public readonly float PersistenceMultiple => ((float)persistenceSum + 100f) / 100f;

    public readonly int TemporaryFixed => MathUtility.FloorToIntWithTolerance((float)temporaryFixed);

    public readonly int PersistenceFixed => MathUtility.FloorToIntWithTolerance((float)persistenceFixed);

    public void Add(ParameterModifyNode node)
    {
        var isTemporary = node.ParameterType == EffectParameterType.FadeEffect;
        if (node.ValueType == EffectValueType.FixedValue)
        {
            if (isTemporary) temporaryFixed += node.Value;
            else persistenceFixed += node.Value;
        }
        else if (isTemporary)
        {
            TemporaryMultiple *= node.Value / 100f;
        }
        else
        {
            PersistenceProduct *= node.Value / 100f;
            persistenceSum += node.Value - 100f;
        }
    }
}
