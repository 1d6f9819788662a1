namespace Quillfen.Game.Data;

public static class RewardTotals
{
    /// <summary>The sum of the rewards of one type, bonuses included.</summary>
    public static int TotalOf(this IEnumerable<Reward> rewards, ResourceObjectType type) =>
        rewards.Where(reward => reward.Type == type).Sum(reward => reward.GetBonusIncludeValue());

    public static int TotalOfItem(this IEnumerable<Reward> rewards, int itemId) =>
        rewards.Where(reward => reward.ObjectId == itemId).TotalOf(ResourceObjectType.Item);
}
