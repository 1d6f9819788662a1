/*
 * Takes a battle's experience in two steps. SetResultExp works out the rank, draws it and keeps
 * the numbers; StartAnimation then plays from those kept numbers, so it has to come second.
 */
namespace Quillfen.Game.Event.Roguelike;

/// <summary>Shows what a battle adds to the observer's rank.</summary>
public sealed class RogueRankSliderPresenter : Component
{
    [Fill] public RoguePlayerRankDrawer Drawer { get; set; } = null!;

    public int NowRank { get; private set; }
    public int NextExp { get; private set; }
    public int GetExp { get; private set; }
    public bool IsEndAnimation => Drawer.IsEndAnimation.Value;

    public void SetResultExp(int getExp)
    {
        var rank = ObserverRankMaster.CalculateLevel(0);
        (NowRank, NextExp, GetExp) = (rank.ReachLevel, rank.NextExp, getExp);
        Drawer.Draw(NowRank, getExp, NextExp, rank.ObserverPoint);
    }

    /// <summary>
    /// Before SetResultExp these three are still 0.
    /// </summary>
    public void StartAnimation() => Drawer.StartAnimation(NextExp, GetExp, NowRank);
}
