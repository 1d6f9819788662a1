using Quillfen.Engine.Skeletons;
using Quillfen.Packing.Characters;
using Quillfen.Packing.Drawing;
using SkiaSharp;

namespace Quillfen.Packing.Places;

/// <summary>One house front: floors, colours, gable and what is sold below.</summary>
public sealed record Front(
    float Width, int Floors, string Plaster, string Wood, string Top, string Shop, string Cloth, string Sign)
{
    public float Height => 3.1f + (Floors - 1) * 2.7f;
}

/// <summary>Things of the town that many places share.</summary>
public static class Town
{
    public const string Cream = "#fff1d8", Timber = "#7a4e38", Velvet = "#14686a", Gold = "#f2b544", Cherry = "#d64560";

    public static void House(Wall w, float x, Front f)
    {
        var b = w.B;
        float W = f.Width, H = f.Height, mid = x + W / 2;
        var outline = f.Top switch
        {
            "gable" => w.Face(
                $"{x * 100},0 {x * 100},0 {x * 100},{H * 100} {x * 100},{H * 100} {mid * 100},{(H + W * 0.42f) * 100} {mid * 100},{(H + W * 0.42f) * 100} {(x + W) * 100},{H * 100} {(x + W) * 100},{H * 100} {(x + W) * 100},0 {(x + W) * 100},0"),
            "curve" => w.Face(
                $"{x * 100},0 {x * 100},0 {x * 100},{H * 100} {x * 100},{H * 100} {(x + W * .2f) * 100},{(H + .2f) * 100} {(x + W * .3f) * 100},{(H + 1.1f) * 100} {mid * 100},{(H + 1.6f) * 100} {(x + W * .7f) * 100},{(H + 1.1f) * 100} {(x + W * .8f) * 100},{(H + .2f) * 100} {(x + W) * 100},{H * 100} {(x + W) * 100},{H * 100} {(x + W) * 100},0 {(x + W) * 100},0"),
            _ => w.Quad(x, 0, W, H),
        };
        var marks = new List<Shape>();
        // Plaster: sun above, damp below, a few patches where bricks show.
        marks.Add(Brush.On(w.Quad(x, 0, W, H * 0.35f), "#a35a48", 0.10f));
        for (int i = 0; i < 5; i++)
        {
            marks.Add(
                Brush.On(
                    w.Face(Blot(b, (x + b.Any(0, W)) * 100, b.Any(3.2f, H) * 100, b.Any(30, 90), 9)),
                    b.One("#ffffff", "#ffffff", "#b06a50"), 0.16f));
        }

        w.Form(outline, f.Plaster, marks, cast: 0);
        for (int i = 0; i < 2; i++)
        {
            Bricks(w, x + b.Any(0.2f, W - 1), b.Any(3.3f, H - 0.6f), f.Plaster);
        }

        // Upper floors.
        int windows = Math.Max(1, (int)(W / 1.75f));
        for (int k = 1; k < f.Floors; k++)
        {
            float y = 3.1f + (k - 1) * 2.7f;
            w.Box(x - 0.04f, y - 0.1f, W + 0.08f, 0.16f, 0.14f, f.Wood);
            for (int i = 0; i < windows; i++)
            {
                Window(
                    w, x + W * (i + 0.5f) / windows - 0.48f, y + 0.75f, 0.96f, 1.4f, f.Wood,
                    (i + k) % 2 == 0 || b.Dice.Next(3) == 0, b.One(Velvet, f.Wood, "#5f86a0"));
            }
        }

        if (f.Top is "gable" or "curve")
        {
            Porthole(w, mid, H + 0.42f, 0.34f, f.Wood);
        }

        Roof(w, x, f, H, mid);
        Shopfront(w, x, f);
    }

    private static string Blot(Brush b, float x, float y, float r, int n) =>
        string.Join(
            " ",
            Enumerable.Range(0, n)
                .Select(i =>
                    FormattableString.Invariant(
                        $"{x + MathF.Cos(i * MathF.Tau / n) * r * b.Any(.6f, 1.3f):0},{y + MathF.Sin(i * MathF.Tau / n) * r * b.Any(.5f, 1):0}")));

    private static void Bricks(Wall w, float x, float y, string plaster)
    {
        var b = w.B;
        for (int r = 0; r < 3; r++)
        {
            for (int i = 0; i < 3 - r % 2; i++)
            {
                w.B.Flat(
                    w.Quad(x + i * 0.26f + r % 2 * 0.13f, y + r * 0.11f, 0.22f, 0.08f), b.One("#c77a5a", "#b86a50"),
                    0.4f);
            }
        }
    }

