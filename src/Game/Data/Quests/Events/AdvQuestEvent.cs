using Quillfen.Game.Quest;

namespace Quillfen.Game.Data;

/// <summary>A step that tells a piece of the story.</summary>
[JsonObject(MemberSerialization.OptIn)]
public class AdvQuestEvent : IQuestEvent
{
    [JsonProperty("eventType")] public EventType Type { get; set; }
    [JsonProperty("eventId")] public int EventId { get; set; }

    /// <summary>The scenario label to play.</summary>
    [JsonProperty("advLabel")] public string AdvLabel { get; set; } = "";

    public void StartEvent(QuestSceneController controller) =>
        controller.SendSceneMessage(new SceneMessage("Main_QuestAdv", SceneOperation.Move, this, null));
}
