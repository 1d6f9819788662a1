namespace Quillfen.Game.Data;

/// <summary>The whole shop, which is one object instead of a table of rows.</summary>
public sealed class ShopMaster : MasterData<int, ShopMaster>
{
    static ShopMaster() => MasterDataFileName = "ShopMaster";

    /// <summary>Null before the first load.</summary>
    public static ShopMaster? Instance { get; private set; }

    [JsonProperty("characters")] public List<ShopCharacter> Characters { get; set; } = [];

    /// <summary>By store id.</summary>
    [JsonProperty("stores")] public Dictionary<int, Store> Stores { get; set; } = [];

    public static new void Load(string json) => Instance = DataJson.Read<ShopMaster>(json);

    public static void Reload(string json) => Load(json);

    /// <summary>Returns the single instance; the key is ignored.</summary>
    public static new ShopMaster? Find(int key) => Instance;

    public static new List<ShopMaster>? GetAllValues() => null;

    public static new Dictionary<int, ShopMaster>? GetAllDatas() => null;

    public static Store? FindStore(int storeId) => Instance?.Stores.GetValueOrDefault(storeId);

    /// <summary>The first product of that id in all stores.</summary>
    public static StoreProduct? FindProduct(int productId) => Instance?.Stores.Values
        .SelectMany(store => store.Products)
        .FirstOrDefault(product => product.ProductId == productId);

    /// <summary>The stores that are open for the player now.</summary>
    public static List<Store> GetStores(List<int>? excludedStoreIds = null) =>
    [
        .. (Instance?.Stores.Values ?? Enumerable.Empty<Store>())
            .Where(store => store.IsActive() && excludedStoreIds?.Contains(store.StoreId) != true),
    ];

    public override int GetKey() => 0;

    public ShopCharacter? GetCharacter() => Characters.GetRandom();
}
