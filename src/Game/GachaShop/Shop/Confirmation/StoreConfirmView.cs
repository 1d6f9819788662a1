/*
 * Shows the confirmation of an ordinary store product. Draw sets the numbers that stay fixed while
 * the dialog is open, then hands over to DrawBoard for the name, description and icons.
 * DrawLimitNum runs again for each chosen quantity and touches only the texts that depend on it.
 */
using Quillfen.Game.Data.Shop.Product;
using Quillfen.Game.UI;

namespace Quillfen.Game.Shop;

public sealed class StoreConfirmView : StoreConfirmViewBase
{
    [Fill] public RewardIcon ProductIcon { get; set; } = null!;
    [Fill] public Text ProductName { get; set; } = null!;

    /// <summary>Keeps the template's text for a card, which has no description.</summary>
    [Fill] public Text Description { get; set; } = null!;
    [Fill] public List<Image> PriceIcons { get; set; } = [];
    [Fill] public Text CurrencyPriceValue { get; set; } = null!;
    [Fill] public Text HavePriceValue { get; set; } = null!;
    [Fill] public Text NowNum { get; set; } = null!;
    [Fill] public Text MaxNum { get; set; } = null!;
    [Fill] public Text NowSelectCurrencyValue { get; set; } = null!;

    public override Task Draw(IProduct product, int priceValue, int havingCurrencyNum, int limitValue)
    {
        CurrencyPriceValue.SetNumber(priceValue);
        HavePriceValue.SetNumber(havingCurrencyNum);
        MaxNum.SetNumber(limitValue);
        return DrawBoard(product);
    }

    public override Task DrawBoard(IProduct product)
    {
        var (reward, currencyIcon) = (product.GetReward()[0], product.GetCurrency()[0].GetIconFilename());
        ProductName.Value = reward.GetName();
        if (reward.Type == ResourceObjectType.Item)
        {
            Description.Value = ItemMaster.Find(reward.ObjectId)?.Description ?? "";
        }

        // All the price icons get the first currency's picture. The task completes when these and
        // the product's icon are done.
        return Task.WhenAll(PriceIcons.Select(icon => UniUtility.SetFigure(icon, currencyIcon, this))
            .Append(ProductIcon.Draw(reward.GetIconFilename(), reward.Value)));
    }

    public override void DrawLimitNum(int nowValue, IProduct product, int priceValue, int unitValue)
    {
        NowNum.SetNumber(nowValue);
        // With a price of 50 and 10 items per exchange, a quantity of 3 shows a cost of 150, and
        // the message is given 30 items.
        NowSelectCurrencyValue.SetNumber(nowValue * priceValue);
        ConfirmMessage.Value = CreateConfirmMessage(product.GetReward()[0].GetName(), nowValue * unitValue, product);
    }
}
