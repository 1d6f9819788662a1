using System.Text;

namespace Quillfen.Game.Data;

/// <summary>
/// One request to the game's server: it shows the connecting indicator, sends, lets the player decide about failures, and
/// takes the changed records, the server's time and its versions out of every accepted answer.
/// </summary>
public class APIServerConnector : WebConnector, IJSONLoader
{
    public const string UserAuthHeaderKey = "user-identifier";
    public const string RequestIdHeaderKey = "request-id";

    private const string BadFormat = "RESPONSE_BAD_FORMAT";

    private readonly List<Action<string, APIServerConnector>> _postProcesses = [.. ResponseChecks.Standard];
    private readonly string _requestId = Guid.NewGuid().ToString("N");
    private JObject? _answer;

    /// <param name="path">The address below the server's own, from "/api/" on.</param>
    public APIServerConnector(string path, JObject? parameters, HttpMethod method, bool needUserAuth)
        : base(DomainInformationHolder.GameServerUrl + path, parameters, method)
    {
        NeedAuth = needUserAuth;
        AddRequestEditAction(AddRequestId);
        if (needUserAuth)
        {
            AddRequestEditAction(AddUserAuthHeader);
        }
    }

    public bool NeedAuth { get; }

    public bool ShowConnectingWindow { get; set; } = true;

    /// <summary>Lets a newer client version open the update window.</summary>
    public bool CheckNewClientVersion { get; set; } = true;

    /// <summary>Lets newer master data and the server's wish lead back to the title.</summary>
    public bool CheckNewMasterDataVersion { get; set; } = true;

    public bool IsSuccess { get; private set; }

    public bool IsMaintenance { get; private set; }

    /// <summary>The request has ended without an accepted answer.</summary>
    public bool IsCompleted { get; private set; }

    /// <summary>What the server says about a failure.</summary>
    public string Reason { get; private set; } = "";

    public string JSONString { get; private set; } = "";

    /// <summary>The last answer; an empty object before there is one.</summary>
    public JObject Answer => _answer ??= JSONString.Length > 0 ? DataJson.ReadObject(JSONString) : [];

    public static APIServerConnector Get(string path, JObject? parameters = null, bool needUserAuth = true) =>
        new(path, parameters, HttpMethod.GET, needUserAuth);

    public static APIServerConnector Post(string path, JObject? parameters = null, bool needUserAuth = true) =>
        new(path, parameters, HttpMethod.POST, needUserAuth);

    /// <summary>Post-processes see every accepted answer, the standard ones first.</summary>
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

    /// <summary>
    /// Sends and answers whether the request was accepted. When the player gave it up for the title, the title opens.
    /// </summary>
    public async Task<bool> IsAccepted()
    {
        try
        {
            await LoadJSON();
            return true;
        }
        catch (NetworkCanceledException givenUp)
        {
            givenUp.Execute();
            return false;
        }
    }

    /// <exception cref="NetworkCanceledException">The player gave it up, or the server is in maintenance.</exception>
    public async Task LoadJSON()
    {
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

    /// <summary>A value that every accepted answer must hold, if only as null.</summary>
    public JToken Need(string key) =>
        Answer[key] ?? throw new JsonSerializationException($"The answer of {Url} has no \"{key}\"");

    public override string ToString() => JSONString;

    /// <summary>False when the player wants another try.</summary>
    private async Task<bool> Attempt()
    {
        try
        {
            await PostRequest();
            ReadAnswer();
        }
        catch (NetworkNotReachException)
        {
            return await AskForRetry(WebErrorMessage.NOT_REACH, "", WebOperation.GoTitle);
        }
        catch (Exception failure)
        {
            return await AskForRetry(WebErrorMessage.PROCESS_FAILED, failure.Message, WebOperation.Cancel);
        }

        if (IsMaintenance)
        {
            Messenger.Publish(new OpenMaintenanceWindowMessage(Reason));
            throw GiveUp(WebOperation.Cancel);
        }

        return IsSuccess || await AskForRetry(WebErrorMessage.PROCESS_FAILED, Reason, WebOperation.Cancel);
    }

    private void ReadAnswer()
    {
        using var body = new StreamReader(GetResponseStream(), Encoding.UTF8);
        JSONString = body.ReadToEnd();
        _answer = null;
        try
        {
            IsSuccess = ReadFlag("result") ?? IsSuccess;
            IsMaintenance = ReadFlag("isMaintenance") ?? IsMaintenance;
            Reason = (string?)Answer["message"] ?? Reason;
        }
        catch (Exception failure) when (failure is JsonException or FormatException or ArgumentException)
        {
            Log.Error(failure, "The answer of {0} cannot be read", Url);
            (IsSuccess, Reason) = (false, BadFormat);
        }
    }

    private bool? ReadFlag(string key) => Answer[key] is { } value ? bool.Parse(value.ToString()) : null;

    /// <summary>False for another try; otherwise the request ends as given up.</summary>
    private async Task<bool> AskForRetry(string cause, string reason, WebOperation other)
    {
        var answer = await WebErrorMessage.Ask(cause, reason, other);
        return answer.Operation == WebOperation.Retry ? false : throw GiveUp(answer.Operation);
    }

    private NetworkCanceledException GiveUp(WebOperation operation)
    {
        (IsSuccess, IsCompleted) = (false, true);
        return new NetworkCanceledException(operation);
    }

    /// <summary>The same for every sending of one request, so that the server knows a repeat from a second purchase.</summary>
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
