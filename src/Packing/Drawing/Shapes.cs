/*
 * Maps lazily: each shape is moved only when the result is enumerated, and moved again whenever it
 * is enumerated anew.
 */
using SkiaSharp;

namespace Quillfen.Packing.Drawing;

/// <summary>Moves whole drawings as single shapes are moved.</summary>
public static class Shapes
{
    public static IEnumerable<Shape> Map(this IEnumerable<Shape> shapes, SKMatrix matrix) => shapes.Select(shape => shape.Map(matrix));

    public static IEnumerable<Shape> Map(this IEnumerable<Shape> shapes, Func<SKPoint, SKPoint> map) =>
        shapes.Select(shape => shape.Map(map));
}
