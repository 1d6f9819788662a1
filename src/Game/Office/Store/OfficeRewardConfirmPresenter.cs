/*
 * Sends the purchase of a reward in the chosen quantity, as the base class's request step.
 */
using Quillfen.Game.Shop;

namespace Quillfen.Game.Office.OfficeStore;

public sealed class OfficeRewardConfirmPresenter : ExchangeConfirmPresenter<OfficeReward>
{
    protected override Task Request(OfficeReward product, int quantity) =>
        OfficeAPIConnector.BuyProduct(product.ProductId, quantity).EndWith(this);
}
