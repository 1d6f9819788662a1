namespace Quillfen.Game.Data;

/// <summary>Runs that count against the limit of a quest. The server counts and resets them.</summary>
public sealed class UserQuestExecuteLimit : UserData<int, UserQuestExecuteLimit>
{
    [JsonProperty("questId")] public int QuestId { get; set; }
    [JsonProperty("executeCount")] public int ExecuteCount { get; set; }

    public QuestMaster? Quest => QuestMaster.Find(QuestId);

    public override int GetKey() => throw new NotSupportedException();
}
