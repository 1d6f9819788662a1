/*
 * Describes a row of the office store and answers how it stands for the player now. Three separate
 * checks do this: the term decides whether it is shown, the conditions whether it is unlocked, and
 * the remaining count whether an exchange is left. The count sets the row's limit against the
 * exchanges recorded in UserOfficeProduct, so the answer changes with that data although the row
 * does not.
 */
using Quillfen.Game.Data.Shop.Product;
using Quillfen.Game.Data.Shop.Product.Condition;

namespace Quillfen.Game.Data;

public enum OfficeProductType
{
    /// <summary>
    /// A row whose JSON has no type gets this value, and the factory then returns null for it.
    /// </summary>
    None = 0,
    Extension = 1,
    NormalItem = 2,
    BgmItem = 3,
    WallpaperItem = 4,
}

/// <summary>A product of the office store. Unmet conditions lock it but don't hide it.</summary>
public sealed class OfficeProductMaster : MasterData<int, OfficeProductMaster>, ILimitable
{
    /// <summary>The remaining count of a product without a limit.</summary>
    public const int Infinity = StoreProduct.Infinity;

    private TimeText _startAt;
    private TimeText _endAt;

    static OfficeProductMaster() => MasterDataFileName = "OfficeProductMaster";

    [JsonProperty("officeProductId")] public int OfficeProductId { get; set; }
    [JsonProperty("productName")] public string ProductName { get; set; } = "";
    [JsonProperty("bannerDescription")] public string BannerDescription { get; set; } = "";
    [JsonProperty("productDescription")] public string ProductDescription { get; set; } = "";
    [JsonProperty("sortWeight")] public int SortWeight { get; set; }
    [JsonProperty("productType")] public OfficeProductType ProductType { get; set; }
    [JsonProperty("rewards")] public List<Reward> Rewards { get; set; } = [];
    [JsonProperty("currencies")] public List<Currency> Currency { get; set; } = [];
    [JsonProperty("extensions")] public List<Extension> Extensions { get; set; } = [];

    /// <summary>0 for any number of exchanges.</summary>
    [JsonProperty("exchangeLimit")] public int RawExchangeLimit { get; set; }

    [JsonProperty("startAt")] public string StartAtStr { get; set; } = "";
    [JsonProperty("endAt")] public string EndAtStr { get; set; } = "";
    [JsonProperty("resetType")] public ProductResetType ResetType { get; set; }
    [JsonProperty("resetDetail")] public JObject? ResetDetail { get; set; }
    [JsonProperty("condition")] public List<ConditionBase?> Condition { get; set; } = [];

    public DateTimeOffset? StartAt => _startAt.InJapan(StartAtStr);
    public DateTimeOffset? EndAt => _endAt.InJapan(EndAtStr);
    public int ExchangeLimit => RawExchangeLimit;

    public override int GetKey() => OfficeProductId;

    public bool IsInTerm() => Term.IsOpen(StartAt, EndAt);

    public TimeSpan? GetRemainingTime() => Term.GetRemainingTime(EndAt);

    public bool IsShowProduct() => IsInTerm();

    /// <summary>
    /// A null entry counts as met, and so does an empty list, because TrueForAll is true when there
    /// is nothing to test.
    /// </summary>
    public bool IsClearCondition() => Condition.TrueForAll(condition => condition?.IsShowStore() ?? true);

    /// <summary>All conditions as text, met or not.</summary>
    public string GetNeedConditionText() => string.Concat(Condition.Select(condition => condition?.GetConditionText()));

    /// <summary>
    /// Looks at the count alone. Term, conditions and price are not tested here, so a caller that
    /// depends on them has to ask for each.
    /// </summary>
    public bool CanExchange() => GetRemainingExchangeCount() != 0;

    public int GetRawRemainingExchangeCount() => GetRemainingExchangeCount();

    /// <summary>
    /// A product without an exchange record counts as exchanged 0 times, so its whole limit is
    /// still open.
    /// </summary>
    public int GetRemainingExchangeCount() =>
        ExchangeCount.GetRest(RawExchangeLimit, UserOfficeProduct.GetExchangedCount(OfficeProductId));
}
