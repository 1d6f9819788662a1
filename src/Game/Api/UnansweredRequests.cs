namespace Quillfen.Game.Data;

/// <summary>
/// Requests without an answer, which the server may have carried out all the same. Until an id is forgotten, the same request asked
/// for again is sent under it: it is carried out once, and the answer tells what came of it.
/// <code>
/// request                        its id is kept until                   because
/// a change (POST)                its answer, or the player goes on      the same wish is a new one then
/// a draw, a question for news    its answer                             paid cards, and news that are told once, must be seen
/// any other question (GET)       it isn't kept                          asking twice changes nothing
/// </code>
/// The player has gone on when another change was accepted, a new day has begun, or a window shows what came of this one
/// (<see cref="NoteSeen"/>). A change that is asked for again, or is <see cref="APIServerConnector.IsIndependent"/> of the others, ends none
/// of them.
/// The second row is what <see cref="APIServerConnector.OutlastsChanges"/> marks.
/// </summary>
public static class UnansweredRequests
{
    /// <summary>Tells the server the ids that only an answer ends, so that it keeps their answers or tells their news again.</summary>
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
            NoteGoneOn();
        }
    }

    public static void NoteGoneOn() => ForgetAll(_ => true);

    /// <summary>A window shows the true state of what these requests change, so the same wish is a new one from now on.</summary>
    public static void NoteSeen(string url) => ForgetAll(one => one == url);

    public static NetRequest AddHeader(NetRequest request)
    {
        var lasting = Ids.Values.Where(one => one.OutlastsChanges).Select(one => one.Id).ToList();
        if (lasting.Count > 0)
        {
            request.Headers[HeaderKey] = string.Join(',', lasting);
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
