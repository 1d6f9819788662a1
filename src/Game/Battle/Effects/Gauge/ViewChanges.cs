namespace Quillfen.Game.Battle.SkillEffect;

/// <summary>Changes the View gauge: on arrival, or with each turn while it lasts.</summary>
public abstract class ViewChange : EffectDecorator
{
    protected sealed override bool ActsAt(EffectTiming timing) =>
        timing == (IsTemporary ? EffectTiming.Receive : EffectTiming.OnTurnEnd);

    protected sealed override bool ElapsesAt(EffectTiming timing) => timing == EffectTiming.OnTurnEnd;

    protected sealed override void Act(EffectTiming timing, BattleCharacterData receiver)
    {
        if (CheckTrigger())
        {
            AddView();
        }
    }

    protected abstract void AddView();
}

/// <summary>Changes the gauge by a fixed amount.</summary>
public class ChangeView : ViewChange
{
    protected int ViewChangeValue => ((ValueProperties)Property).Value;

    protected override void AddView() => ViewGauge.Change(Invoker, ViewChangeValue);
}

/// <summary>Changes the gauge by an amount per combatant that has yet to act this turn, except the sender.</summary>
public sealed class ChangeViewBeforeCharacterNumber : ChangeView
{
    private const int Enemies = 0;
    private const int Team = 1;
    private const int Both = 2;

    protected override void AddView() =>
        ViewGauge.Gain(Invoker, CountCharacters() * ViewGauge.GetModified(Invoker, ViewChangeValue));

    private int CountCharacters()
    {
        var order = BattleDataHolder.Instance.BattleOrderModel;
        var target = ((InheritanceProperties)InheritanceProperty!).Target;
        var enemies = order.GetBeforeSkillCharacterWithoutSpecialBattleId(isEnemy: true, InvokerId);
        var team = order.GetBeforeSkillCharacterWithoutSpecialBattleId(isEnemy: false, InvokerId);
        return (target is Enemies or Both ? enemies : 0) + (target is Team or Both ? team : 0);
    }

    public sealed class InheritanceProperties
    {
        /// <summary>Whom to count: the enemies 0, the player's side 1, both 2.</summary>
        [JsonProperty("target")] public int Target { get; init; }
    }
}

/// <summary>Changes the gauge by a share of the View that the sender gains per skill.</summary>
public sealed class RateChangeView : ViewChange
{
    protected override void AddView()
    {
        if (Invoker is { } invoker)
        {
            ViewGauge.Gain(invoker, EffectCalculationModel.RateView(invoker, ((MultProperties)Property).Mult));
        }
    }
}

/// <summary>Sets the gauge to a value.</summary>
public sealed class FixView : ViewChange
{
    protected override void AddView() =>
        BattleDataHolder.Instance.Send(new ViewFixedValueMessage(((ValueProperties)Property).Value));
}
