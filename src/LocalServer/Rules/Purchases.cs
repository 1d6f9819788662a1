namespace Quillfen.LocalServer.Rules;

/// <summary>How much the player may still spend, in yen.</summary>
public static class Purchases
{
    // Children may spend little in a month, and young people not much more.
    static readonly (int BelowAge, int Limit)[] Limits = [(16, 5000), (18, 20000)];

    public static JObject Describe(PlayerGame game) => new()
    {
        ["isSet"] = game.Player.Account.Value.Birthday is not null,
        ["restValue"] = GetRest(game),
        ["purchaseConditions"] = new JArray(game.Player.Account.Value.PurchaseCounts.Select(pack =>
            new JObject { ["productId"] = pack.Key, ["purchaseCount"] = pack.Value })),
    };

    static int GetRest(PlayerGame game)
    {
        var (account, today) = (game.Player.Account.Value, JapanTime.Day(game.Now));
        if (account.Birthday is not { } birthday) return 0;
        var age = today.Year - birthday.Year - (today < birthday.AddYears(today.Year - birthday.Year) ? 1 : 0);
        var limit = Limits.FirstOrDefault(one => age < one.BelowAge).Limit;
        if (limit == 0) return UserPurchaseStatus.NO_LIMIT;
        var isThisMonth = (account.LastPurchase.Year, account.LastPurchase.Month) == (today.Year, today.Month);
        return Math.Max(limit - (isThisMonth ? account.SpentThisMonth : 0), 0);
    }
}
