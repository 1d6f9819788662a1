namespace Quillfen.Game.Event.Roguelike;

/// <summary>The progress of a roguelike run.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class RogueSaveData
{
    [JsonProperty("nowFloorId")] public int NowFloorId { get; set; } = 1;
    [JsonProperty("nowNodeId")] public int NowNodeId { get; set; } = 1;
}
