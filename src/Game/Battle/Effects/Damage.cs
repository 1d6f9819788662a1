namespace Quillfen.Game.Battle.SkillEffect;

/// <summary>
/// Damage by a share of the attacker's attack. It is worked out twice, when it is announced and when it lands; both
/// times with the same luck.
/// </summary>
public class Damage : EffectDecorator
{
    ExecTimingDamageMultCalculation calculation = null!;
    int? damage;
    float? totalMult;
    int? modifiedAttack;

    protected Properties Prop => (Properties)Property;

    protected ExecTimingDamageMultCalculation Calculation => calculation;

    /// <summary>The damage that this hit has come to.</summary>
    public int DamageValue() => DamageValue(ReceiverData!, getFromCache: true);

    public virtual int DamageValue(BattleCharacterData receiver, bool getFromCache)
    {
        if (getFromCache && damage is { } cached) return cached;
        var raw = GetElementMult() * CalcDamageValue(Prop.Mult) * calculation.GetTotalTimingMult(Invoker!, Receiver!);
        var defenced = receiver.GetDefencedDamage(MathUtility.FloorToIntWithTolerance(raw));
        damage = receiver.HasDamageLimit() ? Math.Min(defenced, receiver.GetDamageLimit()) : defenced;
        return damage.Value;
    }

    /// <summary>How much harder the hit is than a plain one.</summary>
    public virtual float GetTotalMult(bool getFromCache)
    {
        if (getFromCache && totalMult is { } cached) return cached;
        totalMult = GetAttackMult() * ReceiverData!.GetDefenceRate() * GetElementMult()
            * calculation.GetTotalTimingMult(Invoker!, Receiver!);
        return totalMult.Value;
    }

    /// <summary>One takes what was meant for several.</summary>
    public void AggregationMultChange(int count) => ChangeProperty(new Properties { Mult = Prop.Mult * count });

    protected override bool ActsAt(EffectTiming timing) =>
        IsTemporary && timing is EffectTiming.Receive or EffectTiming.DamageCalculation;

    protected override void Act(EffectTiming timing, BattleCharacterData receiver)
    {
        if (timing == EffectTiming.Receive) Announce(receiver);
        else Hit(receiver);
    }

    /// <summary>The damage before elements, luck and defence.</summary>
    protected virtual int CalcDamageValue(int value) =>
        MathUtility.FloorToIntWithTolerance(value / 100f * GetModifiedAttack());

    protected virtual float GetElementMult() => calculation.GetElementMult(Invoker!, Receiver!);

    protected virtual float GetAttackMult() => (float)GetModifiedAttack() / Invoker!.Data.BaseAtk;

    protected int GetModifiedAttack() => modifiedAttack ??= Invoker!.Data.GetModifiedAtk();

    /// <summary>What follows from the damage dealt.</summary>
    protected virtual void OnHit(int dealt)
    {
    }

    void Announce(BattleCharacterData receiver)
    {
        calculation = new ExecTimingDamageMultCalculation();
        GetTotalMult(getFromCache: false);
        var announced = DamageValue(receiver, getFromCache: false);
        if (receiver.HasDamageLimit()) announced = Math.Min(announced, receiver.GetDamageLimitBeforeCalculation());
        receiver.ChangeBeforeCalcurateHp(announced);
    }

    void Hit(BattleCharacterData receiver)
    {
        GetTotalMult(getFromCache: false);
        var dealt = DamageValue(receiver, getFromCache: false);
        var popups = BattleDataHolder.Instance.Popups;
        if (calculation.IsCritical()) popups?.SetGeneralPopup(receiver, "UI_CRITICAL");
        if (calculation.IsDodge()) popups?.SetGeneralPopup(receiver, "UI_DODGE");
        receiver.ChangeHp(dealt, Invoker);
        OnHit(dealt);
    }

    public sealed class Properties
    {
        /// <summary>The share of the attack in percent.</summary>
        [JsonProperty("value")] public int Mult { get; init; } = 100;
    }
}
