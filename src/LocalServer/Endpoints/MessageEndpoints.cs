/*
 * Takes one message or a list of them out of game.MessageBox by id, and answers with what the box
 * returns as "rewards".
 */
namespace Quillfen.LocalServer.Endpoints;

public static class MessageEndpoints
{
    [Post("/api/message/receive/")]
    public static void Take(Request request, PlayerGame game) =>
        request.Answer["rewards"] = DataJson.ToToken(game.MessageBox.Take(request.Int("messageId")));

    [Post("/api/message/receive/all")]
    public static void TakeAll(Request request, PlayerGame game) =>
        request.Answer["rewards"] = DataJson.ToToken(game.MessageBox.TakeAll(request.Ints("messageIds")));
}
