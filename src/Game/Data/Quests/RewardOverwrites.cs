namespace Quillfen.Game.Data;

/// <summary>A reward that takes the place of another one while its conditions hold.</summary>
public interface IRewardOverwrite
{
    ResourceObjectType OriginalRewardType { get; }

    int OriginalObjectId { get; }

    bool IsActive();
}

public static class RewardOverwrites
{
    /// <summary>The rewards with the player's active overwrites applied.</summary>
    public static List<Reward> Apply<TOverwrite>(List<Reward> rewards, List<TOverwrite> overwrites)
        where TOverwrite : Reward, IRewardOverwrite =>
        Apply(rewards, overwrites, overwrite => overwrite.IsActive());

    /// <summary>The rewards with their replacements. Only the first overwrite for a reward counts.</summary>
    public static List<Reward> Apply<TOverwrite>(
        List<Reward> rewards, List<TOverwrite> overwrites, Func<TOverwrite, bool> isActive)
        where TOverwrite : Reward, IRewardOverwrite
    {
        return [.. rewards.Select(Replace)];

        Reward Replace(Reward reward)
        {
            var overwrite = overwrites.Find(overwrite =>
                overwrite.OriginalRewardType == reward.Type && overwrite.OriginalObjectId == reward.ObjectId);
            return overwrite is not null && isActive(overwrite) ? overwrite : reward;
        }
    }
}
