namespace Quillfen.Game.Data;

/// <summary>What a purchase brought and what it cost, each with the amounts held before and after.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class BuyResult
{
    [JsonProperty("rewardInfo")]
    public ProductInformation? ProductInfo { get; private set; }

    [JsonProperty("currencyInfo")]
    public CurrencyInformation? CurrencyInfo { get; private set; }

    [JsonObject(MemberSerialization.OptIn)]
    public sealed class ProductInformation
    {
        [JsonProperty("reward")]
        public Reward? Product { get; private set; }

        [JsonProperty("before")]
        public int BeforeHasValue { get; private set; }

        [JsonProperty("after")]
        public int AfterHasValue { get; private set; }
    }

    [JsonObject(MemberSerialization.OptIn)]
    public sealed class CurrencyInformation
    {
        [JsonProperty("currency")]
        public Currency? Currency { get; private set; }

        [JsonProperty("before")]
        public int BeforeHasValue { get; private set; }

        [JsonProperty("after")]
        public int AfterHasValue { get; private set; }
    }
}

/// <summary>Buys and exchanges. Null when the player cancels.</summary>
public static class ShopAPIConnector
{
    public static Task<BuyResult?> BuyProduct(int productId, int quantity) =>
        Buy("/api/shop/product/buy", new() { ["productId"] = productId, ["quantity"] = quantity });

    public static Task<BuyResult?> ExchangeItemForGeneralCurrency(IReadOnlyDictionary<UserItem, int> useItems) =>
        Buy("/api/shop/exchange/gc", new() { ["items"] = UseItem.ConvertSelectItemToJson(useItems) });

    private static async Task<BuyResult?> Buy(string path, JObject parameters)
    {
        var request = APIServerConnector.Post(path, parameters);
        return await request.IsAccepted() ? DataJson.Convert<BuyResult>(request.Need("buyResult")) : null;
    }
}
