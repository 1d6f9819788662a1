namespace Quillfen.Game.Battle.SkillEffect;

/// <summary>Heals the attacker or its side by a share of the damage dealt.</summary>
public sealed class AbsorbDamage : Damage
{
    protected override void OnHit(int dealt)
    {
        var battle = BattleDataHolder.Instance;
        var properties = (InheritanceProperties)InheritanceProperty!;
        var heal = MathUtility.FloorToIntWithTolerance(properties.HealMult / 100 * dealt);
        foreach (var healed in DecideSkillTarget.CreateTargets(Invoker!, Receiver, properties.Target, isInAuto: false))
        {
            healed.Data.ChangeHp(-heal, Invoker);
            battle.Effects?.PlayEffect(EffectType.Heal, healed.Data);
            battle.Popups?.SetHealPopup(healed.Data, heal);
        }
    }

    public sealed class InheritanceProperties
    {
        [JsonProperty("target")] public Target Target { get; init; }

        /// <summary>The share of the damage in percent.</summary>
        [JsonProperty("healMult")] public float HealMult { get; init; } = 100;
    }
}
