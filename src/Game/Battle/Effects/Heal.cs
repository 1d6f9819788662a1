namespace Quillfen.Game.Battle.SkillEffect;

/// <summary>Heals by a share of the sender's attack: on arrival, or again and again while it lasts.</summary>
public class Heal : EffectDecorator
{
    const string HealSE = "se_heal";

    int? heal;

    protected Properties Prop => (Properties)Property;

    /// <summary>The healing that the effect has come to.</summary>
    public int GetHealValue() => heal ?? HealValue(GetInvokerHealAtk(), ReceiverData!);

    protected override bool ActsAt(EffectTiming timing) =>
        timing == GetExecTiming() || (IsTemporary && timing == EffectTiming.Receive);

    protected override bool ElapsesAt(EffectTiming timing) => timing == GetExecTiming();

    protected override void Act(EffectTiming timing, BattleCharacterData receiver)
    {
        heal = HealValue(GetInvokerHealAtk(), receiver);
        var isArrival = IsTemporary && timing == EffectTiming.Receive;
        if (!isArrival && !CheckTrigger()) return;
        receiver.ChangeHp(-heal.Value, Invoker);

        // What heals on arrival is shown when its hit lands.
        if (isArrival) return;
        BattleDataHolder.Instance.Popups?.SetPopup(receiver, this, BattlePopupCategory.Heal);
        BattleDataHolder.Instance.Sounds?.PlaySE(HealSE);
    }

    protected virtual EffectTiming GetExecTiming() => EffectTiming.OnTurnEnd;

    protected virtual int HealValue(int invokerAtk, BattleCharacterData receiver) =>
        CheckTrigger()
            ? receiver.GetHealValue(MathUtility.FloorToIntWithTolerance(invokerAtk * Prop.AddHpValue / 100f))
            : 0;

    int GetInvokerHealAtk() => Invoker?.Data.GetModifiedHealAtk() ?? 0;

    public sealed class Properties
    {
        /// <summary>The share of the sender's attack in percent.</summary>
        [JsonProperty("value")] public int AddHpValue { get; init; }
    }
}
