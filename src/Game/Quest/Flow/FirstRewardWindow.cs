using System.Globalization;

namespace Quillfen.Game.Quest;

/// <summary>Shows the first-clear rewards of a quest.</summary>
public sealed class FirstRewardWindow : Component
{
    [Fill] public RewardListDrawer RewardDrawer { get; set; } = null!;
    [Fill] public Text Text { get; set; } = null!;
    [Fill] public Button CloseButton { get; set; } = null!;

    public async Task DrawReward(List<Reward> rewards)
    {
        await RewardDrawer.Draw(rewards);
        var lines = rewards.Select(reward =>
            string.Create(CultureInfo.InvariantCulture, $"{reward.GetName()}×{reward.GetBonusIncludeValue():N0}<br>"));
        Text.Value = string.Concat(lines) + GameText.Get("UI_EARNED_AS_THE_FIRST_REWARD");
    }

    protected override void OnStarted() =>
        CloseButton.OnTap(this, () => Object.ActiveSelf = false);
}
