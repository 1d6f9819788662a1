/*
 * Paints the plain hit and the five elemental ones, each by a public method that draws a single
 * moment t on the given brush. The private methods below them draw one layer or build one path,
 * while the impact, the scattered pieces and the time curves come from Particles. No state is
 * kept, so moments can be drawn in any order, but within a method the order of calls is the
 * layering from back to front. Many phases are cut off at a fixed t, chosen together with the
 * curve that fades them.
 */
using Quillfen.Packing.Drawing;
using SkiaSharp;
using static Quillfen.Packing.Things.Particles;

namespace Quillfen.Packing.Things;

/// <summary>What is seen where a blow of an element lands.</summary>
internal static class ElementHits
{
    public static void DrawPlain(Brush brush, float t)
    {
        DrawImpact(brush, t, "#ffd98a", "#ffffff");
        Scatter(
            brush, t, 9, 1, (i, size) => DrawParticle(brush, Outline.Star(5, size * 1.1f, .46f), i % 2 == 0 ? "#ffd04a" : "#fff6dc"));
    }

    public static void DrawFire(Brush brush, float t)
    {
        // Smoke comes first so that the flames hide its lower part, and the sparks come last to
        // stay visible over both.
        DrawDarkSmoke(brush, t);
        if (t < .45f)
        {
            // The impact runs on a faster clock and has reached at most .54 of it when it is cut
            // off.
            DrawImpact(brush, t * 1.2f, "#ffb04a", "#fff6c8", 9);
        }

        DrawFlames(brush, t);
        Scatter(
            brush, t, 9, .95f, (i, size) => DrawParticle(brush, Sparkle(size * .8f, .3f), i % 2 == 0 ? "#ff9a3c" : "#ffd85a", "#fff6c8"),
            from: 12, gravity: -70, size: 8);
    }

    private static void DrawDarkSmoke(Brush brush, float t)
    {
        if (t <= .4f)
        {
            return;
        }

        for (int i = 0; i < 6; i++)
        {
            // The puffs climb 110 for each unit of t, and each one lies 9 higher than the last: at
            // t = .9 the first is at y = -45 and the sixth at -90.
            var puff = Outline.Oval(
                MathF.Sin(i * 2.3f + t * 2) * 30, 10 - (t - .4f) * 110 - i * 9, (9 + i % 3 * 5) * RiseAndFall((t - .3f) / .7f));
            brush.Flat(puff, i % 2 == 0 ? "#6a4050" : "#80566a", .9f);
        }
    }

    // They shoot up, then leave the ground and burn out.
    private static void DrawFlames(Brush brush, float t)
    {
        float[] heights = [52, 84, 66, 108, 78, 92, 48];
        // Growth is complete from about t = .29. The foot stays at 62 until t = .45 and then
        // rises, to 27 at t = .95.
        float growth = MathF.Min(1, t * 3.4f), foot = 62 - MathF.Max(0, t - .45f) * 70;
        // What is left of the fire: 1 until t = .45, then .24 at .85 and .05 at .95, which is
        // under the limit below, so no flames are drawn.
        float left = MathF.Max(0, 1 - MathF.Max(0, t - .45f) * 1.9f);
        if (left <= .06f)
        {
            return;
        }

        // The sines of t and i make each tongue flicker out of step with the others. Height, lean
        // and half width all carry left, so the fire gets lower and thinner together.
        var flames = Tongues(
            7, 104, foot, 15 * left + 1, i => heights[i] * growth * left * (.86f + .2f * MathF.Sin(t * 19 + i * 1.7f)),
            i => (i - 3) * 6 * left + MathF.Sin(t * 14 + i * 2) * 9);
        // Each fill covers part of the one before, so the layers go from the largest and darkest
        // to the smallest and palest; the edge follows the full outline.
        brush.Flat(flames, "#f0502a");
        brush.Flat(Scaled(flames, .74f, .74f, foot), "#ff9a34");
        brush.Flat(Scaled(flames, .46f, .48f, foot), "#ffe27a");
        brush.Edge(flames, "#f0502a", 1.1f);
    }

