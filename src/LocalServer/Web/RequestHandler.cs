using System.Buffers;
using System.Globalization;
using System.IO.Pipelines;

namespace Quillfen.LocalServer.Web;

/// <summary>
/// Answers the game's requests, one after the other. Each is a transaction: what it changes is kept together with its
/// answer, so that a request that is sent again, because the answer was lost, gets the same one and changes nothing more. One that
/// has changed nothing is answered anew, for the answer may be another by now.
/// </summary>
public sealed class RequestHandler(PlayerStore store, GameContent content, TimeProvider clock, ServerControls? controls)
{
    private const string KeyHeader = "user-identifier";
    private const string RequestHeader = "request-id";
    private const string VersionPath = "/api/status/version";
    private const int MaxLength = 1 << 20;

    private readonly SemaphoreSlim _gate = new(1);

    public async Task Handle(HttpContext http)
    {
        string answer;
        Trouble? trouble = null;
        var needsAllRecords = http.Request.Headers.ContainsKey(MissedRecords.HeaderKey);
        try
        {
            var body = await ReadBody(http.Request);
            trouble = controls?.Arrive(http.Request.Path, body);
            await (trouble?.BeforeAnswer(http.RequestAborted) ?? Task.CompletedTask);
            needsAllRecords |= await InTurn(() => CatchUp(http.Request));
            answer = trouble?.Answer is { } planned ? Envelope(true, "", planned) : await InTurn(() => Answer(http.Request, body));
        }
        catch (Refusal refusal)
        {
            if (refusal != trouble?.Refusal)
            {
                controls?.NoteRefusal(http.Request.Path, refusal.Message);
            }

            // Any other status would make the game ask again, and its player would never read the message.
            answer = Envelope(false, refusal.Message, new JObject { ["isRefused"] = true });
            if (refusal.LeadsToTitle)
            {
                http.Response.Headers["return-title"] = "true";
            }

            if (refusal.Fault is { } fault)
            {
                Log.Warning("{0} {1}: {2}", http.Request.Method, http.Request.Path, fault);
            }
        }
        catch (Exception failure) when (failure is not (OperationCanceledException or IOException))
        {
            Log.Error(failure, "The request failed. path = {0}", http.Request.Path);
            (answer, needsAllRecords) = (Envelope(false, Explain(failure).Message, []), false);
        }

        if (trouble is { LosesResponse: true })
        {
            // Not a cut connection: the HTTP client would resend by itself, and the game would never notice.
            http.Response.StatusCode = StatusCodes.Status504GatewayTimeout;
            return;
        }

        if (needsAllRecords)
        {
            answer = await InTurn(() => WithAllRecords(answer, http.Request));
        }

        WriteHeaders(http);
        http.Response.ContentType = "application/json; charset=utf-8";
        await http.Response.WriteAsync(answer);
    }

    /// <summary>Makes a player between two requests and returns its key.</summary>
    public Task<string> AddPlayer(PlayerRecipe recipe) => InTurn(() =>
    {
        using var transaction = store.Begin();
        var key = PlayerStore.NewKey();
        var game = new PlayerGame(new PlayerData(store, store.AddPlayer(key)), content, clock.GetUtcNow());
        new PlayerMaker(game, recipe).Make();
        game.Player.Write();
        transaction.Commit();
        return key;
    });

    /// <summary>Puts a player at the first step of any quest, between two requests.</summary>
    public Task BeginQuest(string key, int questId) => InTurn(() =>
    {
        using var transaction = store.Begin();
        var game = new PlayerGame(new PlayerData(store, store.FindPlayer(key)!.Value), content, clock.GetUtcNow());
        new QuestFlow(game).Begin(questId);
        game.Player.Write();
        transaction.Commit();
        return key;
    });

    private async Task<T> InTurn<T>(Func<T> answer)
    {
        await _gate.WaitAsync();
        try
        {
            return answer();
        }
        finally
        {
            _gate.Release();
        }
    }

    /// <summary>
    /// Brings the records of whoever asks up to the time of the request, whatever comes of that. True when it changed any: the
    /// answer then brings all records, even if it is a refusal.
    /// </summary>
    private bool CatchUp(HttpRequest http)
    {
        if (FindAsker(http) is not { } player)
        {
            return false;
        }

        using var transaction = store.Begin();
        var game = new PlayerGame(new PlayerData(store, player), content, clock.GetUtcNow());
        if (game.Player.Account.Value.IsDeleted)
        {
            return false;
        }

        new WrongDates(game).Correct();
        new SalesRules(game).CallBack();
        game.MessageBox.PutAside();
        if (!http.Path.StartsWithSegments(MissionEndpoints.Path))
        {
            DailyReset.Begin(game);
        }

        if (!Write(game))
        {
            return false;
        }

        transaction.Commit();
        return true;
    }

