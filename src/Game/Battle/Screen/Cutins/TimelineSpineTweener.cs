/*
 * Chooses what travels the way that TimelineTweener lays out: the model bound to the skeleton
 * track, or its parent if that has the big-model tag.
 */
namespace Quillfen.Game.Battle;

/// <summary>Moves the invoker's model; a big one by its holder.</summary>
public sealed class TimelineSpineTweener : TimelineTweener
{
    public const string TWEEN_STREAM_NAME = "Transform Tween Track";

    private const float BigReach = 2.2f;

    protected override void Bind(TimelinePlayer director)
    {
        if (director.BoundTo(NormalAttackPlayableProcessor.SKELETONANIMATION_STREAM_NAME) is Component { Object: var model })
        {
            var isBig = model.Parent?.Tag == BattleField.BigModelTag;
            // DecidePosition multiplies Diff by Reach only after Bind, so a Diff of (1, 0) becomes
            // (2.2, 0) for a big model.
            Reach = isBig ? BigReach : 1;
            director.Bind(TWEEN_STREAM_NAME, isBig ? model.Parent : model);
        }
    }
}