    private static void Roof(Wall w, float x, Front f, float H, float mid)
    {
        var b = w.B;
        if (f.Top == "eave")
        {
            // Tiles seen from below: rafters, a board, and a row of round tile ends.
            w.Box(x - 0.25f, H - 0.12f, f.Width + 0.5f, 0.2f, 0.8f, "#8a5a44");
            for (float i = x - 0.2f; i < x + f.Width + 0.2f; i += 0.34f)
            {
                w.Form(w.Map(Brush.Oval(0, 0, 0.16f), i + 0.16f, H + 0.16f, 1, 0.84f), "#6f7f92", depth: 1, cast: 1);
            }

            return;
        }

        if (f.Top == "flat")
        {
            w.Box(x - 0.1f, H - 0.1f, f.Width + 0.2f, 0.3f, 0.3f, f.Wood);
            w.Box(x - 0.02f, H + 0.2f, f.Width + 0.04f, 0.16f, 0.18f, Cream);
            return;
        }

        string hat = f.Top == "gable"
            ? $"{x * 100 - 30},{H * 100 - 34} {x * 100 - 30},{H * 100 - 34} {mid * 100},{(H + f.Width * .42f) * 100 - 16} {mid * 100},{(H + f.Width * .42f) * 100 - 16} {(x + f.Width) * 100 + 30},{H * 100 - 34} {(x + f.Width) * 100 + 30},{H * 100 - 34} {(x + f.Width) * 100 + 34},{H * 100 + 20} {(x + f.Width) * 100 + 34},{H * 100 + 20} {mid * 100},{(H + f.Width * .42f) * 100 + 60} {mid * 100},{(H + f.Width * .42f) * 100 + 60} {x * 100 - 34},{H * 100 + 20} {x * 100 - 34},{H * 100 + 20}"
            : $"{x * 100 - 14},{H * 100 - 10} {x * 100 - 14},{H * 100 - 10} {(x + f.Width * .2f) * 100},{(H + .1f) * 100} {(x + f.Width * .3f) * 100},{(H + 1) * 100} {mid * 100},{(H + 1.5f) * 100} {(x + f.Width * .7f) * 100},{(H + 1) * 100} {(x + f.Width * .8f) * 100},{(H + .1f) * 100} {(x + f.Width) * 100 + 14},{H * 100 - 10} {(x + f.Width) * 100 + 14},{H * 100 - 10} {(x + f.Width) * 100 + 14},{H * 100 + 16} {(x + f.Width * .82f) * 100},{(H + .4f) * 100} {(x + f.Width * .72f) * 100},{(H + 1.3f) * 100} {mid * 100},{(H + 1.8f) * 100} {(x + f.Width * .28f) * 100},{(H + 1.3f) * 100} {(x + f.Width * .18f) * 100},{(H + .4f) * 100} {x * 100 - 14},{H * 100 + 16}";
        w.Form(w.Face(hat, 0.05f), f.Top == "gable" ? "#c4694e" : f.Wood);
    }

    public static void Porthole(Wall w, float x, float y, float r, string wood)
    {
        w.Form(w.Map(Brush.Oval(0, 0, r), x, y, 1, 0.04f), wood);
        Glass(w, w.Map(Brush.Oval(0, 0, r * 0.72f), x, y, 1, 0.04f), 0.9f);
    }

    public static void Glass(Wall w, SKPath pane, float chance)
    {
        var b = w.B;
        var box = pane.TightBounds;
        b.Form(
            pane, "#a9d3d6",
            [
                Brush.On(
                    Brush.Poly(
                        box.Left, box.Bottom, box.Left + box.Width * .45f, box.Top, box.Left + box.Width * .8f,
                        box.Top, box.Left + box.Width * .3f, box.Bottom),
                    "#ffffff", 0.5f)
            ],
            0, 0, 0.6f);
        bool on = b.Dice.NextDouble() < chance;
        b.Shine(() =>
        {
            if (!on)
            {
                return;
            }

            b.Wash(pane, box.Top, box.Bottom, "#ffd98a", "#ffb04a");
            b.Edge(pane, "#a86030", 0.5f);
        });
    }

