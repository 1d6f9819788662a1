namespace Quillfen.Game.Data;

/// <summary>How the report of a finished quest event went.</summary>
public enum QuestProgress
{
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

    public static Task StartQuest(int questId) => BeginChain("/api/quest/start", questId);

    /// <summary>Resumes the quest that is still open on the server.</summary>
    public static Task ReturnQuest(int questId) => BeginChain("/api/quest/return", questId);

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

        if (eventResult is TeamEditEventResult choice)
        {
            await TeamRequests.Instance.SendUnsaved(choice.TeamType == TeamType.UserTeam ? choice.TeamId : null);
        }

        var request = APIServerConnector.Post("/api/quest/event/progress", WithResult(questId, eventResult));
        var progress = TakeEvent(await request.Send());
        if (forceLoad)
        {
            _early = progress;
        }

        return progress;
    }

    /// <summary>The same battle from its beginning; null when the server sends none.</summary>
    public static async Task<IQuestEvent?> RestartBattleEvent(int questId, BattleEventResult? eventResult)
    {
        var request = APIServerConnector.Post("/api/quest/battle/restart", WithResult(questId, eventResult));
        return ReadEvent(await request.Send());
    }

    /// <summary>The next battle of a series, or its result; null when the server sends none.</summary>
    public static async Task<IQuestEvent?> RequestNextBattleEvent(
        int questId, BattleQuestEvent questEvent, BattleEventResult battleResult)
    {
        var parameters = WithResult(questId, battleResult);
        parameters["battleEventId"] = questEvent.EventId;
        parameters["nowBattleNo"] = questEvent.ContinuousBattleInfo?.NowBattleNo ?? 0;
        var request = APIServerConnector.Post("/api/quest/battle/next", parameters);
        return ReadEvent(await request.Send());
    }

    /// <returns>What the first clear has brought; null when the server doesn't tell.</returns>
    public static Task<List<Reward>?> EndQuest(int questId)
    {
        Forget();
        return Leave("/api/quest/end", questId);
    }

    /// <inheritdoc cref="EndQuest"/>
    public static Task<List<Reward>?> RetireQuest(int questId) => Leave("/api/quest/retire", questId);

    /// <summary>The quest that is still open; 0 for none.</summary>
    public static async Task<int> ResumeQuest()
    {
        var request = await APIServerConnector.Get("/api/quest/resume").Send();
        return request.Need("questId") is { Type: JTokenType.Integer } id ? (int)id : 0;
    }

    /// <summary>Pays for a continue. Retries until it gets through, because the price may already have been charged.</summary>
    public static Task BattleContinue()
    {
        var request = APIServerConnector.Post("/api/quest/battle/continue").WithoutVersionChecks();
        request.RetryCount = WebConnector.RETRY_ETERNALLY;
        return request.Send();
    }

    /// <summary>Queues all events of a cleared quest at once.</summary>
    public static async Task ReplayQuest(int questId)
    {
        Forget();
        var request = await APIServerConnector.Post("/api/quest/replay", ForQuest(questId)).Send();
        foreach (var json in request.Need("events") as JArray ?? [])
        {
            Announce(json);
        }
    }

    public static async Task GetRegularScoreAttackInformation()
    {
        var request = await APIServerConnector.Get("/api/quest/scoreAttack/get").Send();
        if (request.Need("scoreAttack") is JArray groups)
        {
            RegularScoreAttackMaster.Reload(groups);
            Messenger.Publish(new ScoreAttackScheduleMessage());
        }
    }

    private static async Task BeginChain(string path, int questId)
    {
        Forget();
        var request = await APIServerConnector.Post(path, ForQuest(questId)).Send();
        TakeEvent(request);
    }

    private static async Task<List<Reward>?> Leave(string path, int questId)
    {
        var request = await APIServerConnector.Post(path, ForQuest(questId)).Send();
        return request.Answer["firstRewards"] is JArray rewards ? DataJson.Convert<List<Reward>>(rewards) : null;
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
