using SkiaSharp;

namespace Quillfen.Packing.Drawing;

/// <summary>Draws strokes of varying width, like a brush.</summary>
public static class Nib
{
    /// <summary>
    /// The outline of a path as one filled shape. Closed contours grow heavy on the side away from the light, open ones
    /// taper at both ends.
    /// </summary>
    /// <param name="gaps">Places (x, y, radius) where the line fades out.</param>
    /// <param name="full">Whether an open line starts full and tapers at its end only.</param>
    public static SKPath Ink(SKPath path, float width, IReadOnlyList<SKPoint3>? gaps = null, bool full = false)
    {
        using var builder = new SKPathBuilder { FillType = SKPathFillType.Winding };
        using var contour = new SKPathMeasure(path, false, 4);
        do
        {
            if (contour.Length >= 0.5f)
            {
                new Stroke(contour, width, gaps ?? [], full).AddTo(builder);
            }
        } while (contour.NextContour());
        return builder.Detach();
    }
}
