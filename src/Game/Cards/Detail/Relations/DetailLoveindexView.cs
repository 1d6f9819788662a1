namespace Quillfen.Game.Character.Detail;

/// <summary>The relation page of a detail window: every partner card of the player, the closest first.</summary>
public class DetailLoveindexView : Component
{
    [Fill] public Template SidekickIcon { get; set; } = null!;
    [Fill] public Template HeroIcon { get; set; } = null!;
    [Fill] public SceneObject IconArea { get; set; } = null!;

    public Task DrawIcons(UserHeroCard card)
    {
        var partners = UserSidekickCard.GetAllValues().Where(sidekick => sidekick.CharacterId != card.CharacterId);
        foreach (var (sidekick, level) in ClosestFirst(partners, sidekick => UserFavorability.GetFavorability(card, sidekick)))
        {
            var icon = SidekickIcon.Create<SidekickLoveIndexIcon>(IconArea);
            icon.SetIconLongTapEnable(false);
            icon.Draw(sidekick, level);
        }

        return Task.CompletedTask;
    }

    public Task DrawIcons(UserSidekickCard sidekick)
    {
        var partners = UserHeroCard.GetAllValues().Where(hero => hero.CharacterId != sidekick.CharacterId);
        foreach (var (hero, level) in ClosestFirst(partners, hero => UserFavorability.GetFavorability(hero, sidekick)))
        {
            var icon = HeroIcon.Create<HeroLoveIndexIcon>(IconArea);
            icon.SetIconLongTapEnable(false);
            icon.Draw(hero, level);
        }

        return Task.CompletedTask;
    }

    private static IEnumerable<(T Card, int Level)> ClosestFirst<T>(IEnumerable<T> cards, Func<T, int> getLevel) =>
        cards.Select(card => (Card: card, Level: getLevel(card))).OrderByDescending(partner => partner.Level);
}
