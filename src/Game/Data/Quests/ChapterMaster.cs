namespace Quillfen.Game.Data;

/// <summary>A group of quests that are shown, opened and limited together.</summary>
public sealed class ChapterMaster : MasterData<int, ChapterMaster>, ILimitable
{
    // These groups share one list on the screens.
    private static readonly QuestGroupType[] EventGroups =
        [QuestGroupType.Event, QuestGroupType.EventScoreAttack, QuestGroupType.EventHighDifficulty];

    private TimeText _startAt;
    private TimeText _endAt;

    static ChapterMaster() => MasterDataFileName = "ChapterMaster";

    [JsonProperty("chapterId")] public int ChapterId { get; set; }
    [JsonProperty("groupType")] public QuestGroupType GroupType { get; set; }
    [JsonProperty("chapterType")] public ChapterType ChapterType { get; set; }
    [JsonProperty("chapterName")] public string ChapterName { get; set; } = "";
    [JsonProperty("subName")] public string SubName { get; set; } = "";

    /// <summary>The name on the paging arrows of the neighbouring chapters.</summary>
    [JsonProperty("peepingName")] public string PeepingName { get; set; } = "";

    [JsonProperty("sortWeight")] public int SortWeight { get; set; }
    [JsonProperty("bannerResourceName")] public string BannerResourceName { get; set; } = "";
    [JsonProperty("bgResourceName")] public string BackgroundResourceName { get; set; } = "";
    [JsonProperty("missionGroupId")] public int MissionGroupId { get; set; }
    [JsonProperty("startAt")] public string StartTimeString { get; set; } = "";
    [JsonProperty("endAt")] public string EndTimeString { get; set; } = "";
    [JsonProperty("executeLimit")] public ExecuteLimitInformation? ExecuteLimit { get; set; }
    [JsonProperty("selectBannerAddress")] public string SelectBannerAddress { get; set; } = "";
    [JsonProperty("helpPrefabAddress")] public string HelpPrefabAddress { get; set; } = "";
    [JsonProperty("scoreAttackStoreId")] public int ScoreAttackStoreId { get; set; }
    [JsonProperty("scoreAttackItemIds")] public List<int> ScoreAttackItemIds { get; set; } = [];
    [JsonProperty("questSelectPrefabAddress")] public string QuestSelectPrefabAddress { get; set; } = "";

    /// <summary>False for a chapter with a window of its own, such as the tower.</summary>
    public bool IsInCommonList => string.IsNullOrEmpty(QuestSelectPrefabAddress);

    /// <summary>The chapter that is shown as the way to unlock this one; 0 for none.</summary>
    [JsonProperty("conditionChapterId")] public int ConditionChapterId { get; set; }

    public DateTimeOffset? StartAt => _startAt.InJapan(StartTimeString);
    public DateTimeOffset? EndAt => _endAt.InJapan(EndTimeString);

    /// <summary>-1 for any number of runs.</summary>
    public int ChapterExecuteLimit => ExecuteLimit?.ExecuteLimit ?? ExecuteLimitInformation.NoLimit;

    /// <summary>Runs left in all quests of the chapter together; -1 for any number.</summary>
    public int RestExecuteCount => ExecuteLimitInformation.GetRest(
        ExecuteLimit, UserChapterExecuteLimit.Find(ChapterId)?.ExecuteCount ?? 0);

    /// <summary>The group type of the chapter that contains the quest; None when no chapter does.</summary>
    public static QuestGroupType GetQuestGroupType(int questId) =>
        QuestMaster.Find(questId)?.Chapter?.GroupType ?? QuestGroupType.None;

    public static List<QuestMaster> GetChapterQuests(int chapterId) => [.. QuestMaster.GetChapterQuests(chapterId)];

    /// <summary>The open chapters of a group with all their quests, by sort weight.</summary>
    public static Dictionary<ChapterMaster, List<QuestMaster>> GetGroupQuest(QuestGroupType group) =>
        FindOpenChapters(chapter => chapter.GroupType == group)
            .ToDictionary(chapter => chapter, chapter => chapter.GetQuests());

    public static List<ChapterMaster> GetGroupChapter(QuestGroupType group) =>
        EventGroups.Contains(group)
            ? [.. FindOpenChapters(chapter => EventGroups.Contains(chapter.GroupType))]
            : [.. FindOpenChapters(chapter => chapter.GroupType == group)];

    /// <summary>The chapters of a group in which a quest can be shown now.</summary>
    public static List<ChapterMaster> GetPlayableGroupChapter(QuestGroupType group) =>
        group == QuestGroupType.RegularScoreAttack
            ? [.. RegularScoreAttackMaster.GetNowActiveChapters().Select(entry => entry.Chapter!)]
            : GetGroupChapter(group).FindAll(chapter => chapter.ExistsPlayableQuest());

    public override int GetKey() => ChapterId;

    public List<QuestMaster> GetQuests() => GetChapterQuests(ChapterId);

    public List<QuestMaster> GetPlayableQuests() => GetQuests().FindAll(quest => quest.IsDisplayBanner);

    public bool ExistsPlayableQuest() => QuestMaster.GetChapterQuests(ChapterId).Any(quest => quest.IsDisplayBanner);

    public bool IsInTerm() => IsInTerm(WallClock.Instance.NowUTC);

    /// <summary>An event's chapter opens with the event at the earliest. When that is over, only a term of its own closes it.</summary>
    public bool IsInTerm(DateTimeOffset time) => Term.IsOpen(time, StartAt, EndAt) && !EventMaster.IsAhead(ChapterId, time);

    public TimeSpan? GetRemainingTime() => Term.GetRemainingTime(EndAt);

    /// <summary>Whether the event's entrance should announce a quest that the player never started.</summary>
    public bool HasNewQuestForNotice() =>
        HasNewEventMainQuest() || HasNewEventPlayableSpecialQuest() || HasNewEventHighDifficultyQuest();

    public bool HasNewEventMainQuest() =>
        GroupType == QuestGroupType.Event && HasNewQuest(quest => quest.Type == QuestType.EventMain);

    public bool HasNewEventHighDifficultyQuest() =>
        GroupType is QuestGroupType.EventScoreAttack or QuestGroupType.EventHighDifficulty
        && HasNewQuest(quest => quest.Type is QuestType.EventScoreAttack or QuestType.EventFree);

    public bool HasNewEventPlayableSpecialQuest() =>
        GroupType == QuestGroupType.Event
        && HasNewQuest(quest => quest.Type == QuestType.EventSpecial && quest.CheckPlayable());

    private bool HasNewQuest(Func<QuestMaster, bool> isWanted) => QuestMaster.GetChapterQuests(ChapterId)
        .Any(quest => isWanted(quest) && quest.IsDisplayBanner && UserQuestLog.IsNewQuest(quest.QuestId));

    private static IEnumerable<ChapterMaster> FindOpenChapters(Func<ChapterMaster, bool> isWanted) => GetAllDatas().Values
        .Where(chapter => isWanted(chapter) && chapter.IsInTerm())
        .OrderBy(chapter => chapter.SortWeight);
}
