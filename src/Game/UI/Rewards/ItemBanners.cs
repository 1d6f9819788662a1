/*
 * Fills item displays with text from the text bundle: a popup for an exchange, a banner for an
 * item that the player holds, and a banner for an item's description that can also be empty. Texts
 * are written at once, and icons are drawn by a separate component.
 */
using System.Globalization;

namespace Quillfen.Game.UI;

/// <summary>Shows the items received from an exchange.</summary>
public sealed class ItemTradeResultPopup : Component
{
    [Fill]
    public SceneObject Canvas { get; set; } = null!;

    [Fill]
    public Text BuyMessage { get; set; } = null!;

    public void OpenPopup(ItemMaster getItem, int value)
    {
        Canvas.ActiveSelf = true;
        // The bundle's text is a format string in which {0} is the item's name and {1} the count.
        BuyMessage.Value = string.Format(
            CultureInfo.InvariantCulture, TextBundle.Instance.GetText("UI_EXCHANGED_FOR_ANY_PRICES"), getItem.Name, value);
    }
}

/// <summary>An item that the player holds, with its description and count.</summary>
public class UserItemDescriptionBanner : Component
{
    [Fill]
    public ItemIconObject ItemIconObject { get; set; } = null!;

    [Fill]
    public Text Title { get; set; } = null!;

    [Fill]
    public Text Num { get; set; } = null!;

    [Fill]
    public Text Description { get; set; } = null!;

    /// <summary>The key of a format text with a placeholder for the count.</summary>
    [Fill]
    public string PossessionsTextFormat { get; set; } = "";

    public int Itemid { get; private set; }

    /// <summary>
    /// Everything here runs before the method returns, so the task is already complete; it lets an
    /// override do work that has to be awaited.
    /// </summary>
    public virtual Task Draw(UserItem item)
    {
        Itemid = item.ItemId;
        (Title.Value, Description.Value) = (item.Name, item.Description);
        SetValue(item.Value);
        ItemIconObject.CreateIcon(item.ItemId);
        return Task.CompletedTask;
    }

    /// <summary>
    /// Replaces the count alone, so it can refresh a banner that is already drawn. The format is
    /// looked up by key at each call, so PossessionsTextFormat must be set beforehand.
    /// </summary>
    public void SetValue(int value) => Num.Value = string.Format(
        CultureInfo.InvariantCulture, TextBundle.Instance.GetText(PossessionsTextFormat), value);
}

/// <summary>An item with its description, or an empty slot.</summary>
public sealed class ItemDescriptionBanner : Component
{
    [Fill]
    public Text Description { get; set; } = null!;

    [Fill]
    public Text Name { get; set; } = null!;

    [Fill]
    public IconDrawer IconDrawer { get; set; } = null!;

    public Task DrawBanner(ItemMaster? master)
    {
        if (master == null)
        {
            EraseBanner();
            return Task.CompletedTask;
        }

        (Name.Value, Description.Value) = (master.Name, master.Description);
        // The texts are in place before this call; the returned task stands for the icon only.
        return IconDrawer.DrawIcon(master.GetIconFilename());
    }

    public void EraseBanner()
    {
        (Name.Value, Description.Value) = ("", "");
        // Without this, a reused slot would keep the picture of its former item beside empty
        // texts.
        IconDrawer.IconImage.Sprite = null;
    }
}
