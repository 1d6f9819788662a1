using Quillfen.Game.Data.Mission.Reward;

namespace Quillfen.Game.Data;

/// <summary>A reward that replaces one of a mission's rewards while all its conditions hold.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class MissionRewardOverwrite : Reward, IRewardOverwrite
{
    [JsonProperty("originalRewardType")] public ResourceObjectType OriginalRewardType { get; set; }
    [JsonProperty("originalObjectId")] public int OriginalObjectId { get; set; }
    [JsonProperty("conditions")] public List<MissionRewardOverwriteCondition?> Conditions { get; set; } = [];

    public bool IsActive() => Conditions.TrueForAll(condition => condition?.IsActive() ?? true);
}
