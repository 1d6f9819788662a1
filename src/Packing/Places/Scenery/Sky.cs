/*
 * Paints the background above a horizon and the light effects in it. Draw fills the sky with the
 * hour's colours, adds stars and moon or a sun's glow, and puts the clouds on top. DrawCloud and
 * DrawBeams can also be used alone. Positions are fixed, while stars and the shapes of clouds take
 * their variation from the brush.
 */
using Quillfen.Packing.Drawing;
using SkiaSharp;

namespace Quillfen.Packing.Places;

/// <summary>The sky at every hour, its clouds, and beams of light.</summary>
internal static class Sky
{
    public static void Draw(Brush brush, Hour hour, float horizon, float moonX = 372, float moonY = 118)
    {
        // Must come first, as the wash would cover anything already painted in the sky.
        brush.Wash(null, 0, horizon, hour.Sky);
        if (hour == Hour.Night)
        {
            DrawStars(brush, horizon);
            DrawMoon(brush, moonX, moonY);
        }
        else if (hour == Hour.Day)
        {
            brush.Glow(150, 60, 420, 420, "#fff6d0", 0.75f);
        }
        else
        {
            // Any hour other than night and day gets a low glow, 30 pixels above the horizon.
            brush.Glow(330, horizon - 30, 420, 420, "#ffe0a0", 0.75f);
        }

        foreach (var (x, y, size) in new[]
        {
            (120f, 190f, 92f), (470f, 120f, 120f), (300f, 290f, 70f), (600f, 300f, 84f), (20f, 330f, 76f)
        })
        {
            DrawCloud(brush, x, y, size, hour.Cloud, hour.CloudShade, hour == Hour.Night ? 0.6f : 0.95f);
        }
    }

    private static void DrawStars(Brush brush, float horizon)
    {
        // Stars keep to the upper four fifths: with a horizon of 300 none has its centre below
        // 240.
        for (int i = 0; i < 130; i++)
        {
            brush.Flat(
                Outline.Oval(brush.Between(-32, 672), brush.Between(0, horizon * .8f), brush.Between(.5f, 1.7f)), "#fff6d8",
                brush.Between(.3f, .95f));
        }
    }

    private static void DrawMoon(Brush brush, float x, float y)
    {
        brush.Glow(x, y, 150, 150, "#cfd8ff", 0.5f);
        brush.Flat(Outline.Oval(x, y, 34), "#fff3cf");
        foreach (var (right, down, radius) in new[] { (-12f, -8f, 6f), (10f, 10f, 8f), (14f, -12f, 4f) })
        {
            brush.Flat(Outline.Oval(x + right, y + down, radius), "#e8d4a8", 0.6f);
        }
    }

    /// <summary>About twice as wide as its size; its flat lower edge lies at y.</summary>
    public static void DrawCloud(
        Brush brush, float x, float y, float size, string top = "#ffffff", string under = "#f0d8d4", float opacity = 0.95f)
    {
        var puffs = Puffs(brush, x, y, size);
        // Aggregate without a start value fails on an empty list, but Puffs always adds at least
        // the flat base.
        var cloud = puffs.Aggregate((all, puff) => all.Op(puff, SKPathOp.Union));
        var box = cloud.TightBounds;
        brush.Soften(0.8f, () =>
        {
            brush.Wash(
                cloud, box.Top, box.Bottom, Colour.Alpha(top, opacity), Colour.Alpha(top, opacity), Colour.Alpha(under, opacity * .7f));
            // The shading ovals reach past their puffs, so they are painted within the joined
            // cloud and cannot spill into the sky.
            brush.Inside(cloud, () =>
            {
                foreach (var puff in puffs.Select(puff => puff.TightBounds))
                {
                    brush.Flat(
                        Outline.Oval(puff.MidX + puff.Width * .1f, puff.MidY + puff.Height * .42f, puff.Width * .42f, puff.Height * .3f),
                        under, 0.5f, size * 0.05f);
                }
            });
        });
    }

    // The highest stand in the middle, on a flat one as long as the cloud.
    private static List<SKPath> Puffs(Brush brush, float x, float y, float size)
    {
        var puffs = new List<SKPath>();
        // The upper bound is excluded, so there are 5 to 7 puffs. At least two are needed, as the
        // next step divides by count - 1.
        int count = brush.Dice.Next(5, 8);
        for (int i = 0; i < count; i++)
        {
            // The sine is 0 at both ends and 1 in the middle: at size 100 the radius goes from 16
            // to 42 and back, before the random factor.
            float along = i / (count - 1f), radius = size * (0.16f + 0.26f * MathF.Sin(along * MathF.PI)) * brush.Between(.8f, 1.2f);
            // The centre is raised by only 0.7 of the radius, so a puff of radius 40 dips 12 below
            // y, into the base.
            puffs.Add(Outline.Oval(x + (along - .5f) * size * 1.7f, y - radius * 0.7f, radius * 1.25f, radius));
        }

        puffs.Add(Outline.Oval(x, y, size * 1.02f, size * 0.13f));
        return puffs;
    }

    /// <summary>Beams of light from one point; their angles are degrees from straight down.</summary>
    public static void DrawBeams(Brush brush, float x, float y, float reach, string colour, float strength, params float[] angles)
    {
        // In radians to either side, so a beam opens to about 12.6 degrees.
        const float spread = 0.11f;
        // Sine goes to x and cosine to y because y grows downwards: 0 points straight down, and 90
        // degrees to the right.
        SKPoint End(float angle) => new(x + MathF.Sin(angle) * reach, y + MathF.Cos(angle) * reach);
        foreach (float degrees in angles)
        {
            float angle = degrees * MathF.PI / 180;
            var beam = Outline.Polygon([new(x, y), End(angle - spread), End(angle + spread)]);
            var end = End(angle);
            // The colour fades to nothing along the middle line by the far end, so the beam has no
            // visible edge there.
            brush.Soften(9, () => brush.Wash(
                beam, x, y, end.X, end.Y, SKBlendMode.SrcOver, Colour.Alpha(colour, strength), Colour.Alpha(colour, 0)));
        }
    }
}
