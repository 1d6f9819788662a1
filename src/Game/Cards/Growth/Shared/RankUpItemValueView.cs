using Quillfen.Game.UI;

namespace Quillfen.Game.Powerup;

/// <summary>An item that a step costs: how many it takes, and how many the player holds.</summary>
public sealed class RankUpItemValueView : Component
{
    [Fill] public Text NeedValue { get; set; } = null!;
    [Fill] public Text HaveValue { get; set; } = null!;
    [Fill] public ItemIconObject Drawer { get; set; } = null!;

    public void Draw(CardRankUpItem item)
    {
        Drawer.CreateIcon(item.ItemId);
        NeedValue.SetNumber(item.Value);
        HaveValue.SetNumber(item.UserItem.Value);
        HaveValue.Color = item.IsNeedValueHaving ? null : Theme.Current.Color("cherry");
    }
}
