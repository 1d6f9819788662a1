using Quillfen.Game.Cards;
using Quillfen.Game.Character;
using Quillfen.Game.TeamEdit;

namespace Quillfen.Game.Support;

/// <summary>Which lenders the support list shows for an element, and in which order.</summary>
public static class SupportListRules
{
    /// <summary>NPCs as they came, then friends, then strangers; the sort and its direction hold within the last two groups.</summary>
    public static List<SupportUserData> Arrange(
        List<SupportUserData> lenders, Element element, Dictionary<FilterKind, ISelectorFilter> filters, ISupportSelectorSort? sort,
        bool isAscend)
    {
        IEnumerable<SupportUserData> ordered = sort?.Sort(lenders, element) ?? lenders;
        var players = (sort is null || isAscend ? ordered : ordered.Reverse())
            .Where(lender => lender.Owner != CardOwnerType.NPC && lender.GetHeroCard(element) is { } card && Passes(card, filters));
        var npcs = filters.TryGetValue(FilterKind.NPCCardFilter, out var away)
            ? lenders.Where(lender => lender.Owner == CardOwnerType.NPC && !away.Filtering(lender.GetHeroCard(element)))
            : [];
        return [.. npcs.Concat(players).OrderBy(lender => lender.Owner)];
    }

    /// <summary>Whether the filters hide a player who lends a hero for the element.</summary>
    public static bool IsNarrowed(List<SupportUserData> lenders, Element element, Dictionary<FilterKind, ISelectorFilter> filters) =>
        lenders.Exists(lender => lender.Owner != CardOwnerType.NPC && lender.GetHeroCard(element) is { } card && !Passes(card, filters));

    private static bool Passes(SupportHeroCard card, Dictionary<FilterKind, ISelectorFilter> filters) =>
        !filters.Values.Any(filter => filter is not EventItemFilter && filter.Filtering(card)) && EarnsChosenBonus(card, filters);

    /// <summary>It is enough that one of hero and sidekick earns it.</summary>
    private static bool EarnsChosenBonus(SupportHeroCard card, Dictionary<FilterKind, ISelectorFilter> filters)
    {
        var ofHero = filters.GetValueOrDefault(FilterKind.HeroEventItemFilter);
        var ofSidekick = filters.GetValueOrDefault(FilterKind.SidekickEventItemFilter);
        return (ofHero is null && ofSidekick is null)
            || ofHero?.Filtering(card) == false
            || (card.SideKick is { } sidekick && ofSidekick?.Filtering(sidekick.CardId) != true);
    }
}
