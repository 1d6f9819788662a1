using Quillfen.Game.Battle;

namespace Quillfen.DevTools;

/// <summary>What points are given to. A missing sidekick or skill is 0.</summary>
/// <param name="EquipSkillId">The first equipment skill.</param>
public readonly record struct ScoreKey(int HeroStockId, int SidekickStockId, int EquipSkillId);

/// <summary>One battle of a series: how each combatant did, and its points.</summary>
public sealed class BattleResult
{
    /// <summary>Test battles end with this turn, in which a win is worth nothing any more.</summary>
    public const int LastTurn = 10;

    private const float PointsATurn = 0.1f;
    private const float LossPoint = -2;

    public BattleResult(
        int turn,
        bool isWin,
        IEnumerable<BattleCharacter> team,
        IReadOnlyList<DebugDamageMessage> damages,
        IReadOnlyList<DebugCalcView> views,
        IEnumerable<BattleCharacter>? enemies)
    {
        Turn = turn;
        IsWin = isWin;
        Entities =
        [
            .. team.Select(hero => new DebugBattleCharacterResultEntity(hero, damages, views, isWin)),
            .. (enemies ?? []).Select(enemy => new DebugBattleCharacterResultEntity(enemy, damages, views, !isWin)),
        ];
        foreach (var entity in Entities)
        {
            CharacterPointResult[entity.Key] = CalcPoint(turn, isAllRandom: enemies != null, entity.IsWin);
        }
    }

    public int Turn { get; }

    /// <summary>Whether the team has won.</summary>
    public bool IsWin { get; }

    /// <summary>The team, then the enemies if they are recorded.</summary>
    public IReadOnlyList<DebugBattleCharacterResultEntity> Entities { get; }

    /// <summary>Of two combatants with one key, the later one's point counts.</summary>
    public OrderedDictionary<ScoreKey, float> CharacterPointResult { get; } = [];

    /// <param name="isAllRandom">Whether both sides are scored; one of them must lose then, so that costs nothing.</param>
    public static float CalcPoint(int turn, bool isAllRandom, bool isWin) => (turn, isWin) switch
    {
        (LastTurn, _) => 0,
        (_, true) => 1 - (PointsATurn * turn),
        _ => isAllRandom ? 0 : LossPoint,
    };
}
