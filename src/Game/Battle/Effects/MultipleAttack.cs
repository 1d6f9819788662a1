/*
 * Answers attack queries with Mult as a percent node and elapses on BeforeSkill, the timing of a
 * skill rather than of a turn's end. GetStatus is inherited unchanged, with no check of
 * InternalNowTurn here.
 */
using Quillfen.Game.Data.Parameter;

namespace Quillfen.Game.Battle.SkillEffect;

/// <summary>Multiplies its holder's attack for a number of skills.</summary>
public class MultipleAttack : StatusEffect
{
    protected Properties Prop => (Properties)Property;

    protected override StatusQuestion Answers => StatusQuestion.Attack;

    public override ParameterModifyNode? CreateParameterModifyNode() => CreateNode(EffectValueType.Percent, Prop.Mult);

    protected override bool ElapsesAt(EffectTiming timing) => timing == EffectTiming.BeforeSkill;

    public sealed class Properties
    {
        [JsonProperty("value")] public float Mult { get; init; }
    }
}
