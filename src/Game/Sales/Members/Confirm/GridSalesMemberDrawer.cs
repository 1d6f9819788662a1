using Quillfen.Game.UI;

namespace Quillfen.Game.Sales;

/// <summary>Draws the members of a job side by side, once.</summary>
public sealed class GridSalesMemberDrawer : Component
{
    private readonly List<SalesResultExpBannerView> _expBanners = [];

    /// <summary>The icon of a hero or a sidekick; for <see cref="DrawHeroExp"/>, a hero with its bar.</summary>
    [Fill] public Template SimpleIcon { get; set; } = null!;

    public void Draw(List<int> ids) => ids.ForEach(id => SimpleIcon.Create<IconObject>(Object).CreateIcon(id));

    /// <summary>Cards that the player no longer holds are left out.</summary>
    public void DrawHeroExp(List<int> ids, int exp)
    {
        foreach (var hero in ids.FindExistingRows(UserHeroCard.FindInAnyRank))
        {
            var banner = SimpleIcon.Create<SalesResultExpBannerView>(Object);
            banner.Draw(hero, exp);
            _expBanners.Add(banner);
        }
    }

    public void StartExpAnimation() => _expBanners.ForEach(banner => banner.StartAnimation());
}
