namespace Quillfen.Purchase;

/// <summary>The server's verdict on a receipt. One that is neither accepted, pending nor to be sent again is rejected.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class PurchaseConfirmResult
{
    [JsonProperty("confirmResult")] public bool ConfirmResult { get; set; }
    [JsonProperty("needRetry")] public bool NeedRetry { get; set; } = true;
    [JsonProperty("pending")] public bool Pending { get; set; }
    [JsonProperty("message")] public string Message { get; set; } = "";

    /// <summary>The server's id of the accepted purchase.</summary>
    [JsonProperty("purchaseId")] public int PurchaseId { get; set; }
}

[JsonObject(MemberSerialization.OptIn)]
public sealed class PurchaseCommitResult
{
    [JsonProperty("result")] public bool Result { get; set; }
    [JsonProperty("rewards")] public List<Reward> Rewards { get; set; } = [];

    public static PurchaseCommitResult CreateFalseResult() => new();
}
