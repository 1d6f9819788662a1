namespace Quillfen.Game.Data.Shop.Product.Condition;

/// <summary>
/// Limits growth items to what a character can still use. When several products of a store sell the same item, the
/// needed amount is allocated to them in order of price.
/// </summary>
public abstract class GrowthItemCondition : ConditionBase
{
    [JsonProperty("stockId")] public int TargetStockId { get; set; }

    /// <summary>True allocates to the cheapest product first, false to the most expensive.</summary>
    [JsonProperty("isAscendingOrder")] public bool IsAscendingOrder { get; set; } = true;

    public override int FixExchangeLimitCount(int limit, StoreProduct product)
    {
        var need = GetNeed();
        foreach (var offer in GetOffersOfSameItem(product))
        {
            var exchanged = UserShopProduct.GetExchangedCount(offer.ProductId);
            var rest = ExchangeCount.GetRest(offer.RawExchangeLimit, exchanged);
            if (rest == 0)
            {
                continue;
            }

            if (offer.ProductId == product.ProductId)
            {
                return need < rest ? need + exchanged : product.RawExchangeLimit;
            }

            need = rest == StoreProduct.Infinity ? 0 : Math.Max(need - rest, 0);
        }

        return product.RawExchangeLimit;
    }

    /// <summary>How many items the character can still use.</summary>
    protected abstract int GetNeed();

    private IEnumerable<StoreProduct> GetOffersOfSameItem(StoreProduct product)
    {
        var offers = (ShopMaster.FindStore(product.StoreId)?.Products ?? [])
            .Where(offer => offer.Product.Type == product.Product.Type
                && offer.Product.ObjectId == product.Product.ObjectId);
        var byPrice = IsAscendingOrder
            ? offers.OrderBy(offer => offer.Currency.Value)
            : offers.OrderByDescending(offer => offer.Currency.Value);
        return byPrice.ThenBy(offer => offer.ProductId);
    }
}

/// <summary>Hero pieces, until the hero's fan value is full.</summary>
[JsonConverter(typeof(DefaultJsonConverter))]
public sealed class AggregateHeroFanOnExchangeLimit : GrowthItemCondition
{
    protected override int GetNeed()
    {
        if (ItemMaster.GetHeroPiece(TargetStockId) is not { } piece)
        {
            return 0;
        }

        var pointsPerPiece = piece.GetFanIncreaseValue();
        if (pointsPerPiece == 0)
        {
            return 0;
        }

        var fan = UserHeroCard.FindByStock(TargetStockId)?.Fan ?? 0;
        var missing = CardMaster.MaxFan - (fan + UserItem.Find(piece.ItemId).Value * pointsPerPiece);
        return Math.Max(missing / pointsPerPiece, 0);
    }
}

/// <summary>Sidekick hearts, until the sidekick has reached its last level zone.</summary>
[JsonConverter(typeof(DefaultJsonConverter))]
public sealed class AggregateSidekickLimitBreakOnExchangeLimit : GrowthItemCondition
{
    protected override int GetNeed()
    {
        var zone = UserSidekickCard.FindByStock(TargetStockId)?.LevelZone ?? 1;
        var hearts = ItemMaster.GetSidekickHeart(TargetStockId) is { } heart ? UserItem.Find(heart.ItemId).Value : 0;
        return Math.Max(SidekickMaster.MaxLevelZone - (zone + hearts), 0);
    }
}
