/*
 * Draws a record cube offer as two named amounts with their icons, plus the player's stock of the
 * item to be given. The base class calls DrawOffer from DrawBanner after it has set the limit and
 * the sold-out cover.
 */
using Quillfen.Game.UI;

namespace Quillfen.Game.Shop;

/// <summary>A row that shows both sides of the exchange: a character's item and the record cubes that it brings.</summary>
public sealed class RecordCubePurchaseBanner : ProductBannerBase
{
    [Fill] public ItemIconObject RecordCubeIcon { get; set; } = null!;
    [Fill] public ItemIconObject CharacterItemIcon { get; set; } = null!;
    [Fill] public Text PriceName { get; set; } = null!;
    [Fill] public Image PriceIcon { get; set; } = null!;
    [Fill] public Text PriceHaveValue { get; set; } = null!;

    protected override Task DrawOffer(Reward reward, Currency price)
    {
        (ProductName.Value, PriceName.Value) = (reward.GetNameAndAmount(), price.GetNameAndAmount());
        // This is the player's stock; the price itself is already part of PriceName.
        PriceHaveValue.SetNumber(UserItem.Find(price.ObjectId).Value);
        DrawItem(RecordCubeIcon, reward);
        DrawItem(CharacterItemIcon, price);
        return UniUtility.SetFigure(PriceIcon, price.GetIconFilename(), this);
    }

    /// <summary>
    /// Takes the common ResourceObject so that the reward and the price are drawn alike.
    /// </summary>
    private static void DrawItem(ItemIconObject icon, ResourceObject item)
    {
        icon.CreateIcon(item.ObjectId);
        icon.SetValue(item.Value);
    }
}
