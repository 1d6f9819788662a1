/*
 * Holds the sales regions and the period in which each is open. The start and end texts are read
 * as Japan time, and IsInTerm compares them with the clock; GetAllValues uses it to filter the
 * table at each call.
 */
namespace Quillfen.Game.Data;

/// <summary>A region in which heroes can be sent on sales jobs.</summary>
public sealed class RegionMaster : MasterData<int, RegionMaster>, ILimitable
{
    private TimeText _startAt;
    private TimeText _endAt;

    static RegionMaster() => MasterDataFileName = "RegionMaster";

    [JsonProperty("regionId")] public int RegionId { get; set; }
    [JsonProperty("regionName")] public string Name { get; set; } = "";
    [JsonProperty("subname")] public string SubName { get; set; } = "";
    [JsonProperty("peepingName")] public string PeepingName { get; set; } = "";
    [JsonProperty("resourceName")] public string ResourceName { get; set; } = "";

    /// <summary>The text that is put into the region's information line.</summary>
    [JsonProperty("resourceInfo")] public string ResourceInfo { get; set; } = "";

    [JsonProperty("startAt")] public string StartTimeString { get; set; } = "";
    [JsonProperty("endAt")] public string EndTimeString { get; set; } = "";

    public DateTimeOffset? StartAt => _startAt.InJapan(StartTimeString);
    public DateTimeOffset? EndAt => _endAt.InJapan(EndTimeString);

    /// <summary>
    /// Includes regions that are closed now, keyed by RegionId; GetAllValues leaves those out.
    /// </summary>
    public static Dictionary<int, RegionMaster> GetAllRegionMaster() => GetAllDatas();

    /// <summary>The regions that are open now.</summary>
    public static new List<RegionMaster> GetAllValues() =>
        [.. GetAllDatas().Values.Where(region => region.IsInTerm())];

    public override int GetKey() => RegionId;

    public bool IsInTerm() => Term.IsOpen(StartAt, EndAt);

    /// <summary>
    /// Looks at the end only, so a value does not mean that the region has already opened; IsInTerm
    /// tells that.
    /// </summary>
    public TimeSpan? GetRemainingTime() => Term.GetRemainingTime(EndAt);

    /// <summary>
    /// A ResourceName of "north" gives "region_north".
    /// </summary>
    public string GetSalesRegionBannerName() => "region_" + ResourceName;
}
