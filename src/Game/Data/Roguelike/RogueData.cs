/*
 * Bundles a run's floor maps with its progress and picks out the current floor's map.
 */
namespace Quillfen.Game.Event.Roguelike;

/// <summary>One run as the server sends it.</summary>
[JsonObject(MemberSerialization.OptIn)]
public class RogueData
{
    [JsonProperty("mapDatas")] public List<RogueMapData> MapDatas { get; set; } = [];
    [JsonProperty("saveData")] public RogueSaveData? SaveData { get; set; }
    [JsonProperty("backGroundAddress")] public string BackGroundAddress { get; set; } = "";

    /// <summary>
    /// Null without save data or without a map of the saved floor.
    /// </summary>
    public RogueMapData? NowFloorMap => MapDatas.Find(map => map.FloorId == SaveData?.NowFloorId);
}
