namespace Quillfen.Game.Battle.SkillEffect;

/// <summary>Damage that is up to doubled, depending on the battle's state when it arrives.</summary>
public abstract class PoweredDamage : Damage
{
    private float? _powerMult;

    protected sealed override float GetPowerMult() => _powerMult ??= CalcPowerMult();

    protected abstract float CalcPowerMult();
}

/// <summary>Stronger with each status of the target.</summary>
public sealed class StatusNumDamage : PoweredDamage
{
    protected override float CalcPowerMult()
    {
        var properties = (InheritanceProperties)InheritanceProperty!;
        return EffectCalculationModel.StatusNumDamageMult(Receiver!, properties.IsGoodStatus, properties.StatusMult);
    }

    public sealed class InheritanceProperties
    {
        /// <summary>Percent for each status.</summary>
        [JsonProperty("statusMult")] public float StatusMult { get; init; }

        /// <summary>Whether buffs are counted rather than debuffs.</summary>
        [JsonProperty("isGoodStatus")] public bool IsGoodStatus { get; init; }
    }
}

/// <summary>Grows with the attacker's remaining HP, or with its missing HP.</summary>
public sealed class HealthDamage : PoweredDamage
{
    protected override float CalcPowerMult() => EffectCalculationModel.HealthDamageMult(
        Invoker!.Data, ((InheritanceProperties)InheritanceProperty!).EvaluationIsMax);

    public sealed class InheritanceProperties
    {
        [JsonProperty("evaluationIsMax")] public bool EvaluationIsMax { get; init; }
    }
}

/// <summary>Stronger with the combo.</summary>
public sealed class ComboDamage : PoweredDamage
{
    protected override float CalcPowerMult() => EffectCalculationModel.ComboDamageMult(
        ((InheritanceProperties)InheritanceProperty!).ComboMult,
        BattleDataHolder.Instance.GetComboNumber().CurrentValue);

    public sealed class InheritanceProperties
    {
        /// <summary>Percent for each combo.</summary>
        [JsonProperty("combpMult")] public float ComboMult { get; init; }
    }
}

/// <summary>Stronger with the View gauge.</summary>
public sealed class NowViewDamage : PoweredDamage
{
    protected override float CalcPowerMult() =>
        EffectCalculationModel.CalcViewDamageMult(((InheritanceProperties)InheritanceProperty!).ViewMult);

    public sealed class InheritanceProperties
    {
        /// <summary>Percent for a full gauge.</summary>
        [JsonProperty("viewMult")] public float ViewMult { get; init; }
    }
}
