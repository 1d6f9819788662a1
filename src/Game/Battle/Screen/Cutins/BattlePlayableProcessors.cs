/*
 * Chooses a processor by the class name of a cut-in and ties a timeline to the current combatants.
 * The factory only constructs; the processors do their work in overrides of Bind or Set, where
 * they attach camera, models, anchors or figures. The address given to a processor also serves as
 * a check: BattleCutinPresenter compares it with CutinLibrary.KeyOf before it plays a skill's
 * cut-in.
 */
namespace Quillfen.Game.Battle;

// The processors that bind a timeline to the battle before it plays.

public static class BattlePlayableProcessorFactory
{
    /// <summary>The classes that the cut-ins of a skill can have.</summary>
    public static IReadOnlyList<string> SkillClasses { get; } = ["NormalAttack", "SidekickSkill", "CutIn"];

    /// <summary>
    /// The three skill classes share one processor, whose address is a key such as "slash3" for
    /// address "slash" and battle id 3. The other two branches keep the bare "slash", which never
    /// equals a key, so BattleCutinPresenter logs and skips a cut-in whose class is null, unknown
    /// or "CutinDamaged".
    /// </summary>
    public static PlayableProcessor CreateBattlePlayableProcessor(
        string address, string? className, BattleCharacter invoker, BattleCharacter? target, Target targetType) => className switch
        {
            _ when SkillClasses.Contains(className) => new NormalAttackPlayableProcessor(address, invoker, target, targetType),
            "CutinDamaged" => new CutinDamagedPlayableProcessor(address, invoker),
            _ => new PlayableProcessor(address),
        };

    public static PlayableProcessor CreateBattleSpecialDirectionPlayableProcessor(
        string address, bool isEnemy, int positionId, string trackName) =>
        new SpecifiedPositionSpineBindPlayableProcessor(address, isEnemy, positionId, trackName);

    /// <summary>Binds only the sound tracks.</summary>
    public static PlayableProcessor CreateBattleEmptyProcessor() => new();
}

/// <summary>Binds the camera and the invoker's model, and puts the anchors on invoker and target.</summary>
public sealed class NormalAttackPlayableProcessor(string address, BattleCharacter invoker, BattleCharacter? target, Target targetType)
    : PlayableProcessor(CutinLibrary.KeyOf(address, invoker))
{
    public const string CAMERA_TRANSFORM_STREAM_NAME = "CAMERA_TRANSFORM";
    public const string CAMERA_ANIMATOR_STREAM_NAME = "CAMERA_ANIMATOR";
    public const string SKELETONANIMATION_STREAM_NAME = "SPINE_1";

    protected override void Bind(ref TimelinePlayer player)
    {
        player.Bind(CAMERA_TRANSFORM_STREAM_NAME, Camera.Main?.Place);
        player.Bind(CAMERA_ANIMATOR_STREAM_NAME, Camera.Main);
        player.Bind(SKELETONANIMATION_STREAM_NAME, invoker.GetSkeletonAnimationWrapper()?.Skeleton);
        if (player.Object.Get<TimelineComponent>() is { } anchors)
        {
            // A skill for a whole side puts the target position at the world's origin instead of
            // at one combatant. Otherwise it is the target's place, or the invoker's own if there
            // is no target.
            var isWholeSide = targetType is Target.TeamAll or Target.EnemyAll or Target.TeamAllWithoutOwn;
            anchors.AimAt(invoker, target ?? invoker);
            anchors.SetTargetPosition(isWholeSide ? Vector2.Zero : (target ?? invoker).GetBattlePlace());
        }
    }
}

/// <summary>Binds the model of whoever stands at a position, for a direction.</summary>
public sealed class SpecifiedPositionSpineBindPlayableProcessor(string address, bool isEnemy, int positionId, string trackName)
    : PlayableProcessor(address)
{
    /// <summary>
    /// Looked up on construction, so the processor keeps this combatant even if the position
    /// changes hands before Bind. If nobody stands there, Bind attaches nothing.
    /// </summary>
    private readonly BattleCharacter? _character = BattleDataHolder.Instance.GetCharacterFromPositionId(isEnemy, positionId);

    protected override void Bind(ref TimelinePlayer player)
    {
        if (_character != null)
        {
            player.Bind(trackName, _character.GetSkeletonAnimationWrapper()?.Skeleton);
            player.Object.Get<TimelineComponent>()?.AimAt(_character, _character);
        }
    }
}

/// <summary>
/// Waits until the damaged cut-in has its combatant's figure. A timeline without a CutinDamaged
/// component is returned as it came.
/// </summary>
public sealed class CutinDamagedPlayableProcessor(string address, BattleCharacter character) : PlayableProcessor(address)
{
    protected override async Task<TimelinePlayer> Set(TimelinePlayer player)
    {
        await (player.Object.Get<CutinDamaged>()?.Set(character) ?? Task.CompletedTask);
        return player;
    }
}
