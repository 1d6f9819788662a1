namespace Quillfen.Game.Data.Shop.Product;

internal static class ExchangeCount
{
    /// <summary>Exchanges left: never below 0, and unlimited only when the limit is 0.</summary>
    public static int GetRest(int limit, int exchanged) =>
        limit == 0 ? StoreProduct.Infinity : Math.Max(0, limit - exchanged);
}
