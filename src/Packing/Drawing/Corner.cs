using SkiaSharp;

namespace Quillfen.Packing.Drawing;

/// <summary>A corner among the points of a soft outline, where it stands twice.</summary>
internal static class Corner
{
    public static SKPoint[] At(float x, float y) => [new(x, y), new(x, y)];
}
