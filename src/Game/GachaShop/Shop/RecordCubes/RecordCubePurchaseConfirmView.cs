/*
 * Shows the confirmation for trading a character's item for record cubes. Draw sets the limit and
 * the held amount, then leaves names, description and icons to DrawBoard. DrawLimitNum follows the
 * slider and puts both sides' totals into one message.
 */
using Quillfen.Game.Data.Shop.Product;
using Quillfen.Game.UI;

namespace Quillfen.Game.Shop;

public sealed class RecordCubePurchaseConfirmView : StoreConfirmViewBase
{
    [Fill] public RewardIcon ProductIcon { get; set; } = null!;
    [Fill] public Text ProductName { get; set; } = null!;
    [Fill] public Text Description { get; set; } = null!;
    [Fill] public Text LimitText { get; set; } = null!;
    [Fill] public Image CurrencyImage { get; set; } = null!;
    [Fill] public Text CurrencyName { get; set; } = null!;
    [Fill] public Text CurrencyHaveValue { get; set; } = null!;

    /// <summary>The number of exchanges, not of items.</summary>
    [Fill] public Text CurrencyUseValue { get; set; } = null!;
    [Fill] public ItemIconObject RecordCubeImage { get; set; } = null!;
    [Fill] public ItemIconObject CharacterItemImage { get; set; } = null!;

    public override Task Draw(IProduct product, int priceValue, int havingCurrencyNum, int limitValue)
    {
        // The count here is the largest quantity possible now, whereas a store row passes the
        // exchanges already made. With 4 possible and a limit of 10 it starts with "4/10"; an
        // unlimited product shows only the infinity sign.
        LimitText.Value = ProductBannerBase.GetLimitText(product, limitValue);
        CurrencyHaveValue.SetNumber(havingCurrencyNum);
        return DrawBoard(product);
    }

    public override Task DrawBoard(IProduct product)
    {
        var (reward, price) = (product.GetReward()[0], product.GetCurrency()[0]);
        (ProductName.Value, CurrencyName.Value) = (reward.GetNameAndAmount(), price.GetNameAndAmount());
        Description.Value = ItemMaster.Find(reward.ObjectId)?.Description ?? "";
        return Task.WhenAll(
            ProductIcon.Draw(reward.GetIconFilename(), reward.Value),
            UniUtility.SetFigure(CurrencyImage, price.GetIconFilename(), this),
            RecordCubeImage.CreateIconAsync(reward.ObjectId),
            CharacterItemImage.CreateIconAsync(price.ObjectId));
    }

    public override void DrawLimitNum(int nowValue, IProduct product, int priceValue, int unitValue)
    {
        // With a price of 5 and 2 cubes per exchange, a quantity of 3 shows 3 here, while the
        // message is given 15 items and 6 cubes.
        CurrencyUseValue.SetNumber(nowValue);
        ConfirmMessage.Value = GameText.Get(
            "UI_PURCHASE_RECORD_CUBE_CONFIRM", product.GetCurrency()[0].GetName(), priceValue * nowValue, unitValue * nowValue);
    }
}
