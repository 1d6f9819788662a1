using System.Net.Http.Headers;
using System.Text;

namespace Quillfen.Game.Web;

/// <summary>One attempt at an HTTP request: holds the request and, once sent, its response.</summary>
public sealed class NetRequest(HttpMethod method, string url)
{
    private static readonly TimeSpan LongestDownloadSilence = TimeSpan.FromSeconds(100);
    private static readonly TimeSpan LongestSizeQuery = TimeSpan.FromMinutes(5);
    private const int ChunkSize = 1 << 16;

    private long _receivedBytes;
    private HttpResponseHeaders? _responseHeaders;

    /// <summary>The HTTP client shared by all requests. A header can name the system, and that may be written in any letters.</summary>
    public static HttpClient Client { get; set; } =
        new(new SocketsHttpHandler { Proxy = new OutwardProxy(), RequestHeaderEncodingSelector = (_, _) => Encoding.UTF8 })
        {
            Timeout = System.Threading.Timeout.InfiniteTimeSpan,
        };

    /// <summary>How long a server may send nothing. Only for a download does the player rather wait than decide.</summary>
    public static TimeSpan LongestSilence { get; set; } = TimeSpan.FromSeconds(15);

    public HttpMethod Method { get; } = method;

    public string Url { get; } = url;

    public Dictionary<string, string> Headers { get; } = [];

    public byte[]? Body { get; set; }

    /// <summary>Timeout for the whole request, in seconds. With 0 only <see cref="LongestSilence"/> applies.</summary>
    public int Timeout { get; set; }

    /// <summary>The file to which a successful response's body is written; when null the body stays in memory.</summary>
    public string? SaveTo { get; set; }

    public bool IsDone { get; private set; }

    /// <summary>It has ended because nothing came for too long.</summary>
    public bool WasSilent { get; private set; }

    /// <summary>0 when no response came.</summary>
    public int StatusCode { get; private set; }

    /// <summary>Why the request failed: a status of 400 or above, or no complete response; null on success. For the log.</summary>
    public string? Error { get; private set; }

    /// <summary>The key of what the player reads of the error; null on success.</summary>
    public string? ErrorKey => this switch
    {
        { Error: null } => null,
        { WasSilent: true } => "UI_SERVER_SILENT",
        { StatusCode: >= 400 } => "UI_SERVER_FAILED",
        _ => "UI_SERVER_UNREACHABLE",
    };

    /// <summary>Null until the request has finished, and when the body was written to a file.</summary>
    public byte[]? ResponseBody { get; private set; }

    /// <summary>Safe to read during the transfer.</summary>
    public long ReceivedBytes => Interlocked.Read(ref _receivedBytes);

    public string? GetResponseHeader(string name) =>
        _responseHeaders != null && _responseHeaders.TryGetValues(name, out var values) ? string.Join(",", values) : null;

    /// <summary>Asks for the size of a file without fetching it.</summary>
    public static async Task<long> GetContentLength(string url)
    {
        using var limit = new CancellationTokenSource(LongestSizeQuery);
        using var message = new HttpRequestMessage(System.Net.Http.HttpMethod.Head, url);
        using var response = await Client.SendAsync(message, limit.Token);
        return response.EnsureSuccessStatusCode().Content.Headers.ContentLength ?? 0;
    }

    /// <summary>Completes when the request has finished, whether it succeeded or failed.</summary>
    public async Task Send()
    {
        using var message = CreateMessage();
        try
        {
            await Workers.Run(() => Exchange(message));
        }
        catch (OperationCanceledException)
        {
            (WasSilent, Error) = (Timeout == 0, "Request timeout");
        }
        catch (HttpRequestException failure)
        {
            Error = failure.Message;
        }

        IsDone = true;
    }

    private TimeSpan IdleLimit => SaveTo is null ? LongestSilence : LongestDownloadSilence;

    private HttpRequestMessage CreateMessage()
    {
        var message = new HttpRequestMessage(
            Method == HttpMethod.GET ? System.Net.Http.HttpMethod.Get : System.Net.Http.HttpMethod.Post, Url);
        if (Method == HttpMethod.POST)
        {
            message.Content = new ByteArrayContent(Body ?? []);
        }

        foreach (var (name, value) in Headers)
        {
            if (!message.Headers.TryAddWithoutValidation(name, value))
            {
                message.Content?.Headers.TryAddWithoutValidation(name, value);
            }
        }

        return message;
    }

    private async Task Exchange(HttpRequestMessage message)
    {
        using var limit = new CancellationTokenSource(Timeout > 0 ? TimeSpan.FromSeconds(Timeout) : IdleLimit);
        using var response = await Client.SendAsync(message, HttpCompletionOption.ResponseHeadersRead, limit.Token);
        StatusCode = (int)response.StatusCode;
        _responseHeaders = response.Headers;
        if (StatusCode >= 400)
        {
            Error = $"HTTP/{response.Version} {StatusCode} {response.ReasonPhrase}";
        }

        await using var body = await response.Content.ReadAsStreamAsync(limit.Token);
        if (SaveTo == null || Error != null)
        {
            await KeepInMemory(body, limit);
        }
        else
        {
            await Save(body, SaveTo, limit);
        }
    }

    private async Task KeepInMemory(Stream body, CancellationTokenSource limit)
    {
        var memory = new MemoryStream();
        await Copy(body, memory, limit);
        ResponseBody = memory.ToArray();
    }

    private async Task Save(Stream body, string path, CancellationTokenSource limit)
    {
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            await using var file = new FileStream(path, FileMode.Create, FileAccess.Write);
            await Copy(body, file, limit);
            file.Flush(flushToDisk: true);
        }
        catch (Exception failure) when (FileWriteException.IsCause(failure))
        {
            throw new FileWriteException(failure);
        }
    }

    private async Task Copy(Stream body, Stream target, CancellationTokenSource limit)
    {
        var chunk = new byte[ChunkSize];
        int count;
        while ((count = await Read(body, chunk, limit.Token)) > 0)
        {
            await target.WriteAsync(chunk.AsMemory(0, count), limit.Token);
            Interlocked.Add(ref _receivedBytes, count);
            if (Timeout == 0)
            {
                limit.CancelAfter(IdleLimit);
            }
        }
    }

    // A broken connection is recorded as the request's error; a full disk is not, and throws to the caller.
    private static async Task<int> Read(Stream body, byte[] chunk, CancellationToken end)
    {
        try
        {
            return await body.ReadAsync(chunk, end);
        }
        catch (IOException failure)
        {
            throw new HttpRequestException(failure.Message, failure);
        }
    }
}
