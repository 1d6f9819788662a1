/*
 * Paints a single moment of an effect from a brush and a progress t, with formulas laid out for
 * the range 0 to 1. No state is kept between calls, so an animation comes from passing a rising t.
 * The public methods lay the background first, such as a beam, ground ring, bulbs or smoke, and
 * then the particles, because later painting covers earlier. Y grows downwards, so things that
 * rise lose y.
 */
using Quillfen.Packing.Drawing;
using SkiaSharp;
using static Quillfen.Packing.Things.Particles;

namespace Quillfen.Packing.Things;

/// <summary>What is seen when somebody is helped or hindered, comes, acts once more or leaves.</summary>
internal static class TurnEffects
{
    /// <summary>Crosses and sparkles rise in a green light.</summary>
    public static void DrawHealing(Brush brush, float t)
    {
        float strength = RiseAndFall(t);
        DrawBeam(brush, -88, 46, 58, Colour.Alpha("#a8f0c0", 0), Colour.Alpha("#a8f0c0", .55f * strength));
        DrawGroundRing(brush, 62 * EaseOut(t * 1.6f), "#6fd89a", strength);
        for (int i = 0; i < 9; i++)
        {
            // The nine particles are .113 of a cycle apart, which spreads them almost evenly, and
            // % 1 sends each back to the bottom: at t = .5 particle 4 has .625 + .452 = 1.077, so
            // it is at .077 of a new climb.
            float way = (t * 1.25f + i * .113f) % 1, size = RiseAndFall(way) * strength * (i % 3 == 0 ? 12 : 8);
            if (size >= 1)
            {
                // Particles 2, 5 and 8 are sparkles; of the crosses, 0, 3 and 6 are the larger
                // ones.
                bool isSparkle = i % 3 == 2;
                var shape = isSparkle ? Sparkle(size * 1.2f, .2f) : Cross(size);
                brush.At(MathF.Sin(i * 2.4f) * 46, 54 - way * 130, 1, () =>
                    DrawParticle(brush, shape, isSparkle ? "#fff3b8" : "#3fba74", isSparkle ? "#ffffff" : "#e4ffe8"));
            }
        }
    }

    private static SKPath Cross(float size)
    {
        // Half the width of a bar; the bars reach size from the centre, so a cross of 12 is 24
        // across.
        float arm = size * .34f;
        return Outline.Polygon(
            -arm, -size, arm, -size, arm, -arm, size, -arm, size, arm, arm, arm,
            arm, size, -arm, size, -arm, arm, -size, arm, -size, -arm, -arm, -arm);
    }

    public static void DrawBuff(Brush brush, float t)
    {
        DrawGroundRing(brush, 64 * EaseOut(t * 1.6f), "#ff9a3c", RiseAndFall(t));
        DrawArrows(brush, t, isUp: true, "#ff9a3c", "#ffe9a0");
    }

    public static void DrawDebuff(Brush brush, float t)
    {
        // The ring closes in from 70 towards 36, where the one of DrawBuff widens.
        DrawGroundRing(brush, 70 - 34 * EaseOut(t), "#8a62c8", RiseAndFall(t));
        DrawArrows(brush, t, isUp: false, "#8a62c8", "#dcc8f8");
    }

    // Five arrows side by side, one after another, the largest in the middle.
    private static void DrawArrows(Brush brush, float t, bool isUp, string colour, string core)
    {
        DrawBeam(brush, -80, 50, 60, Colour.Alpha(colour, 0), Colour.Alpha(colour, .34f * RiseAndFall(t)));
        for (int i = 0; i < 5; i++)
        {
            // Arrow i sets off at t = i * .2 / 1.9, and the clamp holds it at 0 until then. The
            // last one starts at about .42 and arrives at .95, so all five finish before the
            // effect does.
            float way = Math.Clamp(t * 1.9f - i * .2f, 0, 1), size = RiseAndFall(way) * (i == 2 ? 21 : 15);
            if (size > 1)
            {
                float y = isUp ? 40 - way * 104 : -66 + way * 104;
                // Arrow points up, so the falling ones are turned by 180.
                brush.At((i - 2) * 25, y, 1, () => DrawParticle(brush, Arrow(size), colour, core), isUp ? 0 : 180);
            }
        }
    }

    private static SKPath Arrow(float size) => Outline.Polygon(
        0, -size, size, 0, size * .46f, 0, size * .46f, size, -size * .46f, size, -size * .46f, 0, -size, 0);

