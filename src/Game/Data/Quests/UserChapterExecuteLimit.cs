namespace Quillfen.Game.Data;

/// <summary>Runs that count against the limit of a chapter. The server counts and resets them.</summary>
public sealed class UserChapterExecuteLimit : UserData<int, UserChapterExecuteLimit>
{
    [JsonProperty("chapterId")] public int ChapterId { get; set; }
    [JsonProperty("executeCount")] public int ExecuteCount { get; set; }

    public ChapterMaster? Chapter => ChapterMaster.Find(ChapterId);

    public override int GetKey() => ChapterId;
}
