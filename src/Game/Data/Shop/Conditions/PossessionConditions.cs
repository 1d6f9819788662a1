/*
 * Adjusts a shop product's numbers by what the player has already got.
 * `UserShopProduct.ExchangedCount` and `StoreProduct.ExchangeLimit` pass a value through the
 * product's conditions in list order, so each override receives the result of the one before.
 */
namespace Quillfen.Game.Data.Shop.Product.Condition;

/// <summary>Exchanges of related products count as this product's own.</summary>
[JsonConverter(typeof(DefaultJsonConverter))]
public sealed class AggregateRelationProductExchangeCount : ConditionBase
{
    [JsonProperty("relationProductIds")] public List<int> RelationProductIds { get; set; } = [];

    /// <summary>
    /// Sums raw counts, so the related products' own conditions don't run and two products that
    /// name each other can't recurse. With a count of 1 and related counts of 2 and none, the
    /// result is 3.
    /// </summary>
    public override int FixExchangeCount(int count, StoreProduct product) =>
        count + RelationProductIds.Sum(id => UserShopProduct.Find(id)?.RawExchangeCount ?? 0);
}

/// <summary>A card that the player owns can't be bought again.</summary>
[JsonConverter(typeof(DefaultJsonConverter))]
public sealed class AggregateHavingCardOnExchangeLimit : ConditionBase
{
    [JsonProperty("stockId")] public int StockId { get; set; }
    [JsonProperty("cardType")] public ResourceObjectType CardType { get; set; }

    /// <summary>
    /// A limit equal to the exchanged count leaves nothing: after 2 exchanges it is 2, and 2 - 2 =
    /// 0.
    /// </summary>
    public override int FixExchangeLimitCount(int limit, StoreProduct product) =>
        IsOwned() ? UserShopProduct.GetExchangedCount(product.ProductId) : limit;

    private bool IsOwned() => CardType switch
    {
        ResourceObjectType.HeroCard => UserHeroCard.HasCardByStock(StockId),
        ResourceObjectType.SidekickCard => UserSidekickCard.HasCardByStock(StockId),
        _ => false,
    };
}

/// <summary>Items that the player holds count against the limit.</summary>
[JsonConverter(typeof(DefaultJsonConverter))]
public sealed class AggregateHavingItemOnExchangeLimit : ConditionBase
{
    [JsonProperty("itemId")] public int ItemId { get; set; }

    /// <summary>
    /// The exchanged count is added because the caller subtracts it again, leaving the limit less
    /// the held items. With limit 5, 2 exchanged and 3 held this gives 4, so 4 - 2 = 2 remain.
    /// </summary>
    public override int FixExchangeLimitCount(int limit, StoreProduct product) =>
        UserItem.Find(ItemId).Value is var held and not 0
            ? limit + UserShopProduct.GetExchangedCount(product.ProductId) - held
            : limit;
}
