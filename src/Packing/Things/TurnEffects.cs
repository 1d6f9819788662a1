using Quillfen.Packing.Drawing;
using Quillfen.Packing.Places;
using SkiaSharp;
using static Quillfen.Packing.Things.Particles;

namespace Quillfen.Packing.Things;

/// <summary>What is seen when somebody is helped or hindered, comes, acts once more or leaves.</summary>
internal static class TurnEffects
{
    /// <summary>Crosses and sparkles rise in a green light.</summary>
    public static void Heal(Brush brush, float t)
    {
        float strength = RiseAndFall(t);
        brush.Wash(
            Outline.Polygon(-46, -88, 46, -88, 58, Ground, -58, Ground), -88, Ground,
            "#00a8f0c0", Greenery.Alpha("#a8f0c0", .55f * strength));
        GroundRing(brush, 62 * EaseOut(t * 1.6f), "#6fd89a", strength);
        for (int i = 0; i < 9; i++)
        {
            float way = (t * 1.25f + i * .113f) % 1, size = RiseAndFall(way) * strength * (i % 3 == 0 ? 12 : 8);
            if (size < 1)
            {
                continue;
            }

            brush.At(MathF.Sin(i * 2.4f) * 46, 54 - way * 130, 1, () =>
            {
                if (i % 3 == 2)
                {
                    Particle(brush, Sparkle(size * 1.2f, .2f), "#fff3b8");
                }
                else
                {
                    Particle(brush, Cross(size), "#3fba74", "#e4ffe8");
                }
            });
        }
    }

    private static SKPath Cross(float size)
    {
        float arm = size * .34f;
        return Outline.Polygon(
            -arm, -size, arm, -size, arm, -arm, size, -arm, size, arm, arm, arm,
            arm, size, -arm, size, -arm, arm, -size, arm, -size, -arm, -arm, -arm);
    }

    public static void Strengthen(Brush brush, float t)
    {
        GroundRing(brush, 64 * EaseOut(t * 1.6f), "#ff9a3c", RiseAndFall(t));
        Arrows(brush, t, true, "#ff9a3c", "#ffe9a0");
    }

    public static void Weaken(Brush brush, float t)
    {
        GroundRing(brush, 70 - 34 * EaseOut(t), "#8a62c8", RiseAndFall(t));
        Arrows(brush, t, false, "#8a62c8", "#dcc8f8");
    }

    // Five arrows, one after another, the largest in the middle.
    private static void Arrows(Brush brush, float t, bool up, string colour, string core)
    {
        brush.Wash(
            Outline.Polygon(-50, -80, 50, -80, 60, Ground, -60, Ground), -80, Ground,
            Greenery.Alpha(colour, 0), Greenery.Alpha(colour, .34f * RiseAndFall(t)));
        for (int i = 0; i < 5; i++)
        {
            float way = Math.Clamp(t * 1.9f - i * .2f, 0, 1), size = RiseAndFall(way) * (i == 2 ? 21 : 15);
            if (size > 1)
            {
                brush.At(
                    (i - 2) * 25, up ? 40 - way * 104 : -66 + way * 104, 1, () => Particle(brush, Arrow(size), colour, core), up ? 0 : 180);
            }
        }
    }

    private static SKPath Arrow(float size) => Outline.Polygon(
        0, -size, size, 0, size * .46f, 0, size * .46f, size, -size * .46f, size, -size * .46f, 0, -size, 0);

    /// <summary>Stars circle on the ground in a beam of light, then smoke hides who arrives.</summary>
    public static void Summon(Brush brush, float t)
    {
        const float arrival = .3f, smoke = .35f;
        float strength = RiseAndFall(t * .92f + .04f);
        brush.Wash(
            Outline.Polygon(-16, -96, 16, -96, 64, Ground, -64, Ground), -96, Ground,
            Greenery.Alpha("#fff6c8", .85f * strength), Greenery.Alpha("#ffe08a", .3f * strength));
        GroundRing(brush, 64, "#ffcf4a", strength);
        for (int i = 0; i < 8; i++)
        {
            float angle = i * MathF.Tau / 8 + t * 2.4f;
            brush.At(
                MathF.Cos(angle) * 64, Ground + MathF.Sin(angle) * 22, 1,
                () => Particle(brush, Outline.Star(5, 8 * strength, .46f), i % 2 == 0 ? "#e8506c" : "#ffcf4a"));
        }

        if (t > smoke)
        {
            Smoke(brush, (t - smoke) / .65f);
        }

        if (t > arrival)
        {
            Scatter(
                brush, Math.Clamp((t - arrival) / .7f, 0, 1), 8, .9f,
                (_, size) => Particle(brush, Sparkle(size * 1.3f, .2f), "#fff0a8"), 10, -20, 10);
        }
    }

    /// <summary>Bulbs light up one after another round the actor, then an arrow says: on.</summary>
    public static void ExtraTurn(Brush brush, float t)
    {
        float strength = RiseAndFall(t * .9f + .08f);
        for (int i = 0; i < 12; i++)
        {
            float angle = i * MathF.Tau / 12 - MathF.PI / 2, x = MathF.Cos(angle) * 70, y = MathF.Sin(angle) * 70;
            bool isLit = t * 1.7f > i / 12f;
            if (isLit)
            {
                brush.Glow(x, y, 22, 22, "#ffc83c", strength, SKBlendMode.SrcOver);
            }

            var bulb = Outline.Oval(0, 0, (isLit ? 8 : 5) * MathF.Min(1, strength * 2));
            brush.At(x, y, 1, () => Particle(brush, bulb, isLit ? "#ffcf4a" : "#c89a5c"));
        }

        float size = EaseOut(Math.Clamp((t - .45f) / .4f, 0, 1)) * MathF.Min(1, (1 - t) * 4);
        if (size > .02f)
        {
            brush.At(0, 0, size, () =>
            {
                brush.Glow(0, 0, 70, 70, "#fff0b0", .8f, SKBlendMode.SrcOver);
                Particle(brush, Outline.Polygon(-44, -34, 2, 0, 2, -34, 48, 0, 2, 34, 2, 0, -44, 34), "#ff8f2c", "#fff3c0");
            });
        }
    }

    /// <summary>A puff of smoke, out of which stars fly up and fall.</summary>
    public static void Fall(Brush brush, float t)
    {
        Smoke(brush, t);
        for (int i = 0; i < 6; i++)
        {
            float way = EaseOut(t), size = 9 * (1 - t);
            if (size > 1)
            {
                brush.At(
                    (i - 2.5f) * 20 * way, 30 - 90 * way + 70 * t * t, 1,
                    () => Particle(brush, Outline.Star(5, size, .46f), i % 2 == 0 ? "#ffcf4a" : "#b8a8d8"), i * 40 + t * 200);
            }
        }
    }
}
