namespace Quillfen.Game.Framework;

public static class MathUtility
{
    /// <summary>The floor of a computed value that may lie a rounding error below a whole number.</summary>
    public static int FloorToIntWithTolerance(float value, float tolerance = 0.001f) =>
        (int)MathF.Floor(value + tolerance);
}
