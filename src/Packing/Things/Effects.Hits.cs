/*
 * Draws the five elemental hits, one method for each, as single moments t of a short sequence; the
 * table All lists them and Strip runs such a method once a frame with t from .05 to .95. Nothing
 * is kept between calls, so a picture depends on the brush and t alone. Fire and Water build their
 * bodies with Tongues and lay paler copies from Shrunk over them, and all five end with Fly, which
 * throws out the small pieces. Later calls cover earlier ones, so their order is the layering. The
 * origin is the middle of the frame and y grows downwards.
 */
using Quillfen.Packing.Drawing;
using Quillfen.Packing.Places;
using SkiaSharp;

namespace Quillfen.Packing.Things;

/// <summary>What is seen where a blow of an element lands.</summary>
public static partial class Effects
{
    // Tongues that grow from the ground and melt into one body.
    private static SKPath Tongues(int n, float width, float foot, Func<int, float> height, Func<int, float> lean, float fat)
    {
        SKPath? all = null;
        for (int i = 0; i < n; i++)
        {
            // The row is centred on x = 0: with n = 7 and width = 104 the tongues stand about 14.9
            // apart, from -44.6 to 44.6.
            float x = (i - (n - 1) / 2f) * width / n, h = height(i), l = lean(i), w = fat;
            if (h < 3)
            {
                continue;
            }

            SKPoint tip = new(x + l, foot - h);
            // Only the tip takes the full lean; lower points take about half of it, a tenth or
            // none, so a tongue bends while its foot stays in place.
            var path = Outline.Smooth([
                new(x - w, foot - h * .12f), new(x - w * .9f + l * .1f, foot - h * .4f),
                new(x - w * .3f + l * .55f, foot - h * .74f), tip, tip, new(x + w * .5f + l * .5f, foot - h * .62f),
                new(x + w + l * .1f, foot - h * .3f), new(x + w * .8f, foot - h * .04f), new(x, foot + 4)
            ]);
            all = all == null ? path : all.Op(path, SKPathOp.Union);
        }

        // When no tongue reaches a height of 3, a speck at the foot is returned, so callers can
        // fill and edge the result without a null test.
        return all ?? Outline.Oval(0, foot, .1f);
    }

    private static SKPath Shrunk(SKPath path, float sx, float sy, float y)
    {
        // Transform changes a path in place and callers still need the full shape for its edge, so
        // a copy is scaled. The fixed point is (0, y): with y at the foot, the paler layers stand
        // on the same ground.
        var shrunk = new SKPath(path);
        shrunk.Transform(SKMatrix.CreateScale(sx, sy, 0, y));
        return shrunk;
    }

    private static void Fire(Brush brush, float t)
    {
        float[] tall = [52, 84, 66, 108, 78, 92, 48];
        // The flames are full-grown from about t = .29. After .45 the foot rises and left falls:
        // at t = .85 the foot is at 34 and left is .24; at .95 left is .05, too little for the
        // body to be drawn.
        float grow = MathF.Min(1, t * 3.4f),
            lift = MathF.Max(0, t - .45f) * 70, foot = 62 - lift,
            left = MathF.Max(0, 1 - MathF.Max(0, t - .45f) * 1.9f);
        // Smoke curls up behind the flames.
        if (t > .4f)
        {
            // The size clock starts at .3 but the smoke only shows after .4, so the puffs appear
            // with some body: at t = .45 they have about .62 of their full radius.
            for (int i = 0; i < 6; i++)
            {
                brush.Flat(
                    Outline.Oval(
                        MathF.Sin(i * 2.3f + t * 2) * 30, 10 - (t - .4f) * 110 - i * 9,
                        (9 + i % 3 * 5) * Bell((t - .3f) / .7f)),
                    i % 2 == 0 ? "#6a4050" : "#80566a", .9f);
            }
        }

        if (t < .45f)
        {
            Impact(brush, t * 1.2f, "#ffb04a", "#fff6c8", 9);
        }

        var body = Tongues(
            7, 104, foot, i => tall[i] * grow * left * (.86f + .2f * MathF.Sin(t * 19 + i * 1.7f)),
            i => (i - 3) * 6 * left + MathF.Sin(t * 14 + i * 2) * 9, 15 * left + 1);
        if (left > .06f)
        {
            brush.Flat(body, "#f0502a");
            brush.Flat(Shrunk(body, .74f, .74f, foot), "#ff9a34");
            brush.Flat(Shrunk(body, .46f, .48f, foot), "#ffe27a");
            brush.Edge(body, "#f0502a", 1.1f);
        }

        // Negative gravity makes the sparks climb; by t = .95 it has lifted them by about 63.
        Fly(
            brush, t, 9, .95f, (i, s) => Body(brush, Spark(s * .8f, .3f), i % 2 == 0 ? "#ff9a3c" : "#ffd85a", "#fff6c8"), 12,
            -70, 8);
    }

