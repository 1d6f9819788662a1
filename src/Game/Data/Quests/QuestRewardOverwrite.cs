/*
 * Describes a replacement reward together with the type and object id of the reward it displaces.
 * RewardOverwrites finds it by those two values and then asks IsActive; a converter creates the
 * conditions from JSON.
 */
using Quillfen.Game.Data.Quest.Reward;

namespace Quillfen.Game.Data;

/// <summary>A reward that replaces one of a quest's rewards while all its conditions hold.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class QuestRewardOverwrite : Reward, IRewardOverwrite
{
    [JsonProperty("originalRewardType")] public ResourceObjectType OriginalRewardType { get; set; }
    [JsonProperty("originalObjectId")] public int OriginalObjectId { get; set; }
    [JsonProperty("conditions")] public List<QuestRewardOverwriteCondition?> Conditions { get; set; } = [];

    /// <summary>
    /// An empty list counts as fulfilled, and so does a null condition.
    /// </summary>
    public bool IsActive() => Conditions.TrueForAll(condition => condition?.IsActive() ?? true);
}

[JsonObject(MemberSerialization.OptIn)]
[JsonConverter(typeof(QuestRewardOverwriteConditionConverter))]
public abstract class QuestRewardOverwriteCondition
{
    [JsonProperty("class")] public string Class { get; set; } = "";

    public abstract bool IsActive();
}
