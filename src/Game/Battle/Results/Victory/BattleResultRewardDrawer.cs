using Quillfen.Game.UI;

namespace Quillfen.Game.Battle;

/// <summary>The items of a victory, which pop up one by one.</summary>
public sealed class BattleResultRewardDrawer : RewardListDrawer
{
    private const float PopSeconds = 0.2f;

    [Fill] public SceneObject EmptyText { get; set; } = null!;

    /// <summary>Completes when the icons exist, before they have popped up.</summary>
    public override async Task Draw(List<Reward> rewards)
    {
        await base.Draw(rewards);
        EmptyText.ActiveSelf = Icons.Count == 0;
        foreach (var icon in Icons)
        {
            (icon as ItemIconObject)?.DrawBonusByReward();
            icon.Object.ActiveSelf = false;
        }

        PlayItemGetAnimation(Icons).Forget();
    }

    private async Task PlayItemGetAnimation(List<IconObject> icons)
    {
        foreach (var icon in icons)
        {
            icon.Place.Scale = new Vector2(0.5f);
            icon.Object.ActiveSelf = true;
            Audio.PlaySE(SEAddressConstant.ItemGet);
            await icon.Place.ScaleTo(1, PopSeconds).Task.EndWith(this);
        }
    }
}
