namespace Quillfen.Game.Battle.SkillEffect;

/// <summary>
/// Damage by a share of the attacker's attack. It is calculated twice with the same random rolls: as a prediction
/// on arrival, and again when the hit lands.
/// </summary>
public class Damage : EffectDecorator
{
    private int? _damage;
    private float? _totalMult;
    private int? _modifiedAttack;

    protected ExecTimingDamageMultCalculation Calculation { get; private set; } = null!;

    private Properties Prop => (Properties)Property;

    /// <summary>The calculated damage of this hit.</summary>
    public int DamageValue() => DamageValue(ReceiverData!, getFromCache: true);

    public int DamageValue(BattleCharacterData receiver, bool getFromCache)
    {
        if (!getFromCache || _damage is null)
        {
            _damage = Calculate(receiver);
        }

        return _damage.Value;
    }

    /// <summary>How much harder the hit is than a plain one.</summary>
    public float GetTotalMult(bool getFromCache)
    {
        if (getFromCache && _totalMult is { } cached)
        {
            return cached;
        }

        _totalMult = GetAttackMult() * ReceiverData!.GetDefenceRate() * GetElementMult()
            * Calculation.GetTotalTimingMult(Invoker!, Receiver!);
        return _totalMult.Value;
    }

    /// <summary>Multiplies the damage by the target count when one combatant takes a multi-target hit alone.</summary>
    public void AggregationMultChange(int count) => ChangeProperty(new Properties { Mult = Prop.Mult * count });

    /// <summary>Rolls and predicts a hit that was saved between its arrival and its landing.</summary>
    internal void AnnounceAgain() => Announce(ReceiverData!);

    protected override bool ActsAt(EffectTiming timing) =>
        IsTemporary && timing is EffectTiming.Receive or EffectTiming.DamageCalculation;

    protected override void Act(EffectTiming timing, BattleCharacterData receiver)
    {
        if (timing == EffectTiming.Receive)
        {
            Announce(receiver);
        }
        else
        {
            Hit(receiver);
        }
    }

    protected virtual int Calculate(BattleCharacterData receiver)
    {
        var raw = GetElementMult() * CalcDamageValue(Prop.Mult) * Calculation.GetTotalTimingMult(Invoker!, Receiver!);
        var defenced = receiver.GetDefencedDamage(MathUtility.FloorToIntWithTolerance(raw));
        return receiver.HasDamageLimit() ? Math.Min(defenced, receiver.GetDamageLimit()) : defenced;
    }

    /// <summary>The damage before elements, random rolls and defence.</summary>
    protected virtual int CalcDamageValue(int value) =>
        MathUtility.FloorToIntWithTolerance(value / 100f * (GetPowerMult() * GetModifiedAttack()));

    /// <summary>How much stronger the attack is than without the effect.</summary>
    protected virtual float GetAttackMult() => GetPowerMult() * GetModifiedAttack() / Invoker!.Data.BaseAtk;

    /// <summary>The effect's own attack multiplier.</summary>
    protected virtual float GetPowerMult() => 1;

    protected virtual float GetElementMult() => Calculation.GetElementMult(Invoker!, Receiver!);

    protected int GetModifiedAttack() => _modifiedAttack ??= Invoker!.Data.GetModifiedAtk();

    /// <summary>Called with the damage dealt, for subclasses to add a follow-up.</summary>
    protected virtual void OnHit(int dealt)
    {
    }

    private void Announce(BattleCharacterData receiver)
    {
        Calculation = new ExecTimingDamageMultCalculation();
        GetTotalMult(getFromCache: false);
        var announced = DamageValue(receiver, getFromCache: false);
        if (receiver.HasDamageLimit())
        {
            announced = Math.Min(announced, receiver.GetDamageLimitBeforeCalculation());
        }

        receiver.ChangeBeforeCalculateHp(announced);
    }

    private void Hit(BattleCharacterData receiver)
    {
        GetTotalMult(getFromCache: false);
        var dealt = DamageValue(receiver, getFromCache: false);
        var popups = BattleDataHolder.Instance.Popups;
        if (Calculation.IsCritical())
        {
            popups?.SetGeneralPopup(receiver, "UI_CRITICAL");
        }

        if (Calculation.IsDodge())
        {
            popups?.SetGeneralPopup(receiver, "UI_DODGE");
        }

        receiver.ChangeHp(dealt, Invoker);
        OnHit(dealt);
    }

    public sealed class Properties
    {
        /// <summary>The share of the attack in percent.</summary>
        [JsonProperty("value")] public int Mult { get; init; } = 100;
    }
}
