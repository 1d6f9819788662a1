namespace Quillfen.LocalServer.Rules;

/// <summary>
/// Which of a quest's rules holds for which place of the reported team. The player can drag places, and each takes its rule
/// along, except those whose card the quest names.
/// </summary>
public sealed class PlaceRules(PlayerGame game, TeamChoice choice)
{
    /// <summary>By place: in an order that the team keeps or, if there is none, as the quest has written them.</summary>
    public JObject?[] Arrange(JArray written)
    {
        JObject?[] rules = [.. Enumerable.Range(0, Team.Places).Select(index => written.ElementAtOrDefault(index) as JObject)];
        Match(rules, 0);
        return rules;
    }

    /// <summary>Whether a rule lets one of the player's heroes in.</summary>
    public static bool Allows(JObject? rule, UserHeroCard card) => ClassOf(rule) switch
    {
        nameof(UserCardFixed) => CardMaster.Find((int?)rule!["heroCardId"] ?? 0) is not { } only || only.StockId == card.StockId,
        nameof(UserCardStockFixed) => Lists(rule!["heroCardStockIds"], card.StockId),
        nameof(UserCardElementFixed) => Lists(rule!["elements"], (int)card.Element),
        nameof(NoCardSet) => false,
        _ => true,
    };

    public static string? ClassOf(JObject? rule) => (string?)rule?["class"];

    /// <summary>Each place tries its own rule first. When nothing fits, the order is the same as before.</summary>
    private bool Match(JObject?[] rules, int index)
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

    private bool Fits(JObject? rule, int place)
    {
        if (!CanMove(rule))
        {
            return true;
        }

        if (place == choice.SupportPosition)
        {
            return ClassOf(rule) is null or nameof(SupportCardSet);
        }

        return choice.Positions?.GetValueOrDefault(place)?.Hero is not { CardOwnerType: CardOwnerType.User } hero
            || (hero.FixedLevel > 0 == (ClassOf(rule) == nameof(UserCardLevelFixed))
                && Allows(rule, game.Inventory.RequireHero(hero.CardId)));
    }

    private static bool CanMove(JObject? rule) =>
        ClassOf(rule) is not (nameof(UserCardFixed) or nameof(SystemCardFixed) or nameof(NoCardSet));

    private static bool Lists(JToken? list, int value) => (list as JArray ?? []).Any(one => (int)one == value);
}
