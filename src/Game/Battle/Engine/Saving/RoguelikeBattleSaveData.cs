using Quillfen.Game.Event.Roguelike;

namespace Quillfen.Game.Battle;

/// <summary>A saved roguelike battle, identified by its position on the map.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class RoguelikeBattleSaveData : BattleSaveData
{
    private const int NowRoguelikeVersion = 1;

    [JsonConstructor]
    private RoguelikeBattleSaveData()
    {
    }

    public RoguelikeBattleSaveData(BattleDataHolder battle, RogueBattleEntity entity)
        : base(battle)
    {
        RoguelikeFloorId = entity.RogueSaveData?.NowFloorId ?? 0;
        RoguelikeNodeId = entity.RogueSaveData?.NowNodeId ?? 0;
    }

    [JsonProperty("roguelikeVersion")] public int RoguelikeVersion => NowRoguelikeVersion;
    [JsonProperty("rogueFloor")] public int RoguelikeFloorId { get; private set; }
    [JsonProperty("rogueNodeId")] public int RoguelikeNodeId { get; private set; }

    /// <inheritdoc cref="BattleSaveData.Remove"/>
    public static new void Remove() => SuspendFile.Roguelike.Remove();

    public override bool IsExecuteBattleData(BattleQuestEvent questEvent) =>
        questEvent.RogueEntity?.RogueSaveData is { } place
        && place.NowFloorId == RoguelikeFloorId && place.NowNodeId == RoguelikeNodeId;
}
