/*
 * Holds the table of battle effects and the pieces they are built from; Strip turns the Draw of an
 * entry into a sheet of frames. For each frame it moves the origin to the middle and hands over a
 * new Brush and a time t, from which the effect paints that one moment without remembering the
 * last. Out and Bell shape the time, Body paints one small thing, and Fly, Impact, Circle and
 * Puffs are layers that several effects share. Later calls paint over earlier ones, so their order
 * matters.
 */
using Quillfen.Packing.Drawing;
using Quillfen.Packing.Places;
using SkiaSharp;

namespace Quillfen.Packing.Things;

/// <summary>
/// Short sequences for the battle: ten frames of 192 pixels, the one who is hit in the middle, the ground at the lower
/// third.
/// </summary>
public static partial class Effects
{
    /// <summary>
    /// Strip lays the frames out in five columns and two rows, so a change of Frames needs a change
    /// of that grid too.
    /// </summary>
    public const int Frames = 10, Size = 192;

    /// <summary>
    /// Draw takes the brush and the time from 0 to 1, which is the form Strip expects; effects that
    /// differ only in colour or direction are lambdas over shared methods.
    /// </summary>
    public static readonly (string Id, string Name, int Ms, Action<Brush, float> Draw)[] All =
    [
        ("hit-none", "打撃", 420, (brush, t) =>
        {
            Impact(brush, t, "#ffd98a", "#ffffff");
            Fly(brush, t, 9, 1, (i, s) => Body(brush, Outline.Star(5, s * 1.1f, .46f), i % 2 == 0 ? "#ffd04a" : "#fff6dc"));
        }),
        ("hit-fire", "火", 520, Fire), ("hit-water", "水", 520, Water), ("hit-earth", "土", 520, Earth),
        ("hit-light", "光", 520, Light), ("hit-shadow", "影", 520, Shadow),
        ("heal", "回復", 800, Heal),
        ("buff", "強化", 700, (brush, t) => Arrows(brush, t, true, "#ff9a3c", "#ffe9a0")),
        ("debuff", "弱体", 700, (brush, t) => Arrows(brush, t, false, "#8a62c8", "#dcc8f8")),
        ("summon", "相棒登場", 900, Summon), ("extra-turn", "追加行動", 800, Extra), ("fall", "退場", 700, Fall),
    ];

    /// <summary>
    /// Fast at first, then slowing: Out(.5) is already .875. The clamp lets callers run the clock
    /// past 1, as in Out(t * 1.6f), and stay at the end.
    /// </summary>
    private static float Out(float t) => 1 - MathF.Pow(1 - Math.Clamp(t, 0, 1), 3);
    /// <summary>
    /// Rises from 0 to 1 at t = .5 and falls back; outside 0 to 1 the clamp keeps it at practically
    /// 0.
    /// </summary>
    private static float Bell(float t) => MathF.Sin(Math.Clamp(t, 0, 1) * MathF.PI);

    /// <summary>
    /// Four points at distance r, joined by curves whose control points lie at r * k on both axes.
    /// A smaller k pulls the sides inwards and makes thinner rays.
    /// </summary>
    private static SKPath Spark(float r, float k = .13f) =>
        Outline.Parse(
            FormattableString.Invariant(
                $"M0 {-r}Q{r * k} {-r * k} {r} 0Q{r * k} {r * k} 0 {r}Q{-r * k} {r * k} {-r} 0Q{-r * k} {-r * k} 0 {-r}Z"));

    // A thing that flies: colour, a lighter heart, a thin dark edge.
    private static void Body(Brush brush, SKPath path, string colour, string? heart = null)
    {
        // Things narrower than 1.5 are skipped, so shapes that shrink to nothing vanish without
        // leaving a dot of edge.
        if (path.TightBounds.Width < 1.5f)
        {
            return;
        }

        brush.Flat(path, colour);
        var core = new SKPath(path);
        var box = path.TightBounds;
        // The fixed point lies a little left of and below the middle of the box, so the smaller
        // heart sits slightly off centre that way.
        core.Transform(SKMatrix.CreateScale(.56f, .56f, box.MidX - box.Width * .06f, box.MidY + box.Height * .06f));
        brush.Flat(core, heart ?? "#ffffff", .75f);
        brush.Edge(path, colour, .9f);
    }

    private static void Fly(
        Brush brush, float t, int n, float reach, Action<int, float> draw, float from = 18, float gravity = 30,
        float size = 13)
    {
        // The count is also the seed, so each frame draws the same numbers and a piece keeps its
        // path from frame to frame. Three numbers are taken per piece even if it is then too small
        // to draw; skipping any would shift those that follow.
        var d = new Random(n);
        for (int i = 0; i < n; i++)
        {
            // Each piece starts in its own sector of the circle with a random offset. Its size
            // holds until about t = .55, then shrinks to 0 at t = 1.
            float a = (i + (float)d.NextDouble() * 1.1f) * MathF.Tau / n,
                far = from + (30 + 62 * (float)d.NextDouble()) * Out(t) * reach,
                s = size * (.5f + 1.0f * (float)d.NextDouble()) * MathF.Min(1, (1 - t) * 2.2f);
            if (s > .6f)
            {
                // Gravity grows with the square of t, and a negative value lifts. The turn is in
                // degrees; the added 90 points the top of the shape away from the centre.
                brush.At(
                    MathF.Cos(a) * far, MathF.Sin(a) * far * .9f + gravity * t * t, 1, () => draw(i, s),
                    a * 180 / MathF.PI + 90);
            }
        }
    }

