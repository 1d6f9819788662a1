using Quillfen.Game.UI;

namespace Quillfen.Game.Sales;

/// <summary>The items among a job's rewards, wherever they stand in its list, as far as the icons reach.</summary>
public sealed class SalesRewardItemDrawer : Component
{
    [Fill] public List<ItemIconObject> ItemObjectPool { get; set; } = [];

    public void DrawReward(IEnumerable<SalesReward> rewards)
    {
        var items = rewards.Where(reward => reward.Type == ResourceObjectType.Item).ToList();
        foreach (var (index, icon) in ItemObjectPool.Index())
        {
            icon.Object.ActiveSelf = index < items.Count;
            if (index < items.Count)
            {
                icon.CreateIcon(items[index].ObjectId);
            }
        }
    }
}
