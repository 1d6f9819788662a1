namespace Quillfen.Game.Event;

public sealed class EventPortalInfo : PortalInfoBase
{
    [JsonProperty("questInfos")] public List<EventPortalQuestInfo> QuestInfos { get; set; } = [];

    public bool HasNewEventMainQuest() => HasNewQuest(QuestType.EventMain);

    public bool HasNewHighDifficultyQuest() => HasNewQuest(QuestType.EventFree);

    public bool HasNewSpecialQuest() => HasNewQuest(QuestType.EventSpecial);

    public bool HasNewQuestForNotice() => HasNewEventMainQuest() || HasNewHighDifficultyQuest() || HasNewSpecialQuest();

    private bool HasNewQuest(QuestType type) =>
        QuestInfos.Exists(info => info.QuestType == type && ChapterMaster.Find(info.ChapterId)?.HasNewQuestForNotice() == true);
}
