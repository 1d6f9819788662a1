/*
 * Adds an event's quests, shop, items and gacha to the common portal settings, and tells whether
 * the portal has new quests to announce. The public checks for one kind of quest each pass a quest
 * type to HasNewQuest, and HasNewQuestForNotice combines them.
 */
namespace Quillfen.Game.Event;

public sealed class EventPortalInfo : PortalInfoBase
{
    [JsonProperty("questInfos")] public List<EventPortalQuestInfo> QuestInfos { get; set; } = [];

    /// <summary>The first region decides what the sales button shows.</summary>
    [JsonProperty("salesRegionIds")] public List<int> SalesRegionId { get; set; } = [];

    /// <summary>0 for none.</summary>
    [JsonProperty("storeId")] public int ShopId { get; set; }

    /// <summary>The items whose counts the portal shows.</summary>
    [JsonProperty("eventItemIds")] public List<int> EventItemIds { get; set; } = [];

    [JsonProperty("gachaId")] public int? GachaId { get; set; }

    public bool HasNewEventMainQuest() => HasNewQuest(QuestType.EventMain);

    public bool HasNewHighDifficultyQuest() => HasNewQuest(QuestType.EventFree);

    public bool HasNewSpecialQuest() => HasNewQuest(QuestType.EventSpecial);

    public bool HasNewQuestForNotice() => HasNewEventMainQuest() || HasNewHighDifficultyQuest() || HasNewSpecialQuest();

    /// <summary>
    /// One matching entry is enough. An entry whose chapter has no row counts as not new, because
    /// the null from the lookup is not equal to true.
    /// </summary>
    private bool HasNewQuest(QuestType type) =>
        QuestInfos.Exists(info => info.QuestType == type && ChapterMaster.Find(info.ChapterId)?.HasNewQuestForNotice() == true);
}
