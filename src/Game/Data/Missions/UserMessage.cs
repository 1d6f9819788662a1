namespace Quillfen.Game.Data;

/// <summary>A message in the present box, with its present.</summary>
public sealed class UserMessage : UserData<int, UserMessage>
{
    private TimeText _receivedAt;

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

    /// <summary>The server takes those away whose time is over.</summary>
    public static List<UserMessage> GetNotReceivedMessages() =>
        GetAllValues().FindAll(message => string.IsNullOrEmpty(message.ReceivedAt));

    public override int GetKey() => MessageId;

    public string? GetReceiveLimit() => ReceiveLimitAt;
}
