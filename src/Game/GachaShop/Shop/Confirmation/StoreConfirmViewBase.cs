using Quillfen.Game.Data.Shop.Product;

namespace Quillfen.Game.Shop;

/// <summary>What an exchange's confirmation shows around its slider.</summary>
public abstract class StoreConfirmViewBase : Component
{
    /// <summary>What the chosen quantity brings, or why nothing is exchanged yet.</summary>
    [Fill] public Text ConfirmMessage { get; set; } = null!;

    /// <summary>Draws the board, with what the player holds of the currency and the largest quantity on offer.</summary>
    public abstract Task Draw(IProduct product, int priceValue, int havingCurrencyNum, int limitValue);

    /// <summary>Draws the product and the price of one exchange.</summary>
    public abstract Task DrawBoard(IProduct product);

    /// <summary>Draws the chosen quantity, and what it costs and brings.</summary>
    public abstract void DrawLimitNum(int nowValue, IProduct product, int priceValue, int unitValue);

    protected static string CreateConfirmMessage(string productName, int num, IProduct product) => product.GetReward()[0].Type switch
    {
        ResourceObjectType.HeroCard => GameText.Get("UI_GET_HERO_ON_STORE", productName),
        ResourceObjectType.SidekickCard => GameText.Get("UI_GET_SIDEKICK_ON_STORE", productName),
        ResourceObjectType.Item => GameText.Get("UI_BUY_NUMBER_FOR_PRIZE", productName, num),
        _ => "",
    };
}