    public static void DrawWater(Brush brush, float t)
    {
        float spread = EaseOut(t);
        // The line thins from 7 to 0 as the ring on the ground spreads.
        brush.Line(Outline.Oval(0, Ground, 26 + 58 * spread, 9 + 18 * spread), "#e4f8ff", 7 * (1 - t), brush: false);
        if (t < .4f)
        {
            DrawImpact(brush, t * 1.3f, "#8fd4f8", "#ffffff", 8);
        }

        if (t < .86f)
        {
            DrawSplash(brush, t);
        }

        // The drop is built once at unit size and scaled for each piece: at size 8 its tip, at
        // -1.7, lies 13.6 above its origin.
        var drop = Outline.Parse("M0 -1.7C.6 -.6 1 0 1 .5C1 1.3 -1 1.3 -1 .5C-1 0 -.6 -.6 0 -1.7Z");
        Scatter(
            brush, t, 11, 1.05f, (i, size) => DrawParticle(brush, Scaled(drop, size, size), i % 3 == 0 ? "#a8e0fa" : "#3f9ae0"),
            from: 16, gravity: 64, size: 8);
    }

    // A crown of water: jets lean outwards and fall back.
    private static void DrawSplash(Brush brush, float t)
    {
        // The tongues and the paler layers must use the same foot.
        const float foot = 62;
        float[] heights = [58, 44, 84, 60, 96, 52, 74, 46, 62];
        // The argument of the growth reaches 1 near t = .88, shortly after DrawWater stops calling
        // this method at .86.
        float growth = RiseAndFall(.08f + t * 1.05f), spread = EaseOut(t);
        // The middle jet, i = 4, stands upright; the others lean outwards by 4 + 9 * spread for
        // each step away from it.
        var crown = Tongues(
            9, 92 + 26 * spread, foot, 12 - 5 * t, i => heights[i] * growth, i => (i - 4) * (4 + 9 * spread));
        brush.Flat(crown, "#2f86d4");
        brush.Flat(Scaled(crown, .86f, .8f, foot), "#6fc0f0");
        brush.Flat(Scaled(crown, .66f, .52f, foot), "#d4f2ff");
        brush.Edge(crown, "#2f86d4", 1.1f);
    }

    /// <summary>Tongues of fire or water that grow out of the ground and melt into one body.</summary>
    private static SKPath Tongues(
        int count, float width, float foot, float halfWidth, Func<int, float> heightOf, Func<int, float> leanOf)
    {
        // Null until a tongue is tall enough to count, so the first becomes the body and the later
        // ones are united with it.
        SKPath? all = null;
        for (int i = 0; i < count; i++)
        {
            float height = heightOf(i);
            if (height < 3)
            {
                continue;
            }

            // Centres the row on x = 0: seven tongues over a width of 104 stand about 14.9 apart,
            // from -44.6 to 44.6.
            var tongue = Tongue((i - (count - 1) / 2f) * width / count, foot, halfWidth, height, leanOf(i));
            all = all == null ? tongue : all.Op(tongue, SKPathOp.Union);
        }

        // If no tongue is 3 high, the callers still get a path, a speck at the foot, and need no
        // null test.
        return all ?? Outline.Oval(0, foot, .1f);
    }

    private static SKPath Tongue(float x, float foot, float halfWidth, float height, float lean)
    {
        // y grows downwards, so height is subtracted: with x = 0, foot = 62, height = 100 and lean
        // = 20 the tip is at (20, -38). The points below take a smaller share of the lean, so the
        // tongue bends instead of sliding sideways.
        SKPoint tip = new(x + lean, foot - height);
        return Outline.Smooth([
            new(x - halfWidth, foot - height * .12f), new(x - halfWidth * .9f + lean * .1f, foot - height * .4f),
            new(x - halfWidth * .3f + lean * .55f, foot - height * .74f), tip, tip,
            new(x + halfWidth * .5f + lean * .5f, foot - height * .62f), new(x + halfWidth + lean * .1f, foot - height * .3f),
            new(x + halfWidth * .8f, foot - height * .04f), new(x, foot + 4),
        ]);
    }

