namespace Quillfen.LocalServer.Rules;

/// <summary>The page of news that a player is shown once a day.</summary>
public static class DailyNews
{
    /// <returns>The page's address; empty when it has been handed out today.</returns>
    public static string Take(PlayerGame game)
    {
        var (account, today) = (game.Player.Account, JapanTime.Day(game.Now));
        if (account.Value.LastNewsDay >= today)
        {
            return "";
        }

        account.Value.LastNewsDay = today;
        account.Save();
        return game.Content.News.Popup;
    }
}
