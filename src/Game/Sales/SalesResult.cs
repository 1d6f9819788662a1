namespace Quillfen.Game.Sales;

/// <summary>What a finished job has brought.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class SalesResult
{
    [JsonProperty("salesId")] public int SalesId { get; set; }
    [JsonProperty("slotId")] public int AllocationId { get; set; }
    [JsonProperty("members")] public List<int> HeroIds { get; set; } = [];

    /// <summary>What the heroes tell; the client writes it.</summary>
    [JsonProperty("report")] public string Report { get; set; } = "";

    public List<UserHeroCard> Heroes => HeroIds.FindExistingRows(UserHeroCard.Find);

    public void SetReport() => Report = SalesMaster.Find(SalesId)?.GetReport(Heroes) ?? "";
}
