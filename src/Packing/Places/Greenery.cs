/*
 * Draws bushes, leaves, clouds, trees and light beams through a Brush, in units whose y grows
 * downwards. Tree sets three Bush heaps on a trunk, and Bush scatters Leaf shapes over its heap.
 * Leaf only builds a path, so callers choose its colour and opacity, as the leaf shadows in
 * Lobbies do. Cloud and Beams fade through colours made by Alpha. Bushes and clouds use random
 * numbers from the brush, so equal arguments need not give equal pictures.
 */
using Quillfen.Packing.Drawing;
using SkiaSharp;

namespace Quillfen.Packing.Places;

/// <summary>What grows, and what is in the sky.</summary>
public static class Greenery
{
    /// <summary>A rounded heap of leaves.</summary>
    public static void Bush(Brush brush, float x, float y, float rx, float ry, string leaf = "#6f9f4c", float line = 1)
    {
        // One lobe for every 7 units of half-width, held between 8 and 22: rx 80 gives 11, while
        // rx 30 would give 4 and is raised to 8.
        int n = Math.Clamp((int)(rx / 7), 8, 22);
        SKPath Heap(float k, float dx, float dy)
        {
            var pts = new List<SKPoint>();
            for (int i = 0; i < n; i++)
            {
                // One r serves both the notch at angle a and the lobe half a step further at c, so
                // the two swell together.
                float a = i * MathF.Tau / n, c = a + MathF.PI / n, r = brush.Between(.95f, 1.08f) * k;
                pts.Add(new(x + dx + MathF.Cos(a) * rx * r * 0.9f, y + dy + MathF.Sin(a) * ry * r * 0.9f));
                pts.Add(pts[^1]);
                pts.Add(new(x + dx + MathF.Cos(c) * rx * r * 1.04f, y + dy + MathF.Sin(c) * ry * r * 1.04f));
            }

            return Outline.Smooth(pts);
        }
        string light = Palette.Light(Brush.Hex(leaf)).ToString(), dark = Palette.Shade(Brush.Hex(leaf)).ToString();
        // Keeps the last six digits, so alpha digits in front fall away; Shape.On takes the
        // opacity separately.
        string Rgb(string c) => "#" + c[^6..];
        var on = new List<Shape>
        {
            Shape.On(Heap(0.78f, -rx * .12f, -ry * .16f), Rgb(light), 0.35f),
            Shape.On(Heap(0.46f, -rx * .24f, -ry * .32f), Rgb(light), 0.55f)
        };
        // The count grows with the area: rx 62 and ry 48 give 49.6, hence 50 leaves.
        for (int i = 0; i < rx * ry / 60; i++)
        {
            // The square root spreads leaves evenly over the area instead of crowding them in the
            // middle, and .92 keeps their centres inside the rim.
            float a = brush.Between(0, MathF.Tau),
                r = MathF.Sqrt(brush.Between(0, 1)) * .92f, px = x + MathF.Cos(a) * rx * r, py = y + MathF.Sin(a) * ry * r,
                s = brush.Between(2.2f, 4.6f);
            // Leaves to the upper left tend to be light and those to the lower right dark; the
            // random threshold blurs the border between them.
            bool up = (px - x) / rx + (py - y) / ry < brush.Between(-0.7f, 0.5f);
            on.Add(Shape.On(Leaf(px, py, s, brush.Between(0, 360)), up ? Rgb(light) : Rgb(dark), up ? 0.75f : 0.5f));
        }

        brush.Form(Heap(1, 0, 0), leaf, on, line: line);
    }

    public static SKPath Leaf(float x, float y, float s, float turn)
    {
        var path = Outline.Parse("M-1,0 Q0,-0.8 1.2,0 Q0,0.8 -1,0 Z");
        // Scale, turn, then move: the leaf turns about its own origin, whereas moving first would
        // swing it around the picture's origin.
        path.Transform(
            SKMatrix.CreateScale(s, s)
                .PostConcat(SKMatrix.CreateRotationDegrees(turn))
                .PostConcat(SKMatrix.CreateTranslation(x, y)));
        return path;
    }

