namespace Quillfen.Game.Data;

/// <summary>A quest that the player has started at least once. The server keeps the rows.</summary>
public sealed class UserQuestLog : UserData<int, UserQuestLog, QuestMaster>
{
    public enum ClearStatus
    {
        None = 0,
        New = 1,
        Cleared = 2,
        Challenging = 3,
    }

    [JsonProperty("questId")] public int QuestId { get; set; }

    /// <summary>Empty while the quest was never cleared.</summary>
    [JsonProperty("firstClearAt")] public string? FirstClearAt { get; set; }

    public bool IsCleared => !string.IsNullOrEmpty(FirstClearAt);
    public int MaxScore => UserQuestScore.Find(QuestId)?.MaxScore ?? 0;
    public bool IsScoreReset => UserQuestScore.Find(QuestId)?.IsReset ?? true;

    /// <summary>Whether the quest or one that counts as the same was cleared.</summary>
    public static bool IsClearedQuest(int questId) => GetSameQuests(questId).Any(id => Find(id) is { IsCleared: true });

    /// <summary>Whether neither the quest nor one that counts as the same was ever started.</summary>
    public static bool IsNewQuest(int questId) => GetSameQuests(questId).All(id => Find(id) is null);

    public static ClearStatus GetClearStatus(int questId) =>
        IsClearedQuest(questId) ? ClearStatus.Cleared
        : IsNewQuest(questId) ? ClearStatus.New
        : ClearStatus.Challenging;

    public override int GetKey() => QuestId;

    private static IEnumerable<int> GetSameQuests(int questId) => QuestIdentificationMaster.Find(questId).Append(questId);
}
