/*
 * Carries three flat amounts, filled from JSON or by the constructor; UserBattleHero adds AttackUp
 * and HpUp to its totals.
 */
namespace Quillfen.Game.Data;

/// <summary>Fixed additions to a combatant.</summary>
[JsonObject(MemberSerialization.OptIn)]
public class FixAdjustmentParameter
{
    /// <summary>
    /// Leaves the amounts at 0, so a default object adds nothing to a stat.
    /// </summary>
    public FixAdjustmentParameter()
    {
    }

    public FixAdjustmentParameter(int attackUp, int hpUp, int decreaseDamage)
    {
        AttackUp = attackUp;
        HpUp = hpUp;
        DecreaseDamage = decreaseDamage;
    }

    [JsonProperty("attackUp")]
    public int AttackUp { get; set; }

    [JsonProperty("hpUp")]
    public int HpUp { get; set; }

    [JsonProperty("decreaseDamage")]
    public int DecreaseDamage { get; set; }
}
