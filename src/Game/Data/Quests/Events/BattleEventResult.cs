/*
 * Captures the outcome of a battle for the report to the server. The property initializers run
 * once, at construction, and read the holder as it is then, so the result must be created after
 * the last change to the battle. Both sides pass through CharacterStatus, which merges the field
 * and reserve lists.
 */
using Quillfen.Game.Battle;

namespace Quillfen.Game.Data;

/// <summary>How a battle ended.</summary>
public class BattleEventResult(bool isWin, BattleDataHolder holder) : QuestEventResultBase
{
    public override string ParameterKey => "battleResult";

    [JsonProperty("isWin")] public bool IsWin { get; } = isWin;
    [JsonProperty("teams")] public List<CharacterStatus> Teams { get; } = CharacterStatus.CreateTeamsStatus(holder);
    [JsonProperty("enemies")]
    public List<CharacterStatus> Enemies { get; } = CharacterStatus.CreateEnemiesStatus(holder);

    /// <summary>
    /// Token is computed from these statistics at construction, so counters that change before the
    /// result is sent would no longer match it.
    /// </summary>
    [JsonProperty("statistics")] public BattleStatistics Statistics { get; } = holder.Statistics;

    /// <summary>Proves to the server that the counters are the battle's own.</summary>
    [JsonProperty("token")] public string Token { get; } = holder.Statistics.HashCode();

    /// <summary>
    /// Empty when the holder has no battle event.
    /// </summary>
    [JsonProperty("startAt")] public string StartAtStr { get; } = holder.BattleQuestEvent?.StartAtStr ?? "";

    [JsonObject(MemberSerialization.OptIn)]
    public class CharacterStatus(BattleCharacter character)
    {
        [JsonProperty("nowHp")] public int NowHp { get; } = character.Data.NowHp;
        [JsonProperty("maxHp")] public int MaxHp { get; } = character.Data.MaxHp;
        [JsonProperty("positionId")] public int PositionId { get; } = character.PositionId;

        /// <summary>
        /// Ordered by BattleId, not by list: a field of 7 and 2 with a reserve of 2 and 5 gives 2,
        /// 5, 7.
        /// </summary>
        public static List<CharacterStatus> CreateTeamsStatus(BattleDataHolder holder) =>
            Create(holder.TeamList, holder.SubTeamList);

        public static List<CharacterStatus> CreateEnemiesStatus(BattleDataHolder holder) =>
            Create(holder.EnemyList, holder.SubEnemyList);

        // A character swapped during the battle can be in both lists.
        private static List<CharacterStatus> Create(IEnumerable<BattleCharacter> field, IEnumerable<BattleCharacter> reserve) =>
        [
            .. field.Concat(reserve)
                .Distinct()
                .OrderBy(character => character.BattleId)
                .Select(character => new CharacterStatus(character)),
        ];
    }
}
