using Quillfen.Game.Sales.Bonus.Sidekick;

namespace Quillfen.Game.Sales;

/// <summary>Finds and describes the sales bonuses of sidekick cards.</summary>
public sealed class SidekickSalesBonusCalculator : ISidekickSalesBonus
{
    public const string BASE_BONUS_TEXT_KEY = "SALES_SIDEKICK_BONUS_BASE";
    public const string ADD_DROP_BONUS_TEXT_KEY = "SALES_SIDEKICK_BONUS_ADDDROP";
    public const string SPECIFIED_BONUS_TEXT_KEY = "SALES_SIDEKICK_BONUS_SPECIFIED";

    public string GetBonusText(List<int> sidekickCardIds, int salesId) =>
        CreateBonusText([.. sidekickCardIds.SelectMany(GetBonuses<SidekickSalesBonusBase>)], salesId);

    public string? GetIconAddress(int cardId, int salesId) => GetBonuses<SidekickSalesBonusBase>(cardId)
        .FirstOrDefault(bonus => bonus.IsTargetSales(salesId) && !string.IsNullOrEmpty(bonus.IconResourceName))?.IconResourceName;

    /// <summary>The rise of the job's rewards, even when it is 0, and then the chance of each extra item.</summary>
    public string CreateBonusText(List<SidekickSalesBonusBase> bonuses, int salesId)
    {
        var rise = bonuses.Where(bonus => bonus.IsTargetSales(salesId)).Sum(bonus => bonus.GetAddBonusValue());
        var drops = CreateAddDropItemDict(bonuses, salesId)
            .Select(drop => GameText.Get(ADD_DROP_BONUS_TEXT_KEY, ItemMaster.Find(drop.Key)?.Name ?? "", drop.Value));
        return GameText.Get(BASE_BONUS_TEXT_KEY, rise) + string.Concat(drops);
    }

    /// <summary>The summed chance in percent by item id, in the order in which the items first occur.</summary>
    public OrderedDictionary<int, float> CreateAddDropItemDict(List<SidekickSalesBonusBase> bonuses, int salesId) => new(bonuses
        .Where(bonus => bonus.IsTargetSales(salesId)).Select(bonus => bonus.GetAddDrop()).OfType<AddDropItem>()
        .GroupBy(drop => drop.ItemId, (item, drops) => KeyValuePair.Create(item, drops.Sum(drop => drop.BaseProb))));

    public BaseSidekickSalesBonus? GetBaseBonus(int sidekickCardId) => GetBonuses<BaseSidekickSalesBonus>(sidekickCardId).FirstOrDefault();

    public AdditionalSidekickSalesBonusBase? GetAdditionalBonus(int sidekickCardId) =>
        GetBonuses<AdditionalSidekickSalesBonusBase>(sidekickCardId).FirstOrDefault();

    /// <summary>Empty for a sidekick without a base bonus.</summary>
    public string GetRankBonusText(int sidekickCardId) => GetBaseBonus(sidekickCardId)?.GetDescriptionText() ?? "";

    public string GetOtherBonusText(int sidekickCardId) =>
        string.Concat(GetBonuses<AdditionalSidekickSalesBonusBase>(sidekickCardId).Select(bonus => bonus.GetDescriptionText()));

    private static IEnumerable<T> GetBonuses<T>(int sidekickCardId) =>
        SidekickMaster.Find(sidekickCardId)?.SalesBonus.Bonuses.OfType<T>() ?? [];
}
