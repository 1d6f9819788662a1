namespace Quillfen.Game.Data.Quest.Reward;

/// <summary>Holds once this exact quest was cleared; linked equivalent quests don't count.</summary>
[JsonConverter(typeof(DefaultJsonConverter))]
public sealed class QuestClear : QuestRewardOverwriteCondition
{
    [JsonProperty("questId")] public int QuestId { get; set; }

    public override bool IsActive() => UserQuestLog.Find(QuestId) is { IsCleared: true };
}

public sealed class QuestRewardOverwriteConditionConverter() : FamilyConverter<QuestRewardOverwriteCondition>(Classes)
{
    private static readonly Dictionary<string, Type> Classes = new() { ["QuestClear"] = typeof(QuestClear) };
}
