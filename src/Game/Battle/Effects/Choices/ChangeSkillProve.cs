using Quillfen.Game.Data.Parameter;

namespace Quillfen.Game.Battle.SkillEffect;

/// <summary>Changes the success chance of the effects of its holder's skills, for a number of skills.</summary>
public class ChangeSkillProve : StatusEffect
{
    protected sealed override StatusQuestion Answers => StatusQuestion.SkillProb;

    public sealed override ParameterModifyNode? CreateParameterModifyNode()
    {
        var properties = (Properties)Property;
        var valueType = properties.IsPercent ? EffectValueType.Percent : EffectValueType.FixedValue;
        return new SkillProbParameterModifyNode(
            ParameterType, valueType, properties.ChangeProbValue, properties.SkillId);
    }

    protected override bool ElapsesAt(EffectTiming timing) => timing == EffectTiming.BeforeSkill;

    public sealed class Properties
    {
        /// <summary>Percent of the chance, or what is added to it.</summary>
        [JsonProperty("value")] public int ChangeProbValue { get; init; }

        [JsonProperty("isPercent")] public bool IsPercent { get; init; }

        /// <summary>The skill; 0 for all.</summary>
        [JsonProperty("skillId")] public int SkillId { get; init; }
    }
}

/// <summary>Lasts a number of turns instead.</summary>
public sealed class ChangeSkillProbElapseTurnEnd : ChangeSkillProve
{
    protected override bool ElapsesAt(EffectTiming timing) => timing == EffectTiming.OnTurnEnd;
}
