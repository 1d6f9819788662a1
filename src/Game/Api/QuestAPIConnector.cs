namespace Quillfen.Game.Data;

/// <summary>How the report of a finished quest event went.</summary>
public enum QuestProgress
{
    /// <summary>Cancelled: the quest can be resumed.</summary>
    NotAccepted,

    /// <summary>The next event waits in the queue.</summary>
    NextEvent,

    /// <summary>The server sent no further event.</summary>
    Finished,

    /// <summary>The server sent an event that this client does not know: the quest can be resumed.</summary>
    UnknownEvent,
}

/// <summary>The requests that run a quest, and the queue of events received from the server.</summary>
public static class QuestAPIConnector
{
    private static readonly Queue<IQuestEvent> NextEventQueue = new();

    /// <summary>The result of an early report, cached until the event's regular report consumes it.</summary>
    private static QuestProgress? _early;

    /// <summary>Dequeues the next event; null when there is none.</summary>
    public static IQuestEvent? NextEvent => NextEventQueue.TryDequeue(out var next) ? next : null;

    public static Task<bool> StartQuest(int questId) => BeginChain("/api/quest/start", questId);

    /// <summary>Resumes the quest that is still open on the server.</summary>
    public static Task<bool> ReturnQuest(int questId) => BeginChain("/api/quest/return", questId);

    /// <summary>
    /// Reports the end of an event. A window inside an event may report early (<paramref name="forceLoad"/>); the event's
    /// own report then sends nothing more.
    /// </summary>
    public static async Task<QuestProgress> ProgressEvent(int questId, QuestEventResultBase? eventResult, bool forceLoad)
    {
        if (!forceLoad && _early is { } early)
        {
            _early = null;
            return early;
        }

        if (eventResult is TeamEditEventResult && !await TeamRequests.Instance.SendUnsaved())
        {
            return QuestProgress.NotAccepted;
        }

        var request = APIServerConnector.Post("/api/quest/event/progress", WithResult(questId, eventResult));
        var progress = await request.IsAccepted() ? TakeEvent(request) : QuestProgress.NotAccepted;
        if (forceLoad && progress != QuestProgress.NotAccepted)
        {
            _early = progress;
        }

        return progress;
    }

    /// <summary>The same battle from its beginning; null when it was cancelled.</summary>
    public static async Task<IQuestEvent?> RestartBattleEvent(int questId, BattleEventResult? eventResult)
    {
        var request = APIServerConnector.Post("/api/quest/battle/restart", WithResult(questId, eventResult));
        return await request.IsAccepted() ? ReadEvent(request) : null;
    }

    /// <summary>The next battle of a series, or its result; null when it was cancelled.</summary>
    public static async Task<IQuestEvent?> RequestNextBattleEvent(
        int questId, BattleQuestEvent questEvent, BattleEventResult battleResult)
    {
        var parameters = WithResult(questId, battleResult);
        parameters["battleEventId"] = questEvent.EventId;
        parameters["nowBattleNo"] = questEvent.ContinuousBattleInfo?.NowBattleNo ?? 0;
        var request = APIServerConnector.Post("/api/quest/battle/next", parameters);
        return await request.IsAccepted() ? ReadEvent(request) : null;
    }

    public static Task<bool> EndQuest(int questId)
    {
        Forget();
        return APIServerConnector.Post("/api/quest/end", ForQuest(questId)).IsAccepted();
    }

    public static Task<bool> RetireQuest(int questId) =>
        APIServerConnector.Post("/api/quest/retire", ForQuest(questId)).IsAccepted();

    /// <summary>The quest that is still open: 0 for none, null when the request was cancelled.</summary>
    public static async Task<int?> ResumeQuest()
    {
        var request = APIServerConnector.Get("/api/quest/resume");
        if (!await request.IsAccepted())
        {
            return null;
        }

        return request.Need("questId") is { Type: JTokenType.Integer } id ? (int)id : 0;
    }

    /// <summary>Pays for a continue. Retries until it gets through, because the price may already have been charged.</summary>
    public static Task<bool> BattleContinue()
    {
        var request = APIServerConnector.Post("/api/quest/battle/continue").WithoutVersionChecks();
        request.RetryCount = WebConnector.RETRY_ETERNALLY;
        return request.IsAccepted();
    }

    /// <summary>Queues all events of a cleared quest at once.</summary>
    public static async Task<bool> ReplayQuest(int questId)
    {
        Forget();
        var request = APIServerConnector.Post("/api/quest/replay", ForQuest(questId));
        if (!await request.IsAccepted())
        {
            return false;
        }

        foreach (var json in request.Need("events") as JArray ?? [])
        {
            Announce(json);
        }

        return true;
    }

    public static async Task GetRegularScoreAttackInformation()
    {
        var request = APIServerConnector.Get("/api/quest/scoreAttack/get");
        if (await request.IsAccepted() && request.Need("scoreAttack") is JArray groups)
        {
            RegularScoreAttackMaster.Reload(groups);
        }
    }

    private static async Task<bool> BeginChain(string path, int questId)
    {
        Forget();
        var request = APIServerConnector.Post(path, ForQuest(questId));
        if (!await request.IsAccepted())
        {
            return false;
        }

        TakeEvent(request);
        return true;
    }

    private static QuestProgress TakeEvent(APIServerConnector request) => request.Need("event") is JObject json
        ? Announce(json) ? QuestProgress.NextEvent : QuestProgress.UnknownEvent
        : QuestProgress.Finished;

    private static bool Announce(JToken json)
    {
        if (QuestEvent.CreateEvent(json as JObject) is { } questEvent)
        {
            NextEventQueue.Enqueue(questEvent);
            return true;
        }

        Log.Error("Unknown quest event. eventType = {0}", (json as JObject)?["eventType"]);
        return false;
    }

    private static IQuestEvent? ReadEvent(APIServerConnector request) =>
        QuestEvent.CreateEvent(request.Need("event") as JObject);

    private static void Forget()
    {
        NextEventQueue.Clear();
        _early = null;
    }

    private static JObject ForQuest(int questId) => new() { ["questId"] = questId };

    private static JObject WithResult(int questId, QuestEventResultBase? result)
    {
        var parameters = ForQuest(questId);
        if (result is not null)
        {
            parameters[result.ParameterKey] = DataJson.ToToken(result);
        }

        return parameters;
    }
}
