using Quillfen.Game.UI;

namespace Quillfen.Game.Battle;

/// <summary>The bar of the player's rank.</summary>
public sealed class PlayerRankDrawer : ExpGainDrawer
{
    /// <param name="nowLvExp">The experience already earned within the rank.</param>
    public void Draw(int rank, int getExp, int nowLvExp) => DrawGain(rank, UserRankMaster.MaxRank, nowLvExp, getExp);

    protected override int GetSpan(int level) => UserRankMaster.Find(level)?.NextExp ?? 0;
}
