using SkiaSharp;

namespace Quillfen.Engine;

/// <summary>A tint multiplies every colour that is drawn.</summary>
internal static class Tinting
{
    private static readonly SKColorF White = new(1, 1, 1, 1);

    public static SKColorF Multiply(SKColorF color, SKColorF tint) => new(
        color.Red * tint.Red, color.Green * tint.Green, color.Blue * tint.Blue, color.Alpha * tint.Alpha);

    /// <summary>Tints a picture and leaves its opacity; white needs no filter.</summary>
    public static SKColorFilter? Filter(SKColorF tint)
    {
        var opaque = tint.WithAlpha(1);
        return opaque == White ? null : SKColorFilter.CreateBlendMode((SKColor)opaque, SKBlendMode.Modulate);
    }
}
