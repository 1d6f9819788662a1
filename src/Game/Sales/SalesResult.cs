/*
 * Carries a job's outcome to and from JSON, where only the marked properties take part. Members
 * are kept as ids, and Heroes looks up their records on each access. SetReport passes those
 * records to the job's master and stores the text it gets.
 */
namespace Quillfen.Game.Sales;

/// <summary>What a finished job has brought.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class SalesResult
{
    [JsonProperty("salesId")] public int SalesId { get; set; }
    [JsonProperty("slotId")] public int AllocationId { get; set; }
    [JsonProperty("type")] public ResultType Type { get; set; } = ResultType.Normal;
    [JsonProperty("rewards")] public List<Reward> Rewards { get; set; } = [];
    [JsonProperty("members")] public List<int> HeroIds { get; set; } = [];
    [JsonProperty("sidekickMembers")] public List<int> SidekickIds { get; set; } = [];
    /// <summary>
    /// Null when no pair gained relation; the drawers then hide or skip the pair.
    /// </summary>
    [JsonProperty("relationGetPair")] public SalesRelationGetPair? RelationPair { get; set; }

    /// <summary>What the heroes tell; the client writes it.</summary>
    [JsonProperty("report")] public string Report { get; set; } = "";

    public enum ResultType
    {
        Normal = 1,
        Success = 2,
        SuperSuccess = 3,
    }

    public List<UserHeroCard> Heroes => HeroIds.FindExistingRows(UserHeroCard.Find);

    /// <summary>
    /// Replaces the present report; a job without a master leaves it empty.
    /// </summary>
    public void SetReport() => Report = SalesMaster.Find(SalesId)?.GetReport(Heroes) ?? "";
}
