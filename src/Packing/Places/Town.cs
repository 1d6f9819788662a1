/*
 * Holds the colours that several places use and draws lanterns, street lamps and strings of flags
 * or bulbs. Each prop is first painted as solid forms; what glows is then passed to brush.Shine as
 * a callback that adds a glow and paints the lit surface again. Sizes follow from one measure, s
 * or size, so a prop scales as a whole. Outlines needed both for the form and for its light are
 * kept in a local, so that the two match.
 */
using Quillfen.Packing.Drawing;
using SkiaSharp;

namespace Quillfen.Packing.Places;

/// <summary>Colours, lamps and flags that many places share.</summary>
public static class Town
{
    public const string Cream = "#fff1d8", Timber = "#7a4e38", Velvet = "#14686a", Gold = "#f2b544", Cherry = "#d64560";

    /// <summary>A paper lantern that hangs from its upper end.</summary>
    public static void Lantern(Brush brush, float x, float y, float s, string paper = "#e2553f", string? word = null)
    {
        brush.Line(Outline.Polygon(x, y - s * 0.5f, x, y), "#5a3b3a", MathF.Max(1, s * 0.04f), brush: false);
        brush.Form(Outline.Rectangle(x - s * 0.2f, y, s * 0.4f, s * 0.12f, 1), "#4a3038", cast: 0);
        var body = Outline.Smooth(
            $"{x - s * .2f:0.0},{y + s * .1f:0.0} {x + s * .2f:0.0},{y + s * .1f:0.0} {x + s * .42f:0.0},{y + s * .55f:0.0} {x + s * .2f:0.0},{y + s:0.0} {x - s * .2f:0.0},{y + s:0.0} {x - s * .42f:0.0},{y + s * .55f:0.0}");
        // Five ribs, at .25, .4, .55, .7 and .85 of s below y, which keeps them between the body's
        // upper edge at .1 and its lower edge at 1.
        var ribs = Enumerable.Range(1, 5)
            .Select(i =>
                Shape.On(
                    Outline.Rectangle(x - s, y + s * (0.1f + i * 0.15f), s * 2, MathF.Max(0.8f, s * 0.02f)), "#5a2030", 0.3f));
        brush.Form(
            body, paper,
            [Shape.On(Outline.Oval(x - s * .08f, y + s * .5f, s * .26f, s * .36f), "#fff0b0", 0.45f, s * 0.1f), .. ribs],
            cast: 3);
        if (word != null)
        {
            // Cream letters would vanish on cream paper, so that one paper gets cherry ones. The
            // test compares the colour's text: the same cream written differently would not match.
            brush.Flat(Lettering.Word(word, x, y + s * 0.7f, s * 0.44f), paper == Cream ? Cherry : Cream);
        }

        brush.Form(Outline.Rectangle(x - s * 0.2f, y + s * 0.97f, s * 0.4f, s * 0.1f, 1), "#4a3038", cast: 0);
        brush.Shine(() =>
        {
            brush.Glow(x, y + s * 0.55f, s * 2.1f, s * 2.1f, "#ffa040", 0.5f);
            // The wash covers the whole body with the word on it, which is why the word is written
            // once more afterwards.
            brush.Wash(body, y, y + s, paper == Cream ? "#fff3c8" : "#ff9a5a", paper == Cream ? "#ffd080" : "#ff6a3c");
            if (word != null)
            {
                brush.Flat(Lettering.Word(word, x, y + s * 0.7f, s * 0.44f), paper == Cream ? Cherry : "#fff6d8");
            }
        });
    }

