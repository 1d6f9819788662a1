using Quillfen.Game.Data.Parameter;

namespace Quillfen.Game.Battle.SkillEffect;

/// <summary>Lengthens or shortens the receiver's existing statuses.</summary>
public sealed class SkillTurnExtension : ImmediateEffect
{
    protected override void Act(BattleCharacterData receiver)
    {
        var properties = (Properties)Property;
        receiver.StatusTurnExtension(
            properties.StatusType, properties.MoreTurnValue, properties.StatusNum, properties.IsRandom);
    }

    public sealed class Properties : TurnExtensionProperties
    {
        /// <summary>How many statuses; below 1 all of them.</summary>
        [JsonProperty("statusNum")] public int StatusNum { get; init; }

        /// <summary>Whether they are picked at random instead of oldest first.</summary>
        [JsonProperty("isRandom")] public bool IsRandom { get; init; }
    }
}

/// <summary>Lengthens the statuses that its holder applies.</summary>
public sealed class InvokerSkillTurnExtension : StatusEffect
{
    protected override StatusQuestion Answers => StatusQuestion.InvokerSkillTurnExtension;

    public override ParameterModifyNode? CreateParameterModifyNode()
    {
        var properties = (TurnExtensionProperties)Property;
        return new InvokerExecSkillExtensionParameterModifyNode(
            ParameterType, EffectValueType.FixedValue, properties.MoreTurnValue, properties.StatusType);
    }

    protected override bool ElapsesAt(EffectTiming timing) => timing == EffectTiming.OnTurnEnd;
}

public class TurnExtensionProperties
{
    [JsonProperty("value")] public int MoreTurnValue { get; init; }

    [JsonProperty("statusTypeValue")] public int StatusTypeValue { get; init; }

    /// <summary>The affected status type; an unknown number means debuffs.</summary>
    [JsonIgnore]
    public StatusType StatusType =>
        Enum.IsDefined((StatusType)StatusTypeValue) ? (StatusType)StatusTypeValue : StatusType.DeBuff;
}
