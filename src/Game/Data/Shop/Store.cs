/*
 * Describes one store of the shop: its period, its display conditions and its products.
 * `ShopMaster.GetStores` lists a store only while `IsActive` holds, which needs both the period
 * and the conditions. The products are then filtered and sorted by their own rules, independently
 * of the store's.
 */
using Quillfen.Game.Shop.Stores.Condition;

namespace Quillfen.Game.Data;

/// <summary>A store where things are exchanged for others.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class Store : ILimitable
{
    private TimeText _startAt;
    private TimeText _endAt;

    /// <summary>
    /// Has to match the store's key in `ShopMaster.Stores`: `FindStore` looks up the key, while
    /// `GetStores` compares this id with the excluded ones.
    /// </summary>
    [JsonProperty("storeId")] public int StoreId { get; set; }
    [JsonProperty("storeName")] public string Name { get; set; } = "";
    [JsonProperty("storeBanner")] public string StoreBannerAddress { get; set; } = "";
    [JsonProperty("sortWeight")] public int SortWeight { get; set; }
    [JsonProperty("storePrefabAddress")] public string StorePrefabAddress { get; set; } = "";
    [JsonProperty("confirmWindowAddress")] public string StoreConfirmWindowAddress { get; set; } = "";
    [JsonProperty("conditions")] public List<StoreDisplayConditionBase?> Conditions { get; set; } = [];
    [JsonProperty("startAt")] public string StartAtStr { get; set; } = "";
    [JsonProperty("endAt")] public string EndAtStr { get; set; } = "";
    [JsonProperty("characters")] public List<ShopCharacter> Characters { get; set; } = [];
    /// <summary>
    /// `ShopMaster.FindProduct` searches these lists across the stores and takes the first match,
    /// so a product id used twice would hide the later product from it.
    /// </summary>
    [JsonProperty("products")] public List<StoreProduct> Products { get; set; } = [];

    public DateTimeOffset? StartAt => _startAt.InJapan(StartAtStr);
    public DateTimeOffset? EndAt => _endAt.InJapan(EndAtStr);

    public bool IsActive() => IsInTerm() && IsClearCondition();

    public bool IsInTerm() => Term.IsOpen(StartAt, EndAt);

    /// <summary>
    /// The conditions are joined by "and". An empty list passes, and a null entry counts as met, so
    /// it can't hide the store.
    /// </summary>
    public bool IsClearCondition() => Conditions.TrueForAll(condition => condition?.IsShowStore() ?? true);

    /// <summary>The products in the order of the store's list, where those that are sold out come last.</summary>
    public List<StoreProduct> GetShownProducts() =>
    [
        .. Products.Where(product => product.IsShowProduct())
            .OrderByDescending(product => product.CanExchange()).ThenBy(product => product.SortWeight).ThenBy(product => product.ProductId),
    ];

    /// <summary>The items that the store takes now.</summary>
    public IEnumerable<int> GetCurrencyItemIds() =>
        Products.Where(product => product.IsInTerm()).Select(product => product.Currency.ObjectId).Distinct();

    public TimeSpan? GetRemainingTime() => Term.GetRemainingTime(EndAt);

    public ShopCharacter? GetCharacter() => Characters.GetRandom();
}
