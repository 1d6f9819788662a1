using Quillfen.Game.Quest;

namespace Quillfen.Game.Data;

/// <summary>The next battle of a series; without a battle the series is over and only its score is reported.</summary>
[JsonObject(MemberSerialization.OptIn)]
public class ContinuousBattleQuestEvent : IQuestEvent
{
    [JsonProperty("battleEvent")] public BattleQuestEvent? BattleEvent { get; set; }

    [JsonProperty("continuousBattleInformation")]
    public ContinuousBattleInformation? ContinuousBattleInfo { get; set; }

    /// <exception cref="InvalidOperationException">The series is over.</exception>
    public void StartEvent(QuestSceneController controller) =>
        (BattleEvent ?? throw new InvalidOperationException("Continuous Battle has no event.")).StartEvent(controller);
}

/// <summary>The progress and results of a series of battles so far.</summary>
[JsonObject(MemberSerialization.OptIn)]
public class ContinuousBattleInformation
{
    [JsonProperty("battleScores")] public List<BattleScore>? BattleScores { get; set; }
    [JsonProperty("nowBattleNo")] public int NowBattleNo { get; set; }
    [JsonProperty("lastBattleNo")] public int LastBattleNo { get; set; }
    [JsonProperty("totalScore")] public TotalScore? TotalScore { get; set; }

    public bool IsLastBattle => NowBattleNo == LastBattleNo;
}

[JsonObject(MemberSerialization.OptIn)]
public class BattleScore
{
    /// <summary>Points by scoring category.</summary>
    [JsonProperty("scores")] public SortedDictionary<string, int> Scores { get; set; } = new(StringComparer.Ordinal);

    [JsonProperty("estimation")] public string Estimation { get; set; } = "";

    public int SumScore => Scores.Values.Sum();
}

[JsonObject(MemberSerialization.OptIn)]
public class TotalScore
{
    [JsonProperty("score")] public int Score { get; set; }
    [JsonProperty("isNewRecord")] public bool IsNewRecord { get; set; }
    [JsonProperty("estimation")] public string Estimation { get; set; } = "";
}
