namespace Quillfen.Game.Data;

/// <summary>
/// Requests without an answer, which the server may have carried out all the same. When the player gives one up and then asks for
/// the same again, it keeps its id: it is carried out once, and the answer still tells what came of it. Whatever the game reads in
/// between changes nothing about that, nor does the late answer to another of them. Only a new change that was accepted ends it, for
/// then the player has gone on; but cards that were paid for and never shown wait longer, and so do questions, which tell some news
/// only once.
/// </summary>
public static class UnansweredRequests
{
    /// <summary>Names them to the server, so that it keeps their answers for as long as the game may ask again.</summary>
    public const string HeaderKey = "requests-unanswered";

    private static readonly Dictionary<string, (string Id, bool OutlastsChanges)> Ids = [];

    /// <summary>Null for a new request.</summary>
    public static string? FindId(WebConnector request) => Ids.Count == 0 ? null : Ids.GetValueOrDefault(Describe(request)).Id;

    public static void Note(APIServerConnector request, string id) =>
        Ids[Describe(request)] = (id, request.OutlastsChanges || request.Method == HttpMethod.GET);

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

    public static NetRequest Name(NetRequest request)
    {
        if (Ids.Count > 0)
        {
            request.Headers[HeaderKey] = string.Join(',', Ids.Values.Select(one => one.Id));
        }

        return request;
    }

    public static void Forget() => Ids.Clear();

    private static string Describe(WebConnector request) => $"{request.Url} {request.Parameters?.ToString(Formatting.None)}";
}
