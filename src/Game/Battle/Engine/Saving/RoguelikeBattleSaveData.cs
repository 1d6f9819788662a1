using Quillfen.Game.Event.Roguelike;

namespace Quillfen.Game.Battle;

/// <summary>A saved roguelike battle, identified by its position on the map.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class RoguelikeBattleSaveData : BattleSaveData
{
    private const int RogueSaveDataVersion = 1;

    [JsonConstructor]
    private RoguelikeBattleSaveData()
    {
    }

    public RoguelikeBattleSaveData(BattleDataHolder battle, RogueBattleEntity entity)
        : base(battle)
    {
        RoguelikeFloorId = entity.NowFloorId;
        RoguelikeNodeId = entity.NowNodeId;
    }

    [JsonProperty("roguelikeVersion")] public int RoguelikeSaveDataVersion { get; private set; } = RogueSaveDataVersion;
    [JsonProperty("rogueFloor")] public int RoguelikeFloorId { get; private set; }
    [JsonProperty("rogueNodeId")] public int RoguelikeNodeId { get; private set; }

    /// <inheritdoc cref="BattleSaveData.Remove"/>
    public static new void Remove() => SuspendFile.Roguelike.Remove();

    /// <summary>Floor and node alone do not tell: every run has a map of its own with the same numbers.</summary>
    public override bool IsExecuteBattleData(BattleQuestEvent questEvent) =>
        base.IsExecuteBattleData(questEvent)
        && SaveDataVersion == NowSaveDataVersion && RoguelikeSaveDataVersion == RogueSaveDataVersion
        && questEvent.RogueEntity is { } place && place.NowFloorId == RoguelikeFloorId && place.NowNodeId == RoguelikeNodeId;
}
