using Quillfen.Game.Data.Shop.Product;

namespace Quillfen.Game.Data;

/// <summary>How often the player has exchanged a product, as counted by the server.</summary>
public sealed class UserShopProduct : UserData<int, UserShopProduct>
{
    [JsonProperty("productId")] public int ProductId { get; set; }
    [JsonProperty("exchangedCount")] public int RawExchangeCount { get; set; }

    /// <summary>The count after the product's conditions, which can add the exchanges of related products.</summary>
    public int ExchangedCount
    {
        get
        {
            if (ShopMaster.FindProduct(ProductId) is not { } product)
            {
                return RawExchangeCount;
            }

            return product.Condition.Aggregate(
                RawExchangeCount, (count, condition) => condition?.FixExchangeCount(count, product) ?? count);
        }
    }

    /// <summary>Related exchanges count also for a product that was never exchanged itself.</summary>
    public static int GetExchangedCount(int productId) =>
        (Find(productId) ?? new UserShopProduct { ProductId = productId }).ExchangedCount;

    public static ProductResetType GetResetType(int productId) =>
        ShopMaster.FindProduct(productId)?.ResetType ?? ProductResetType.None;

    public override int GetKey() => ProductId;
}
