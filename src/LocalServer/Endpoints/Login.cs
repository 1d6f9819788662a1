/*
 * Fills request.Answer for login, for the login after midnight, for the popup and for the item
 * sync. Both logins call Days.Begin, and its result tells the client whether a new day has begun.
 */
namespace Quillfen.LocalServer.Endpoints;

public static class Login
{
    /// <summary>Everything that the game must know of the player; nothing for a key that nobody has.</summary>
    [Get("/api/user/login")]
    public static void Enter(Request request)
    {
        var game = request.Game;
        // Without a game this is false, so an unknown key is answered as not deleted, with null
        // for loginUsers.
        var isDeleted = game?.Player.Account.Value.IsDeleted ?? false;
        var isNewDay = game is not null && !isDeleted && Days.Begin(game);
        request.Answer["preDeleted"] = isDeleted;
        request.Answer["isOverDay"] = isNewDay;
        request.Answer["popupInformation"] = "";
        // Read after Days.Begin, so that changes made by the new day are among the records sent.
        request.Answer["loginUsers"] = isDeleted ? null : game?.Player.Whole;
    }

    /// <summary>The game ran over midnight.</summary>
    [Get("/api/user/relogin")]
    public static void EnterAgain(Request request, PlayerGame game)
    {
        request.Answer["isOverDay"] = Days.Begin(game);
        request.Answer["messages"] = game.Player.Presents.Whole;
    }

    [Get("/api/user/login/popup/get")]
    public static void Popup(Request request, PlayerGame game) => request.Answer["popupInformation"] = "";

    [Get("/api/user/sync/items")]
    public static void SyncItems(Request request, PlayerGame game) => request.Answer["items"] = game.Player.Items.Whole;
}
