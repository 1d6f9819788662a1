/*
 * Turns a store row into a display snapshot. The row's type picks the class to create, rewards are
 * set just for the kinds that derive from OfficeReward, and one shared step copies the rest. The
 * remaining count, lock state and condition text are worked out at that moment, so a new snapshot
 * is needed to show them after an exchange.
 */
namespace Quillfen.Game.Office;

public static class OfficeProductFactory
{
    /// <summary>The product as it stands for the player now; null for a row of an unknown type.</summary>
    public static OfficeProduct? CreateOfficeProduct(OfficeProductMaster master) => master.ProductType switch
    {
        OfficeProductType.Extension => Describe(new OfficeExtension(), master),
        OfficeProductType.NormalItem => Describe(new OfficeReward { Rewards = master.Rewards }, master),
        OfficeProductType.BgmItem => Describe(new OfficeBgmReward { Rewards = master.Rewards }, master),
        OfficeProductType.WallpaperItem => Describe(new OfficeBackGroundReward { Rewards = master.Rewards }, master),
        _ => null,
    };

    /// <summary>
    /// Fills the instance it is given and returns that same one, so the subclass chosen by the
    /// caller is kept.
    /// </summary>
    private static OfficeProduct Describe(OfficeProduct product, OfficeProductMaster master)
    {
        product.Title = master.ProductName;
        product.BannerDescription = master.BannerDescription;
        product.Description = master.ProductDescription;
        product.ProductId = master.OfficeProductId;
        product.SortWeight = master.SortWeight;
        // The list is shared with the row, not copied: changing it here would change the row too.
        product.Currency = master.Currency;
        product.OfficeProductType = master.ProductType;
        product.ExchangeLimit = master.ExchangeLimit;
        product.RemainExchangeCount = master.GetRemainingExchangeCount();
        product.ResetType = master.ResetType;
        product.CanExchange = master.CanExchange();
        product.IsClearCondition = master.IsClearCondition();
        product.ConditionText = master.GetNeedConditionText();
        return product;
    }
}
