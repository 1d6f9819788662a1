namespace Quillfen.Game.Event.Roguelike;

/// <summary>What a battle of an expedition knows of the expedition.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class RogueBattleEntity
{
    [JsonProperty("questName")] public string QuestName { get; set; } = "";
    [JsonProperty("questSubNameKey")] public string QuestSubNameKey { get; set; } = "";
    [JsonProperty("unexploredSaveData")] public RogueSaveData? RogueSaveData { get; set; }
}
