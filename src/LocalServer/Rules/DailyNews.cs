namespace Quillfen.LocalServer.Rules;

/// <summary>The page of news that a player is shown once a day: one request gets it, however often that is sent.</summary>
public static class DailyNews
{
    /// <returns>The page's address; empty when it has been handed out today.</returns>
    public static string Take(PlayerGame game, string requestId)
    {
        var (account, today) = (game.Player.Account, JapanTime.Day(game.Now));
        if (account.Value.LastNewsDay >= today)
        {
            return requestId != "" && requestId == account.Value.NewsRequest ? game.Content.News.Popup : "";
        }

        (account.Value.LastNewsDay, account.Value.NewsRequest) = (today, requestId);
        account.Save();
        return game.Content.News.Popup;
    }
}
