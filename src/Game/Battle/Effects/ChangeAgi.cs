/*
 * Offers one agility change in two forms, a fixed-value modifier node and a plain sum, both read
 * from the same property so that they agree.
 */
using Quillfen.Game.Data.Parameter;

namespace Quillfen.Game.Battle.SkillEffect;

/// <summary>Adds to its holder's agility for a number of skills.</summary>
public sealed class ChangeAgi : StatusEffect
{
    protected override StatusQuestion Answers => StatusQuestion.Agility;

    int AgilityChangeValue => ((Properties)Property).AgilityChangeValue;

    public override ParameterModifyNode? CreateParameterModifyNode() =>
        CreateNode(EffectValueType.FixedValue, AgilityChangeValue);

    /// <summary>
    /// Adds to the inherited result instead of replacing it; a negative value lowers the sum.
    /// </summary>
    public override int GetChangeAgi() => AgilityChangeValue + base.GetChangeAgi();

    protected override bool ElapsesAt(EffectTiming timing) => timing == EffectTiming.BeforeSkill;

    public sealed class Properties
    {
        [JsonProperty("value")] public int AgilityChangeValue { get; init; }
    }
}
