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
        MemberStockIds = FindMembers(battle.BattleQuestEvent!);
    }

    [JsonProperty("roguelikeVersion")] public int RoguelikeSaveDataVersion { get; private set; } = RogueSaveDataVersion;
    [JsonProperty("rogueFloor")] public int RoguelikeFloorId { get; private set; }
    [JsonProperty("rogueNodeId")] public int RoguelikeNodeId { get; private set; }

    /// <summary>Each hero and its sidekick, whose cards may have been ranked up since. Null in files of older versions.</summary>
    [JsonProperty("rogueMembers")] public List<int>? MemberStockIds { get; private set; }

    /// <inheritdoc cref="BattleSaveData.Remove"/>
    public static new void Remove() => SuspendFile.Roguelike.Remove();

    /// <summary>
    /// Floor and node alone do not tell: every run has a map of its own with the same numbers. Nor does the battle go on with a team
    /// that has been changed since, as the new one would earn what the old one fought for.
    /// </summary>
    public override bool IsExecuteBattleData(BattleQuestEvent questEvent) =>
        base.IsExecuteBattleData(questEvent)
        && SaveDataVersion == NowSaveDataVersion && RoguelikeSaveDataVersion == RogueSaveDataVersion
        && questEvent.RogueEntity is { } place && place.NowFloorId == RoguelikeFloorId && place.NowNodeId == RoguelikeNodeId
        && (MemberStockIds is null || MemberStockIds.SequenceEqual(FindMembers(questEvent)));

    private static List<int> FindMembers(BattleQuestEvent questEvent) =>
        [.. questEvent.Team!.Member.SelectMany(hero => new[] { hero.StockId, hero.Sidekick?.StockId ?? 0 })];
}
