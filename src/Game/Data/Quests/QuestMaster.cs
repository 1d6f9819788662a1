/*
 * Holds one quest as read from JSON and answers whether it can be played, what a run costs and
 * what it earns. The raw fields stay as read; computed members combine them with the clock, the
 * player's records and the quest's ExecuteConditions. CheckPlayable joins those conditions with
 * the playable term, which depends on the dates and, for day quests, on the weekday. Stamina and
 * rewards each start from an original value that an active overwrite replaces, so NeedStamina and
 * Rewards give the current state.
 */
using Quillfen.Game.Data.Playable.Condition;
using Quillfen.Game.Quest.QuestEffect;

namespace Quillfen.Game.Data;

/// <summary>A quest: when it may be played, what a run costs and what it gives.</summary>
public sealed class QuestMaster : MasterData<int, QuestMaster>, IQuestEffect
{
    private static readonly TableView<int, QuestMaster, ILookup<int, QuestMaster>> Chapters =
        new(GetAllDatas, quests => quests.ToLookup(quest => quest.ChapterId));

    private TimeText _startAt;
    private TimeText _endAt;
    private ExecuteConditions? _conditions;

    static QuestMaster() => MasterDataFileName = "QuestMaster";

    [JsonProperty("questId")] public int QuestId { get; set; }
    [JsonProperty("questName")] public string Name { get; set; } = "";
    [JsonProperty("bannerResourceName")] public string BannerResourceName { get; set; } = "";
    [JsonProperty("iconFilename")] public string IconFileName { get; set; } = "";
    [JsonProperty("subName")] public string SubName { get; set; } = "";
    [JsonProperty("questKind")] public QuestType Type { get; set; }
    [JsonProperty("dayOfWeek")] public DayOfWeek DayOfWeek { get; set; }
    [JsonProperty("chapterId")] public int ChapterId { get; set; }
    [JsonProperty("startAt")] public string StartTimeString { get; set; } = "";
    [JsonProperty("endAt")] public string EndTimeString { get; set; } = "";
    [JsonProperty("sortWeight")] public int SortWeight { get; set; }
    [JsonProperty("enemyLevel")] public int EnemyLevel { get; set; }
    [JsonProperty("conditions")] public JToken? ConditionJson { get; set; }
    [JsonProperty("boostItems")] public List<QuestBoostItem> BoostItems { get; set; } = [];
    [JsonProperty("questEffects")] public List<QuestEffectEntity> QuestEffects { get; set; } = [];
    [JsonProperty("executeLimit")] public ExecuteLimitInformation? ExecuteLimit { get; set; }
    [JsonProperty("overwriteStamina")] public QuestOverwriteStamina? OverwriteStamina { get; set; }
    [JsonProperty("rewardUpRate")] public QuestRewardUpRate? RewardUpRate { get; set; }
    [JsonProperty("rewards")] public List<Reward> OriginalRewards { get; set; } = [];
    /// <summary>
    /// Matched to a reward by its original type and object id. The order matters: if the first
    /// match is inactive, the original reward stays even when a later match is active.
    /// </summary>
    [JsonProperty("overwriteRewards")] public List<QuestRewardOverwrite> OverwriteRewards { get; set; } = [];
    [JsonProperty("drops")] public List<DropReward> Drops { get; set; } = [];
    [JsonProperty("enemies")] public List<QuestInfoEnemy> Enemies { get; set; } = [];
    [JsonProperty("canNotRetire")] public bool CanNotRetire { get; set; }
    [JsonProperty("canRestart")] public bool CanRestart { get; set; }
    [JsonProperty("canNotContinue")] public bool CanNotContinue { get; set; }
    [JsonProperty("canNotGetFriendPoint")] public bool CanNotGetFriendPoint { get; set; }
    [JsonProperty("canNotAuto")] public bool CanNotAuto { get; set; }
    [JsonProperty("hasBattle")] public bool HasBattle { get; set; }
    [JsonProperty("hasAdv")] public bool HasAdv { get; set; }
    [JsonProperty("hasStockBattle")] public bool HasStockBattle { get; set; }
    [JsonProperty("hasScoreAttack")] public bool HasScoreAttackBattle { get; set; }
    [JsonProperty("scoreThresholds")] public List<QuestScoreThreshold> ScoreThreshold { get; set; } = [];
    [JsonProperty("scoreAttackBonuses")]
    public List<QuestBattleConditionSkillBonusGroup> ScoreAttackBonuses { get; set; } = [];
    [JsonProperty("scoreAttackStandards")] public List<ScoreAttackStandard> ScoreAttackStandards { get; set; } = [];
    [JsonProperty("scoreAttackHintTextKey")] public string ScoreAttackHintTextKey { get; set; } = "";
    [JsonProperty("scoreAttackBattleCount")] public int ScoreAttackBattleCount { get; set; }
    /// <summary>
    /// Stays true when the JSON leaves the field out, unlike the other switches, which start as
    /// false.
    /// </summary>
    [JsonProperty("canSavePreviousTeam")] public bool CanSavePreviousTeam { get; set; } = true;

