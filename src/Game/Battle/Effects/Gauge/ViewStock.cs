namespace Quillfen.Game.Battle.SkillEffect;

/// <summary>Stocked View, which its holder spends when the gauge runs short.</summary>
public sealed class ViewStock : EffectDecorator
{
    public int GetValue() => ((ValueProperties)Property).Value;

    /// <summary>What the stock would pay now.</summary>
    public int GetUsableValue() => ActsAt(EffectTiming.UseStockView) && CheckTrigger() ? GetValue() : 0;

    protected override bool ActsAt(EffectTiming timing) => Inner is null && timing == EffectTiming.UseStockView;

    protected override bool ElapsesAt(EffectTiming timing) => timing == EffectTiming.UseStockView;

    protected override void Act(EffectTiming timing, BattleCharacterData receiver)
    {
        if (CheckTrigger())
        {
            ViewGauge.Gain(Invoker, GetValue());
        }
    }
}

/// <summary>Adds View when it is removed. It counts no turns itself.</summary>
public sealed class RemoveGainViewStock : EffectDecorator
{
    protected override bool ActsAt(EffectTiming timing) => Inner is null && timing == EffectTiming.StatusRemove;

    protected override void Act(EffectTiming timing, BattleCharacterData receiver)
    {
        if (CheckTrigger())
        {
            ViewGauge.Gain(Invoker, ((ValueProperties)Property).Value);
        }
    }
}
