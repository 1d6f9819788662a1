namespace Quillfen.Game.Event.Roguelike;

/// <summary>One run as the server sends it.</summary>
[JsonObject(MemberSerialization.OptIn)]
public class RogueData
{
    [JsonProperty("saveData")]
    public RogueSaveData? SaveData { get; set; }

    [JsonProperty("backGroundAddress")]
    public string BackGroundAddress { get; set; } = "";
}

/// <summary>The player's achievements in a roguelike so far.</summary>
[JsonObject(MemberSerialization.OptIn)]
public class RoguePlayHistory
{
    [JsonProperty("totalScore")]
    public int TotalScore { get; set; }

    [JsonProperty("highScore")]
    public int HighScore { get; set; }

    [JsonProperty("maxScore")]
    public int MaxScore { get; set; }

    [JsonProperty("endAt")]
    public string EndAt { get; set; } = "";
}

/// <summary>The battle at a node of the map.</summary>
[JsonObject(MemberSerialization.OptIn)]
public class RogueBattleEvent
{
    [JsonProperty("battleEventId")]
    public int BattleEventId { get; set; }
}
