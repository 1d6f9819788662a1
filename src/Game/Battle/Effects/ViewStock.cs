/*
 * Pays out its Value as a View message at the UseStockView timing, which also uses up its turns.
 */
namespace Quillfen.Game.Battle.SkillEffect;

/// <summary>View that its holder keeps back and spends when the gauge runs short.</summary>
public sealed class ViewStock : EffectDecorator
{
    public int GetValue() => ((Properties)Property).Value;

    /// <summary>
    /// Acts only when it wraps no inner effect.
    /// </summary>
    protected override bool ActsAt(EffectTiming timing) => Inner is null && timing == EffectTiming.UseStockView;

    protected override bool ElapsesAt(EffectTiming timing) => timing == EffectTiming.UseStockView;

    protected override void Act(EffectTiming timing, BattleCharacterData receiver)
    {
        // Use is false because the stock is added as a gain, not spent.
        if (CheckTrigger())
            BattleDataHolder.Instance.Send(new ViewMessage(Invoker, GetValue(), IsViewUpSkill: true, Use: false));
    }

    public sealed class Properties
    {
        [JsonProperty("value")] public int Value { get; init; }
    }
}
