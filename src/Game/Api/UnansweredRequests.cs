namespace Quillfen.Game.Data;

/// <summary>
/// Requests without an answer, which the server may have carried out all the same. When the player gives one up and then asks for
/// the same again, it keeps its id: it is carried out once, and the answer still tells what came of it. Whatever the game reads in
/// between changes nothing about that, nor does the late answer to another of them. Only a new change that was accepted ends it, for
/// then the player has gone on; but cards that were paid for and never shown wait longer.
/// </summary>
public static class UnansweredRequests
{
    private static readonly Dictionary<string, (string Id, bool OutlastsChanges)> Ids = [];

    /// <summary>Null for a new request.</summary>
    public static string? FindId(WebConnector request) => Ids.Count == 0 ? null : Ids.GetValueOrDefault(Describe(request)).Id;

    public static void Note(APIServerConnector request, string id) => Ids[Describe(request)] = (id, request.OutlastsChanges);

    public static void NoteAnswered(APIServerConnector request)
    {
        Ids.Remove(Describe(request));
        if (request is { Method: HttpMethod.POST, IsSuccess: true, IsIndependent: false, IsAskedAgain: false })
        {
            foreach (var earlier in Ids.Where(one => !one.Value.OutlastsChanges).ToList())
            {
                Ids.Remove(earlier.Key);
            }
        }
    }

    public static void Forget() => Ids.Clear();

    private static string Describe(WebConnector request) => $"{request.Url} {request.Parameters?.ToString(Formatting.None)}";
}