    /// <summary>Stars circle on the ground in a beam of light, then smoke hides the sidekick that arrives.</summary>
    public static void DrawSummoning(Brush brush, float t)
    {
        // Maps t to .04 to .96, which leaves out the outermost ends of the curve.
        float strength = RiseAndFall(t * .92f + .04f);
        DrawBeam(brush, -96, 16, 64, Colour.Alpha("#fff6c8", .85f * strength), Colour.Alpha("#ffe08a", .3f * strength));
        DrawGroundRing(brush, 64, "#ffcf4a", strength);
        DrawCirclingStars(brush, t * 2.4f, 8 * strength);
        if (t > .35f)
        {
            // Stretches the remaining time to a whole run of smoke: t = .35 gives 0, .675 gives .5
            // and 1 gives 1.
            DrawSmoke(brush, (t - .35f) / .65f);
        }

        if (t > .3f)
        {
            Scatter(
                brush, Math.Clamp((t - .3f) / .7f, 0, 1), 8, .9f, (_, size) => DrawParticle(brush, Sparkle(size * 1.3f, .2f), "#fff0a8"),
                from: 10, gravity: -20, size: 10);
        }
    }

    private static void DrawCirclingStars(Brush brush, float turn, float size)
    {
        for (int i = 0; i < 8; i++)
        {
            // Eight stars stand an eighth of a circle apart on an ellipse of 64 by 22, a circle
            // seen at a slant. The turn is in radians.
            float angle = i * MathF.Tau / 8 + turn;
            brush.At(
                MathF.Cos(angle) * 64, Ground + MathF.Sin(angle) * 22, 1,
                () => DrawParticle(brush, Outline.Star(5, size, .46f), i % 2 == 0 ? "#e8506c" : "#ffcf4a"));
        }
    }

    /// <summary>Bulbs light up one after another round the actor, then an arrow says: on.</summary>
    public static void DrawExtraTurn(Brush brush, float t)
    {
        DrawBulbs(brush, t);
        // The arrow grows from t = .45 to .85 but already shrinks from .75, where (1 - t) * 4
        // falls below 1, and is gone at the end.
        float size = EaseOut(Math.Clamp((t - .45f) / .4f, 0, 1)) * MathF.Min(1, (1 - t) * 4);
        if (size > .02f)
        {
            // Two triangles that touch at (2, 0), drawn as one outline.
            var arrow = Outline.Polygon(-44, -34, 2, 0, 2, -34, 48, 0, 2, 34, 2, 0, -44, 34);
            brush.At(0, 0, size, () =>
            {
                brush.Glow(0, 0, 70, 70, "#fff0b0", .8f, SKBlendMode.SrcOver);
                DrawParticle(brush, arrow, "#ff8f2c", "#fff3c0");
            });
        }
    }

    private static void DrawBulbs(Brush brush, float t)
    {
        float strength = RiseAndFall(t * .9f + .08f);
        for (int i = 0; i < 12; i++)
        {
            float angle = i * MathF.Tau / 12 - MathF.PI / 2, x = MathF.Cos(angle) * 70, y = MathF.Sin(angle) * 70;
            // Bulb i lights once t passes i / 20.4: bulb 6 at about .29, the last at about .54.
            // The division must stay in floats, or all bulbs would light together.
            bool isLit = t * 1.7f > i / 12f;
            if (isLit)
            {
                brush.Glow(x, y, 22, 22, "#ffc83c", strength, SKBlendMode.SrcOver);
            }

            var bulb = Outline.Oval(0, 0, (isLit ? 8 : 5) * MathF.Min(1, strength * 2));
            brush.At(x, y, 1, () => DrawParticle(brush, bulb, isLit ? "#ffcf4a" : "#c89a5c"));
        }
    }

    /// <summary>Stars fly up out of a puff of smoke, and fall.</summary>
    public static void DrawFall(Brush brush, float t)
    {
        DrawSmoke(brush, t);
        // The growing 70 * t * t overtakes the eased climb, so y starts at 30, rises, and comes
        // back down to 10.
        float way = EaseOut(t), size = 9 * (1 - t), y = 30 - 90 * way + 70 * t * t;
        // From t of about .89 the stars are too small to draw, and only the smoke painted above
        // remains.
        if (size <= 1)
        {
            return;
        }

        for (int i = 0; i < 6; i++)
        {
            brush.At(
                (i - 2.5f) * 20 * way, y, 1,
                () => DrawParticle(brush, Outline.Star(5, size, .46f), i % 2 == 0 ? "#ffcf4a" : "#b8a8d8"), i * 40 + t * 200);
        }
    }
}