    public ChapterMaster? Chapter => ChapterMaster.Find(ChapterId);
    public DateTimeOffset? StartAt => _startAt.InJapan(StartTimeString);
    public DateTimeOffset? EndAt => _endAt.InJapan(EndTimeString);
    /// <summary>
    /// Built from ConditionJson at the first access and then kept, so a change to ConditionJson
    /// after that has no effect here.
    /// </summary>
    public ExecuteConditions Conditions => _conditions ??= new ExecuteConditions(ConditionJson);

    /// <summary>-1 for any number of runs.</summary>
    public int QuestExecuteLimit => ExecuteLimit?.ExecuteLimit ?? ExecuteLimitInformation.NoLimit;

    /// <summary>Runs left; -1 for any number.</summary>
    public int RestExecuteCount => ExecuteLimitInformation.GetRest(
        ExecuteLimit, UserQuestExecuteLimit.Find(QuestId)?.ExecuteCount ?? 0);

    public int OriginalNeedStamina => Conditions.NeedStamina;
    /// <summary>
    /// With a normal cost of 10 and an overwrite of 5, this is 5 while the overwrite is active now
    /// and 10 otherwise. GetNeedStamina makes the same choice for a given time.
    /// </summary>
    public int NeedStamina => OverwriteStamina is { IsActive: true } now ? now.Stamina : OriginalNeedStamina;
    public int NeedTicket => Conditions.NeedQuestTicket;
    public int NeedEventTicket => Conditions.NeedEventQuestTicket;

    /// <summary>What costs nothing brings its earnings only once, or playing it all day would beat every other quest.</summary>
    public bool PaysOnce => !Conditions.Conditions.Exists(condition => condition is Stamina or ItemConsume);

    /// <summary>A further battle brings no rewards.</summary>
    public bool IsPaidOut => HasBattle && PaysOnce && UserQuestLog.IsClearedQuest(QuestId);

    public bool IsConditionButtonDisplay => Conditions.NeedNoticeConditions.Count > 0;
    public bool IsNeedNoticeConditionsAchieved => Conditions.IsNeedNoticeConditionsAchieved;
    /// <summary>
    /// Does not ask CheckPlayable, so the banner can show while the conditions for playing are
    /// still unmet.
    /// </summary>
    public bool IsDisplayBanner => IsInPlayableTerm() && Conditions.CanDisplay;

    /// <summary>The quest's current rewards, with active overwrites applied.</summary>
    public List<Reward> Rewards => RewardOverwrites.Apply(OriginalRewards, OverwriteRewards);

    public override int GetKey() => QuestId;

    /// <summary>
    /// A chapter without quests gives an empty sequence, because a lookup does not throw for a
    /// missing key.
    /// </summary>
    public static IEnumerable<QuestMaster> GetChapterQuests(int chapterId) => Chapters.Value[chapterId];

    /// <summary>What a run costs that begins at the time.</summary>
    public int GetNeedStamina(DateTimeOffset begin) =>
        OverwriteStamina is { } campaign && campaign.IsActiveAt(begin) ? campaign.Stamina : OriginalNeedStamina;

    public bool IsInPlayableTerm() => IsInPlayableTerm(WallClock.Instance.NowUTC);

    /// <summary>
    /// Only a quest of type Day looks at DayOfWeek, and it needs the weekday that the time has in
    /// Japan, not in UTC: Sunday 20:00 UTC is already Monday 05:00 there. The start and end dates
    /// apply to every type.
    /// </summary>
    public bool IsInPlayableTerm(DateTimeOffset time) =>
        (Type != QuestType.Day || DayOfWeek.HasFlag(JapanTime.DayOfWeek(time))) && Term.IsOpen(time, StartAt, EndAt);

    public bool CheckPlayable() => Conditions.CheckPlayable() && IsInPlayableTerm();

    /// <summary>The icon of the highest threshold reached; empty without thresholds, null below the lowest.</summary>
    public string? GetScoreAttackEstimationIconAddress(int score)
    {
        if (ScoreThreshold.Count == 0)
        {
            return "";
        }

        // The thresholds may come in any order, so those reached are sorted before the last is
        // taken. With 300, 100 and 200, a score of 250 leaves 100 and 200 and gives the icon of
        // 200. A score equal to a threshold reaches it.
        return ScoreThreshold.Where(threshold => threshold.Score <= score)
            .OrderBy(threshold => threshold.Score)
            .LastOrDefault()?.EstimationIconAddress;
    }

    /// <summary>
    /// Hands out the quest's own list, so a caller that changes it changes the quest.
    /// </summary>
    public List<QuestEffectEntity> GetEffects() => QuestEffects;
}
