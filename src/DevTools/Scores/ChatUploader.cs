namespace Quillfen.DevTools;

/// <summary>
/// Announces a series in the team's chat and posts its tables. The chat is a courtesy: its answers are not read, and a
/// post that fails is neither tried again nor reported.
/// </summary>
/// <param name="address">The base address of the chat's web API.</param>
public sealed class ChatUploader(Uri address, string token, string? channelName = null) : IDisposable
{
    private const string DefaultChannel = "バトルテスト結果";

    private readonly HttpClient _client = new() { Timeout = TimeSpan.FromSeconds(15) };
    private readonly string _channelName = string.IsNullOrEmpty(channelName) ? DefaultChannel : channelName;

    /// <summary>What a posted file holds.</summary>
    public enum PostType { None, DetailResult, TotalResult, Damage, Heal, View, ConsumeView, WinRate, Enemy }

    /// <summary>Null unless address and token are both set. Only the environment may hold the token.</summary>
    /// <exception cref="FormatException">The address is not one of the web.</exception>
    public static ChatUploader? FromEnvironment()
    {
        var url = Environment.GetEnvironmentVariable("STARVALE_CHAT_URL");
        var token = Environment.GetEnvironmentVariable("STARVALE_CHAT_TOKEN");
        if (string.IsNullOrEmpty(url) || string.IsNullOrEmpty(token))
        {
            return null;
        }

        return Uri.TryCreate(url, UriKind.Absolute, out var address) && address.Scheme is "http" or "https"
            ? new ChatUploader(address, token, Environment.GetEnvironmentVariable("STARVALE_CHAT_CHANNEL"))
            : throw new FormatException("STARVALE_CHAT_URL is not an http or https address.");
    }

    public static string StartMessage(int machine) => $"{machine}番機、テストを開始します。";

    public static string EndMessage(int machine) => $"{machine}番機、テストを終了します。";

    public Task Post(int machine, bool start) => Send("chat.postMessage", new FormUrlEncodedContent(
    [
        new("token", token),
        new("channel", _channelName),
        new("text", start ? StartMessage(machine) : EndMessage(machine)),
    ]));

    /// <summary>A file that cannot be read or an unknown type is an error, and nothing is posted.</summary>
    public async Task PostFile(int machine, string path, PostType postType, string questName)
    {
        var bytes = File.ReadAllBytes(path);
        var comment = $"{machine}番機：{questName}の{GetSentence(postType)}";
        await Send("files.upload", new MultipartFormDataContent
        {
            { new StringContent(token), "token" },
            { new StringContent(_channelName), "channels" },
            { new StringContent(comment), "initial_comment" },
            { new ByteArrayContent(bytes), "file", path },
        });
    }

    public void Dispose() => _client.Dispose();

    private static string GetSentence(PostType postType) => postType switch
    {
        PostType.None => "",
        PostType.DetailResult => "詳細結果を投稿します。",
        PostType.TotalResult => "総合結果を投稿します。",
        PostType.Damage => "ダメージ量TOP20を投稿します。",
        PostType.Heal => "回復量TOP20を投稿します。",
        PostType.View => "view稼ぎTOP20を投稿します。",
        PostType.ConsumeView => "消費viewTOP20を投稿します。",
        PostType.WinRate => "勝率TOP20を投稿します。",
        PostType.Enemy => "今回のエネミー情報を投稿します。",
        _ => throw new ArgumentOutOfRangeException(nameof(postType), postType, null),
    };

    private async Task Send(string method, HttpContent form)
    {
        try
        {
            using var answer = await Workers.Run(() => _client.PostAsync($"{address.AbsoluteUri.TrimEnd('/')}/{method}", form));
        }
        catch (Exception failure) when (failure is HttpRequestException or TaskCanceledException)
        {
            // The tables are on the disk all the same.
        }
        finally
        {
            form.Dispose();
        }
    }
}
