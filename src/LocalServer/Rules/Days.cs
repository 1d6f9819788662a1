/*
 * Does the work of a new day once per player and day, as told by JapanTime. Begin compares today
 * with the stored LastDay and stops unless today is later. Otherwise it saves the new date first,
 * then starts the missions and quests, resets the exchanges whose period is over and puts the
 * login present in the box.
 */
namespace Quillfen.LocalServer.Rules;

/// <summary>What happens when a player comes for the first time on a day.</summary>
public static class Days
{
    /// <returns>False when the player was here today already.</returns>
    public static bool Begin(PlayerGame game)
    {
        var account = game.Player.Account;
        // The old date is kept in a local, because LastDay is overwritten before ResetExchanges
        // needs it.
        var (today, last) = (JapanTime.Day(game.Now), account.Value.LastDay);
        // A stored day later than today, as after a clock was set back, also counts as done.
        if (last >= today)
        {
            return false;
        }

        account.Value.LastDay = today;
        account.Save();
        game.PresentBox.TidyUp();
        game.Missions.StartDay();
        game.Quests.StartDay();
        ResetExchanges(game.Player, last, today);
        GiveLoginPresent(game);
        game.Missions.Count("login");
        return true;
    }

    /// <summary>The presents of the series come day by day, and after the last day from the beginning.</summary>
    private static void GiveLoginPresent(PlayerGame game)
    {
        // Groups the rewards of the rows open now by their day; a day without rows gives an empty
        // list.
        var days = LoginBonusMaster.GetAllDatas().Values
            .Where(row => JapanTime.IsOpen(game.Now, row.StartTime, row.EndTime))
            .ToLookup(row => row.LoginBonusId, row => row.Reward);
        var profile = game.Player.Profile;
        profile.Value.TotalLoginDays++;
        // With days 1 to 7, a count of 3 becomes 4 and a count of 7 becomes 1.
        profile.Value.LoginBonusCount = days.Contains(profile.Value.LoginBonusCount + 1) ? profile.Value.LoginBonusCount + 1 : 1;
        profile.Save();
        game.PresentBox.Add(new Letter
        {
            Subject = "ログインボーナス",
            Body = $"{profile.Value.LoginBonusCount}日目のお届けものです。",
            Rewards = [.. days[profile.Value.LoginBonusCount]],
        });
    }

    private static void ResetExchanges(Player player, DateOnly last, DateOnly today)
    {
        // ToList takes a copy first, since the loop saves into the table it reads.
        foreach (var exchange in player.Exchanges.All.Where(one => one.RawExchangeCount > 0).ToList())
        {
            // A product that is not found or has no reset type keeps its count.
            if (ShopMaster.FindProduct(exchange.ProductId)?.ResetType is { } period && period.IsOver(last, today))
            {
                // The fresh record carries only the id, so the count starts from its default
                // again.
                player.Exchanges.Save(exchange.ProductId, new UserShopProduct { ProductId = exchange.ProductId });
            }
        }

        foreach (var exchange in player.OfficeExchanges.All.Where(one => one.RawExchangeCount > 0).ToList())
        {
            if (OfficeProductMaster.Find(exchange.OfficeProductId)?.ResetType is { } period && period.IsOver(last, today))
            {
                player.OfficeExchanges.Save(exchange.OfficeProductId, new UserOfficeProduct { OfficeProductId = exchange.OfficeProductId });
            }
        }
    }
}
