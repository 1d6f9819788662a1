/*
 * Answers attack queries with a fixed-value node, so a Value of 50 means 50 points and not 50
 * percent; like MultipleAttack, it elapses on BeforeSkill.
 */
using Quillfen.Game.Data.Parameter;

namespace Quillfen.Game.Battle.SkillEffect;

/// <summary>Adds points to its holder's attack, after all that multiplies it.</summary>
public sealed class AddFixAttack : StatusEffect
{
    protected override StatusQuestion Answers => StatusQuestion.Attack;

    public override ParameterModifyNode? CreateParameterModifyNode() =>
        CreateNode(EffectValueType.FixedValue, ((Properties)Property).Value);

    protected override bool ElapsesAt(EffectTiming timing) => timing == EffectTiming.BeforeSkill;

    public sealed class Properties
    {
        [JsonProperty("value")] public float Value { get; init; }
    }
}
