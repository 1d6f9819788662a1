using Quillfen.Game.Event;
using Quillfen.Game.Quest.Bonus;

namespace Quillfen.Game.Data;

/// <summary>An event: its term, its quests' bonuses and the portal that leads to them.</summary>
public sealed class EventMaster : MasterData<int, EventMaster>, ILimitable
{
    private TimeText _startAt;
    private TimeText _endAt;

    static EventMaster() => MasterDataFileName = "EventMaster";

    [JsonProperty("eventId")] public int EventId { get; set; }
    [JsonProperty("startAt")] public string StartTimeString { get; set; } = "";
    [JsonProperty("endAt")] public string EndTimeString { get; set; } = "";
    [JsonProperty("baseResourceName")] public string BaseResourceName { get; set; } = "";

    /// <summary>The chapter that opens when the event is played again after its end.</summary>
    [JsonProperty("lookBackChapterId")] public int LookBackChapterId { get; set; }

    [JsonProperty("chapterId")] public int ChapterId { get; set; }

    /// <summary>Whether the event can be played again after its end.</summary>
    [JsonProperty("canRemember")] public bool CanRemember { get; set; }

    [JsonProperty("questBonusJsons")] public List<QuestBonusBase?> QuestBonusBases { get; set; } = [];
    [JsonProperty("eventPortalJson")] public EventPortalInfo? EventPortalInfo { get; set; }
    [JsonProperty("roguePortalJson")] public RoguePortalInfo? RoguePortalInfo { get; set; }
    [JsonProperty("questSelectPrefabAddress")] public string QuestSelectPrefabAddress { get; set; } = "";

    public DateTimeOffset? StartAt => _startAt.InJapan(StartTimeString);
    public DateTimeOffset? EndAt => _endAt.InJapan(EndTimeString);
    public ChapterMaster? LookBackChapter => ChapterMaster.Find(LookBackChapterId);
    public string HomeBannerResourceName => "ui_banner_event_" + BaseResourceName;
    public string QuestBannerResourceName => "ui_banner_event_questbanner_" + BaseResourceName;

    public static bool HasInSessionEvent() => GetInSessionEvent() is not null;

    /// <summary>The running event that started last.</summary>
    public static EventMaster? GetInSessionEvent() => GetInSessionEvents().FirstOrDefault();

    /// <summary>The running events, latest start first; those without a start come last.</summary>
    public static List<EventMaster> GetInSessionEvents() =>
    [
        .. GetAllDatas().Values.Where(row => row.IsInSessionEvent())
            .OrderByDescending(row => row.StartAt ?? DateTimeOffset.MinValue),
    ];

    public static int NowOpenEventCount() => GetInSessionEvents().Count;

    /// <summary>The reward bonuses of all running events.</summary>
    public static List<QuestBonusRewardBase> GetInSessionQuestBonuses() =>
        [.. GetInSessionEvents().SelectMany(row => row.RewardBonuses)];

    public static List<EventMaster> GetAllEvents(bool includeRunning) =>
        [.. GetAllDatas().Values.Where(row => includeRunning || !row.IsInSessionEvent())];

    /// <summary>The events that are over and can be played again.</summary>
    public static List<EventMaster> GetCanRememberEvents() =>
        GetAllEvents(false).FindAll(row => row.CanRemember && !row.IsAhead(WallClock.Instance.NowUTC));

    /// <summary>Whether no event to which the chapter belongs has begun yet. Most chapters belong to none.</summary>
    public static bool IsAhead(int chapterId, DateTimeOffset now)
    {
        var owners = GetAllDatas().Values.Where(row => row.HasChapter(chapterId) || row.LookBackChapterId == chapterId).ToList();
        return owners.Count > 0 && owners.TrueForAll(row => row.IsAhead(now));
    }

    /// <summary>The event to which the quests of a chapter belong: of several, the one that runs then.</summary>
    public static EventMaster? FindByChapter(int chapterId, DateTimeOffset now) => GetAllDatas().Values
        .Where(row => row.HasChapter(chapterId)).OrderByDescending(row => Term.IsOpen(now, row.StartAt, row.EndAt)).FirstOrDefault();

    /// <summary>The first event whose portal leads to the chapter, running or not. An event without a portal is never meant.</summary>
    public static int? GetEventIdFromChapterId(int chapterId) =>
        GetAllDatas().Values.FirstOrDefault(row => row.IsInPortal(chapterId))?.EventId;

    public override int GetKey() => EventId;

    public bool IsInSessionEvent() => Term.IsOpen(StartAt, EndAt);

    public bool HasChapter(int chapterId) => ChapterId == chapterId || IsInPortal(chapterId);

    public TimeSpan? GetRemainingTime() => Term.GetRemainingTime(EndAt);

    /// <summary>The items whose drops the event's bonuses increase.</summary>
    public List<int> GetQuestRewardBonusItems() =>
    [
        .. RewardBonuses.Where(bonus => bonus.ResourceObjectType == ResourceObjectType.Item)
            .Select(bonus => bonus.ObjectId)
            .Distinct(),
    ];

    public List<List<QuestBonusRewardBase>> GetQuestRewardBonusBase() =>
        [.. GetQuestRewardBonusBaseCategorizedByItemId().Select(group => group.Bonuses)];

    /// <summary>The bonuses grouped by item id. Matches on the object id alone, so other reward types are included.</summary>
    public List<(int ItemId, List<QuestBonusRewardBase> Bonuses)> GetQuestRewardBonusBaseCategorizedByItemId() =>
    [
        .. GetQuestRewardBonusItems().Select(itemId =>
            (itemId, RewardBonuses.Where(bonus => bonus.ObjectId == itemId).ToList())),
    ];

    private IEnumerable<QuestBonusRewardBase> RewardBonuses => QuestBonusBases.OfType<QuestBonusRewardBase>();

    private bool IsAhead(DateTimeOffset now) => StartAt > now;

    private bool IsInPortal(int chapterId) => EventPortalInfo?.QuestInfos.Exists(info => info.ChapterId == chapterId) ?? false;
}
