using Quillfen.Game.UI;

namespace Quillfen.Game.Quest;

/// <summary>Shows the first-clear rewards of a quest.</summary>
public sealed class FirstRewardWindow : Component
{
    [Fill] public RewardListDrawer RewardDrawer { get; set; } = null!;
    [Fill] public Text Text { get; set; } = null!;
    [Fill] public Button CloseButton { get; set; } = null!;

    public async Task DrawReward(List<Reward> rewards)
    {
        // The icon of a seal is its hero, who would seem to have come.
        await RewardDrawer.Draw(rewards.FindAll(reward => reward.Type != ResourceObjectType.SealExp));
        Text.Value = RewardObjects.ListAbove("UI_EARNED_AS_THE_FIRST_REWARD", rewards);
    }

    protected override void OnStarted() =>
        CloseButton.OnTap(this, () => Object.ActiveSelf = false);
}
