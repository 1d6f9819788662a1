using Quillfen.Game.UI;

namespace Quillfen.Game.Shop;

/// <summary>The row of an ordinary product: a hero, a sidekick or an item.</summary>
public sealed class ProductBanner : ProductBannerBase
{
    [Fill] public RewardDrawer RewardDrawer { get; set; } = null!;
    [Fill] public Image PriceIcon { get; set; } = null!;
    [Fill] public Text PriceNum { get; set; } = null!;

    /// <summary>The held count with its caption; only items have one.</summary>
    [Fill] public SceneObject HaveArea { get; set; } = null!;
    [Fill] public Text HaveValue { get; set; } = null!;

    protected override Task DrawOffer(Reward reward, Currency price)
    {
        ProductName.Value = reward.GetName();
        PriceNum.SetNumber(price.Value);
        HaveArea.ActiveSelf = reward.Type == ResourceObjectType.Item;
        if (HaveArea.ActiveSelf)
        {
            HaveValue.SetNumber(UserItem.Find(reward.ObjectId).Value);
        }

        return Task.WhenAll(DrawRewardIcon(), UniUtility.SetFigure(PriceIcon, price.GetIconFilename(), this));
    }

    // The row may have another product by the time its icons are made.
    private async Task DrawRewardIcon()
    {
        await RewardDrawer.SetInstance();
        RewardDrawer.DrawIcon(Product.Product, isDrawValue: true);
    }
}
