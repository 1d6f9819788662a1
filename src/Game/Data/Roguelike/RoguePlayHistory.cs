namespace Quillfen.Game.Event.Roguelike;

/// <summary>The player's achievements in a roguelike so far.</summary>
[JsonObject(MemberSerialization.OptIn)]
public class RoguePlayHistory
{
    private TimeText _endAt;

    /// <summary>Null unless a run is under way.</summary>
    [JsonProperty("playData")] public RogueNowPlayData? PlayData { get; set; }
    [JsonProperty("totalScore")] public int TotalScore { get; set; }
    [JsonProperty("highScore")] public int HighScore { get; set; }

    /// <summary>The highest score that a run can reach.</summary>
    [JsonProperty("maxScore")] public int MaxScore { get; set; }
    [JsonProperty("endAt")] public string EndAtStr { get; set; } = "";

    public bool IsPlaying => PlayData is not null;
    public DateTimeOffset? EndAt => _endAt.InJapan(EndAtStr);
    public bool IsEnded => EndAt is { } end && end <= WallClock.Instance.NowUTC;
    public bool HighScoreIsMax => HighScore == MaxScore;
}

[JsonObject(MemberSerialization.OptIn)]
public sealed class RogueNowPlayData
{
    [JsonProperty("nowGen")] public int NowGen { get; set; }
}
