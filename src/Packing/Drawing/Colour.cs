using SkiaSharp;

namespace Quillfen.Packing.Drawing;

/// <summary>Colours as text: "#rrggbb", or "#aarrggbb" where a wash lets something show through.</summary>
internal static class Colour
{
    public static string Of(SKColor colour) => "#" + colour.ToString()[^6..];

    public static string Alpha(string colour, float opacity) =>
        "#" + ((int)(Math.Clamp(opacity, 0, 1) * 255)).ToString("x2") + colour[^6..];
}
