/*
 * Posts a purchase or an exchange and returns the server's result. Both public methods go through
 * Buy, so a new endpoint used with it must also answer with a buyResult entry.
 */
namespace Quillfen.Game.Data;

/// <summary>Buys and exchanges.</summary>
public static class ShopAPIConnector
{
    public static Task<BuyResult> BuyProduct(int productId, int quantity) =>
        Buy("/api/shop/product/buy", new() { ["productId"] = productId, ["quantity"] = quantity });

    public static Task<BuyResult> ExchangeItemForGeneralCurrency(IReadOnlyDictionary<UserItem, int> useItems) =>
        Buy("/api/shop/exchange/gc", new() { ["items"] = UseItem.ConvertSelectItemToJson(useItems) });

    private static async Task<BuyResult> Buy(string path, JObject parameters)
    {
        var request = await APIServerConnector.Post(path, parameters).Send();
        return DataJson.Convert<BuyResult>(request.Need("buyResult"))!;
    }
}
