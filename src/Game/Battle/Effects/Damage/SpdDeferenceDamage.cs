namespace Quillfen.Game.Battle.SkillEffect;

/// <summary>Stronger with the difference in speed, whoever is faster.</summary>
public sealed class SpdDeferenceDamage : Damage
{
    int? invokerSpd;

    protected override float GetPowerMult()
    {
        invokerSpd ??= Invoker!.Data.GetModifiedAgi();
        return EffectCalculationModel.SpdDeferenceDamageMult(
            ((SpdDeferenceDamageProperties)InheritanceProperty!).SpdMult,
            invokerSpd.Value,
            ReceiverData!.GetModifiedAgi());
    }

    public sealed class SpdDeferenceDamageProperties
    {
        /// <summary>Percent for every five points of difference.</summary>
        [JsonProperty("spdMult")] public float SpdMult { get; init; }
    }
}
