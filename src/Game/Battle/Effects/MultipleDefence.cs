/*
 * Answers defence queries with Mult as a percent node, and elapses on Defenced, so hits use it up
 * rather than turns.
 */
using Quillfen.Game.Data.Parameter;

namespace Quillfen.Game.Battle.SkillEffect;

/// <summary>Multiplies the damage that its holder takes, for a number of hits.</summary>
public class MultipleDefence : StatusEffect
{
    protected Properties Prop => (Properties)Property;

    protected override StatusQuestion Answers => StatusQuestion.Defence;

    public override void GetStatus(StatusQuery query)
    {
        // A status whose InternalNowTurn has dropped below 1 stays silent, so it cannot alter a
        // further hit, unless Parameter or GetPersistence() is true.
        if (Parameter || InternalNowTurn >= 1 || GetPersistence()) base.GetStatus(query);
    }

    public override ParameterModifyNode? CreateParameterModifyNode() => CreateNode(EffectValueType.Percent, Prop.Mult);

    protected override bool ElapsesAt(EffectTiming timing) => timing == EffectTiming.Defenced;

    public sealed class Properties
    {
        [JsonProperty("value")] public float Mult { get; init; }
    }
}
