namespace Quillfen.Game.Data;

/// <summary>
/// Requests without an answer, which the server may have carried out all the same. When the player gives one up and then asks for
/// the same again, it keeps its id: it is carried out once, and the answer still tells what came of it. Whatever the game reads in
/// between changes nothing about that, nor does the late answer to another of them. Only a new change that was accepted ends it, for
/// then the player has gone on, or a window that shows what came of it; but cards that were paid for and never shown wait longer, and
/// so do questions, which tell some news only once.
/// </summary>
public static class UnansweredRequests
{
    /// <summary>Names them to the server, so that it keeps their answers for as long as the game may ask again.</summary>
    public const string HeaderKey = "requests-unanswered";

    private static readonly Dictionary<(string Url, string? Body), (string Id, bool OutlastsChanges)> Ids = [];

    /// <summary>Null for a new request.</summary>
    public static string? FindId(WebConnector request) => Ids.Count == 0 ? null : Ids.GetValueOrDefault(Describe(request)).Id;

    public static void Note(APIServerConnector request, string id) =>
        Ids[Describe(request)] = (id, request.OutlastsChanges || request.Method == HttpMethod.GET);

    public static void NoteAnswered(APIServerConnector request)
    {
        Ids.Remove(Describe(request));
        if (request is { Method: HttpMethod.POST, IsSuccess: true, IsIndependent: false, IsAskedAgain: false })
        {
            ForgetAll(_ => true);
        }
    }

    /// <summary>A window shows the true state of what these requests change, so the same wish is a new one from now on.</summary>
    public static void NoteSeen(string url) => ForgetAll(one => one == url);

    public static NetRequest Name(NetRequest request)
    {
        if (Ids.Count > 0)
        {
            request.Headers[HeaderKey] = string.Join(',', Ids.Values.Select(one => one.Id));
        }

        return request;
    }

    public static void Forget() => Ids.Clear();

    private static void ForgetAll(Func<string, bool> isMeant)
    {
        foreach (var (request, (_, outlastsChanges)) in Ids.ToList())
        {
            if (!outlastsChanges && isMeant(request.Url))
            {
                Ids.Remove(request);
            }
        }
    }

    private static (string Url, string? Body) Describe(WebConnector request) =>
        (request.Url, request.Parameters?.ToString(Formatting.None));
}
