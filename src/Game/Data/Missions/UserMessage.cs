namespace Quillfen.Game.Data;

/// <summary>A message in the present box, with its present.</summary>
public sealed class UserMessage : UserData<int, UserMessage>
{
    private TimeText _receivedAt;
    private TimeText _limit;

    [JsonProperty("id")] public int MessageId { get; set; }
    [JsonProperty("subject")] public string Subject { get; set; } = "";
    [JsonProperty("body")] public string Body { get; set; } = "";
    [JsonProperty("reward")] public Reward? Reward { get; set; }

    /// <summary>Shown as the server wrote it; empty without a deadline.</summary>
    [JsonProperty("receiveLimitAt")] public string? ReceiveLimitAt { get; set; }

    /// <summary>Empty while the present waits in the box.</summary>
    [JsonProperty("receivedAt")] public string? ReceivedAt { get; set; }

    public DateTimeOffset? ReceiveDate => _receivedAt.FromServer(ReceivedAt);

    public static List<UserMessage> GetReceivedLog() =>
        GetAllValues().FindAll(message => !string.IsNullOrEmpty(message.ReceivedAt));

    /// <summary>The presents that can be received.</summary>
    public static List<UserMessage> GetNotReceivedMessages() =>
        GetAllValues().FindAll(message => string.IsNullOrEmpty(message.ReceivedAt) && !message.IsOver(WallClock.Instance.NowUTC));

    public override int GetKey() => MessageId;

    public string? GetReceiveLimit() => ReceiveLimitAt;

    /// <summary>
    /// Nobody has received the present in time. It is hidden and never removed: when the clock was wrong, it comes back.
    /// </summary>
    public bool IsOver(DateTimeOffset now) =>
        string.IsNullOrEmpty(ReceivedAt) && _limit.InJapan(ReceiveLimitAt) is { } limit && limit < now;
}