    public static void DrawEarth(Brush brush, float t)
    {
        if (t < .4f)
        {
            DrawImpact(brush, t * 1.3f, "#d8e08a", "#fffbe0", 9);
        }

        DrawRocks(brush, t);
        // Dust is drawn after the rocks to cover the line where they meet the ground.
        DrawDust(brush, t);
        var stone = Outline.Polygon(-1, -.3f, -.2f, -1, .9f, -.6f, 1, .5f, 0, 1, -.9f, .6f);
        Scatter(brush, t, 9, 1, (i, size) =>
        {
            // Every third piece is a leaf, the others are stones.
            if (i % 3 == 0)
            {
                DrawParticle(brush, Outline.Leaf(0, 0, size * 1.1f, 30), "#6fa83c", "#c8e690");
            }
            else
            {
                DrawParticle(brush, Scaled(stone, size, size), "#a8805c", "#dcc09c");
            }
        }, from: 14, gravity: 60, size: 10);
    }

    // Rocks break out of the ground and sink again.
    private static void DrawRocks(Brush brush, float t)
    {
        const float foot = 64;
        // The rocks rise until t = .22 and sink from .55. Since down is squared below, they sink
        // slowly at first: at t = .775 down is .5 and a quarter of the height is gone.
        float up = MathF.Min(1, t * 4.5f), down = MathF.Max(0, (t - .55f) / .45f);
        foreach (var (x, lean, fullHeight, halfWidth, colour) in new[]
        {
            (-44f, -26f, 62f, 15f, "#a88060"), (42f, 24f, 68f, 16f, "#a88060"), (-18f, -10f, 96f, 18f, "#b89070"),
            (20f, 12f, 84f, 17f, "#b48a6a"), (2f, -2f, 58f, 20f, "#c8a484"),
        })
        {
            float height = fullHeight * EaseOut(up) * (1 - down * down);
            if (height < 4)
            {
                continue;
            }

            // These points are named because the rock and its lit face share them; the face would
            // come loose from the outline if only one polygon were changed.
            SKPoint left = new(x - halfWidth, foot), shoulder = new(x - halfWidth * .7f + lean * .4f, foot - height * .5f);
            SKPoint tip = new(x + lean, foot - height), right = new(x + halfWidth, foot);
            var rock = Outline.Polygon([left, shoulder, tip, new(x + halfWidth * .6f + lean * .4f, foot - height * .45f), right]);
            brush.Flat(rock, colour);
            brush.Flat(Outline.Polygon([left, shoulder, tip, new(x - halfWidth * .1f, foot)]), "#e8d0ac", .85f);
            brush.Edge(rock, colour, 1.1f);
        }
    }

    private static void DrawDust(Brush brush, float t)
    {
        for (int i = 0; i < 9; i++)
        {
            // Full radii of 13, 18 and 23 take turns. The dust swells until t = 1/6 and then
            // thins; t must not exceed 1, or the square root gives NaN.
            float radius = (13 + i % 3 * 5) * MathF.Sqrt(1 - t) * MathF.Min(1, t * 6), x = (i - 4) * (13 + 9 * EaseOut(t));
            brush.Flat(Outline.Oval(x, 64 - i % 2 * 5, radius), i % 2 == 0 ? "#ecd6ae" : "#dcbf94");
            brush.Flat(Outline.Oval(x - radius * .2f, 62 - i % 2 * 5, radius * .6f), "#fbecd0");
        }
    }

