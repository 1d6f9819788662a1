using Quillfen.Game.Sales;

namespace Quillfen.Game.Data;

/// <summary>
/// A sales slot with its running job. The table is keyed by slot, while the master row is that of the job.
/// </summary>
public sealed class UserSales : UserData<int, UserSales, SalesMaster>
{
    private TimeText _startAt;
    private TimeText _endAt;
    private List<UserHeroCard>? _nowHeroes;
    private List<UserHeroCard>? _prevHeroes;
    private List<UserSidekickCard>? _nowSidekicks;
    private List<UserSidekickCard>? _prevSidekicks;

    /// <summary>The running job; 0 for none.</summary>
    [JsonProperty("salesId")] public int SalesId { get; set; }

    /// <summary>The slot, counted from 1.</summary>
    [JsonProperty("slotId")] public int AllocationId { get; set; }

    /// <summary>How many sidekicks the slot takes.</summary>
    [JsonProperty("nowSidekickSlotValue")] public int NowSidekickSlotValue { get; set; }

    [JsonProperty("startAt")] public string? StartAt { get; set; }
    [JsonProperty("endAt")] public string? EndAt { get; set; }
    [JsonProperty("members")] public List<SalesMember>? SalesMembers { get; set; }

    /// <summary>The previous job, which can be repeated; 0 for none.</summary>
    [JsonProperty("prevSalesId")] public int PrevSalesId { get; set; }

    [JsonProperty("prevMembers")] public List<SalesMember>? PrevSalesMembers { get; set; }

    /// <summary>When the previous job was received.</summary>
    [JsonProperty("prevReceivedAt")] public string? PrevReceivedAt { get; set; }

    public string Name => Master?.Name ?? "";
    public DateTimeOffset? StartTime => _startAt.FromServer(StartAt);
    public DateTimeOffset? EndTime => _endAt.FromServer(EndAt);
    public List<UserHeroCard> NowHeroes => FindHeroes(SalesMembers, ref _nowHeroes);
    public List<UserHeroCard> PrevHeroes => FindHeroes(PrevSalesMembers, ref _prevHeroes);
    public List<UserSidekickCard> NowSidekicks => FindSidekicks(SalesMembers, ref _nowSidekicks);

    /// <summary>The ids of <see cref="NowHeroes"/> and <see cref="NowSidekicks"/>.</summary>
    public SalesMembers GetNowMembers() => new(NowHeroes.Select(hero => hero.CardId), NowSidekicks.Select(sidekick => sidekick.CardId));
    public List<UserSidekickCard> PrevSidekicks => FindSidekicks(PrevSalesMembers, ref _prevSidekicks);

    public static UserSales? FindByAllocationId(int allocationId) =>
        GetAllDatas().Values.FirstOrDefault(sales => sales.AllocationId == allocationId);

    /// <summary>The first slot whose job is over.</summary>
    public static int? GetEmptyAllocationId() =>
        GetAllDatas().Values.FirstOrDefault(sales => sales.IsEnd())?.AllocationId;

    /// <summary>The heroes not assigned to a sales job; a finished job keeps its heroes until it is collected.</summary>
    public static List<UserHeroCard> GetSalesableHeroCards()
    {
        var busy = GetAllDatas().Values.SelectMany(sales => sales.NowHeroes).Select(card => card.CardId).ToHashSet();
        return [.. UserHeroCard.GetAllValues().Where(card => !busy.Contains(card.CardId)).OrderBy(card => card.CardId)];
    }

    public static List<UserSidekickCard> GetSalesableSidekickCards()
    {
        var busy = GetAllDatas().Values.SelectMany(sales => sales.NowSidekicks).Select(card => card.CardId).ToHashSet();
        return
        [
            .. UserSidekickCard.GetAllValues().Where(card => !busy.Contains(card.CardId)).OrderBy(card => card.CardId),
        ];
    }

    public override int GetKey() => SalesId;

    /// <summary>Zero without an end time, negative once it has passed.</summary>
    public TimeSpan GetRemainingTime() => Term.GetRemainingTime(EndTime) ?? TimeSpan.Zero;

    /// <summary>Whether the slot has a job with no time left.</summary>
    public bool IsEnd() => SalesId != 0 && GetRemainingTime() <= TimeSpan.Zero;

    /// <summary>Collects a finished job; null while it runs.</summary>
    public async Task<SalesResult?> GetResult()
    {
        if (!IsEnd())
        {
            return null;
        }

        var result = await SalesAPIConnector.EndSales(AllocationId);
        result.SetReport();
        return result;
    }

    private static List<UserHeroCard> FindHeroes(List<SalesMember>? members, ref List<UserHeroCard>? found) =>
        members is null or []
            ? []
            : found ??= members.Select(member => member.HeroCardId).FindExistingRows(UserHeroCard.FindInAnyRank);

    private static List<UserSidekickCard> FindSidekicks(List<SalesMember>? members, ref List<UserSidekickCard>? found) =>
        members is null or []
            ? []
            : found ??= members.Select(member => member.SidekickCardId).FindExistingRows(UserSidekickCard.FindInAnyRank);
}
