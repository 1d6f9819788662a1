namespace Quillfen.Game.Framework;

public static class MathUtility
{
    /// <summary>Floor that tolerates a floating-point error just below a whole number.</summary>
    public static int FloorToIntWithTolerance(float value, float tolerance = 0.001f) =>
        (int)MathF.Floor(value + tolerance);
}
