/*
 * Damage whose element multiplier can be forced to 1.5 by its inheritance record, whatever the two
 * elements are, and which reports a critical hit with a popup on the attacker.
 */
namespace Quillfen.Game.Battle.SkillEffect;

/// <summary>Hits everybody as if they were weak against the attacker.</summary>
public sealed class ElementPenetrateDamage : Damage
{
    private const float AdvantageMult = 1.5f;

    /// <summary>
    /// With the flag off, the multiplier is whatever Damage works out; with it on, the base method
    /// is not even called.
    /// </summary>
    protected override float GetElementMult() =>
        ((ElementPenetrateProperty)InheritanceProperty!).IsPenetrating ? AdvantageMult : base.GetElementMult();

    protected override void OnHit(int dealt)
    {
        // The amount dealt plays no part here; only the critical result held by Calculation
        // decides.
        if (Calculation.IsCritical())
        {
            BattleDataHolder.Instance.Popups?.SetGeneralPopup(Invoker!.Data, "UI_CRITICAL");
        }
    }

    public sealed class ElementPenetrateProperty
    {
        [JsonProperty("element")] public bool IsPenetrating { get; init; }
    }
}
