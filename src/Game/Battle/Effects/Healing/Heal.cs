namespace Quillfen.Game.Battle.SkillEffect;

/// <summary>Heals by a share of the sender's attack: on arrival, or repeatedly while it lasts.</summary>
public class Heal : EffectDecorator
{
    private int? _heal;

    /// <summary>The share of the sender's attack in percent.</summary>
    protected int AddHpValue => ((ValueProperties)Property).Value;

    /// <summary>The effect's calculated healing.</summary>
    public int GetHealValue() => _heal ?? HealValue(GetInvokerHealAtk(), ReceiverData!);

    protected override bool ActsAt(EffectTiming timing) =>
        timing == GetExecTiming() || (IsTemporary && timing == EffectTiming.Receive);

    protected override bool ElapsesAt(EffectTiming timing) => timing == GetExecTiming();

    protected override void Act(EffectTiming timing, BattleCharacterData receiver)
    {
        _heal = HealValue(GetInvokerHealAtk(), receiver);
        var isArrival = timing != GetExecTiming();
        if (!isArrival && !CheckTrigger())
        {
            return;
        }

        receiver.ChangeHp(-_heal.Value, Invoker);

        // What heals on arrival is shown when its hit lands.
        if (isArrival)
        {
            return;
        }

        BattleDataHolder.Instance.Popups?.SetPopup(receiver, this, BattlePopupCategory.Heal);
        BattleDataHolder.Instance.Sounds?.PlaySE(BattleSE.Heal);
    }

    protected virtual EffectTiming GetExecTiming() => EffectTiming.OnTurnEnd;

    protected virtual int HealValue(int invokerAtk, BattleCharacterData receiver) =>
        CheckTrigger() ? GetReceived(receiver, invokerAtk * AddHpValue / 100f) : 0;

    /// <summary>The healing after the receiver's modifiers.</summary>
    protected static int GetReceived(BattleCharacterData receiver, float heal) =>
        receiver.GetHealValue(MathUtility.FloorToIntWithTolerance(heal));

    private int GetInvokerHealAtk() => Invoker?.Data.GetModifiedHealAtk() ?? 0;
}

/// <summary>Heals its holder whenever it has been hit.</summary>
public sealed class HealExecDefenced : Heal
{
    protected override EffectTiming GetExecTiming() => EffectTiming.Defenced;
}

/// <summary>Heals more while the effect's conditions hold.</summary>
public sealed class AddMultHeal : Heal
{
    protected override int HealValue(int invokerAtk, BattleCharacterData receiver)
    {
        var added = CheckTrigger() ? ((InheritanceProperties)InheritanceProperty!).AddMult : 0;
        return GetReceived(receiver, (added + AddHpValue) * invokerAtk / 100);
    }

    public sealed class InheritanceProperties
    {
        /// <summary>Added to the share of the attack, in percent.</summary>
        [JsonProperty("addMult")] public float AddMult { get; init; }
    }
}

/// <summary>Healing that grows with the healer's remaining HP, or with its missing HP.</summary>
public sealed class HealthHeal : Heal
{
    protected override int HealValue(int invokerAtk, BattleCharacterData receiver)
    {
        if (Invoker is not { } healer || !CheckTrigger())
        {
            return GetReceived(receiver, 0);
        }

        var properties = (HealthProperties)InheritanceProperty!;
        var mult = Math.Min(Math.Max(properties.GetMult(healer.Data), properties.MinMult), properties.MaxMult);
        return GetReceived(receiver, mult * AddHpValue * invokerAtk / 100);
    }
}
