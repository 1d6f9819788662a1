using System.Globalization;
using System.Text;

namespace Quillfen.Game.Web;

/// <summary>
/// One logical HTTP request. It is tried until it succeeds or its retry policy gives up; afterwards
/// <see cref="Request"/> holds status, headers and body.
/// </summary>
public class WebConnector(string url, JObject? parameters, HttpMethod method) : IDisposable
{
    public const int RETRY_ETERNALLY = 0;
    public const int NO_RETRY = -1;

    private readonly List<Func<NetRequest, NetRequest>> _requestEditActions = [];

    public string Url { get; } = url;

    /// <summary>The body of a POST or the query of a GET.</summary>
    public JObject? Parameters { get; } = parameters;

    public HttpMethod Method { get; } = method;

    /// <summary>The last attempt.</summary>
    public NetRequest? Request { get; private set; }

    /// <summary>Timeout per attempt in milliseconds, applied in whole seconds; 0 for none.</summary>
    public int Timeout { get; set; }

    /// <summary>Retries after the first attempt, <see cref="RETRY_ETERNALLY"/> or <see cref="NO_RETRY"/>.</summary>
    public int RetryCount { get; set; } = 10;

    /// <summary>Milliseconds between a failed attempt and the next.</summary>
    public int RetrySpinCount { get; set; } = 500;

    /// <summary>Cancel it to stop further attempts; an attempt in progress continues.</summary>
    protected virtual CancellationToken GivenUp => CancellationToken.None;

    /// <summary>Adds a callback that edits or replaces the request before every attempt.</summary>
    public void AddRequestEditAction(Func<NetRequest, NetRequest> edit) => _requestEditActions.Add(edit);

    /// <summary>Sends the request; despite the name, also used for GET.</summary>
    /// <exception cref="NetworkNotReachException">The device has no network.</exception>
    /// <exception cref="NetworkRetryOutException">The last allowed retry failed, or the server kept silent.</exception>
    /// <exception cref="WebRequestFailedException">The only attempt failed.</exception>
    public virtual async Task PostRequest()
    {
        using var pending = PendingWork.Begin($"the request {Url}");
        try
        {
            for (var retries = 0; !await Try(); retries++)
            {
                if (RetryCount < 0)
                {
                    throw new WebRequestFailedException(Request!.Error!);
                }

                // After a long silence the player is asked at once, rather than after ten more.
                if (RetryCount > 0 && (retries == RetryCount || Request!.WasSilent))
                {
                    throw new NetworkRetryOutException(Request!.Error!);
                }

                await Frames.Delay(RetrySpinCount / 1000.0, GivenUp);
            }
        }
        catch (Exception failure) when (failure is not OperationCanceledException)
        {
            LogFailure(failure);
            throw;
        }
    }

    /// <exception cref="InvalidOperationException">No finished request holds a body.</exception>
    public Stream GetResponseStream() =>
        Request?.ResponseBody is { Length: > 0 } body
            ? new MemoryStream(body, writable: false)
            : throw new InvalidOperationException("Web response stream can not create.");

    public virtual void Dispose()
    {
        Request = null;
        GC.SuppressFinalize(this);
    }

    protected virtual NetRequest CreateNetRequest()
    {
        var request = Method == HttpMethod.GET ? CreateGetRequester(Url) : CreatePostRequester(Url);
        return _requestEditActions.Aggregate(request, (edited, edit) => edit(edited));
    }

    protected virtual NetRequest CreatePostRequester(string url)
    {
        var request = new NetRequest(HttpMethod.POST, url);
        if (Parameters is { Count: > 0 })
        {
            request.Body = Encoding.UTF8.GetBytes(Parameters.ToString(Formatting.None));
        }

        request.Headers["Content-Type"] = "application/json";
        return SetCommonParts(request);
    }

    protected virtual NetRequest CreateGetRequester(string url)
    {
        if (Parameters is { Count: > 0 })
        {
            url += "?" + string.Concat(Parameters.Properties().Select(WriteQuery));
        }

        return SetCommonParts(new NetRequest(HttpMethod.GET, url));
    }

    /// <summary>Completes when the request has finished, whether it succeeded or failed.</summary>
    protected virtual Task SendWebRequest(NetRequest request) => request.Send();

    protected virtual NetworkReachability GetNetworkStatus() => Reachability.Of(Url);

    private async Task<bool> Try()
    {
        GivenUp.ThrowIfCancellationRequested();
        if (GetNetworkStatus() == NetworkReachability.NotReachable)
        {
            throw new NetworkNotReachException();
        }

        Request = CreateNetRequest();
        await SendWebRequest(Request);
        return Request.Error == null;
    }

    private NetRequest SetCommonParts(NetRequest request)
    {
        request.Timeout = Timeout / 1000;
        request.Headers["User-Agent"] = WebManager.UserAgent;
        return request;
    }

    private static string WriteQuery(JProperty parameter)
    {
        var value = string.Create(CultureInfo.InvariantCulture, $"{parameter.Value}");
        return $"{Uri.EscapeDataString(parameter.Name)}={Uri.EscapeDataString(value)}&";
    }

    private void LogFailure(Exception failure)
    {
        if (Request == null)
        {
            Log.Error(failure, "WebRequest Error. url = {0}, resuester is null", Url);
        }
        else
        {
            Log.Error(failure, "WebRequest Error. url = {0}, statusCode = {1}", Url, Request.StatusCode);
        }
    }
}
