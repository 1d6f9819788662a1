namespace Quillfen.Game.Battle.SkillEffect;

/// <summary>The parameters of effects whose strength lies between two values by HP.</summary>
public sealed class HealthProperties
{
    /// <summary>True: strongest at full HP. False: strongest at 0 HP.</summary>
    [JsonProperty("EvaluationIsMax")] public bool IsMax { get; init; }

    [JsonProperty("MaxMult")] public float MaxMult { get; init; } = 2;

    [JsonProperty("MinMult")] public float MinMult { get; init; } = 1;

    public float GetMult(BattleCharacterData combatant) =>
        EffectCalculationModel.HealthMult(combatant, IsMax, MinMult, MaxMult);
}

/// <summary>The parameters of effects whose strength in percent lies between two values by the View gauge.</summary>
public sealed class ViewPowerProperties
{
    [JsonProperty("minMult")] public float MinMult { get; init; }

    [JsonProperty("maxMult")] public float MaxMult { get; init; }

    /// <summary>The View at which the effect is strongest; with 0 it always is.</summary>
    [JsonProperty("maxView")] public int MaxView { get; init; }

    /// <summary>The View above which a defence effect starts to grow.</summary>
    [JsonProperty("minView")] public int MinView { get; init; }

    public float GetAttackMult() => EffectCalculationModel.CalcViewDamageMult(MaxView, MaxMult, MinMult);

    public float GetDefenceMult() => EffectCalculationModel.CalcViewDefenceMult(MaxView, MinView, MaxMult, MinMult);
}
