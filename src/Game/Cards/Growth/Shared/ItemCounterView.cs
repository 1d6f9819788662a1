using Quillfen.Game.UI;

namespace Quillfen.Game.Powerup;

/// <summary>An item and its counter: what one is worth, how many the player holds and, when that is none, where they come from.</summary>
public sealed class ItemCounterView : Component
{
    [Fill] public ItemIconObject Icon { get; set; } = null!;
    [Fill] public Text ItemName { get; set; } = null!;
    [Fill] public Text Worth { get; set; } = null!;
    [Fill] public Text HaveValue { get; set; } = null!;
    [Fill] public SceneObject Counter { get; set; } = null!;

    /// <summary>Stands in place of the counter.</summary>
    [Fill] public Text Origin { get; set; } = null!;

    /// <param name="item">Null hides the row.</param>
    /// <param name="worth">What one of them brings.</param>
    /// <param name="originKey">The text that tells how to get them.</param>
    public void Draw(ItemMaster? item, string worth, string originKey)
    {
        Object.ActiveSelf = item is not null;
        if (item is null)
        {
            return;
        }

        Icon.CreateIcon(item.ItemId);
        ItemName.Value = item.Name;
        Worth.Value = worth;
        var held = UserItem.Find(item.ItemId).Value;
        HaveValue.SetNumber(held);
        (Counter.ActiveSelf, Origin.Object.ActiveSelf) = (held > 0, held == 0);
        Origin.Key = originKey;
    }
}
