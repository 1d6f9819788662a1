namespace Quillfen.Game.Sales;

/// <summary>The things that a job has brought; what the sidekicks found comes last.</summary>
public sealed class SalesResultRewardDrawer : RewardListDrawer
{
    public Task Draw(SalesResult result) => Draw(
    [
        .. result.Rewards
            .Where(reward => reward.Type is not (ResourceObjectType.CardExp or ResourceObjectType.PlayerExp or ResourceObjectType.Stamina))
            .OrderBy(reward => reward.IsAddDrop),
    ]);
}
