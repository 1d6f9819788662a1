/*
 * Feeds the player's rank and earned experience to a PlayerRankDrawer; SetResultExp must come
 * before StartAnimation.
 */
namespace Quillfen.Game.Battle;

/// <summary>Shows what a battle adds to the player's rank.</summary>
public sealed class PlayerRankSliderPresenter : Component
{
    [Fill] public PlayerRankDrawer Drawer { get; set; } = null!;

    public bool IsEndAnimation => Drawer.IsEndAnimation.Value;

    private static int NowRank => UserProfile.Instance?.UserRank ?? 1;

    /// <summary>
    /// Without a profile the rank counts as 1; a rank missing from the master starts at 0
    /// experience.
    /// </summary>
    public void SetResultExp(int getExp) => Drawer.Draw(NowRank, getExp, UserRankMaster.Find(NowRank)?.GetNowLvExp() ?? 0);

    public void StartAnimation() => Drawer.StartAnimation();
}
