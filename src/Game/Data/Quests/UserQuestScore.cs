namespace Quillfen.Game.Data;

public sealed class UserQuestScore : UserData<int, UserQuestScore>
{
    [JsonProperty("questId")] public int QuestId { get; set; }
    [JsonProperty("prevScore")] public int PrevScore { get; set; }
    [JsonProperty("maxScore")] public int MaxScore { get; set; }

    /// <summary>The server has reset the best score; it gets no estimation until the next run.</summary>
    [JsonProperty("isReset")] public bool IsReset { get; set; }

    public override int GetKey() => QuestId;
}
