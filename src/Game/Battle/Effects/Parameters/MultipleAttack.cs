using System.Reflection;

namespace Quillfen.Game.Battle.SkillEffect;

/// <summary>Multiplies its holder's attack for a number of skills.</summary>
public class MultipleAttack : MultipleStatus
{
    protected sealed override StatusQuestion Answers => StatusQuestion.Attack;

    protected sealed override bool ElapsesAt(EffectTiming timing) => timing == EffectTiming.BeforeSkill;
}

/// <summary>Grows with its holder's remaining HP, or with its missing HP.</summary>
public sealed class HealthMultipleAttack : MultipleAttack
{
    public override IEnumerable<PropertyInfo> GetPropertyInfos() => KeyedIn(InheritanceProperty);

    protected override float GetMult() =>
        MathUtility.FloorToIntWithTolerance(100 * ((HealthProperties)InheritanceProperty!).GetMult(ReceiverData!));
}

/// <summary>Stronger with each status of its holder.</summary>
public sealed class StatusNumberMultipleAttack : MultipleAttack
{
    public override IEnumerable<PropertyInfo> GetPropertyInfos() => KeyedIn(InheritanceProperty);

    protected override float GetMult()
    {
        var properties = (InheritanceProperties)InheritanceProperty!;
        var type = properties.IsGoodStatus ? StatusType.Buff : StatusType.DeBuff;
        var count = EffectCalculationModel.CalcStatus(Receiver!, type);
        if (properties.LimitStatusNum > 0)
        {
            count = Math.Min(count, properties.LimitStatusNum);
        }

        return 100 + properties.StatusMult * count;
    }

    public sealed class InheritanceProperties
    {
        /// <summary>Percent for each status.</summary>
        [JsonProperty("statusMult")] public float StatusMult { get; init; }

        /// <summary>How many count at most; 0 for all.</summary>
        [JsonProperty("limitStatusNum")] public int LimitStatusNum { get; init; }

        /// <summary>Whether buffs are counted rather than debuffs.</summary>
        [JsonProperty("isGoodStatus")] public bool IsGoodStatus { get; init; }
    }
}

/// <summary>Stronger with the combo.</summary>
public sealed class ComboMultipleAttack : MultipleAttack
{
    public override IEnumerable<PropertyInfo> GetPropertyInfos() => KeyedIn(InheritanceProperty);

    protected override float GetMult()
    {
        var mult = ((InheritanceProperties)InheritanceProperty!).ComboMult;
        return 100 + mult * BattleDataHolder.Instance.GetComboNumber().CurrentValue;
    }

    public sealed class InheritanceProperties
    {
        /// <summary>Percent for each combo.</summary>
        [JsonProperty("comboMult")] public int ComboMult { get; init; }
    }
}

/// <summary>Stronger with the View gauge.</summary>
public sealed class ViewPowerMultipleAttack : MultipleAttack
{
    // Calculated with factors, because percentages would round differently.
    protected override float GetMult()
    {
        var properties = (ViewPowerProperties)InheritanceProperty!;
        return MathUtility.FloorToIntWithTolerance(100 * EffectCalculationModel.CalcViewDamageMult(
            properties.MaxView, properties.MaxMult / 100, properties.MinMult / 100));
    }
}
