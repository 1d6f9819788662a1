namespace Quillfen.Game.Shop.Stores.Condition;

/// <summary>Decides whether a store is listed.</summary>
[JsonObject(MemberSerialization.OptIn)]
[JsonConverter(typeof(StoreDisplayConditionBaseConverter))]
public abstract class StoreDisplayConditionBase
{
    [JsonProperty("class")] public virtual string ClassName { get; set; } = "";

    public virtual bool IsShowStore() => true;
}

public sealed class StoreDisplayConditionBaseConverter() : FamilyConverter<StoreDisplayConditionBase>(Classes)
{
    private static readonly Dictionary<string, Type> Classes = new()
    {
        ["HavingItem"] = typeof(HavingItem),
        ["UseStoreAny"] = typeof(UseStoreAny),
    };
}

[JsonConverter(typeof(DefaultJsonConverter))]
public sealed class HavingItem : StoreDisplayConditionBase
{
    [JsonProperty("itemId")] public int ItemId { get; set; }

    /// <summary>Hide the store only from players who have used the item up; those who never had it still see it.</summary>
    [JsonProperty("checkOnlyUsed")] public bool CheckOnlyUsed { get; set; }

    public override bool IsShowStore()
    {
        var item = UserItem.Find(ItemId);
        return item.Value > 0 || (CheckOnlyUsed && item.IsPlaceholder);
    }
}

/// <summary>Nothing was exchanged in a store yet.</summary>
[JsonConverter(typeof(DefaultJsonConverter))]
public sealed class UseStoreAny : StoreDisplayConditionBase
{
    [JsonProperty("storeId")] public int StoreId { get; set; }

    public override bool IsShowStore() =>
        ShopMaster.FindStore(StoreId) is { } store
        && store.Products.TrueForAll(product => UserShopProduct.Find(product.ProductId) is not { ExchangedCount: > 0 });
}
