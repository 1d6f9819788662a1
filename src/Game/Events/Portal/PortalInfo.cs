/*
 * Holds the settings of the event portals as they are read from JSON, where the base class opts in
 * only members marked with JsonProperty. An event's portal lists its chapters by quest type and
 * asks each chapter's master whether it has a new quest.
 */
namespace Quillfen.Game.Event;

/// <summary>The settings of an event's portal screen.</summary>
[JsonObject(MemberSerialization.OptIn)]
public abstract class PortalInfoBase
{
    /// <summary>The window to open; empty for the common one.</summary>
    [JsonProperty("portalWindow")] public string PortalWindowAddress { get; set; } = "";
}

public sealed class EventPortalInfo : PortalInfoBase
{
    [JsonProperty("questInfos")] public List<EventPortalQuestInfo> QuestInfos { get; set; } = [];

    public bool HasNewEventMainQuest() => HasNewQuest(QuestType.EventMain);

    public bool HasNewHighDifficultyQuest() => HasNewQuest(QuestType.EventFree);

    public bool HasNewSpecialQuest() => HasNewQuest(QuestType.EventSpecial);

    public bool HasNewQuestForNotice() => HasNewEventMainQuest() || HasNewHighDifficultyQuest() || HasNewSpecialQuest();

    /// <summary>
    /// A chapter whose master is not found counts as having nothing new, since a null result is not
    /// equal to true. An empty list gives false as well.
    /// </summary>
    private bool HasNewQuest(QuestType type) =>
        QuestInfos.Exists(info => info.QuestType == type && ChapterMaster.Find(info.ChapterId)?.HasNewQuestForNotice() == true);
}

/// <summary>A chapter to which the portal leads.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class EventPortalQuestInfo
{
    [JsonProperty("type")] public QuestType QuestType { get; set; }
    [JsonProperty("chapterId")] public int ChapterId { get; set; }
}

public sealed class RoguePortalInfo : PortalInfoBase;