    private static void Water(Brush brush, float t)
    {
        float[] tall = [58, 44, 84, 60, 96, 52, 74, 46, 62];
        // h peaks near t = .4 and would reach 0 near .88, so the crown is dropped at .86, when it
        // is almost flat. k widens the row and the lean of the outer jets as time passes.
        float h = Bell(.08f + t * 1.05f), k = Out(t);
        brush.Line(Outline.Oval(0, 58, 26 + 58 * k, 9 + 18 * k), "#e4f8ff", 7 * (1 - t), 1, false);
        if (t < .4f)
        {
            Impact(brush, t * 1.3f, "#8fd4f8", "#ffffff", 8);
        }

        if (t < .86f)
        {
            // A crown of water: jets lean outwards and fall back.
            var crown = Tongues(9, 92 + 26 * k, 62, i => tall[i] * h, i => (i - 4) * (4 + 9 * k), 12 - 5 * t);
            brush.Flat(crown, "#2f86d4");
            brush.Flat(Shrunk(crown, .86f, .8f, 62), "#6fc0f0");
            brush.Flat(Shrunk(crown, .66f, .52f, 62), "#d4f2ff");
            brush.Edge(crown, "#2f86d4", 1.1f);
        }

        // Path data needs decimal points, hence the invariant format: a culture with decimal
        // commas would split one number into two.
        Fly(
            brush, t, 11, 1.05f,
            (i, s) =>
                Body(
                    brush,
                    Outline.Parse(
                        FormattableString.Invariant(
                            $"M0 {-s * 1.7f}C{s * .6f} {-s * .6f} {s} 0 {s} {s * .5f}C{s} {s * 1.3f} {-s} {s * 1.3f} {-s} {s * .5f}C{-s} 0 {-s * .6f} {-s * .6f} 0 {-s * 1.7f}Z")),
                    i % 3 == 0 ? "#a8e0fa" : "#3f9ae0", "#ffffff"),
            16, 64, 8);
    }

    private static void Earth(Brush brush, float t)
    {
        // The rocks are fully up at t = .22 and start to sink at .55. Squaring down makes the
        // sinking slow at first: at t = .775 down is .5 and three quarters of the height are left.
        float up = MathF.Min(1, t * 4.5f), down = MathF.Max(0, (t - .55f) / .45f);
        if (t < .4f)
        {
            Impact(brush, t * 1.3f, "#d8e08a", "#fffbe0", 9);
        }

        // Rocks break out of the ground and sink again.
        foreach (var (x, lean, tall, w, c) in new[]
        {
            (-44f, -26f, 62f, 15f, "#a88060"), (42f, 24f, 68f, 16f, "#a88060"), (-18f, -10f, 96f, 18f, "#b89070"),
            (20f, 12f, 84f, 17f, "#b48a6a"), (2f, -2f, 58f, 20f, "#c8a484")
        })
        {
            float h = tall * Out(up) * (1 - down * down);
            if (h < 4)
            {
                continue;
            }

            var path = Outline.Polygon(
                x - w, 64, x - w * .7f + lean * .4f, 64 - h * .5f, x + lean, 64 - h, x + w * .6f + lean * .4f,
                64 - h * .45f, x + w, 64);
            brush.Flat(path, c);
            // The lit face reuses the left foot, shoulder and tip of the rock, so these points
            // must change together in both polygons.
            brush.Flat(
                Outline.Polygon(x - w, 64, x - w * .7f + lean * .4f, 64 - h * .5f, x + lean, 64 - h, x - w * .1f, 64),
                "#e8d0ac", .85f);
            brush.Edge(path, c, 1.1f);
        }

        for (int i = 0; i < 9; i++)
        {
            // Dust swells until t = 1/6, then thins out. t must not pass 1, where the square root
            // would give NaN.
            float r = (13 + i % 3 * 5) * MathF.Sqrt(1 - t) * MathF.Min(1, t * 6), x = (i - 4) * (13 + 9 * Out(t));
            brush.Flat(Outline.Oval(x, 64 - i % 2 * 5, r), i % 2 == 0 ? "#ecd6ae" : "#dcbf94");
            brush.Flat(Outline.Oval(x - r * .2f, 62 - i % 2 * 5, r * .6f), "#fbecd0");
        }

        Fly(brush, t, 9, 1, (i, s) =>
        {
            if (i % 3 == 0)
            {
                Body(brush, Greenery.Leaf(0, 0, s * 1.1f, 30), "#6fa83c", "#c8e690");
            }
            else
            {
                var stone = Outline.Polygon(-s, -s * .3f, -s * .2f, -s, s * .9f, -s * .6f, s, s * .5f, 0, s, -s * .9f, s * .6f);
                Body(brush, stone, "#a8805c", "#dcc09c");
            }
        }, 14, 60, 10);
    }

