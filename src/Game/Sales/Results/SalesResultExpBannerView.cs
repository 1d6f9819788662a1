using Quillfen.Game.Character;
using Quillfen.Game.UI;

namespace Quillfen.Game.Sales;

/// <summary>A hero who has come home, with the experience of the job.</summary>
public sealed class SalesResultExpBannerView : ExpGainDrawer
{
    [Fill] public HeroSimpleIconObject HeroIcon { get; set; } = null!;

    /// <param name="hero">Already holds the gain.</param>
    public void Draw(UserHeroCard hero, int getExp)
    {
        HeroIcon.CreateIcon(hero);
        var maxLevel = HeroCardExpMaster.RankMaxLv(hero);

        // At the cap a part of the gain may have been paid out as an item, so the level before the job is unknown.
        var expBefore = hero.Level >= maxLevel ? hero.TotalExp : Math.Max(0, hero.TotalExp - getExp);
        var before = HeroCardExpMaster.SearchHitMaster(expBefore);
        DrawGain(before?.Level ?? hero.Level, maxLevel, expBefore - (before?.TotalExp ?? 0), getExp);
    }

    protected override int GetSpan(int level) => HeroCardExpMaster.GetNextExp(level);
}
