namespace Quillfen.Game.Event.Roguelike;

/// <summary>The heights, in pixels from a node's centre, at which lines leave it and arrive at it.</summary>
public readonly record struct CircleDistance(float OverDistance, float UnderDistance);

/// <summary>The size of the nodes by their kind of battle: the circles lie on the rim of the frame.</summary>
public static class CircleDistanceObject
{
    /// <summary>The radius of the rim in the frames' pictures.</summary>
    private const float RimRadius = 47;

    public static float GetScale(BattleType type) => type switch
    {
        BattleType.None => 0.8f,
        BattleType.MiddleBoss => 1.2f,
        BattleType.Boss => 1.5f,
        _ => 1,
    };

    public static CircleDistance GetCircleDistance(BattleType type) => new(RimRadius * GetScale(type), -RimRadius * GetScale(type));
}
