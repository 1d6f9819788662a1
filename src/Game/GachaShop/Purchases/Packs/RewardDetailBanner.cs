/*
 * Fills one row of a pack's contents from a reward: icon and amount, name, and the item master's
 * description, which stays empty when the master has no entry.
 */
using Quillfen.Game.UI;

namespace Quillfen.Game.Shop;

/// <summary>One item of a pack.</summary>
public sealed class RewardDetailBanner : Component
{
    [Fill] public ItemIconObject ItemIconObject { get; set; } = null!;
    [Fill] public Text ItemName { get; set; } = null!;
    [Fill] public Text DetailText { get; set; } = null!;

    public void Draw(Reward reward)
    {
        ItemIconObject.CreateIcon(reward.ObjectId);
        ItemIconObject.SetValue(reward.Value);
        (ItemName.Value, DetailText.Value) = (reward.GetName(), ItemMaster.Find(reward.ObjectId)?.Description ?? "");
    }
}