    private static void Impact(Brush brush, float t, string outer, string inner, int rays = 10)
    {
        // The flash peaks near t = .24 and is gone near .61, just before the test below stops it.
        // Callers that pass t * 1.2f or t * 1.3f make it pass sooner.
        float s = Bell(.18f + t * 1.35f);
        if (t < .62f)
        {
            brush.Glow(0, 0, 88 * s + 8, 88 * s + 8, outer, .75f * s, SKBlendMode.SrcOver);
            brush.Flat(Outline.Star(rays, 74 * s, .5f, t * .5f), outer);
            brush.Flat(Outline.Star(rays, 52 * s, .52f, t * .5f), inner);
        }

        // The ring widens while its line thins. Max keeps the base of the fractional power from
        // going negative, which would give NaN.
        float r = 26 + 62 * Out(t * 1.3f), w = 12 * MathF.Pow(MathF.Max(0, 1 - t * 1.5f), 1.4f);
        if (w > .4f)
        {
            brush.Line(Outline.Oval(0, 0, r), inner, w, .95f, false);
        }
    }

    // A ring on the ground, seen from above.
    private static void Circle(Brush brush, float r, string colour, float strength, float width = 5)
    {
        // Effects start with a radius or strength near 0; such rings are left out.
        if (r > 1 && strength > .02f)
        {
            brush.Line(Outline.Oval(0, 58, r, r * .34f), colour, width, strength, false);
            brush.Flat(Outline.Oval(0, 58, r, r * .34f), colour, strength * .3f);
        }
    }

    private static void Heal(Brush brush, float t)
    {
        float s = Bell(t);
        brush.Wash(
            Outline.Polygon(-46, -88, 46, -88, 58, 58, -58, 58), -88, 58, "#00a8f0c0", Greenery.Alpha("#a8f0c0", .55f * s));
        Circle(brush, 62 * Out(t * 1.6f), "#6fd89a", s);
        for (int i = 0; i < 9; i++)
        {
            // The remainder sends a sign back to the foot when it reaches the top: for i = 4 and t
            // = .45 the sum 1.0145 becomes .0145. Bell(u) is near 0 at both ends, so the jump is
            // not seen.
            float u = (t * 1.25f + i * .113f) % 1,
                x = MathF.Sin(i * 2.4f) * 46, y = 54 - u * 130, k = Bell(u) * s * (i % 3 == 0 ? 12 : 8);
            if (k < 1)
            {
                continue;
            }

            brush.At(x, y, 1, () =>
            {
                if (i % 3 == 2)
                {
                    Body(brush, Spark(k * 1.2f, .2f), "#fff3b8");
                }
                else
                {
                    var arm = k * .34f;
                    var cross = Outline.Parse(FormattableString.Invariant(
                        $"M{-arm} {-k}H{arm}V{-arm}H{k}V{arm}H{arm}V{k}H{-arm}V{arm}H{-k}V{-arm}H{-arm}Z"));
                    Body(brush, cross, "#3fba74", "#e4ffe8");
                }
            });
        }
    }

    private static void Arrows(Brush brush, float t, bool up, string colour, string heart)
    {
        float s = Bell(t);
        // The ring opens to 64 when the arrows rise and closes from 70 to 36 when they fall.
        Circle(brush, up ? 64 * Out(t * 1.6f) : 70 - 34 * Out(t), colour, s);
        brush.Wash(
            Outline.Polygon(-50, -80, 50, -80, 60, 58, -60, 58), -80, 58, Greenery.Alpha(colour, 0),
            Greenery.Alpha(colour, .34f * s));
        for (int i = 0; i < 5; i++)
        {
            // Each arrow starts .2 later on this clock, so the last runs from t = .42 to .95. The
            // middle one is larger, and the path is 104 long either way.
            float u = Math.Clamp(t * 1.9f - i * .2f, 0, 1),
                k = Bell(u) * (i == 2 ? 21 : 15), x = (i - 2) * 25, y = up ? 40 - u * 104 : -66 + u * 104;
            if (k > 1)
            {
                brush.At(
                    x, y, 1,
                    () =>
                        Body(
                            brush, Outline.Polygon(0, -k, k, 0, k * .46f, 0, k * .46f, k, -k * .46f, k, -k * .46f, 0, -k, 0),
                            colour, heart),
                    up ? 0 : 180);
            }
        }
    }