    /// <summary>A street lamp; its foot at (x, y), s pixels for a metre.</summary>
    public static void Lamp(Brush brush, float x, float y, float s)
    {
        brush.Form(
            Outline.Smooth(
                $"{x - .2f * s},{y} {x - .2f * s},{y} {x - .14f * s},{y - .3f * s} {x - .08f * s},{y - .5f * s} {x - .07f * s},{y - 2.9f * s} {x - .07f * s},{y - 2.9f * s} {x + .07f * s},{y - 2.9f * s} {x + .07f * s},{y - 2.9f * s} {x + .08f * s},{y - .5f * s} {x + .14f * s},{y - .3f * s} {x + .2f * s},{y} {x + .2f * s},{y}"),
            "#2f6a66");
        // Heights in metres above the foot. The rings are .18 wide and the post there at most .16,
        // so they stand out on both sides.
        foreach (float h in new[] { 0.55f, 1.0f, 2.6f })
        {
            brush.Form(Outline.Rectangle(x - .09f * s, y - h * s, .18f * s, .07f * s, 3), Gold);
        }

        brush.Form(
            Outline.Polygon(
                x - .3f * s, y - 2.72f * s, x + .3f * s, y - 2.72f * s, x + .3f * s, y - 2.66f * s, x - .3f * s,
                y - 2.66f * s),
            "#2f6a66");
        var glass = Outline.Polygon(
            x - .15f * s, y - 2.92f * s, x + .15f * s, y - 2.92f * s, x + .22f * s, y - 3.42f * s, x - .22f * s,
            y - 3.42f * s);
        brush.Form(
            glass, "#ffedb8",
            [
                Shape.On(Outline.Oval(x, y - 3.1f * s, .1f * s, .16f * s), "#ffb74a", 0.8f, .03f * s),
                Shape.On(Outline.Rectangle(x - .015f * s, y - 3.5f * s, .03f * s, .6f * s), "#2f6a66")
            ]);
        // This band and the roof after it overlap the lower and upper edge of the glass, so they
        // have to be drawn later than the glass.
        brush.Form(Outline.Rectangle(x - .17f * s, y - 2.95f * s, .34f * s, .07f * s, 2), "#2f6a66");
        brush.Form(
            Outline.Smooth(
                $"{x - .28f * s},{y - 3.4f * s} {x - .28f * s},{y - 3.4f * s} {x - .12f * s},{y - 3.6f * s} {x},{y - 3.66f * s} {x + .12f * s},{y - 3.6f * s} {x + .28f * s},{y - 3.4f * s} {x + .28f * s},{y - 3.4f * s}"),
            "#2f6a66");
        brush.Form(Outline.Oval(x, y - 3.7f * s, .05f * s), Gold);
        brush.Shine(() =>
        {
            brush.Glow(x, y - 3.15f * s, 1.9f * s, 1.9f * s, "#ffb050", 0.75f);
            brush.Wash(glass, y - 3.4f * s, y - 2.9f * s, "#fff6d0", "#ffc860");
        });
    }

    /// <summary>A string of flags from one point to another.</summary>
    public static void Bunting(Brush brush, SKPoint from, SKPoint to, float sag, float size, bool bulbs = false)
    {
        // A straight line plus a parabola that is 0 at both ends and 1 in the middle. With a sag
        // of 10, the string hangs 7.5 lower at t = .25 and 10 lower at t = .5.
        SKPoint At(float t) => new(from.X + (to.X - from.X) * t, from.Y + (to.Y - from.Y) * t + sag * 4 * t * (1 - t));
        brush.Line(
            Outline.Smooth([.. Enumerable.Range(0, 13).Select(i => At(i / 12f))], false), "#7a4e48",
            MathF.Max(1.2f, size * 0.07f), brush: false);
        // The 1.05 allows for the sag, and each flag gets 1.25 of its size. A distance of 300 with
        // size 20 gives 315 / 25 = 12.6, so 12 flags. A string too short for one gets n = 0 and
        // stays a bare line.
        int n = (int)(SKPoint.Distance(from, to) * 1.05f / (size * 1.25f));
        string[] colours = [Cherry, Gold, Velvet, Cream, "#ee8a4c"];
        for (int i = 0; i < n; i++)
        {
            // A flag fills the middle six tenths of its share, which leaves a gap to its
            // neighbours.
            SKPoint p = At((i + 0.2f) / n), q = At((i + 0.8f) / n);
            // Taken before the test for bulbs, so both kinds of string ask the brush for equally
            // many values; moving it would change that.
            float sway = brush.Between(-0.12f, 0.16f) * size;
            if (bulbs)
            {
                var m = At((i + 0.5f) / n);
                brush.Form(Outline.Oval(m.X, m.Y + size * .5f, size * .3f), "#fff0b8", depth: 2, cast: 0, line: 0.7f);
                brush.Shine(() =>
                {
                    brush.Glow(m.X, m.Y + size * .5f, size * 1.6f, size * 1.6f, "#ffc060", 0.7f);
                    brush.Flat(Outline.Oval(m.X, m.Y + size * .5f, size * .3f), "#fff6d4");
                });
                continue;
            }

            string c = colours[i % colours.Length];
            var flag = Outline.Smooth([
                p, p, q, q, new((p.X + q.X) / 2 + sway, (p.Y + q.Y) / 2 + size * 1.15f),
                new((p.X + q.X) / 2 + sway, (p.Y + q.Y) / 2 + size * 1.15f)
            ]);
            brush.Form(flag, c, depth: size * 0.09f, cast: 0, line: 0.8f);
        }
    }
}
