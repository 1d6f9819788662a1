using System.Text;

namespace Quillfen.Game.Data;

/// <summary>
/// One request to the game server: shows the connecting indicator, sends, asks the player what to do on failure, and
/// reads the changed records, the server time and the versions from every accepted response.
/// </summary>
public class APIServerConnector : WebConnector, IJSONLoader
{
    public const string UserAuthHeaderKey = "user-identifier";
    public const string RequestIdHeaderKey = "request-id";

    private const string BadFormat = "RESPONSE_BAD_FORMAT";

    private readonly List<Action<string, APIServerConnector>> _postProcesses = [.. ResponseChecks.Standard];
    private string _requestId = "";
    private JObject? _answer;
    private string? _requiredText;

    /// <param name="path">The path relative to the server's address, starting with "/api/".</param>
    public APIServerConnector(string path, JObject? parameters, HttpMethod method, bool needUserAuth)
        : base(DomainInformationHolder.GameServerUrl + path, parameters, method)
    {
        NeedAuth = needUserAuth;
        AddRequestEditAction(AddRequestId);
        if (needUserAuth)
        {
            AddRequestEditAction(AddUserAuthHeader);
            AddRequestEditAction(MissedRecords.Ask);
            AddRequestEditAction(UnansweredRequests.AddHeader);
        }
    }

    public bool NeedAuth { get; }

    public MissedRecords MissedRecords { get; } = new();

    public bool ShowConnectingWindow { get; set; } = true;

    /// <summary>It changes nothing that another request could be about, so those without an answer stay remembered.</summary>
    public bool IsIndependent { get; set; }

    /// <summary>What it brings has to be seen, so without an answer it stays remembered whatever the player does next.</summary>
    public bool OutlastsChanges { get; set; }

    /// <summary>It repeats one that the player gave up without an answer.</summary>
    public bool IsAskedAgain { get; private set; }

    /// <summary>Whether a newer client version opens the update window.</summary>
    public bool CheckNewClientVersion { get; set; } = true;

    /// <summary>Whether newer master data, or a demand from the server, returns the player to the title.</summary>
    public bool CheckNewMasterDataVersion { get; set; } = true;

    public bool IsSuccess { get; private set; }

    public bool IsMaintenance { get; private set; }

    /// <summary>A rule of the game stands against it, so that the same request would fail again.</summary>
    public bool IsRefused { get; private set; }

    /// <summary>True when the request has ended without an accepted response.</summary>
    public bool IsCompleted { get; private set; }

    /// <summary>The server's reason for a failure.</summary>
    public string Reason { get; private set; } = "";

    public string JSONString { get; private set; } = "";

    /// <summary>The last answer; an empty object before there is one.</summary>
    public JObject Answer => _answer ??= JSONString.Length > 0 ? DataJson.ReadObject(JSONString) : [];

    public static APIServerConnector Get(string path, JObject? parameters = null, bool needUserAuth = true) =>
        new(path, parameters, HttpMethod.GET, needUserAuth);

    public static APIServerConnector Post(string path, JObject? parameters = null, bool needUserAuth = true) =>
        new(path, parameters, HttpMethod.POST, needUserAuth);

    /// <summary>Adds a callback for every accepted response; the standard ones run first.</summary>
    public APIServerConnector AddPostProcess(Action<string, APIServerConnector> process)
    {
        _postProcesses.Add(process);
        return this;
    }

    public void RemovePostProcess(Action<string, APIServerConnector> process) => _postProcesses.Remove(process);

    public APIServerConnector WithoutVersionChecks()
    {
        CheckNewClientVersion = CheckNewMasterDataVersion = false;
        return this;
    }

    /// <summary>An answer without a text under this key is a failure, whatever its "result" says.</summary>
    public APIServerConnector RequireText(string key)
    {
        _requiredText = key;
        return this;
    }

    /// <summary>Sends the request and returns with its accepted response.</summary>
    /// <exception cref="NetworkCanceledException">It was given up. If that was for the title, the title opens.</exception>
    public async Task<APIServerConnector> Send()
    {
        try
        {
            await LoadJSON();
            return this;
        }
        catch (NetworkCanceledException givenUp)
        {
            givenUp.Execute();
            throw;
        }
    }

    /// <exception cref="NetworkCanceledException">The player cancelled, or the server is in maintenance.</exception>
    public async Task LoadJSON()
    {
        _requestId = FindEarlierId() ?? Guid.NewGuid().ToString("N");
        if (ShowConnectingWindow)
        {
            ConnectingWindowMessage.SetActive(true);
        }

        try
        {
            while (!await Attempt())
            {
            }

            _postProcesses.ForEach(process => process(JSONString, this));
        }
        finally
        {
            if (ShowConnectingWindow)
            {
                ConnectingWindowMessage.SetActive(false);
            }
        }
    }

