/*
 * Draws an item's name, description and icon, or empties all three when given null, so that one
 * slot can be reused for different items.
 */
namespace Quillfen.Game.UI;

/// <summary>An item with its description, or an empty slot.</summary>
public sealed class ItemDescriptionBanner : Component
{
    [Fill] public Text Description { get; set; } = null!;
    [Fill] public Text Name { get; set; } = null!;
    [Fill] public IconDrawer IconDrawer { get; set; } = null!;

    public Task DrawBanner(ItemMaster? master)
    {
        if (master == null)
        {
            EraseBanner();
            return Task.CompletedTask;
        }

        (Name.Value, Description.Value) = (master.Name, master.Description);
        // A caller that awaits this waits for the icon drawing; the texts are already set.
        return IconDrawer.DrawIcon(master.GetIconFilename());
    }

    public void EraseBanner()
    {
        (Name.Value, Description.Value) = ("", "");
        IconDrawer.IconImage.Sprite = null;
    }
}
