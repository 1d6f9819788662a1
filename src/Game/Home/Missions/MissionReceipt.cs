namespace Quillfen.Game.Mission;

public static class MissionReceipt
{
    /// <summary>Opens the reward popup when the request has brought anything.</summary>
    public static async Task ShowRewards(this Task<List<Reward>> request, string sceneName)
    {
        if (await request is { Count: > 0 } rewards)
        {
            WindowMessage.CreateItemGetWindow(sceneName, CompositeRewardFactory.AddUp(rewards)).Publish();
        }
    }
}
