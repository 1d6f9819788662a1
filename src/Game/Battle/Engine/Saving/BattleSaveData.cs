namespace Quillfen.Game.Battle;

/// <summary>
/// The battle's state at the end of a turn, after a continue or at its own end. Do not rename the keys: files of older versions
/// must still load.
/// </summary>
[JsonObject(MemberSerialization.OptIn)]
public class BattleSaveData
{
    protected const int NowSaveDataVersion = 2;

    [JsonConstructor]
    public BattleSaveData()
    {
    }

    public BattleSaveData(BattleDataHolder battle)
    {
        BattleEventId = battle.BattleQuestEvent?.EventId ?? 0;
        StartAt = battle.BattleQuestEvent?.StartAtStr;
        BattleNo = battle.BattleQuestEvent?.ContinuousBattleInfo?.NowBattleNo;
        Team = Save(battle.TeamList);
        SubTeam = Save(battle.SubTeamList);
        Enemy = Save(battle.EnemyList);
        SubEnemy = Save(battle.SubEnemyList);
        Condition = new BattleConditionSaveData(battle);
        Statistics = battle.Statistics;
        Progress = BattleProgress.Save(battle);
    }

    [JsonProperty("version")] public int SaveDataVersion { get; private set; } = NowSaveDataVersion;

    [JsonProperty("battleEventId")] public int BattleEventId { get; private set; }

    /// <summary>Tells one run from the next: a victory may only count for its own. Null in files of older versions.</summary>
    [JsonProperty("startAt")] public string? StartAt { get; private set; }

    /// <summary>The stage, as all battles of a series have the same event. Null elsewhere and in files of older versions.</summary>
    [JsonProperty("battleNo")] public int? BattleNo { get; private set; }

    [JsonProperty("team")] public List<BattleCharacterSaveData> Team { get; private set; } = [];
    [JsonProperty("subTeam")] public List<BattleCharacterSaveData> SubTeam { get; private set; } = [];
    [JsonProperty("enemy")] public List<BattleCharacterSaveData> Enemy { get; private set; } = [];
    [JsonProperty("subEnemy")] public List<BattleCharacterSaveData> SubEnemy { get; private set; } = [];
    [JsonProperty("condition")] public BattleConditionSaveData Condition { get; private set; } = new();
    [JsonProperty("statistics")] public BattleStatistics Statistics { get; private set; } = new();

    /// <summary>Missing in files of older versions.</summary>
    [JsonProperty("progress")] public BattleProgress? Progress { get; private set; }

    /// <summary>Deletes the saved battle.</summary>
    public static void Remove() => SuspendFile.Battle.Remove();

    public virtual bool IsExecuteBattleData(BattleQuestEvent questEvent) => BattleEventId == questEvent.EventId
        && (StartAt is null || StartAt == questEvent.StartAtStr)
        && (BattleNo is null || BattleNo == questEvent.ContinuousBattleInfo?.NowBattleNo);

    private static List<BattleCharacterSaveData> Save(IEnumerable<BattleCharacter> characters) =>
        [.. characters.Select(character => new BattleCharacterSaveData(character))];
}
