namespace Quillfen.Game.Data;

/// <summary>The sum of several rewards of the same object.</summary>
public record CompositeReward(ResourceObjectType Type, int ObjectId, int Value) : IReward
{
    public ResourceObjectType GetRewardType() => Type;

    public int GetRewardValue() => Value;

    public int GetObjectId() => ObjectId;
}

public static class CompositeRewardFactory
{
    /// <summary>One amount for each object, in the order in which the objects first occur.</summary>
    public static List<CompositeReward> CreateCompositeRewards(IEnumerable<Reward> rewards) =>
        [.. rewards.GroupBy(reward => (reward.Type, reward.ObjectId))
            .Select(group => new CompositeReward(
                group.Key.Type, group.Key.ObjectId, group.Sum(reward => reward.GetBonusIncludeValue())))];

    /// <summary>The sums as plain rewards, for a window that lists what has been received together.</summary>
    public static List<Reward> AddUp(IEnumerable<Reward> rewards) =>
        CreateCompositeRewards(rewards).ConvertAll(sum => new Reward(sum.Type, sum.ObjectId, sum.Value));
}
