/*
 * Runs the quantity dialog of an exchange. InitializationAsync works out the largest quantity,
 * wires the slider and the buttons, and has the view draw the parts that stay fixed; slider
 * changes then redraw the rest. OK leads to BuyProduct, which leaves the request to the subclass
 * and shows the arrival message once it completes. The price and reward shown are the first of
 * their lists, while the largest quantity heeds all currencies.
 */
using Quillfen.Game.Data.Shop.Product;
using Quillfen.Game.UI;

namespace Quillfen.Game.Shop;

/// <summary>Lets the player choose a quantity of a product, exchanges it, and tells what has arrived.</summary>
public abstract class ExchangeConfirmPresenter<TProduct> : Component
    where TProduct : IProduct
{
    [Fill] public StoreConfirmViewBase View { get; set; } = null!;
    [Fill] public Slider Slider { get; set; } = null!;
    [Fill] public LongTapIntervalButton PlusButton { get; set; } = null!;
    [Fill] public LongTapIntervalButton MinusButton { get; set; } = null!;
    [Fill] public Button OKButton { get; set; } = null!;

    /// <summary>Covers the slider and the buttons after the exchange.</summary>
    [Fill] public SceneObject AfterCanvas { get; set; } = null!;
    [Fill] public Text BuyMessage { get; set; } = null!;

    public Task InitializationAsync(TProduct product)
    {
        var (price, unit) = (product.GetCurrency()[0], product.GetReward()[0].Value);
        var held = UserItem.Find(price.ObjectId).Value;
        // The scarcest currency decides: if one allows 5 exchanges and another 3, the slider ends
        // at 3.
        var largest = product.GetCurrency()
            .Min(each => ExchangeCount.GetLargest(product.GetRemainingExchangeCount(), UserItem.Find(each.ObjectId).Value, each.Value));

        AfterCanvas.ActiveSelf = false;
        (Slider.Min, Slider.Max, Slider.Value) = (0, largest, 0);
        Slider.OnValueChangedAsObservable().Subscribe(value => DrawQuantity((int)value)).AddTo(this);
        PlusButton.Steps(Slider, 1).AddTo(this);
        MinusButton.Steps(Slider, -1).AddTo(this);
        OKButton.OnTap(this, () => BuyProduct(product));
        return View.Draw(product, price.Value, held, largest);

        void DrawQuantity(int quantity)
        {
            View.DrawLimitNum(quantity, product, price.Value, unit);
            OKButton.Interactable = quantity != 0;
            // Has to follow DrawLimitNum, which writes its own ConfirmMessage; at zero this text
            // replaces it.
            if (quantity == 0)
            {
                View.ConfirmMessage.Key = largest > 0 ? "UI_EXCHANGE_CHOOSE" : "UI_EXCHANGE_LACK";
            }
        }
    }

    public async Task BuyProduct(TProduct product)
    {
        // Read before the await, so the arrival message counts what was requested even if the
        // slider moves meanwhile.
        var quantity = (int)Slider.Value;
        await Request(product, quantity);
        Audio.PlaySE(SEAddressConstant.Cash);
        AfterCanvas.ActiveSelf = true;
        BuyMessage.Value = DescribeArrival(product.GetReward()[0], quantity);
    }

    /// <summary>Asks the server for the exchange.</summary>
    protected abstract Task Request(TProduct product, int quantity);

    /// <summary>
    /// Only an item's amount is multiplied: 10 per exchange, taken 3 times, reads 30. Other types
    /// keep the text BuyMessage already has.
    /// </summary>
    private string DescribeArrival(Reward reward, int quantity) => reward.Type switch
    {
        ResourceObjectType.HeroCard => GameText.Get("UI_EXCHANGE_HERO", reward.GetName()),
        ResourceObjectType.SidekickCard => GameText.Get("UI_EXCHANGE_SIDEKICK", reward.GetName()),
        ResourceObjectType.Item => GameText.Get("UI_EXCHANGED_FOR_ANY_PRICES", reward.GetName(), reward.Value * quantity),
        _ => BuyMessage.Value,
    };
}
