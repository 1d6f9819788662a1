namespace Quillfen.Game.Sales;

/// <summary>The bonuses of a job as the screens show them.</summary>
public sealed class SalesBonusSummary(IEnumerable<SalesBonusBase?> bonuses)
{
    public List<SalesBonusBase> Bonuses { get; } = [.. bonuses.OfType<SalesBonusBase>()];

    public int GetTotalUpwardRate(List<UserHeroCard> heroes) => Bonuses.Sum(bonus => bonus.GetValue(heroes).UpwardRate);
}