    private int? FindAsker(HttpRequest http) => http.Headers[KeyHeader].ToString() is { Length: > 0 } key ? store.FindPlayer(key) : null;

    /// <inheritdoc cref="IRecords.Write"/>
    private static bool Write(PlayerGame game)
    {
        if (!game.Player.Write())
        {
            return false;
        }

        game.Player.Account.Value.LastSaved = game.Now;
        game.Player.Account.Write();
        return true;
    }

    private string Answer(HttpRequest http, JObject body)
    {
        var endpoint = EndpointList.Find(http.Method, http.Path);
        using var transaction = store.Begin();
        var asker = FindAsker(http);
        var ids = new RequestIds(http.Headers[RequestHeader].ToString(), http.Headers[UnansweredRequests.HeaderKey].ToString());
        var isRepeatable = ids.Own != "" && !HttpMethods.IsGet(http.Method);
        if (isRepeatable && store.FindAnswer(asker ?? 0, ids.Own) is { } earlier)
        {
            return earlier;
        }

        var request = new Request(body, store, content, clock.GetUtcNow()) { Ids = ids };
        if (asker is { } player)
        {
            request.Enter(player);
        }

        controls?.ThrowDice(http.Path);
        endpoint(request);

        var isChanged = request.Game is not null && Write(request.Game);
        if (request.Answer["loginUsers"] is null && request.Game?.Player.News is { Count: > 0 } news)
        {
            request.Answer["users"] ??= news;
        }

        var answer = Envelope(true, "", request.Answer);
        if (!isChanged)
        {
            return answer;
        }

        if (isRepeatable)
        {
            store.KeepAnswer(asker ?? 0, ids.Own, answer, ids.Unanswered);
        }

        transaction.Commit();
        return answer;
    }

    private Refusal Explain(Exception failure) =>
        StoreFailure.IsFullDisk(failure, store.DataFile) ? Refusal.DiskFull()
        : StoreFailure.IsDamage(failure) ? Refusal.Damaged(Path.GetFullPath(store.DataFile!))
        : Refusal.Server();

    /// <summary>For a client that lacks records which have changed.</summary>
    private string WithAllRecords(string answer, HttpRequest http)
    {
        var envelope = DataJson.ReadObject(answer);
        if (envelope.ContainsKey("loginUsers") || store.FindPlayer(http.Headers[KeyHeader].ToString()) is not { } player)
        {
            return answer;
        }

        envelope["users"] = new PlayerData(store, player).Whole;
        return envelope.ToString(Formatting.None);
    }

    private static async Task<JObject> ReadBody(HttpRequest http)
    {
        if (HttpMethods.IsGet(http.Method))
        {
            return new JObject(http.Query.Select(pair => new JProperty(pair.Key, pair.Value.ToString())));
        }

        // A chunked body has no Content-Length.
        var body = (await http.BodyReader.ReadAtLeastAsync(MaxLength + 1)).Buffer;
        try
        {
            return body.Length <= MaxLength ? ReadJson(body) : throw Refusal.BadInput();
        }
        catch (JsonException)
        {
            throw Refusal.BadInput();
        }
        finally
        {
            http.BodyReader.AdvanceTo(body.End);
        }
    }

    private static JObject ReadJson(ReadOnlySequence<byte> text)
    {
        using var reader = new JsonTextReader(new StreamReader(PipeReader.Create(text).AsStream()))
        {
            DateParseHandling = DateParseHandling.None,
        };
        return reader.Read() ? JObject.Load(reader) : [];
    }

    private static string Envelope(bool result, string message, JObject answer)
    {
        var envelope = new JObject { ["result"] = result, ["message"] = message, ["isMaintenance"] = false };
        envelope.Merge(answer);
        return envelope.ToString(Formatting.None);
    }

    /// <summary>
    /// The game compares the versions with its own and goes back to the title for newer ones. A new device has none yet,
    /// and would do so for ever.
    /// </summary>
    private void WriteHeaders(HttpContext http)
    {
        var headers = http.Response.Headers;
        headers["server-time"] = JapanTime.ToText(clock.GetUtcNow());
        headers["client-version"] = content.ClientVersion;
        if (http.Request.Path != VersionPath)
        {
            headers["master-version"] = content.MasterVersion.ToString(CultureInfo.InvariantCulture);
        }

        if (http.Request.Headers.ContainsKey(KeyHeader))
        {
            headers["term-version"] = content.TermVersion;
        }
    }
}
