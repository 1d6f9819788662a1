/*
 * Joins in when healing received is worked out, supplying Mult as a percent node, and elapses on
 * HealDefenced.
 */
using Quillfen.Game.Data.Parameter;

namespace Quillfen.Game.Battle.SkillEffect;

/// <summary>Multiplies the healing that its holder receives, for a number of healings.</summary>
public sealed class HealMultipleDefence : StatusEffect
{
    protected override StatusQuestion Answers => StatusQuestion.HealDefence;

    public override void GetStatus(StatusQuery query)
    {
        // With InternalNowTurn at 0 the status no longer answers, unless Parameter or
        // GetPersistence() is true; at 1 it still does.
        if (Parameter || InternalNowTurn >= 1 || GetPersistence()) base.GetStatus(query);
    }

    public override ParameterModifyNode? CreateParameterModifyNode() =>
        CreateNode(EffectValueType.Percent, ((Properties)Property).Mult);

    protected override bool ElapsesAt(EffectTiming timing) => timing == EffectTiming.HealDefenced;

    public sealed class Properties
    {
        [JsonProperty("value")] public float Mult { get; init; }
    }
}