    public static void Cloud(
        Brush brush, float x, float y, float s, string top = "#ffffff", string under = "#f0d8d4", float opacity = 0.95f)
    {
        var puffs = new List<SKPath>();
        int n = brush.Dice.Next(5, 8);
        for (int i = 0; i < n; i++)
        {
            // The sine makes middle puffs largest, about .42 of s against .16 at the ends. At
            // least five puffs keep n - 1 above zero.
            float t = i / (n - 1f), r = s * (0.16f + 0.26f * MathF.Sin(t * MathF.PI)) * brush.Between(.8f, 1.2f);
            puffs.Add(Outline.Oval(x + (t - .5f) * s * 1.7f, y - r * 0.7f, r * 1.25f, r));
        }

        puffs.Add(Outline.Oval(x, y, s * 1.02f, s * 0.13f));
        // Joined into one path, the translucent puffs do not darken where they overlap.
        var all = puffs.Aggregate((cloud, puff) => cloud.Op(puff, SKPathOp.Union));
        var box = all.TightBounds;
        brush.Soften(0.8f, () =>
        {
            brush.Wash(all, box.Top, box.Bottom, Alpha(top, opacity), Alpha(top, opacity), Alpha(under, opacity * .7f));
            brush.Inside(all, () =>
            {
                foreach (var path in puffs)
                {
                    var q = path.TightBounds;
                    brush.Flat(
                        Outline.Oval(q.MidX + q.Width * .1f, q.MidY + q.Height * .42f, q.Width * .42f, q.Height * .3f),
                        under, 0.5f, s * 0.05f);
                }
            });
        });
    }

    /// <summary>
    /// Replaces any alpha digits already in c, which needs at least six characters: "#ffffff" with
    /// 0.5 becomes "#7fffffff".
    /// </summary>
    public static string Alpha(string c, float a) => "#" + ((int)(Math.Clamp(a, 0, 1) * 255)).ToString("x2") + c[^6..];

    /// <summary>Slanted beams of light.</summary>
    public static void Beams(
        Brush brush, float x, float y, float reach, string colour, float strength, params float[] angles)
    {
        foreach (float a in angles)
        {
            // Angles are degrees from straight down, positive to the right; w is half the beam's
            // spread in radians, about 6 degrees.
            float r = a * MathF.PI / 180, w = 0.11f;
            var path = Outline.Polygon(
                x, y, x + MathF.Sin(r - w) * reach, y + MathF.Cos(r - w) * reach, x + MathF.Sin(r + w) * reach,
                y + MathF.Cos(r + w) * reach);
            brush.Soften(
                9,
                () =>
                    brush.Wash(
                        path, x, y, x + MathF.Sin(r) * reach, y + MathF.Cos(r) * reach, SKBlendMode.SrcOver,
                        Alpha(colour, strength), Alpha(colour, 0)));
        }
    }

    /// <summary>
    /// The origin is the foot of the trunk. The trunk comes before the bushes because the lowest
    /// reaches down to -128 * s and must cover the trunk's top at -150 * s.
    /// </summary>
    public static void Tree(Brush brush, float s, string leaf)
    {
        Furniture.Shadow(brush, 40 * s);
        brush.Form(
            Outline.Smooth(
                $"{-13 * s},0 {-13 * s},0 {-8 * s},{-40 * s} {-7 * s},{-150 * s} {-7 * s},{-150 * s} {8 * s},{-150 * s} {8 * s},{-150 * s} {9 * s},{-40 * s} {15 * s},0 {15 * s},0"),
            "#8a6048");
        Bush(brush, 44 * s, -176 * s, 62 * s, 48 * s, leaf);
        Bush(brush, -50 * s, -190 * s, 66 * s, 52 * s, leaf);
        Bush(brush, 2 * s, -232 * s, 80 * s, 62 * s, leaf);
    }
}
