namespace Quillfen.Game.Battle.SkillEffect;

/// <summary>Among instances of the same status only the strongest counts.</summary>
public sealed class HighestMultipleAttack : MultipleAttack
{
    protected override bool IsCounted() => HighestOnly.IsCounted(this, static status => status.GetMult());
}

/// <summary>Among instances of the same status only the largest counts, or only the smallest.</summary>
public sealed class HighestMultipleDefence : MultipleDefence
{
    protected override bool IsCounted()
    {
        var isBig = ((InheritanceProperties)InheritanceProperty!).IsBig;
        return HighestOnly.IsCounted(this, static status => status.GetMult(), isBig);
    }

    public sealed class InheritanceProperties
    {
        [JsonProperty("isBig")] public bool IsBig { get; init; } = true;
    }
}

/// <summary>Stronger with the View gauge. Among instances of the same status only the strongest counts.</summary>
public sealed class HighestViewPowerMultipleAttack : MultipleAttack
{
    protected override float GetMult() => ((ViewPowerProperties)InheritanceProperty!).GetAttackMult();

    protected override bool IsCounted() => HighestOnly.IsCounted(this, static status => status.GetMult());
}

/// <summary>Changes with the View gauge. Among instances of the same status only the largest counts.</summary>
public sealed class HighestViewPowerMultipleDefence : MultipleDefence
{
    protected override float GetMult() => ((ViewPowerProperties)InheritanceProperty!).GetDefenceMult();

    protected override bool IsCounted() => HighestOnly.IsCounted(this, static status => status.GetMult());
}

/// <summary>Stronger with the combo. Within one group only the strongest counts.</summary>
public sealed class HighestComboMultipleAttack : MultipleAttack
{
    private InheritanceProperties Prop => (InheritanceProperties)InheritanceProperty!;

    // An instance whose triggers fail still competes, with the neutral value of 100.
    protected override float GetMult() => CheckTrigger() ? Prop.GetMult() : 100;

    protected override bool IsCounted() => HighestOnly.IsCounted(
        this,
        static status => status.GetMult(),
        isBig: true,
        isRival: static (status, other) => other.Prop.Target == status.Prop.Target);

    public sealed class InheritanceProperties
    {
        /// <summary>The group.</summary>
        [JsonProperty("target")] public int Target { get; init; }

        [JsonProperty("minMult")] public float MinMult { get; init; }

        [JsonProperty("maxMult")] public float MaxMult { get; init; }

        /// <summary>The combo at which the effect is strongest; with 0 it always is.</summary>
        [JsonProperty("maxCombo")] public int MaxCombo { get; init; }

        public float GetMult() => EffectCalculationModel.Lerp(
            BattleDataHolder.Instance.GetComboNumber().CurrentValue, 0, MaxCombo, MinMult, MaxMult);
    }
}
