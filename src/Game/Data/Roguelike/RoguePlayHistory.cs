namespace Quillfen.Game.Event.Roguelike;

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
