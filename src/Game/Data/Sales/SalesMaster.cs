using Quillfen.Game.Sales;

namespace Quillfen.Game.Data;

/// <summary>A sales job to which heroes can be sent.</summary>
public sealed class SalesMaster : MasterData<int, SalesMaster>
{
    private TimeText _startAt;
    private TimeText _endAt;

    static SalesMaster() => MasterDataFileName = "SalesMaster";

    [JsonProperty("salesId")] public int SalesId { get; set; }
    [JsonProperty("regionId")] public int RegionId { get; set; }
    [JsonProperty("salesName")] public string Name { get; set; } = "";
    [JsonProperty("iconFilename")] public string IconFilename { get; set; } = "";
    [JsonProperty("rewards")] public List<SalesReward> Rewards { get; set; } = [];
    [JsonProperty("sortWeight")] public int SortWeight { get; set; }
    [JsonProperty("conditions")] public List<SalesExecuteCondition> ExecuteConditions { get; set; } = [];
    [JsonProperty("startAt")] public string StartTimeString { get; set; } = "";
    [JsonProperty("endAt")] public string EndTimeString { get; set; } = "";

    /// <summary>In seconds.</summary>
    [JsonProperty("requiredTime")] public int RequiredTime { get; set; }

    [JsonProperty("reports")] public List<SalesReport> Reports { get; set; } = [];

    /// <summary>The most heroes that the job takes.</summary>
    [JsonProperty("memberLimitNumber")] public int CharacterLimitNumber { get; set; }

    [JsonProperty("bonuses")] public List<SalesBonusBase?>? Bonuses { get; set; }

    public SalesBonusSummary? BonusSummary { get; private set; }
    public DateTimeOffset? StartAt => _startAt.InJapan(StartTimeString);
    public DateTimeOffset? EndAt => _endAt.InJapan(EndTimeString);

    /// <summary>For a window that can show nothing without its job.</summary>
    public static SalesMaster Get(int salesId) => Find(salesId) ?? throw new KeyNotFoundException($"There is no sales job {salesId}");

    public static Dictionary<int, SalesMaster> GetAllSalesMaster() => GetAllDatas();

    /// <summary>The sales jobs that are available now.</summary>
    public static new List<SalesMaster> GetAllValues() => [.. GetAllDatas().Values.Where(job => job.IsInTerm())];

    public override int GetKey() => SalesId;

    public bool IsInTerm() => Term.IsOpen(StartAt, EndAt);

    public bool HaveBonus() => Bonuses is { Count: > 0 };

    /// <summary>The experience that a card gains; null when the job gives none.</summary>
    public int? GetExp() =>
        Rewards.Find(reward => reward.Type == ResourceObjectType.CardExp)?.GetBonusIncludeValue();

    /// <summary>Null for a job without bonuses.</summary>
    public SalesBonusSummary? GetBonusSummary() =>
        BonusSummary ??= Bonuses is null ? null : new SalesBonusSummary(Bonuses);

    /// <summary>The number of the job's bonuses that apply to a hero.</summary>
    public int BonusCount(UserHeroCard hero) => Bonuses?.Count(bonus => bonus?.IsBonusCharacter(hero) ?? false) ?? 0;

    /// <summary>The heroes' report text. A report specific to these heroes takes precedence over a general one.</summary>
    public string GetReport(List<UserHeroCard> heroes)
    {
        var active = Reports.FindAll(report => report.IsActive(heroes));
        var report = active.FindAll(report => report.HasCondition).GetRandom() ?? active.GetRandom();
        return report?.GetReport(heroes) ?? "";
    }
}
