/*
 * Takes presents out of game.PresentBox by message id and answers with their rewards.
 */
namespace Quillfen.LocalServer.Endpoints;

public static class Presents
{
    /// <summary>
    /// The single reward is wrapped in an array, so "rewards" is a list here too.
    /// </summary>
    [Post("/api/message/receive/")]
    public static void Take(Request request, PlayerGame game) =>
        request.Answer["rewards"] = DataJson.ToToken(new[] { game.PresentBox.Take(request.Int("messageId")) });

    [Post("/api/message/receive/all")]
    public static void TakeAll(Request request, PlayerGame game) =>
        request.Answer["rewards"] = DataJson.ToToken(game.PresentBox.TakeAll(request.Ints("messageIds")));
}
