using Quillfen.Game.UI;

namespace Quillfen.Game.Powerup;

/// <summary>The item beside a counter: what one is worth and how many the player holds.</summary>
public sealed class ItemCounterView : Component
{
    [Fill] public ItemIconObject Icon { get; set; } = null!;
    [Fill] public Text ItemName { get; set; } = null!;
    [Fill] public Text Worth { get; set; } = null!;
    [Fill] public Text HaveValue { get; set; } = null!;

    /// <summary>Null hides the row.</summary>
    public void Draw(ItemMaster? item, string worth)
    {
        Object.ActiveSelf = item is not null;
        if (item is null)
        {
            return;
        }

        Icon.CreateIcon(item.ItemId);
        ItemName.Value = item.Name;
        Worth.Value = worth;
        HaveValue.SetNumber(UserItem.Find(item.ItemId).Value);
    }
}
