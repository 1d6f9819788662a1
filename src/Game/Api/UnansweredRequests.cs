namespace Quillfen.Game.Data;

/// <summary>
/// Requests without an answer, which the server may have carried out all the same. When the player gives one up and then asks for
/// the same again, it keeps its id: it is carried out once, and the answer still tells what came of it. Whatever the game reads in
/// between changes nothing about that, nor does the late answer to another of them. Only a new change that was accepted ends it, for
/// then the player has gone on, or a window that shows what came of it; but what has to be seen waits longer: cards that were paid for,
/// and news that are told only once. All other questions are new ones each time.
/// </summary>
public static class UnansweredRequests
{
    /// <summary>Names those that wait longer to the server, so that it keeps their answers or tells their news again.</summary>
    public const string HeaderKey = "requests-unanswered";

    private static readonly Dictionary<(string Url, string? Body), (string Id, bool OutlastsChanges)> Ids = [];

    /// <summary>Null for a new request.</summary>
    public static string? FindId(WebConnector request) => Ids.Count == 0 ? null : Ids.GetValueOrDefault(Describe(request)).Id;

    public static void Note(APIServerConnector request, string id)
    {
        if (request.Method == HttpMethod.POST || request.OutlastsChanges)
        {
            Ids[Describe(request)] = (id, request.OutlastsChanges);
        }
    }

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
        var named = Ids.Values.Where(one => one.OutlastsChanges).Select(one => one.Id).ToList();
        if (named.Count > 0)
        {
            request.Headers[HeaderKey] = string.Join(',', named);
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
