/*
 * Answers from fixed tables: a team position is a direct index, while an enemy's also needs the
 * number of enemies, which picks the row. Enemy positions of the quest itself, read from the
 * running battle at each call, come before the tables. The getters for popups, effects and touch
 * areas start from these places and add an offset. An id or count outside the tables gives the
 * zero vector instead of an exception.
 */
namespace Quillfen.Game.Battle;

/// <summary>
/// Where combatants stand, by position id. A "transform" is in world units; a "rect transform" is in pixels from the
/// middle of the screen, y upwards.
/// </summary>
public sealed class BattlePositionConstants
{
    private const float PopupLead = 0.3f;
    private const float BodyHeight = 1;
    private const float HeadHeight = 1.5f;
    private const float BossTouchHeight = 230;

    /// <summary>
    /// Ids 0 to 3 are the team's side, 4 to 7 the row for four enemies. Must stay above
    /// EnemyTransforms, whose initializer slices it, as static fields are initialized in textual
    /// order.
    /// </summary>
    private static readonly Vector2[] Transforms =
        [new(1.2f, 2.3f), new(2, 1.05f), new(1.2f, -0.15f), new(2, -1.4f), new(-1, 2.3f), new(-1.75f, 1.05f), new(-1, -0.15f),
            new(-1.75f, -1.4f)];

    private static readonly Vector2[] RectTransforms =
        [new(141, 140), new(235, -4.5f), new(141, -137), new(235, -284), new(-117, 140), new(-209, -4.5f), new(-117, -137),
            new(-209, -284)];

    // One row for each number of enemies, from 1 to 4.
    private static readonly Vector2[][] EnemyTransforms =
    [
        [new(-1.5f, 0.25f)],
        [new(-1.5f, 1.75f), new(-1.5f, -1.25f)],
        [new(-1.75f, 1.8f), new(-1, 0.25f), new(-1.75f, -1.3f)],
        Transforms[4..],
    ];

    /// <summary>
    /// Needs the same rows and lengths as EnemyTransforms, since BattleField reads both for one
    /// combatant and subtracts one from the other.
    /// </summary>
    private static readonly Vector2[][] EnemyRectTransforms =
    [
        [new(-180, -95)],
        [new(-180, 68), new(-180, -265)],
        [new(-209, 78), new(-117, -101), new(-209, -270)],
        RectTransforms[4..],
    ];

    public static BattlePositionConstants Instance { get; } = new();

    public Vector2 GetBossRectTransform => Vector2.Zero;

    private static BattleDataHolder Battle => BattleDataHolder.Instance;

    private static float Aspect => UI.ModifyDisplayAspect.GetModifyAspectValue();

    public Vector2 GetTransform(int posId) => Transforms.ElementAtOrDefault(posId);

    public Vector2 GetRectTransform(int posId) => RectTransforms.ElementAtOrDefault(posId);

    public Vector2 GetEnemyTransform(int posId, int enemyCount) =>
        FindEnemy(Battle.QuestUniqueEnemyTransformDict, EnemyTransforms, posId, enemyCount);

    public Vector2 GetEnemyRectTransform(int posId, int enemyCount) =>
        FindEnemy(Battle.QuestUniqueEnemyRectTransformDict, EnemyRectTransforms, posId, enemyCount);

    /// <summary>The feet of a combatant of the running battle.</summary>
    public Vector2 GetTransform(int posId, bool isEnemy) =>
        isEnemy ? GetEnemyTransform(posId, Battle.StartEnemyCount) : GetTransform(posId);

    public Vector2 GetRectTransform(int posId, bool isEnemy) =>
        isEnemy ? GetEnemyRectTransform(posId, Battle.StartEnemyCount) : GetRectTransform(posId);

    /// <summary>
    /// The offset is added after the division, so the aspect does not scale it. At an aspect of 1,
    /// team position 0 gives (1.2 - 0.3, 2.3 + 1) = (0.9, 3.3).
    /// </summary>
    public Vector2 GetPopupTransform(int posId, bool isEnemy) => IsPosition(posId)
        ? (GetTransform(posId, isEnemy) / Aspect) + new Vector2(isEnemy ? PopupLead : -PopupLead, BodyHeight)
        : Vector2.Zero;

    /// <summary>
    /// Here the aspect divides only the height; x stays that of the feet.
    /// </summary>
    public Vector2 GetEffectTransform(int posId, bool isEnemy) => IsPosition(posId)
        ? (GetTransform(posId, isEnemy) / new Vector2(1, Aspect)) + new Vector2(0, BodyHeight)
        : Vector2.Zero;

    public Vector2 GetViewPopupTransform(int posId) =>
        IsPosition(posId) ? (GetTransform(posId) / Aspect) + new Vector2(0, HeadHeight) : Vector2.Zero;

    public Vector2 GetBossEnemyTouchAreaRectTransform(int posId, int enemyCount) =>
        GetEnemyRectTransform(posId, enemyCount) + new Vector2(0, BossTouchHeight);

    /// <summary>
    /// Without this check an unknown id would give the bare offset, as its feet are at zero.
    /// </summary>
    private static bool IsPosition(int posId) => posId >= 0 && posId < Transforms.Length;

    /// <summary>
    /// With three enemies and no entry of the quest, position 1 reads row 2, entry 1, which is (-1,
    /// 0.25) in world units.
    /// </summary>
    private static Vector2 FindEnemy(Dictionary<int, BattlePosition>? ofQuest, Vector2[][] usual, int posId, int enemyCount) =>
        ofQuest?.GetValueOrDefault(posId) is { } own
            ? new Vector2(own.X, own.Y)
            : usual.ElementAtOrDefault(enemyCount - 1)?.ElementAtOrDefault(posId) ?? Vector2.Zero;
}