    public static void Window(Wall w, float x, float y, float W, float H, string wood, bool box, string shutter)
    {
        var b = w.B;
        w.Form(w.Quad(x - 0.36f, y - 0.02f, 0.32f, H + 0.04f, 0.05f), shutter, Slats(w, x - 0.36f, y, 0.32f, H));
        w.Form(
            w.Quad(x + W + 0.04f, y - 0.02f, 0.32f, H + 0.04f, 0.05f), shutter, Slats(w, x + W + 0.04f, y, 0.32f, H));
        w.Form(w.Quad(x - 0.07f, y - 0.07f, W + 0.14f, H + 0.14f, 0.03f), Cream);
        bool on = b.Dice.NextDouble() < 0.7;
        for (int i = 0; i < 2; i++)
        {
            for (int k = 0; k < 2; k++)
            {
                Glass(
                    w,
                    w.Quad(
                        x + 0.04f + i * W / 2, y + 0.04f + k * H * 0.6f, W / 2 - 0.08f,
                        H * (k == 0 ? 0.6f : 0.4f) - 0.08f),
                    on ? 1 : 0);
            }
        }

        w.Box(x - 0.14f, y - 0.16f, W + 0.28f, 0.1f, 0.16f, Cream);
        if (box)
        {
            Flowers(w, x - 0.04f, y - 0.08f, W + 0.08f, b.One("#e8607a", "#f2a63c", "#fff0dc", "#b58ad8"));
        }
    }

    private static IEnumerable<Shape> Slats(Wall w, float x, float y, float W, float H)
    {
        for (float i = 0.12f; i < H; i += 0.17f)
        {
            yield return Brush.On(w.Quad(x + 0.05f, y + i, W - 0.1f, 0.04f, 0.05f), "#2a2030", 0.28f);
        }
    }

    public static void Flowers(Wall w, float x, float y, float W, string colour, float o = 0.2f)
    {
        w.Box(x, y, W, 0.2f, o, "#b8694c");
        float s = w.Scale(x, y);
        for (float i = 0; i < W; i += 0.11f)
        {
            var p = w.At(x + i, y + 0.24f + w.B.Any(0, 0.1f), o);
            w.B.Form(
                Brush.Oval(p.X, p.Y, s * 0.11f, s * 0.09f), w.B.One("#6f9a48", "#7fae52", "#5c8a44"), depth: 1,
                cast: 1, line: 0.5f);
        }

        for (float i = 0.03f; i < W; i += 0.14f)
        {
            var p = w.At(x + i, y + 0.26f + w.B.Any(-0.06f, 0.14f), o + 0.02f);
            w.B.Form(Brush.Oval(p.X, p.Y, s * 0.065f), colour, depth: 1, cast: 1, line: 0.4f);
        }
    }

    private static void Shopfront(Wall w, float x, Front f)
    {
        var b = w.B;
        float W = f.Width;
        // Plinth, door, shop window.
        w.Form(
            w.Quad(x, 0, W, 0.42f, 0.06f), "#c9ae94",
            Enumerable.Range(1, (int)(W / 0.6f))
                .Select(i => Brush.On(w.Quad(x + i * 0.6f, 0, 0.03f, 0.42f, 0.06f), "#6a4a44", 0.3f)),
            cast: 0);
        float door = x + W * 0.62f, dw = 1.0f;
        w.Form(w.Quad(door - 0.1f, 0, dw + 0.2f, 2.35f, 0.03f), f.Wood);
        w.Form(w.Quad(door, 0, dw, 2.2f), "#5a3b3a", [Brush.On(w.Quad(door, 0, dw, 2.2f), "#ffb04a", 0.18f)]);
        b.Shine(() => b.Wash(w.Quad(door, 0, dw, 2.2f), w.At(door, 2.2f).Y, w.At(door, 0).Y, "#ffcf80", "#e08a3c"));
        w.Form(w.Quad(x + 0.25f, 0.55f, W * 0.62f - 0.6f, 1.75f, 0.05f), f.Wood);
        int panes = Math.Max(2, (int)(W * 0.62f / 0.8f));
        float pw = (W * 0.62f - 0.8f) / panes;
        for (int i = 0; i < panes; i++)
        {
            Glass(w, w.Quad(x + 0.35f + i * pw + 0.03f, 0.65f, pw - 0.06f, 1.55f, 0.06f), 1);
        }

        Goods(w, x + 0.35f, 0.68f, W * 0.62f - 0.8f);
        if (f.Shop == "noren")
        {
            w.Box(x + 0.1f, 2.45f, W - 0.2f, 0.14f, 0.5f, "#8a5a44");
            int n = (int)(W / 0.55f);
            for (int i = 0; i < n; i++)
            {
                float s = (W - 0.4f) / n;
                w.Form(
                    w.Quad(x + 0.2f + i * s + 0.02f, 1.75f, s - 0.04f, 0.74f, 0.46f), f.Cloth,
                    [
                        Brush.On(
                            w.Map(Brush.Oval(0, 0, 0.14f), x + 0.2f + (i + .5f) * s, 2.1f, 1, 0.46f), Cream,
                            i % 2 == 0 ? 0.9f : 0)
                    ]);
            }
        }
        else
        {
            Awning(w, x + 0.06f, 2.72f, W - 0.12f, f.Cloth);
        }
    }