    /// <summary>A required value of the response; the key must be present, though its value may be null.</summary>
    public JToken Need(string key) =>
        Answer[key] ?? throw new JsonSerializationException($"The answer of {Url} has no \"{key}\"");

    public override string ToString() => JSONString;

    /// <summary>False when the player chooses to retry.</summary>
    private async Task<bool> Attempt()
    {
        try
        {
            await PostRequest();
            ReadAnswer();
        }
        catch (NetworkNotReachException)
        {
            if (Request is not null)
            {
                NoteUnanswered();
            }

            return await AskForRetry(WebErrorMessage.NOT_REACH, "", WebOperation.GoTitle);
        }
        catch (Exception)
        {
            NoteUnanswered();
            return await AskForRetry(WebErrorMessage.PROCESS_FAILED, Request?.ErrorKey ?? "", WebOperation.Cancel);
        }

        if (IsMaintenance)
        {
            Messenger.Publish(new OpenMaintenanceWindowMessage(Reason));
            throw GiveUp(WebOperation.Cancel);
        }

        NoteWhetherAnswered();
        return IsSuccess || (IsRefused
            ? EndUnlessRetry(await WebErrorMessage.AskAfterRefusal(Reason, ResponseChecks.IsTitleDemanded(this)))
            : await AskForRetry(WebErrorMessage.PROCESS_FAILED, Reason, WebOperation.Cancel));
    }

    /// <summary>
    /// An answer that can't be read, or only tells of the server's trouble, is as good as lost: an earlier attempt may have been
    /// carried out. The records of an accepted one are taken over later.
    /// </summary>
    private void NoteWhetherAnswered()
    {
        if (!IsSuccess && !IsRefused)
        {
            NoteUnanswered();
            return;
        }

        UnansweredRequests.NoteAnswered(this);
        if (!IsSuccess)
        {
            MissedRecords.TakeOver(Answer);
            ResponseChecks.UpdateWallClock(JSONString, this);
            Messenger.Publish(new RequestRefusedMessage(Url, HasRecords: Answer.ContainsKey(UserDataAutoLoader.Users)));
        }
    }

    private void NoteUnanswered()
    {
        MissedRecords.NoteLostAnswer();
        UnansweredRequests.Note(this, _requestId);
    }

    private void ReadAnswer()
    {
        _answer = null;
        try
        {
            using var body = new StreamReader(GetResponseStream(), Encoding.UTF8);
            JSONString = body.ReadToEnd();
            IsSuccess = ReadFlag("result") ?? IsSuccess;
            IsMaintenance = ReadFlag("isMaintenance") ?? IsMaintenance;
            IsRefused = ReadFlag("isRefused") ?? false;
            Reason = (string?)Answer["message"] ?? Reason;
            if (IsSuccess && !IsMaintenance && _requiredText is { } key && Answer[key] is not JValue { Value: string and not "" })
            {
                throw new JsonSerializationException($"No text under \"{key}\"");
            }
        }
        catch (Exception failure) when (failure is JsonException or FormatException or ArgumentException or InvalidOperationException)
        {
            Log.Error(failure, "The answer of {0} cannot be read", Url);
            (IsSuccess, IsRefused, Reason) = (false, false, BadFormat);
        }
    }

    private bool? ReadFlag(string key) => Answer[key] is { } value ? bool.Parse(value.ToString()) : null;

    private async Task<bool> AskForRetry(string cause, string reason, WebOperation other) =>
        EndUnlessRetry(await WebErrorMessage.Ask(cause, reason, other));

    /// <summary>Returns false when the player chooses to retry; otherwise throws the cancellation.</summary>
    private bool EndUnlessRetry(WebErrorMessage answer) =>
        answer.Operation == WebOperation.Retry ? false : throw GiveUp(answer.Operation);

    private NetworkCanceledException GiveUp(WebOperation operation)
    {
        (IsSuccess, IsCompleted) = (false, true);
        return new NetworkCanceledException(operation);
    }

    /// <summary>The answer that the server has kept holds the records as they were then, so all of them are asked for.</summary>
    private string? FindEarlierId()
    {
        var id = UnansweredRequests.FindId(this);
        if (id is not null)
        {
            IsAskedAgain = true;
            MissedRecords.NoteLostAnswer();
        }

        return id;
    }

    /// <summary>The id is the same for every retry, so that the server can tell a retry from a second purchase.</summary>
    private NetRequest AddRequestId(NetRequest request)
    {
        request.Headers[RequestIdHeaderKey] = _requestId;
        return request;
    }

    private static NetRequest AddUserAuthHeader(NetRequest request)
    {
        if (UserAPIConnector.LoadUserKey() is { Length: > 0 } key)
        {
            request.Headers[UserAuthHeaderKey] = key;
        }

        return request;
    }
}