    private static void Puffs(Brush brush, float t, float strength = 1)
    {
        for (int i = 0; i < 9; i++)
        {
            float a = i * MathF.Tau / 9, k = Out(t), r = (16 + i % 3 * 5) * (1.1f - t * .7f);
            // The root takes the radius to 0 at t = 1, and Max keeps it valid beyond.
            r *= MathF.Sqrt(MathF.Max(0, 1 - t));
            float x = MathF.Cos(a) * 56 * k, y = 44 + MathF.Sin(a) * 20 * k - 22 * t;
            if (r > 1)
            {
                brush.Flat(Outline.Oval(x, y, r), "#e8dae8", strength);
                // The white oval is smaller and shifted up and left, which leaves a darker rim at
                // the lower right.
                brush.Flat(Outline.Oval(x - r * .14f, y - r * .18f, r * .8f), "#ffffff", strength);
            }
        }
    }

    private static void Summon(Brush brush, float t)
    {
        float s = Bell(t * .92f + .04f);
        brush.Wash(
            Outline.Polygon(-16, -96, 16, -96, 64, 58, -64, 58), -96, 58, Greenery.Alpha("#fff6c8", .85f * s),
            Greenery.Alpha("#ffe08a", .3f * s));
        Circle(brush, 64, "#ffcf4a", s);
        for (int i = 0; i < 8; i++)
        {
            float a = i * MathF.Tau / 8 + t * 2.4f;
            brush.At(
                MathF.Cos(a) * 64, 58 + MathF.Sin(a) * 22, 1,
                () => Body(brush, Outline.Star(5, 8 * s, .46f), i % 2 == 0 ? "#e8506c" : "#ffcf4a"));
        }

        if (t > .35f)
        {
            // The puffs get their own clock, from 0 at t = .35 to 1 at the end.
            Puffs(brush, (t - .35f) / .65f);
        }

        // Until t = .3 this clock stands at 0, where Fly would already place sparks of full size,
        // so the callback itself must hold them back.
        Fly(brush, Math.Clamp((t - .3f) / .7f, 0, 1), 8, t > .3f ? .9f : 0, (i, q) =>
        {
            if (t > .3f)
            {
                Body(brush, Spark(q * 1.3f, .2f), "#fff0a8");
            }
        }, 10, -20, 10);
    }

    private static void Extra(Brush brush, float t)
    {
        // Bulbs light up one after another round the actor, then all flash.
        float s = Bell(t * .9f + .08f);
        for (int i = 0; i < 12; i++)
        {
            float a = i * MathF.Tau / 12 - MathF.PI / 2;
            // The bulbs come on clockwise from the top; the last, i = 11, needs t above .54.
            bool on = t * 1.7f > i / 12f;
            float x = MathF.Cos(a) * 70, y = MathF.Sin(a) * 70;
            if (on)
            {
                brush.Glow(x, y, 22, 22, "#ffc83c", s, SKBlendMode.SrcOver);
            }

            brush.At(
                x, y, 1,
                () => Body(brush, Outline.Oval(0, 0, (on ? 8 : 5) * MathF.Min(1, s * 2)), on ? "#ffcf4a" : "#c89a5c"));
        }

        // The sign grows from t = .45, but the second factor shrinks it again from .75: k is about
        // .98 there, .6 at .85 and .2 at .95.
        float k = Out(Math.Clamp((t - .45f) / .4f, 0, 1)) * MathF.Min(1, (1 - t) * 4);
        if (k > .02f)
        {
            brush.At(0, 0, k, () =>
        {
            brush.Glow(0, 0, 70, 70, "#fff0b0", .8f, SKBlendMode.SrcOver);
            Body(brush, Outline.Polygon(-44, -34, 2, 0, 2, -34, 48, 0, 2, 34, 2, 0, -44, 34), "#ff8f2c", "#fff3c0");
        });
        }
    }

    private static void Fall(Brush brush, float t)
    {
        Puffs(brush, t);
        for (int i = 0; i < 6; i++)
        {
            // The stars are thrown up by u and pulled back by t * t: y is about -31 at t = .45 and
            // -9 at .85. They are gone once k falls to 1, near t = .89.
            float u = Out(t), x = (i - 2.5f) * 20 * u, y = 30 - 90 * u + 70 * t * t, k = 9 * (1 - t);
            if (k > 1)
            {
                brush.At(
                    x, y, 1, () => Body(brush, Outline.Star(5, k, .46f), i % 2 == 0 ? "#ffcf4a" : "#b8a8d8"),
                    i * 40 + t * 200);
            }
        }
    }

    public static SKImage Strip(Action<Brush, float> draw) => Images.Draw(Size * 5, Size * 2, canvas =>
    {
        for (int i = 0; i < Frames; i++)
        {
            canvas.Save();
            // The clip keeps wide glows and flying pieces out of the neighbouring frames; Restore
            // undoes it together with the shift.
            canvas.ClipRect(SKRect.Create(i % 5 * Size, i / 5 * Size, Size, Size));
            canvas.Translate(i % 5 * Size + Size / 2f, i / 5 * Size + Size / 2f);
            // Time is taken at the middle of each frame, so neither 0 nor 1 is drawn: frame 7 lies
            // in column 2 of row 1, is centred on (480, 288) and gets t = .75.
            draw(new Brush(canvas, seed: 7) { Ink = 1.7f }, (i + .5f) / Frames);
            canvas.Restore();
        }
    });
}
