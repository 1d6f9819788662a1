using Quillfen.Game.Tutorial;

namespace Quillfen.LocalServer.Rules;

/// <summary>The page of news, which greets a player whenever its words have changed: one request gets it, however often that is sent.</summary>
public static class NewsPage
{
    /// <returns>
    /// The page's address; empty when the player has been given it as it is now, and before the home's tutorial has ended, as nobody
    /// is greeted until then.
    /// </returns>
    public static string Take(PlayerGame game, string requestId)
    {
        if (!game.Player.Profile.Value.TutorialFlags.HasFlag(TutorialType.Home))
        {
            return "";
        }

        var account = game.Player.Account;
        if (account.Value.SeenNews == game.Content.NewsEdition)
        {
            return requestId != "" && requestId == account.Value.NewsRequest ? game.Content.News.Popup : "";
        }

        (account.Value.SeenNews, account.Value.NewsRequest) = (game.Content.NewsEdition, requestId);
        account.Save();
        return game.Content.News.Popup;
    }
}
