namespace Quillfen.Game.Data;

/// <summary>
/// Requests without an answer, which the server may have carried out all the same. When the player gives one up and then asks for
/// the same again, it keeps its id: it is carried out once, and the answer still tells what came of it. That ends as soon as another
/// answer has brought the records, for the player then sees how things stand and means a new request.
/// </summary>
public static class UnansweredRequests
{
    private static readonly Dictionary<string, string> Ids = [];

    /// <summary>Null for a new request.</summary>
    public static string? FindId(WebConnector request) => Ids.Count == 0 ? null : Ids.GetValueOrDefault(Describe(request));

    public static void Note(WebConnector request, string id) => Ids[Describe(request)] = id;

    public static void Forget() => Ids.Clear();

    private static string Describe(WebConnector request) => $"{request.Url} {request.Parameters?.ToString(Formatting.None)}";
}
