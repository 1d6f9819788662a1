using Quillfen.Game.UI;

namespace Quillfen.Game.Powerup;

/// <summary>The item beside a counter: its icon and name, and how many the player holds.</summary>
public sealed class ItemCounterView : Component
{
    [Fill] public ItemIconObject Cell { get; set; } = null!;
    [Fill] public Text ItemName { get; set; } = null!;
    [Fill] public Text HaveValue { get; set; } = null!;

    /// <param name="item">Null hides the row with its counter.</param>
    public void Draw(UserItem? item)
    {
        Object.ActiveSelf = item is not null;
        if (item is not null)
        {
            Cell.CreateIcon(item.ItemId);
            ItemName.Value = ItemMaster.Find(item.ItemId)?.Name ?? "";
            HaveValue.SetNumber(item.Value);
        }
    }
}
