/*
 * Lists a card's partners as icons with their relation levels. Each DrawIcons takes the pairs from
 * the matching PartnersOf, which leaves the sorting to ClosestFirst, and appends one icon per pair
 * to IconArea. Icons already there are kept, so the area should be empty before a call.
 */
namespace Quillfen.Game.Character.Detail;

/// <summary>
/// The relation page of a detail window: every partner card of the player, the closest first. Of another player's cards only one
/// relation is known, that of a lent hero to the sidekick lent with it.
/// </summary>
public class DetailLoveindexView : Component
{
    [Fill] public Template SidekickIcon { get; set; } = null!;
    [Fill] public Template HeroIcon { get; set; } = null!;
    [Fill] public SceneObject IconArea { get; set; } = null!;
    [Fill] public SceneObject NoRelations { get; set; } = null!;

    public Task DrawIcons(UserHeroCard card)
    {
        foreach (var (sidekick, level) in PartnersOf(card))
        {
            var icon = SidekickIcon.Create<SidekickLoveIndexIcon>(IconArea);
            icon.SetIconLongTapEnable(false);
            icon.Draw(sidekick, level);
        }

        NoRelations.ActiveSelf = IconArea.Children.Count == 0;
        return Task.CompletedTask;
    }

    public Task DrawIcons(UserSidekickCard sidekick)
    {
        foreach (var (hero, level) in PartnersOf(sidekick))
        {
            var icon = HeroIcon.Create<HeroLoveIndexIcon>(IconArea);
            icon.SetIconLongTapEnable(false);
            icon.Draw(hero, level);
        }

        NoRelations.ActiveSelf = IconArea.Children.Count == 0;
        return Task.CompletedTask;
    }

    /// <summary>
    /// The order of the arms matters: a lent hero without a sidekick must stop at the second, or it
    /// would be matched with the player's own sidekicks. For a lent pair the level shown is the
    /// sidekick's own Level. Otherwise, cards of the same character are left out.
    /// </summary>
    private static IEnumerable<(UserSidekickCard Card, int Level)> PartnersOf(UserHeroCard hero) => hero switch
    {
        SupportHeroCard { SideKick: { } lent } => [(lent, lent.Level)],
        SupportHeroCard => [],
        _ => ClosestFirst(
            UserSidekickCard.GetAllValues().Where(sidekick => sidekick.CharacterId != hero.CharacterId),
            sidekick => UserFavorability.GetFavorability(hero, sidekick)),
    };

    /// <summary>
    /// A lent sidekick gets no partners, so the page shows NoRelations.
    /// </summary>
    private static IEnumerable<(UserHeroCard Card, int Level)> PartnersOf(UserSidekickCard sidekick) => sidekick is SupportSidekickCard
        ? []
        : ClosestFirst(
            UserHeroCard.GetAllValues().Where(hero => hero.CharacterId != sidekick.CharacterId),
            hero => UserFavorability.GetFavorability(hero, sidekick));

    /// <summary>
    /// The sort is stable, so equal levels keep the order of the source: A, B and C with levels 3,
    /// 7 and 3 come out as B, A, C.
    /// </summary>
    private static IEnumerable<(T Card, int Level)> ClosestFirst<T>(IEnumerable<T> cards, Func<T, int> getLevel) =>
        cards.Select(card => (Card: card, Level: getLevel(card))).OrderByDescending(partner => partner.Level);
}
