namespace Quillfen.Game.Battle;

/// <summary>Where an enemy stands in a particular quest.</summary>
[JsonObject(MemberSerialization.OptIn)]
public class BattlePosition
{
    [JsonProperty("PositionId")] public int PositionId { get; set; }
    [JsonProperty("x")] public float X { get; set; }
    [JsonProperty("y")] public float Y { get; set; }
    [JsonProperty("z")] public float Z { get; set; }
}
