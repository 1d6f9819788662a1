namespace Quillfen.Game.Data;

/// <summary>A condition that unlocks a profile text, a line or a voice.</summary>
[JsonConverter(typeof(CharacterDataConditionConverter))]
public abstract class CharacterDataConditionBase
{
    [JsonProperty("class")]
    public string Class { get; set; } = "";

    public virtual bool Check() => true;
}

public sealed class CharacterDataConditionConverter() : FamilyConverter<CharacterDataConditionBase>(Classes)
{
    public const string NO_CONDITION = "NoCondition";
    public const string QUEST_CLEAR = "QuestClear";

    private static readonly Dictionary<string, Type> Classes = new()
    {
        [NO_CONDITION] = typeof(NoCondition),
        [QUEST_CLEAR] = typeof(QuestClearCondition),
    };
}

[JsonConverter(typeof(DefaultJsonConverter))]
public class NoCondition : CharacterDataConditionBase;

/// <summary>Holds once a quest is cleared, or only until then.</summary>
[JsonConverter(typeof(DefaultJsonConverter))]
public class QuestClearCondition : CharacterDataConditionBase
{
    [JsonProperty("questId")]
    public int QuestId { get; set; }

    [JsonProperty("isCheckClear")]
    public bool IsCheckClear { get; set; }

    public override bool Check() => CheckQuestClear() == IsCheckClear;

    public bool CheckQuestClear() => UserQuestLog.IsClearedQuest(QuestId);
}

public static class CharacterDataConditionExtension
{
    /// <summary>Whether every condition holds; empty entries, from unknown classes, are skipped.</summary>
    public static bool CheckAll(this IEnumerable<CharacterDataConditionBase?>? conditions) =>
        conditions is null || conditions.All(condition => condition is null || condition.Check());
}