    private static void Light(Brush brush, float t)
    {
        float s = Bell(.2f + t * 1.2f);
        if (t < .7f)
        {
            brush.Glow(0, 0, 92, 92, "#fff0a0", .9f * s, SKBlendMode.SrcOver);
            // A large upright cross and a smaller one turned by 45 degrees make eight rays; each
            // has a white core laid over the yellow.
            foreach (float a in new[] { 0f, 45f })
            {
                brush.At(0, 0, 1, () =>
            {
                brush.Flat(Spark((a == 0 ? 96 : 62) * s, .07f), "#ffd23c");
                brush.Flat(Spark((a == 0 ? 82 : 50) * s, .06f), "#ffffff");
            }, a);
            }
        }

        float r = 20 + 66 * Out(t);
        // The limit keeps the base of the power positive, 1 - .66 * 1.5 = .01; a negative base
        // with the exponent 1.3 would give NaN.
        if (t < .66f)
        {
            brush.Line(Outline.Oval(0, 0, r), "#ffe27a", 9 * MathF.Pow(1 - t * 1.5f, 1.3f), 1, false);
        }

        Fly(brush, t, 11, 1.05f, (i, q) => Body(brush, Spark(q * 1.5f, .2f), i % 2 == 0 ? "#ffc93c" : "#fff3b8"), 22, -10, 11);
    }

    private static void Shadow(Brush brush, float t)
    {
        float k = Out(t);
        for (int i = 0; i < 8; i++)
        {
            float a = i * MathF.Tau / 8 + t * 1.2f, r = 16 + 50 * k;
            brush.Flat(
                Outline.Oval(MathF.Cos(a) * r, MathF.Sin(a) * r, 25 * (1 - t) + 1), i % 2 == 0 ? "#2c1c48" : "#43296a",
                .95f);
        }

        for (int i = 0; i < 3; i++)
        {
            // Each sickle starts .16 later on this clock: the second begins at t = .094 and ends
            // at .68. At exactly 0 or 1 it has not begun or is over, so it is skipped.
            float u = Math.Clamp(t * 1.7f - i * .16f, 0, 1);
            if (u is > 0 and < 1)
            {
                brush.At(0, 0, 1.04f * (.7f + .4f * u), () =>
            {
                var sickle = Outline.Parse("M-78 -36C-30 -64 46 -52 78 6C40 -30 -24 -40 -78 -36Z");
                brush.Flat(sickle, "#8a5ad0", 1 - u * u);
                // The gleam is a copy flattened towards y = -40, since the sickle itself is still
                // needed for the edge.
                var gleam = new SKPath(sickle);
                gleam.Transform(SKMatrix.CreateScale(.9f, .5f, 0, -40));
                brush.Flat(gleam, "#f0e4ff", 1 - u * u);
                brush.Edge(sickle, "#8a5ad0", 1 - u);
            }, i * 118 + 10);
            }
        }

        Fly(
            brush, t, 8, 1,
            (i, s) =>
                Body(
                    brush,
                    Outline.Parse(
                        FormattableString.Invariant(
                            $"M{s * .3f} {-s}A{s} {s} 0 1 0 {s} {s * .4f}A{s * .85f} {s * .85f} 0 0 1 {s * .3f} {-s}Z")),
                    "#9a6ee0", "#f0e4ff"),
            20, 0, 12);
    }
}