    public static void DrawLight(Brush brush, float t)
    {
        // The argument reaches 1 at t = .67, so the crosses end just before the limit of .7.
        float flash = RiseAndFall(.2f + t * 1.2f);
        if (t < .7f)
        {
            brush.Glow(0, 0, 92, 92, "#fff0a0", .9f * flash, SKBlendMode.SrcOver);
            DrawCrossOfLight(brush, 0, 96 * flash, 82 * flash);
            DrawCrossOfLight(brush, 45, 62 * flash, 50 * flash);
        }

        // At this limit 1 - t * 1.5 is still .01; below 0 the power of 1.3 would be NaN.
        if (t < .66f)
        {
            brush.Line(Outline.Oval(0, 0, 20 + 66 * EaseOut(t)), "#ffe27a", 9 * MathF.Pow(1 - t * 1.5f, 1.3f), brush: false);
        }

        Scatter(
            brush, t, 11, 1.05f, (i, size) => DrawParticle(brush, Sparkle(size * 1.5f, .2f), i % 2 == 0 ? "#ffc93c" : "#fff3b8"),
            from: 22, gravity: -10, size: 11);
    }

    private static void DrawCrossOfLight(Brush brush, float turn, float radius, float core) => brush.At(0, 0, 1, () =>
    {
        brush.Flat(Sparkle(radius, .07f), "#ffd23c");
        brush.Flat(Sparkle(core, .06f), "#ffffff");
    }, turn);

    public static void DrawShadow(Brush brush, float t)
    {
        for (int i = 0; i < 8; i++)
        {
            // The blobs stand 45 degrees apart, and the whole ring turns by 1.2 radians while it
            // widens.
            float angle = i * MathF.Tau / 8 + t * 1.2f, distance = 16 + 50 * EaseOut(t);
            brush.Flat(
                Outline.Oval(MathF.Cos(angle) * distance, MathF.Sin(angle) * distance, 25 * (1 - t) + 1),
                i % 2 == 0 ? "#2c1c48" : "#43296a", .95f);
        }

        for (int i = 0; i < 3; i++)
        {
            // Each slash begins .16 later on this clock, so the third runs from t = .19 to .78; at
            // exactly 0 or 1 there is nothing to draw.
            float way = Math.Clamp(t * 1.7f - i * .16f, 0, 1);
            if (way is > 0 and < 1)
            {
                brush.At(0, 0, 1.04f * (.7f + .4f * way), () => DrawSlash(brush, way), i * 118 + 10);
            }
        }

        Scatter(
            brush, t, 8, 1, (_, size) => DrawParticle(brush, Crescent(size), "#9a6ee0", "#f0e4ff"), from: 20, gravity: 0, size: 12);
    }

    /// <summary>
    /// Two arcs join the same two points: the outer goes the long way round, the inner comes back
    /// the short way. For size 10 they run between (3, -10) and (10, 4), about 15.7 apart; the
    /// inner radius of 8.5 must stay above half of that, or the arc would be enlarged to fit.
    /// </summary>
    private static SKPath Crescent(float size)
    {
        float outer = size, inner = size * .85f, tip = size * .3f;
        return Outline.Parse($"M{tip} {-size}A{outer} {outer} 0 1 0 {size} {size * .4f}A{inner} {inner} 0 0 1 {tip} {-size}Z");
    }

    /// <summary>
    /// Here t is the progress of this one slash, not of the whole hit. The fills fade late and the
    /// edge evenly: at .5 they have strengths of .75 and .5.
    /// </summary>
    private static void DrawSlash(Brush brush, float t)
    {
        var sickle = Outline.Parse("M-78 -36C-30 -64 46 -52 78 6C40 -30 -24 -40 -78 -36Z");
        brush.Flat(sickle, "#8a5ad0", 1 - t * t);
        brush.Flat(Scaled(sickle, .9f, .5f, -40), "#f0e4ff", 1 - t * t);
        brush.Edge(sickle, "#8a5ad0", 1 - t);
    }
}
