using Quillfen.Game.Data.Shop.Product;

namespace Quillfen.Game.Shop;

/// <summary>The row of a product that can still be exchanged was tapped.</summary>
public sealed record ProductSelectMessage(StoreProduct Product);

/// <summary>A product's row in a store. The list reuses it for other products.</summary>
public abstract class ProductBannerBase : Component
{
    [Fill] public Button Button { get; set; } = null!;
    [Fill] public Text ProductName { get; set; } = null!;

    /// <summary>The count with its caption; hidden where what the player owns already leaves nothing to count.</summary>
    [Fill] public SceneObject LimitArea { get; set; } = null!;
    [Fill] public Text LimitNum { get; set; } = null!;

    /// <summary>Covers a product that is sold out.</summary>
    [Fill] public SceneObject BlackOut { get; set; } = null!;

    public StoreProduct Product { get; private set; } = null!;

    /// <summary>A count out of the product's limit, with the period after which it is restocked.</summary>
    public static string GetLimitText(IProduct product, int count) => product.GetRemainingExchangeCount() == StoreProduct.Infinity
        ? "∞"
        : $"{count}/{product.GetExchangeLimit()}{GetPeriodText(product.GetResetType())}";

    public Task DrawBanner(StoreProduct product)
    {
        Product = product;
        LimitNum.Value = GetLimitText(product, UserShopProduct.GetExchangedCount(product.ProductId));
        LimitArea.ActiveSelf = product.CanExchange() || product.ExchangeLimit > 0;
        BlackOut.ActiveSelf = !product.CanExchange();
        return DrawOffer(product.Product, product.Currency);
    }

    /// <summary>Draws what one exchange gives and takes.</summary>
    protected abstract Task DrawOffer(Reward reward, Currency price);

    protected override void OnCreated() => Button.OnTap(this, Select);

    private static string GetPeriodText(ProductResetType period) => period switch
    {
        ProductResetType.Daily => GameText.Get("UI_PRODUCT_DAILY"),
        ProductResetType.Weekly => GameText.Get("UI_PRODUCT_WEEKLY"),
        ProductResetType.Monthly => GameText.Get("UI_PRODUCT_MONTHLY"),
        _ => "",
    };

    private void Select()
    {
        if (!BlackOut.ActiveSelf)
        {
            Messenger.Publish(new ProductSelectMessage(Product));
        }
    }
}
