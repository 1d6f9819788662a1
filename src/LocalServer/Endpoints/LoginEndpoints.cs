/*
 * Answers login, relogin, popup and item sync by writing into request.Answer. Login and relogin
 * ask DailyReset for the news of a new day, and login and popup take a page address through
 * TakePage.
 */
namespace Quillfen.LocalServer.Endpoints;

public static class LoginEndpoints
{
    /// <summary>All of the player's records; nothing for an unknown key.</summary>
    [Get("/api/user/login")]
    public static void Enter(Request request)
    {
        var game = request.Game;
        var isDeleted = game?.Player.Account.Value.IsDeleted ?? false;
        if (game is not null)
        {
            // Comes before Whole is read, so the records sent show the state after this call. A
            // deleted account gets here too.
            AccountEndpoints.EndTransfer(game);
        }

        request.Answer["preDeleted"] = isDeleted;
        request.Answer["isOverDay"] = game is not null && !isDeleted && DailyReset.TakeNews(game, request.Ids);
        request.Answer["popupInformation"] = game is null || isDeleted ? "" : TakePage(request, game);
        request.Answer["loginUsers"] = isDeleted ? null : game?.Player.Whole;
    }

    /// <summary>Called when the date changes while the client is running.</summary>
    [Get("/api/user/relogin")]
    public static void EnterAgain(Request request, PlayerGame game)
    {
        request.Answer["isOverDay"] = DailyReset.TakeNews(game, request.Ids);
        request.Answer["messages"] = game.Player.Messages.Whole;
    }

    [Get("/api/user/login/popup/get")]
    public static void Popup(Request request, PlayerGame game) => request.Answer["popupInformation"] = TakePage(request, game);

    [Get("/api/user/sync/items")]
    public static void SyncItems(Request request, PlayerGame game) => request.Answer["items"] = game.Player.Items.Whole;

    /// <summary>
    /// The page about restored records goes first. RestoredPage gives its address once, and again
    /// only if the request that got it was lost; otherwise its null lets the news page through.
    /// </summary>
    private static string TakePage(Request request, PlayerGame game) =>
        RestoredPage.Take(game, request.Ids) ?? NewsPage.Take(game, request.Ids);
}
