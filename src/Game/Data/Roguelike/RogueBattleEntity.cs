namespace Quillfen.Game.Event.Roguelike;

/// <summary>The roguelike data that a battle of a run needs.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class RogueBattleEntity
{
    [JsonProperty("questName")] public string QuestName { get; set; } = "";
    [JsonProperty("questSubNameKey")] public string QuestSubNameKey { get; set; } = "";
    [JsonProperty("unexploredSaveData")] public RogueSaveData? RogueSaveData { get; set; }
}
