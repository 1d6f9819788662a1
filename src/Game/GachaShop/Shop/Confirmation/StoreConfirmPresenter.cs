/*
 * Sends a store product's exchange to the shop API by product ID and quantity.
 */
namespace Quillfen.Game.Shop;

public sealed class StoreConfirmPresenter : ExchangeConfirmPresenter<StoreProduct>
{
    protected override Task Request(StoreProduct product, int quantity) =>
        ShopAPIConnector.BuyProduct(product.ProductId, quantity).EndWith(this);
}
