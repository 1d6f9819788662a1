/*
 * Shows a pair's relation level and runs the bar up to the experience held within it. Draw has to
 * come first, because it stores the level and experience that StartAnimation uses. A pair at its
 * cap gets a full bar of 1 out of 1 and counts as already ended, so StartAnimation leaves it
 * alone.
 */
using Quillfen.Game.UI;

namespace Quillfen.Game.Sales;

/// <summary>Fills from empty to a pair's progress within its present level; levels that were crossed are not replayed.</summary>
public sealed class RelationExpSlider : LvSliderViewBase
{
    private int _level;
    private int _held;

    public void Draw(UserHeroCard hero, UserSidekickCard sidekick)
    {
        (_level, _held) = (UserFavorability.GetFavorability(hero, sidekick), SidekickCardExpMaster.GetNowLvExp(hero, sidekick));
        IsLvMax = _level >= SidekickCardExpMaster.RankMaxLv(sidekick);
        LvValueText?.Value = LvNotation(_level);
        Slider.Max = IsLvMax ? 1 : CalcNextExp(_level);
        Slider.Value = IsLvMax ? 1 : 0;
        IsEndAnimation.Value = IsLvMax;
    }

    public void StartAnimation()
    {
        if (!IsEndAnimation.Value)
        {
            SliderAnimation(CalcNextExp(_level), _held, _level);
        }
    }

    /// <summary>
    /// Draw and StartAnimation pass the present level here, not the one after it.
    /// </summary>
    public override int CalcNextExp(int nextLevel) => SidekickCardExpMaster.GetNextExp(nextLevel);
}