    private static void Goods(Wall w, float x, float y, float W)
    {
        float s = w.Scale(x, y);
        for (float i = 0.15f; i < W - 0.1f; i += 0.26f)
        {
            var p = w.At(x + i, y + 0.1f, 0.06f);
            w.B.Form(
                Brush.Oval(p.X, p.Y - s * 0.06f, s * 0.1f, s * w.B.Any(.09f, .17f)),
                w.B.One("#e8a24c", "#d9694c", "#7fae72", "#f5d27a", "#8fb4d0", "#c98aa8"), depth: 1, cast: 1,
                line: 0.5f);
        }
    }

    public static void Awning(Wall w, float x, float y, float W, string cloth, float reach = 1.0f, float drop = 0.55f)
    {
        int n = Math.Max(4, (int)(W / 0.42f));
        float s = W / n;
        for (int i = 0; i < n; i++)
        {
            string c = i % 2 == 0 ? cloth : Cream;
            var strip = Brush.Poly([
                w.At(x + i * s, y), w.At(x + (i + 1) * s, y), w.At(x + (i + 1) * s, y - drop, reach),
                w.At(x + i * s, y - drop, reach)
            ]);
            w.Form(strip, c, depth: 0, cast: i == 0 ? 8 : 0, line: 0.6f);
            var flap = w.Map(Brush.Data("M0,0 H1 V0.45 A0.5,0.45 0 0 1 0,0.45 Z"), x + i * s, y - drop, s, reach);
            w.Form(flap, c, [Brush.On(flap, "#6a3038", 0.10f)], 0, 3, 0.7f);
        }
    }

    /// <summary>A paper lantern that hangs from its upper end.</summary>
    public static void Lantern(Brush b, float x, float y, float s, string paper = "#e2553f", string? word = null)
    {
        b.Line(Brush.Poly(x, y - s * 0.5f, x, y), "#5a3b3a", MathF.Max(1, s * 0.04f), brush: false);
        b.Form(Brush.Rect(x - s * 0.2f, y, s * 0.4f, s * 0.12f, 1), "#4a3038", cast: 0);
        var body = Brush.Soft(
            $"{x - s * .2f:0.0},{y + s * .1f:0.0} {x + s * .2f:0.0},{y + s * .1f:0.0} {x + s * .42f:0.0},{y + s * .55f:0.0} {x + s * .2f:0.0},{y + s:0.0} {x - s * .2f:0.0},{y + s:0.0} {x - s * .42f:0.0},{y + s * .55f:0.0}");
        var ribs = Enumerable.Range(1, 5)
            .Select(i =>
                Brush.On(
                    Brush.Rect(x - s, y + s * (0.1f + i * 0.15f), s * 2, MathF.Max(0.8f, s * 0.02f)), "#5a2030", 0.3f));
        b.Form(
            body, paper,
            [Brush.On(Brush.Oval(x - s * .08f, y + s * .5f, s * .26f, s * .36f), "#fff0b0", 0.45f, s * 0.1f), .. ribs],
            cast: 3);
        if (word != null)
        {
            b.Flat(Lettering.Word(word, x, y + s * 0.7f, s * 0.44f), paper == Cream ? Cherry : Cream);
        }

        b.Form(Brush.Rect(x - s * 0.2f, y + s * 0.97f, s * 0.4f, s * 0.1f, 1), "#4a3038", cast: 0);
        b.Shine(() =>
        {
            b.Glow(x, y + s * 0.55f, s * 2.1f, s * 2.1f, "#ffa040", 0.5f);
            b.Wash(body, y, y + s, paper == Cream ? "#fff3c8" : "#ff9a5a", paper == Cream ? "#ffd080" : "#ff6a3c");
            if (word != null)
            {
                b.Flat(Lettering.Word(word, x, y + s * 0.7f, s * 0.44f), paper == Cream ? Cherry : "#fff6d8");
            }
        });
    }

