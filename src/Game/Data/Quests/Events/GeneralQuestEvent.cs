using Quillfen.Game.Quest;

namespace Quillfen.Game.Data;

/// <summary>A step that opens any screen.</summary>
[JsonObject(MemberSerialization.OptIn)]
public class GeneralQuestEvent : IQuestEvent
{
    [JsonProperty("eventType")] public EventType Type { get; set; }
    [JsonProperty("eventId")] public int EventId { get; set; }

    /// <summary>The address of the screen.</summary>
    [JsonProperty("openPrefab")] public string OpenPrefabAddress { get; set; } = "";

    /// <summary>The arguments passed to the screen.</summary>
    [JsonProperty("prefabArgument")] public JToken? PrefabArgument { get; set; }

    /// <summary>The scene gets this step as its argument instead of as its quest event.</summary>
    public void StartEvent(QuestSceneController controller) => controller.SendSceneMessage(
        new SceneMessage("Main_QuestGeneral", SceneOperation.Move, (JObject)DataJson.ToToken(this)));
}
