namespace Quillfen.LocalServer.Rules;

/// <summary>
/// Which of a quest's rules holds for which place of the reported team. The player can drag places, and each takes its rule
/// along, except those whose card the quest names.
/// </summary>
public sealed class PlaceRules(PlayerGame game, TeamChoice choice)
{
    /// <summary>By place: in an order that the team keeps or, if there is none, as the quest has written them.</summary>
    public TeamConditionBase?[] Arrange(List<TeamConditionBase?> written)
    {
        TeamConditionBase?[] rules = [.. Enumerable.Range(0, Team.Places).Select(written.ElementAtOrDefault)];
        Match(rules, 0);
        return rules;
    }

    /// <summary>Whether a rule lets one of the player's heroes in.</summary>
    public static bool Allows(TeamConditionBase? rule, UserHeroCard card) => rule switch
    {
        UserCardFixed one => CardMaster.Find(one.HeroCardId) is not { } only || only.StockId == card.StockId,
        UserCardStockFixed some => some.HeroCardStockIds.Contains(card.StockId),
        UserCardElementFixed some => some.Elements.Contains(card.Element),
        NoCardSet => false,
        _ => true,
    };

    /// <summary>Each place tries its own rule first. When nothing fits, the order is the same as before.</summary>
    private bool Match(TeamConditionBase?[] rules, int index)
    {
        for (var other = index; other < rules.Length; other++)
        {
            if (other != index && !(CanMove(rules[index]) && CanMove(rules[other])))
            {
                continue;
            }

            (rules[index], rules[other]) = (rules[other], rules[index]);
            if (Fits(rules[index], index + 1) && Match(rules, index + 1))
            {
                return true;
            }

            (rules[index], rules[other]) = (rules[other], rules[index]);
        }

        return index == rules.Length;
    }

    private bool Fits(TeamConditionBase? rule, int place)
    {
        if (!CanMove(rule))
        {
            return true;
        }

        if (place == choice.SupportPosition)
        {
            return rule is null or SupportCardSet;
        }

        return choice.Positions?.GetValueOrDefault(place)?.Hero is not { CardOwnerType: CardOwnerType.User } hero
            || ((hero.FixedLevel > 0) == rule is UserCardLevelFixed && Allows(rule, game.Inventory.RequireHero(hero.CardId)));
    }

    private static bool CanMove(TeamConditionBase? rule) => rule is not (UserCardFixed or SystemCardFixed or NoCardSet);
}