    /// <summary>A street lamp; its foot at (x, y), s pixels for a metre.</summary>
    public static void Lamp(Brush b, float x, float y, float s)
    {
        b.Form(
            Brush.Soft(
                $"{x - .2f * s},{y} {x - .2f * s},{y} {x - .14f * s},{y - .3f * s} {x - .08f * s},{y - .5f * s} {x - .07f * s},{y - 2.9f * s} {x - .07f * s},{y - 2.9f * s} {x + .07f * s},{y - 2.9f * s} {x + .07f * s},{y - 2.9f * s} {x + .08f * s},{y - .5f * s} {x + .14f * s},{y - .3f * s} {x + .2f * s},{y} {x + .2f * s},{y}"),
            "#2f6a66");
        foreach (float h in new[] { 0.55f, 1.0f, 2.6f })
        {
            b.Form(Brush.Rect(x - .09f * s, y - h * s, .18f * s, .07f * s, 3), Gold);
        }

        b.Form(
            Brush.Poly(
                x - .3f * s, y - 2.72f * s, x + .3f * s, y - 2.72f * s, x + .3f * s, y - 2.66f * s, x - .3f * s,
                y - 2.66f * s),
            "#2f6a66");
        var glass = Brush.Poly(
            x - .15f * s, y - 2.92f * s, x + .15f * s, y - 2.92f * s, x + .22f * s, y - 3.42f * s, x - .22f * s,
            y - 3.42f * s);
        b.Form(
            glass, "#ffedb8",
            [
                Brush.On(Brush.Oval(x, y - 3.1f * s, .1f * s, .16f * s), "#ffb74a", 0.8f, .03f * s),
                Brush.On(Brush.Rect(x - .015f * s, y - 3.5f * s, .03f * s, .6f * s), "#2f6a66")
            ]);
        b.Form(Brush.Rect(x - .17f * s, y - 2.95f * s, .34f * s, .07f * s, 2), "#2f6a66");
        b.Form(
            Brush.Soft(
                $"{x - .28f * s},{y - 3.4f * s} {x - .28f * s},{y - 3.4f * s} {x - .12f * s},{y - 3.6f * s} {x},{y - 3.66f * s} {x + .12f * s},{y - 3.6f * s} {x + .28f * s},{y - 3.4f * s} {x + .28f * s},{y - 3.4f * s}"),
            "#2f6a66");
        b.Form(Brush.Oval(x, y - 3.7f * s, .05f * s), Gold);
        b.Shine(() =>
        {
            b.Glow(x, y - 3.15f * s, 1.9f * s, 1.9f * s, "#ffb050", 0.75f);
            b.Wash(glass, y - 3.4f * s, y - 2.9f * s, "#fff6d0", "#ffc860");
        });
    }

    /// <summary>A string of flags from one point to another.</summary>
    public static void Bunting(Brush b, SKPoint from, SKPoint to, float sag, float size, bool bulbs = false)
    {
        SKPoint At(float t) => new(from.X + (to.X - from.X) * t, from.Y + (to.Y - from.Y) * t + sag * 4 * t * (1 - t));
        b.Line(
            Brush.Soft([.. Enumerable.Range(0, 13).Select(i => At(i / 12f))], false), "#7a4e48",
            MathF.Max(1.2f, size * 0.07f), brush: false);
        int n = (int)(SKPoint.Distance(from, to) * 1.05f / (size * 1.25f));
        string[] colours = [Cherry, Gold, Velvet, Cream, "#ee8a4c"];
        for (int i = 0; i < n; i++)
        {
            SKPoint p = At((i + 0.2f) / n), q = At((i + 0.8f) / n);
            float sway = b.Any(-0.12f, 0.16f) * size;
            if (bulbs)
            {
                var m = At((i + 0.5f) / n);
                b.Form(Brush.Oval(m.X, m.Y + size * .5f, size * .3f), "#fff0b8", depth: 2, cast: 0, line: 0.7f);
                b.Shine(() =>
                {
                    b.Glow(m.X, m.Y + size * .5f, size * 1.6f, size * 1.6f, "#ffc060", 0.7f);
                    b.Flat(Brush.Oval(m.X, m.Y + size * .5f, size * .3f), "#fff6d4");
                });
                continue;
            }

            string c = colours[i % colours.Length];
            var flag = Brush.Soft([
                p, p, q, q, new((p.X + q.X) / 2 + sway, (p.Y + q.Y) / 2 + size * 1.15f),
                new((p.X + q.X) / 2 + sway, (p.Y + q.Y) / 2 + size * 1.15f)
            ]);
            b.Form(flag, c, depth: size * 0.09f, cast: 0, line: 0.8f);
        }
    }
}
