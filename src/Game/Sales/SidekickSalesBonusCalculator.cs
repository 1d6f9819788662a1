/*
 * Reads a sidekick's bonuses from its master and picks them out by class. The public methods all
 * rest on GetBonuses, which yields an empty sequence for a card without a master, so the getters
 * then return null and the texts are empty.
 */
using Quillfen.Game.Sales.Bonus.Sidekick;

namespace Quillfen.Game.Sales;

/// <summary>Finds and describes the sales bonuses of sidekick cards.</summary>
public sealed class SidekickSalesBonusCalculator
{
    public BaseSidekickSalesBonus? GetBaseBonus(int sidekickCardId) => GetBonuses<BaseSidekickSalesBonus>(sidekickCardId).FirstOrDefault();

    public AdditionalSidekickSalesBonusBase? GetAdditionalBonus(int sidekickCardId) =>
        GetBonuses<AdditionalSidekickSalesBonusBase>(sidekickCardId).FirstOrDefault();

    /// <summary>Empty for a sidekick without a base bonus.</summary>
    public string GetRankBonusText(int sidekickCardId) => GetBaseBonus(sidekickCardId)?.GetDescriptionText() ?? "";

    /// <summary>
    /// Joins the texts of all additional bonuses with no separator, whereas GetAdditionalBonus
    /// takes only the first.
    /// </summary>
    public string GetOtherBonusText(int sidekickCardId) =>
        string.Concat(GetBonuses<AdditionalSidekickSalesBonusBase>(sidekickCardId).Select(bonus => bonus.GetDescriptionText()));

    private static IEnumerable<T> GetBonuses<T>(int sidekickCardId) =>
        SidekickMaster.Find(sidekickCardId)?.SalesBonus.Bonuses.OfType<T>() ?? [];
}
