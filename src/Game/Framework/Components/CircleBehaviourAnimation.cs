namespace Quillfen.Game.Framework;

/// <summary>Rotates an object continuously while it is shown.</summary>
public sealed class CircleBehaviourAnimation : Component
{
    [Fill] public Place Transform { get; set; } = null!;

    /// <summary>Degrees per frame, counterclockwise.</summary>
    public float Angle { get; set; }

    protected override void OnFrame() => Transform.Rotation = (Transform.Rotation + Angle) % 360;
}
