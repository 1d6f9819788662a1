/*
 * Conditions that hold back a mission: the converter's table maps a class name to the concrete
 * condition type, and MissionMaster.CanReceive needs all of a mission's conditions to pass,
 * counting a null entry as passed.
 */
namespace Quillfen.Game.Data;

/// <summary>What must be done before a mission counts as achieved.</summary>
[JsonObject(MemberSerialization.OptIn)]
[JsonConverter(typeof(ReceiveConditionConverter))]
public abstract class ReceiveConditionBase
{
    [JsonProperty("class")] public string ClassName { get; set; } = "";

    public abstract bool CanReceive();
}

public sealed class ReceiveConditionConverter() : FamilyConverter<ReceiveConditionBase>(Classes)
{
    public const string MISSION_RECEIVED = "MissionReceived";

    private static readonly Dictionary<string, Type> Classes = new() { [MISSION_RECEIVED] = typeof(MissionReceived) };
}

/// <summary>Requires that the rewards of other missions were received.</summary>
[JsonObject(MemberSerialization.OptIn)]
[JsonConverter(typeof(DefaultJsonConverter))]
public sealed class MissionReceived : ReceiveConditionBase
{
    [JsonProperty("missionIds")] public List<int> MissionIds { get; set; } = [];

    /// <summary>
    /// An empty list passes. An id for which Find gives null fails, just like a mission whose
    /// reward still waits.
    /// </summary>
    public override bool CanReceive() => MissionIds.TrueForAll(id => UserMission.Find(id) is { IsReceived: true });
}
