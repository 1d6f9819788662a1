namespace Quillfen.LocalServer.Rules;

/// <summary>Runs with a player's first request of a day: resets daily state and grants the login bonus.</summary>
public static class DailyReset
{
    /// <summary>Does nothing when it has already run today.</summary>
    public static void Begin(PlayerGame game)
    {
        var account = game.Player.Account.Value;
        var (today, last) = (JapanTime.Day(game.Now), account.LastDay);
        if (last >= today)
        {
            return;
        }

        account.IsDayNews = true;
        game.MessageBox.RemoveOldHistory();
        ChangeDay(game, last, today);
        new EquipableSkillRules(game).NoteLearned(); // Earlier versions did not count what sidekicks had taught.
        game.Quests.StartDay();
        ResetExchanges(game.Player, last, today);
        GiveLoginBonus(game);
    }

    /// <summary>Brings what belongs to a day or week, also to one that comes back because the clock was wrong.</summary>
    public static void ChangeDay(PlayerGame game, DateOnly last, DateOnly today)
    {
        game.Player.Account.Value.LastDay = today;
        game.Missions.StartDay();
        new ScoreAttack(game).ChangeDay(last, today);
        new OfficeRules(game).StartDay();
        game.Missions.Count("login");
    }

    /// <summary>Whether the day's stamp card is still to be shown; true until an answer that says so has arrived.</summary>
    public static bool TakeNews(PlayerGame game, RequestIds ids)
    {
        var account = game.Player.Account.Value;
        if (!account.IsDayNews && !ids.IsLost(account.DayNewsRequest))
        {
            return false;
        }

        (account.IsDayNews, account.DayNewsRequest) = (false, ids.Own);
        return true;
    }

    /// <summary>Grants the next day of the login bonus; the series repeats after its last day.</summary>
    private static void GiveLoginBonus(PlayerGame game)
    {
        var days = LoginBonusMaster.GetAllDatas().Values
            .Where(row => Term.IsOpen(game.Now, row.StartTime, row.EndTime))
            .ToLookup(row => row.LoginBonusId, row => row.Reward);
        var profile = game.Player.Profile.Value;
        profile.TotalLoginDays++;
        profile.LoginBonusCount = days.Contains(profile.LoginBonusCount + 1) ? profile.LoginBonusCount + 1 : 1;
        game.MessageBox.Add(new MessageRecipe
        {
            Subject = "ログインボーナス",
            Body = $"{profile.LoginBonusCount}日目のお届けものです。",
            Rewards = [.. days[profile.LoginBonusCount]],
        });
    }

    private static void ResetExchanges(PlayerData player, DateOnly last, DateOnly today)
    {
        foreach (var exchange in player.Exchanges.All.Where(one => one.RawExchangeCount > 0).ToList())
        {
            if (ShopMaster.FindProduct(exchange.ProductId)?.ResetType is { } period && period.IsOver(last, today))
            {
                player.Exchanges.Put(exchange.ProductId, new UserShopProduct { ProductId = exchange.ProductId });
            }
        }

        foreach (var exchange in player.OfficeExchanges.All.Where(one => one.RawExchangeCount > 0).ToList())
        {
            if (OfficeProductMaster.Find(exchange.OfficeProductId)?.ResetType is { } period && period.IsOver(last, today))
            {
                player.OfficeExchanges.Put(exchange.OfficeProductId, new UserOfficeProduct { OfficeProductId = exchange.OfficeProductId });
            }
        }
    }
}
