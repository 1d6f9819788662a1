namespace Quillfen.Game.Battle.SkillEffect;

/// <summary>Damages or heals by a share of the maximum HP: on arrival, or repeatedly while it lasts.</summary>
public class ChangeHp : EffectDecorator
{
    protected Properties Prop => (Properties)Property;

    protected sealed override bool AvoidExtensionTurn => Prop.AvoidExtensionTurn;

    /// <summary>The change made last. Popups show it, because calculating it again would use up healing bonuses.</summary>
    public int AppliedValue { get; private set; }

    public bool IsHeal() => Prop.Mult <= 0;

    /// <summary>The change: damage above 0, healing below it.</summary>
    public virtual int GetValue()
    {
        if (!CheckTrigger())
        {
            return 0;
        }

        return IsHeal()
            ? EffectCalculationModel.RateHeal(Receiver!, Prop.Mult)
            : EffectCalculationModel.RateDamage(Receiver!, Prop.Mult);
    }

    public void SetPopup(BattleCharacterData receiver)
    {
        BattleDataHolder.Instance.Popups?.SetPopup(
            receiver, this, IsHeal() ? BattlePopupCategory.Heal : BattlePopupCategory.Damage);
        BattleDataHolder.Instance.Sounds?.PlaySE(IsHeal() ? BattleSE.Heal : BattleSE.Damage);
    }

    protected override bool ActsAt(EffectTiming timing) =>
        timing == GetExecTiming() || (IsTemporary && timing == EffectTiming.Receive);

    protected override bool ElapsesAt(EffectTiming timing) => timing == GetExecTiming();

    protected override void Act(EffectTiming timing, BattleCharacterData receiver)
    {
        var value = AppliedValue = GetValue();
        if (timing != GetExecTiming())
        {
            receiver.ChangeHp(value, null);
        }
        else if (CheckTrigger())
        {
            receiver.ChangeHp(value, null);
            SetPopup(receiver);
        }
    }

    protected virtual EffectTiming GetExecTiming() => EffectTiming.OnTurnEnd;

    public sealed class Properties
    {
        /// <summary>Percent of the maximum HP: damage above 0, healing otherwise.</summary>
        [JsonProperty("value")] public float Mult { get; init; }

        [JsonProperty("avoidExtensionTurn")] public bool AvoidExtensionTurn { get; init; }
    }
}

/// <summary>Acts with each skill of its holder instead of each turn.</summary>
public sealed class ChangeHpExecBeforeSkill : ChangeHp
{
    protected override EffectTiming GetExecTiming() => EffectTiming.BeforeSkill;
}

/// <summary>Damages or heals by a share of the View gauge instead of the maximum HP.</summary>
public sealed class ViewChangeHp : ChangeHp
{
    public override int GetValue() => CheckTrigger()
        ? MathUtility.FloorToIntWithTolerance(Prop.Mult / 100 * BattleDataHolder.Instance.GetNowView())
        : 0;
}

/// <summary>Damages or heals per point of the last View change; later changes make no difference.</summary>
public sealed class ChangeViewChangeHp : ChangeHp
{
    private int? _changedView;

    internal override int? Memory
    {
        get => _changedView;
        set => _changedView = value;
    }

    public override int GetValue()
    {
        // Conditions that fail count as no change at all.
        if (!CheckTrigger())
        {
            _changedView = 0;
        }

        _changedView ??= EffectCalculationModel.GetChangedView();
        return MathUtility.FloorToIntWithTolerance(Prop.Mult * _changedView.Value);
    }
}
