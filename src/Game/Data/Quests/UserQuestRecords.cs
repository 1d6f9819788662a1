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

/// <summary>Runs that count against the limit of a chapter. The server counts and resets them.</summary>
public sealed class UserChapterExecuteLimit : UserData<int, UserChapterExecuteLimit>
{
    [JsonProperty("chapterId")] public int ChapterId { get; set; }
    [JsonProperty("executeCount")] public int ExecuteCount { get; set; }

    public ChapterMaster? Chapter => ChapterMaster.Find(ChapterId);

    public override int GetKey() => ChapterId;
}

/// <summary>Runs that count against the limit of a quest. The server counts and resets them.</summary>
public sealed class UserQuestExecuteLimit : UserData<int, UserQuestExecuteLimit>
{
    [JsonProperty("questId")] public int QuestId { get; set; }
    [JsonProperty("executeCount")] public int ExecuteCount { get; set; }

    public QuestMaster? Quest => QuestMaster.Find(QuestId);

    public override int GetKey() => throw new NotImplementedException();
}
