using Quillfen.Game.Data.Shop.Product.Condition;

namespace Quillfen.Game.Data.Shop.Product;

/// <summary>A store product: what the player gets, what it costs and how often it can be exchanged.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class StoreProduct : IProduct, ILimitable
{
    /// <summary>The remaining count of a product without a limit.</summary>
    public const int Infinity = -1;

    private TimeText _startAt;
    private TimeText _endAt;

    [JsonProperty("productId")] public int ProductId { get; set; }
    [JsonProperty("storeId")] public int StoreId { get; set; }
    [JsonProperty("sortWeight")] public int SortWeight { get; set; }
    [JsonProperty("product")] public Reward Product { get; set; } = new();
    [JsonProperty("currency")] public Currency Currency { get; set; } = new();

    /// <summary>0 for any number of exchanges.</summary>
    [JsonProperty("exchangeLimit")] public int RawExchangeLimit { get; set; }

    [JsonProperty("startAt")] public string StartAtStr { get; set; } = "";
    [JsonProperty("endAt")] public string EndAtStr { get; set; } = "";
    [JsonProperty("resetType")] public ProductResetType ResetType { get; set; }
    [JsonProperty("resetDetail")] public JObject? ResetDetail { get; set; }
    [JsonProperty("condition")] public List<ConditionBase?> Condition { get; set; } = [];

    public DateTimeOffset? StartAt => _startAt.InJapan(StartAtStr);
    public DateTimeOffset? EndAt => _endAt.InJapan(EndAtStr);

    /// <summary>The limit after the conditions, which can lower it to what the player still has use for.</summary>
    public int ExchangeLimit => Condition.Aggregate(
        RawExchangeLimit, (limit, condition) => condition?.FixExchangeLimitCount(limit, this) ?? limit);

    public bool IsInTerm() => Term.IsOpen(StartAt, EndAt);

    public TimeSpan? GetRemainingTime() => Term.GetRemainingTime(EndAt);

    public bool IsShowProduct() => IsInTerm() && Condition.TrueForAll(condition => condition?.IsShowStore() ?? true);

    public bool CanExchange() => GetRemainingExchangeCount() != 0;

    /// <summary>The exchanges left under the raw limit, ignoring the conditions.</summary>
    public int GetRawRemainingExchangeCount() =>
        ExchangeCount.GetRest(RawExchangeLimit, UserShopProduct.GetExchangedCount(ProductId));

    public int GetRemainingExchangeCount()
    {
        var rawRest = GetRawRemainingExchangeCount();
        return rawRest is Infinity or 0
            ? rawRest
            : Math.Max(0, ExchangeLimit - UserShopProduct.GetExchangedCount(ProductId));
    }

    public List<Reward> GetReward() => [Product];

    public List<Currency> GetCurrency() => [Currency];

    public int GetExchangeLimit() => ExchangeLimit;

    public ProductResetType GetResetType() => ResetType;
}
