/*
 * Records what a player has bought and works out how much they may still spend this month. Grant
 * adds each price to the month's total and counts the product, and Describe reports those counts
 * with the rest from GetRest. Both go through GetSpent, with months taken from the Japanese day.
 */
using System.Globalization;

namespace Quillfen.LocalServer.Rules;

/// <summary>Real-money purchases and the monthly spending limit, in yen.</summary>
public static class Purchases
{
    // The monthly limit depends on the player's age.
    private static readonly (int BelowAge, int Limit)[] Limits = [(16, 5000), (18, 20000)];

    public static JObject Describe(PlayerGame game) => new()
    {
        ["isSet"] = game.Player.Account.Value.Birthday is not null,
        ["restValue"] = GetRest(game),
        ["purchaseConditions"] = new JArray(game.Player.Account.Value.PurchaseCounts.Select(pack =>
            new JObject { ["productId"] = pack.Key, ["purchaseCount"] = pack.Value })),
    };

    /// <summary>Grants a purchase and records its price.</summary>
    public static void Grant(PlayerGame game, PurchaseMaster product)
    {
        var (account, today) = (game.Player.Account.Value, JapanTime.Day(game.Now));
        // GetSpent falls back to the older SpentThisMonth while the month has no entry. The first
        // purchase carries that sum into Spent, which alone counts from then on.
        account.Spent[MonthOf(today)] = GetSpent(account, today) + product.Price;
        account.PurchaseCounts[product.ProductId] = account.PurchaseCounts.GetValueOrDefault(product.ProductId) + 1;
        game.Inventory.Add(product.Rewards);
    }

    private static int GetRest(PlayerGame game)
    {
        var (account, today) = (game.Player.Account.Value, JapanTime.Day(game.Now));
        if (account.Birthday is not { } birthday)
        {
            return 0;
        }

        // Takes one year off until this year's birthday has come: whoever turns 16 tomorrow is
        // still 15, with a limit of 5000.
        var age = today.Year - birthday.Year - (today < birthday.AddYears(today.Year - birthday.Year) ? 1 : 0);
        var limit = Limits.FirstOrDefault(one => age < one.BelowAge).Limit;
        // From 18 on no entry matches, and the default tuple has limit 0.
        if (limit == 0)
        {
            return UserPurchaseStatus.NO_LIMIT;
        }

        return Math.Max(limit - GetSpent(account, today), 0);
    }

    /// <summary>In the month of the day.</summary>
    private static int GetSpent(Account account, DateOnly day) =>
        account.Spent.TryGetValue(MonthOf(day), out var spent) ? spent
        : MonthOf(account.LastPurchase) == MonthOf(day) ? account.SpentThisMonth
        : 0;

    /// <summary>
    /// The invariant culture keeps the stored keys alike whatever calendar the system uses.
    /// </summary>
    private static string MonthOf(DateOnly day) => day.ToString("yyyy-MM", CultureInfo.InvariantCulture);
}
