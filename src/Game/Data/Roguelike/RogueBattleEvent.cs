namespace Quillfen.Game.Event.Roguelike;

/// <summary>The battle at a node of the map.</summary>
[JsonObject(MemberSerialization.OptIn)]
public class RogueBattleEvent
{
    [JsonProperty("battleEventId")]
    public int BattleEventId { get; set; }
}
