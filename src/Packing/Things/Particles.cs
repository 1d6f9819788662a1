using Quillfen.Packing.Drawing;
using SkiaSharp;

namespace Quillfen.Packing.Things;

/// <summary>What the effects of the battle are made of. Each part has its own time from 0 to 1.</summary>
internal static class Particles
{
    /// <summary>Height of the ground below the middle of a frame.</summary>
    public const float Ground = 58;

    /// <summary>Quick at first, then slower and slower.</summary>
    public static float EaseOut(float t) => 1 - MathF.Pow(1 - Math.Clamp(t, 0, 1), 3);

    /// <summary>Rises from 0 to 1 and falls back.</summary>
    public static float RiseAndFall(float t) => MathF.Sin(Math.Clamp(t, 0, 1) * MathF.PI);

    /// <summary>A star of four thin rays; the narrower the waist, the thinner.</summary>
    public static SKPath Sparkle(float radius, float waist)
    {
        float inner = radius * waist;
        using var builder = new SKPathBuilder();
        builder.MoveTo(0, -radius);
        builder.QuadTo(inner, -inner, radius, 0);
        builder.QuadTo(inner, inner, 0, radius);
        builder.QuadTo(-inner, inner, -radius, 0);
        builder.QuadTo(-inner, -inner, 0, -radius);
        builder.Close();
        return builder.Detach();
    }

    public static SKPath Scaled(SKPath path, float scaleX, float scaleY, float aroundY = 0)
    {
        var scaled = new SKPath(path);
        scaled.Transform(SKMatrix.CreateScale(scaleX, scaleY, 0, aroundY));
        return scaled;
    }

    /// <summary>One small thing with a lighter core and a thin dark edge.</summary>
    public static void DrawParticle(Brush brush, SKPath path, string colour, string core = "#ffffff")
    {
        if (path.TightBounds.Width < 1.5f)
        {
            return;
        }

        brush.Flat(path, colour);
        var inner = new SKPath(path);
        var box = path.TightBounds;
        inner.Transform(SKMatrix.CreateScale(.56f, .56f, box.MidX - box.Width * .06f, box.MidY + box.Height * .06f));
        brush.Flat(inner, core, .75f);
        brush.Edge(path, colour, .9f);
    }

    /// <summary>
    /// Particles fly apart, are drawn down by gravity (or up, below 0) and shrink. Each is drawn at the origin with its number and size,
    /// its top turned away from the middle.
    /// </summary>
    public static void Scatter(
        Brush brush, float t, int count, float reach, Action<int, float> draw, float from = 18, float gravity = 30, float size = 13)
    {
        var dice = new Random(count);
        for (int i = 0; i < count; i++)
        {
            float angle = (i + dice.Between(0, 1.1f)) * MathF.Tau / count;
            float distance = from + dice.Between(30, 92) * EaseOut(t) * reach;
            float radius = size * dice.Between(.5f, 1.5f) * MathF.Min(1, (1 - t) * 2.2f);
            if (radius > .6f)
            {
                brush.At(
                    MathF.Cos(angle) * distance, MathF.Sin(angle) * distance * .9f + gravity * t * t, 1, () => draw(i, radius),
                    angle * 180 / MathF.PI + 90);
            }
        }
    }

    /// <summary>A jagged flash and a ring that runs outwards.</summary>
    public static void DrawImpact(Brush brush, float t, string outer, string inner, int rays = 10)
    {
        float flash = RiseAndFall(.18f + t * 1.35f);
        if (t < .62f)
        {
            brush.Glow(0, 0, 88 * flash + 8, 88 * flash + 8, outer, .75f * flash, SKBlendMode.SrcOver);
            brush.Flat(Outline.Star(rays, 74 * flash, .5f, t * .5f), outer);
            brush.Flat(Outline.Star(rays, 52 * flash, .52f, t * .5f), inner);
        }

        float radius = 26 + 62 * EaseOut(t * 1.3f), width = 12 * MathF.Pow(MathF.Max(0, 1 - t * 1.5f), 1.4f);
        if (width > .4f)
        {
            brush.Line(Outline.Oval(0, 0, radius), inner, width, .95f, brush: false);
        }
    }

    /// <summary>A beam of light that ends on the ground; the colours carry alpha.</summary>
    public static void DrawBeam(Brush brush, float top, float topRadius, float groundRadius, string topColour, string groundColour)
    {
        var beam = Outline.Polygon(-topRadius, top, topRadius, top, groundRadius, Ground, -groundRadius, Ground);
        brush.Wash(beam, top, Ground, topColour, groundColour);
    }

    /// <summary>A ring that lies on the ground, seen from above.</summary>
    public static void DrawGroundRing(Brush brush, float radius, string colour, float strength)
    {
        if (radius > 1 && strength > .02f)
        {
            brush.Line(Outline.Oval(0, Ground, radius, radius * .34f), colour, 5, strength, brush: false);
            brush.Flat(Outline.Oval(0, Ground, radius, radius * .34f), colour, strength * .3f);
        }
    }

    /// <summary>White puffs that spread on the ground and rise.</summary>
    public static void DrawSmoke(Brush brush, float t)
    {
        for (int i = 0; i < 9; i++)
        {
            float angle = i * MathF.Tau / 9, spread = EaseOut(t), radius = (16 + i % 3 * 5) * (1.1f - t * .7f);
            radius *= MathF.Sqrt(MathF.Max(0, 1 - t));
            float x = MathF.Cos(angle) * 56 * spread, y = 44 + MathF.Sin(angle) * 20 * spread - 22 * t;
            if (radius > 1)
            {
                brush.Flat(Outline.Oval(x, y, radius), "#e8dae8");
                brush.Flat(Outline.Oval(x - radius * .14f, y - radius * .18f, radius * .8f), "#ffffff");
            }
        }
    }
}
