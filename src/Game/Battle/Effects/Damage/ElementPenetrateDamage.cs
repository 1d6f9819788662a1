namespace Quillfen.Game.Battle.SkillEffect;

/// <summary>Hits everybody as if they were weak against the attacker.</summary>
public sealed class ElementPenetrateDamage : Damage
{
    private const float AdvantageMult = 1.5f;

    protected override float GetElementMult() =>
        ((ElementPenetrateProperty)InheritanceProperty!).IsPenetrating ? AdvantageMult : base.GetElementMult();

    protected override int Calculate(BattleCharacterData receiver)
    {
        var damage = base.Calculate(receiver);
        var popups = BattleDataHolder.Instance.Popups;
        if (Calculation.IsCritical())
        {
            popups?.SetGeneralPopup(Invoker!.Data, "UI_CRITICAL");
        }
        else if (Calculation.IsDodge())
        {
            popups?.SetGeneralPopup(receiver, "UI_DODGE");
        }

        return damage;
    }

    public sealed class ElementPenetrateProperty
    {
        [JsonProperty("element")] public bool IsPenetrating { get; init; }
    }
}
