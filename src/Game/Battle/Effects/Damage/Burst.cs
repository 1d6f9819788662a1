/*
 * Deals extra damage to its holder at the Defenced timing and elapses at that same timing. The
 * amount is either fixed or a percentage of the sender's base attack.
 */
namespace Quillfen.Game.Battle.SkillEffect;

/// <summary>Hurts its holder once more whenever it has been hit.</summary>
public sealed class Burst : EffectDecorator
{
    private Properties Prop => (Properties)Property;

    /// <summary>
    /// Multiplies before the integer division, which drops the fraction: 333 attack at 50 percent
    /// gives 166. Without a sender the percentage form gives 0.
    /// </summary>
    public int GetValue() => Prop.IsFixDamage ? Prop.Value : (Invoker?.Data.BaseAtk ?? 0) * Prop.Value / 100;

    protected override bool ActsAt(EffectTiming timing) => timing == EffectTiming.Defenced;

    protected override bool ElapsesAt(EffectTiming timing) => timing == EffectTiming.Defenced;

    protected override void Act(EffectTiming timing, BattleCharacterData receiver)
    {
        var damage = GetValue();
        // Passes null where an ordinary hit passes its attacker.
        receiver.ChangeHp(damage, null);
        // Popup and sound are skipped unless the damage is positive.
        if (damage <= 0)
        {
            return;
        }

        BattleDataHolder.Instance.Popups?.SetPopup(receiver, this, BattlePopupCategory.Damage);
        BattleDataHolder.Instance.Sounds?.PlaySE(BattleSE.Damage);
    }

    public sealed class Properties
    {
        /// <summary>The damage, or its share of the sender's attack in percent.</summary>
        [JsonProperty("value")] public int Value { get; init; }

        [JsonProperty("isFixDamage")] public bool IsFixDamage { get; init; }
    }
}
