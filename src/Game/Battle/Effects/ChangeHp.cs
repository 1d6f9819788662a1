/*
 * Works out a signed HP change from one percentage and applies it at up to two moments. A
 * temporary effect acts on Receive; at GetExecTiming, which is turn end unless a subclass
 * overrides it, the effect acts with popup and sound and also elapses. Amount and display both
 * follow IsHeal, so they agree on the direction.
 */
namespace Quillfen.Game.Battle.SkillEffect;

/// <summary>Takes or gives a share of the maximum HP: on arrival, or again and again while it lasts.</summary>
public class ChangeHp : EffectDecorator
{
    const string HealSE = "se_heal";
    const string DamageSe = "se_shoot";

    protected Properties Prop => (Properties)Property;

    /// <summary>
    /// Zero counts as healing.
    /// </summary>
    public bool IsHeal() => Prop.Mult <= 0;

    /// <summary>The change: damage above 0, healing below it.</summary>
    public virtual int GetValue()
    {
        if (!CheckTrigger()) return 0;
        return IsHeal()
            ? EffectCalculationModel.RateHeal(Receiver!, Prop.Mult)
            : EffectCalculationModel.RateDamage(Receiver!, Prop.Mult);
    }

    public void SetPopup(BattleCharacterData receiver)
    {
        BattleDataHolder.Instance.Popups?.SetPopup(
            receiver, this, IsHeal() ? BattlePopupCategory.Heal : BattlePopupCategory.Damage);
        BattleDataHolder.Instance.Sounds?.PlaySE(IsHeal() ? HealSE : DamageSe);
    }

    public override int GetTurn() => Prop.AvoidExtensionTurn ? Definition.Record.Turn : base.GetTurn();

    public override void ExtensionTurn(int value)
    {
        // Ignores extensions when the data forbids them; GetTurn matches this by reporting the
        // turn count from the definition.
        if (!Prop.AvoidExtensionTurn) base.ExtensionTurn(value);
    }

    protected override bool ActsAt(EffectTiming timing) =>
        timing == GetExecTiming() || (IsTemporary && timing == EffectTiming.Receive);

    protected override bool ElapsesAt(EffectTiming timing) => timing == GetExecTiming();

    protected override void Act(EffectTiming timing, BattleCharacterData receiver)
    {
        var value = GetValue();
        // On arrival the change is applied without a popup, and a failed trigger has already made
        // the value 0. If a subclass makes Receive its exec timing, arrival takes the other
        // branch.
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
