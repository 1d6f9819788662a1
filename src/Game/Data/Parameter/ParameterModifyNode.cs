namespace Quillfen.Game.Data.Parameter;

/// <summary>What one effect contributes to a parameter: a percentage, 100 for no change, or a fixed amount.</summary>
public class ParameterModifyNode(EffectParameterType parameterType, EffectValueType valueType, float value)
{
    public EffectParameterType ParameterType { get; } = parameterType;

    public EffectValueType ValueType { get; } = valueType;

    public float Value { get; } = value;
}

/// <summary>A node for one skill, or with skill 0 for all.</summary>
public class SkillProbParameterModifyNode(
    EffectParameterType parameterType, EffectValueType valueType, int value, int skillId)
    : ParameterModifyNode(parameterType, valueType, value)
{
    public int SkillId { get; } = skillId;
}

/// <inheritdoc cref="SkillProbParameterModifyNode"/>
public class SkillNeedViewParameterModifyNode(
    EffectParameterType parameterType, EffectValueType valueType, int value, int skillId)
    : ParameterModifyNode(parameterType, valueType, value)
{
    public int SkillId { get; } = skillId;
}

/// <summary>A node for one status, or with status 0 for all.</summary>
public class ResistStatusParameterModifyNode(
    EffectParameterType parameterType, EffectValueType valueType, int value, int statusId)
    : ParameterModifyNode(parameterType, valueType, value)
{
    public int StatusId { get; } = statusId;
}

/// <summary>A node for the statuses of one kind.</summary>
public class InvokerExecSkillExtensionParameterModifyNode(
    EffectParameterType parameterType, EffectValueType valueType, float value, StatusType statusType)
    : ParameterModifyNode(parameterType, valueType, value)
{
    public StatusType StatusType { get; } = statusType;
}
