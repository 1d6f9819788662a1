namespace Quillfen.Game.Battle;

/// <summary>Lays out a way from the invoker to a point beside the target, and binds a track to what goes that way.</summary>
public abstract class TimelineTweener : Component
{
    [Fill] public TimelineComponent TimelineComponent { get; set; } = null!;
    [Fill(Optional = true)] public Place? StartPosition { get; set; }
    [Fill(Optional = true)] public Place? TweenPosition { get; set; }

    /// <summary>From the target to the way's end, in world units. It is mirrored with the target's anchor.</summary>
    public Vector2 Diff { get; set; }

    /// <summary>A factor of <see cref="Diff"/>, for what is so large that it has to stop earlier.</summary>
    protected float Reach { get; set; } = 1;

    public void DecidePosition()
    {
        Bind(Object.Get<TimelinePlayer>()!);
        if (TimelineComponent.TargetTransform is { } target)
        {
            // The middle of the field, where a whole side is aimed at, is free to stand on.
            TweenPosition?.WorldPosition = target.WorldPosition == Vector2.Zero ? Vector2.Zero : target.ToWorld(Diff * Reach);
        }

        if (TimelineComponent.InvokerEffectTransform is { } invoker)
        {
            StartPosition?.WorldPosition = invoker.WorldPosition;
        }
    }

    protected abstract void Bind(TimelinePlayer director);
}
