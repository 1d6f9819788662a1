/*
 * Forwards calls made through Greenery and Streets to Colour and Sky with their arguments
 * unchanged, so a change in how something looks belongs in those types.
 */
using Quillfen.Packing.Drawing;

namespace Quillfen.Packing.Places;

// What stages, rooms and effects still call by the place where it was.

public static partial class Greenery
{
    public static string Alpha(string colour, float opacity) => Colour.Alpha(colour, opacity);

    public static void Cloud(Brush brush, float x, float y, float size, string top = "#ffffff", string under = "#f0d8d4") =>
        Sky.Cloud(brush, x, y, size, top, under);

    public static void Beams(Brush brush, float x, float y, float reach, string colour, float strength, params float[] angles) =>
        Sky.Beams(brush, x, y, reach, colour, strength, angles);
}

public static class Streets
{
    /// <summary>
    /// Within this class the bare name Sky means this method, hence the Places prefix to reach the
    /// type.
    /// </summary>
    public static void Sky(Brush brush, Hour hour, float horizon, float moonX = 372, float moonY = 118) =>
        Places.Sky.Draw(brush, hour, horizon, moonX, moonY);
}

public static class Outdoors
{
    public static readonly Hour Wet = Hour.Rain;
}

public sealed partial record Front
{
    /// <summary>
    /// Turns names such as "gable" into enum values regardless of case; an unknown name throws.
    /// </summary>
    public Front(float width, int floors, string plaster, string wood, string top, string shop, string cloth, string sign)
        : this(width, floors, plaster, wood, Enum.Parse<RoofKind>(top, true), Enum.Parse<ShopCover>(shop, true), cloth, sign)
    {
    }
}
