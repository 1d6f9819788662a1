/*
 * Builds foliage from irregular heaps of leaves. DrawTree paints a trunk and three bushes over its
 * top; DrawBush lays lighter heaps and scattered leaves on a base from Heap, with the light
 * falling from the upper left. A tree has no position of its own and stands at the brush's origin,
 * so the caller has to move the brush there first.
 */
using Quillfen.Packing.Drawing;
using SkiaSharp;

namespace Quillfen.Packing.Places;

/// <summary>Leaves, bushes and trees.</summary>
internal static class Greenery
{
    /// <summary>A rounded heap of leaves.</summary>
    public static void DrawBush(Brush brush, float x, float y, float rx, float ry, string leaf = "#6f9f4c", float line = 1)
    {
        string light = Colour.Of(Palette.Light(Brush.ColourOf(leaf))), dark = Colour.Of(Palette.Shade(Brush.ColourOf(leaf)));
        Shape[] sunnySide =
        [
            Shape.On(Heap(brush, x - rx * .12f, y - ry * .16f, rx, ry, 0.78f), light, 0.35f),
            Shape.On(Heap(brush, x - rx * .24f, y - ry * .32f, rx, ry, 0.46f), light, 0.55f),
        ];
        var leaves = new List<Shape>();
        // The number of leaves follows the area: radii of 60 and 40 give 40 leaves.
        for (int i = 0; i < rx * ry / 60; i++)
        {
            // The root spreads the leaves evenly over the oval; without it they would crowd at the
            // centre.
            float angle = brush.Between(0, MathF.Tau), distance = MathF.Sqrt(brush.Between(0, 1)) * .92f;
            SKPoint at = new(x + MathF.Cos(angle) * rx * distance, y + MathF.Sin(angle) * ry * distance);
            float size = brush.Between(2.2f, 4.6f);
            // The sum is lowest at the upper left. Below -0.7 a leaf is lit and from 0.5 on it is
            // dark; between them chance decides, which blurs the border.
            bool isLit = (at.X - x) / rx + (at.Y - y) / ry < brush.Between(-0.7f, 0.5f);
            leaves.Add(Shape.On(Outline.Leaf(at.X, at.Y, size, brush.Between(0, 360)), isLit ? light : dark, isLit ? 0.75f : 0.5f));
        }

        brush.Form(Heap(brush, x, y, rx, ry, 1), leaf, [.. sunnySide, .. leaves], line: line);
    }

    // Bulges all round, with a corner between each two.
    private static SKPath Heap(Brush brush, float x, float y, float rx, float ry, float scale)
    {
        // A radius of 100 gives 14 bulges; the limits hold small heaps at 8 and wide ones at 22.
        int bulges = Math.Clamp((int)(rx / 7), 8, 22);
        return Outline.Smooth([.. Enumerable.Range(0, bulges).SelectMany(i =>
        {
            // Each bulge peaks halfway to the next corner. One reach serves both points, so a
            // bulge grows or shrinks as a whole.
            float corner = i * MathF.Tau / bulges, bulge = corner + MathF.PI / bulges, reach = brush.Between(.95f, 1.08f) * scale;
            return (SKPoint[])
            [
                .. Corner.At(x + MathF.Cos(corner) * rx * reach * 0.9f, y + MathF.Sin(corner) * ry * reach * 0.9f),
                new(x + MathF.Cos(bulge) * rx * reach * 1.04f, y + MathF.Sin(bulge) * ry * reach * 1.04f),
            ];
        })]);
    }

    public static void DrawTree(Brush brush, float scale, string leaf)
    {
        var tree = new ScaledOutline(0, 0, scale);
        Furniture.DrawShadow(brush, 40 * scale);
        brush.Form(tree.Smooth("-13,0 -13,0 -8,-40 -7,-150 -7,-150 8,-150 8,-150 9,-40 15,0 15,0"), "#8a6048");
        foreach (var (x, y, rx, ry) in new[] { (44, -176, 62, 48), (-50, -190, 66, 52), (2, -232, 80, 62) })
        {
            // The bush knows nothing of the tree's scale, so its position and radii are multiplied
            // here.
            DrawBush(brush, x * scale, y * scale, rx * scale, ry * scale, leaf);
        }
    }
}
