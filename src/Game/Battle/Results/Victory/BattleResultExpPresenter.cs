/*
 * Builds one banner per team member and keeps its two drawers, hero and relation, in parallel
 * lists. BattleResultWindow awaits Initialization, calls StartAnimation, then polls DrawEnd and
 * DrawRelationEnd before it moves on to the player's rank.
 */
namespace Quillfen.Game.Battle;

/// <summary>One banner for each member of the team, with its experience and its relation to its sidekick.</summary>
public sealed class BattleResultExpPresenter : Component
{
    [Fill] public Template ExpBanner { get; set; } = null!;
    [Fill] public SceneObject BannerArea { get; set; } = null!;

    public List<ExpBannerDrawer> BannerDrawers { get; } = [];

    public List<RelationBannerDrawer> RelationDrawers { get; } = [];

    /// <summary>
    /// True for an empty list, so a team without members does not hold up the window's sequence.
    /// </summary>
    public bool DrawEnd => BannerDrawers.TrueForAll(drawer => drawer.IsEndAnimation.Value);

    public bool DrawRelationEnd => RelationDrawers.TrueForAll(drawer => drawer.IsEndAnimation.Value);

    /// <summary>Every hero gains the whole experience of the rewards.</summary>
    public Task Initialization(IEnumerable<UserBattleHero> heroes, IReadOnlyList<Reward> rewards)
    {
        var cardExp = rewards.TotalOf(ResourceObjectType.CardExp);
        var relationExp = rewards.TotalOf(ResourceObjectType.RelationExp);
        // Banners are created in team order, since CreateBanner adds them before it returns its
        // task; only the drawing overlaps.
        return Task.WhenAll(heroes.Select(hero => CreateBanner(hero, cardExp, relationExp))).IgnoreMissing();
    }

    public void StartAnimation()
    {
        BannerDrawers.ForEach(drawer => drawer.StartAnimation());
        RelationDrawers.ForEach(drawer => drawer.StartAnimation());
    }

    private Task CreateBanner(UserBattleHero hero, int cardExp, int relationExp)
    {
        var banner = ExpBanner.Create<ExpBannerDrawer>(BannerArea);
        // Both drawers sit on the same created object, so the template must carry a
        // RelationBannerDrawer too.
        var relation = banner.Object.Get<RelationBannerDrawer>()!;
        BannerDrawers.Add(banner);
        RelationDrawers.Add(relation);
        return Task.WhenAll(banner.Draw(hero, cardExp), relation.Draw(hero, hero.Sidekick, relationExp));
    }
}
