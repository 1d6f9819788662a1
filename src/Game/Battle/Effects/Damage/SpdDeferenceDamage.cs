namespace Quillfen.Game.Battle.SkillEffect;

/// <summary>Stronger with the difference in speed, whoever is faster.</summary>
public sealed class SpdDeferenceDamage : Damage
{
    private int? _invokerSpd;

    protected override float GetPowerMult()
    {
        _invokerSpd ??= Invoker!.Data.GetModifiedAgi();
        return EffectCalculationModel.SpdDeferenceDamageMult(
            ((SpdDeferenceDamageProperties)InheritanceProperty!).SpdMult,
            _invokerSpd.Value,
            ReceiverData!.GetModifiedAgi());
    }

    public sealed class SpdDeferenceDamageProperties
    {
        /// <summary>Percent for every five points of difference.</summary>
        [JsonProperty("spdMult")] public float SpdMult { get; init; }
    }
}
