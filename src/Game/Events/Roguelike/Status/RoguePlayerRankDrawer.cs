/*
 * Fills the rank label, the gained experience and the bar in one call, and tells how much
 * experience a level needs.
 */
using Quillfen.Game.UI;

namespace Quillfen.Game.Event.Roguelike;

/// <summary>The bar of the observer's rank.</summary>
public sealed class RoguePlayerRankDrawer : LvSliderViewBase
{
    [Fill] public Text GetExp { get; set; } = null!;

    public void Draw(int rank, int getExp, int nextExp, int nowLvExp)
    {
        // A layout without a level text is allowed: the assignment is then skipped.
        LvValueText?.Value = LvNotation(rank);
        GetExp.Object.ActiveSelf = true;
        GetExp.Value = FormattableString.Invariant($"+{getExp:N0}");
        (Slider.Max, Slider.Value) = (nextExp, nowLvExp);
    }

    public override int CalcNextExp(int nextLevel) => UserRankMaster.Find(nextLevel)?.NextExp ?? 0;
}
