namespace Quillfen.Game.Character;

/// <summary>What a hero's skill changes in a sales job.</summary>
public class SalesSkillEffect
{
    /// <summary>Whether the hero counts for every bonus, whatever its conditions.</summary>
    public virtual bool IsSalesBonusCheat() => false;

    /// <summary>How many more heroes it counts as.</summary>
    public virtual int GetIncreaseSalesBonusCount() => 0;
}

public sealed class SalesBonusCheat(EffectsClassJsonBase effect) : SalesSkillEffect
{
    private readonly bool _isSalesBonusCheat = (bool?)effect.Parameter?["isCheat"] ?? false;
    private readonly int _salesBonusIncreaseCount = (int?)effect.Parameter?["value"] ?? 0;

    public override bool IsSalesBonusCheat() => _isSalesBonusCheat;

    public override int GetIncreaseSalesBonusCount() => _salesBonusIncreaseCount;
}

public static class SalesSkillEffectBaseFactory
{
    /// <summary>None for an effect that changes no sales job.</summary>
    public static SalesSkillEffect? CreateSalesSkillEffect(EffectsClassJsonBase effect) =>
        effect.ClassName == nameof(SalesBonusCheat) ? new SalesBonusCheat(effect) : null;
}
