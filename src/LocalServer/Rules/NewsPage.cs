using Quillfen.Game.Tutorial;

namespace Quillfen.LocalServer.Rules;

/// <summary>The page of news, which greets a player whenever its words have changed.</summary>
public static class NewsPage
{
    /// <returns>
    /// The page's address; empty when the player has been given it as it is now, and before the home's tutorial has ended, as nobody
    /// is greeted until then.
    /// </returns>
    public static string Take(PlayerGame game, RequestIds ids)
    {
        if (!game.Player.Profile.Value.TutorialFlags.HasFlag(TutorialType.Home))
        {
            return "";
        }

        var account = game.Player.Account.Value;
        if (account.SeenNews == game.Content.NewsEdition && !ids.IsLost(account.NewsRequest))
        {
            return "";
        }

        (account.SeenNews, account.NewsRequest) = (game.Content.NewsEdition, ids.Own);
        return game.Content.News.Popup;
    }
}
