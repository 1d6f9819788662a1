/*
 * Ties a chapter to its portal button and to the quest type by which EventPortalInfo selects
 * entries when it looks for new quests.
 */
using Quillfen.Game.Questselect;

namespace Quillfen.Game.Event;

/// <summary>A chapter to which the portal leads.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class EventPortalQuestInfo
{
    [JsonProperty("type")] public QuestType QuestType { get; set; }
    [JsonProperty("chapterId")] public int ChapterId { get; set; }
    [JsonProperty("buttonType")] public PortalButtonType PortalButtonType { get; set; }
}
