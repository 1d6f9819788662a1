namespace Quillfen.Game.Data.Shop.Product;

internal static class ExchangeCount
{
    /// <summary>Exchanges left: never below 0, and unlimited only when the limit is 0.</summary>
    public static int GetRest(int limit, int exchanged) =>
        limit == 0 ? StoreProduct.Infinity : Math.Max(0, limit - exchanged);

    /// <summary>The most exchanges that both the limit and the held currency allow. Nothing is given for no price.</summary>
    public static int GetLargest(int rest, int held, int price)
    {
        var affordable = price == 0 ? 0 : held / price;
        return rest == StoreProduct.Infinity ? affordable : Math.Min(rest, affordable);
    }
}
