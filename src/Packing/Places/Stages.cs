using Quillfen.Engine.Skeletons;
using Quillfen.Packing.Characters;
using Quillfen.Packing.Drawing;
using SkiaSharp;

namespace Quillfen.Packing.Places;

/// Battle stages: a place above y 262, people who watch, and a floor for combatants between y 250 and y 760.
public sealed class Stages(Crowd crowd)
{
    // Looks down on the floor: y = 568 lies 12.6 m away, where a metre is 124 pixels wide.
    static readonly Camera Cam = new(320, -510, 1560, 8.7f);
    const float Far = 17.5f, Edge = 265;
    static SKPoint G(float x, float z) => Cam.At(new(x, 0, z));
    static SKPath Tile(float x, float z, float w, float d) => Brush.Poly([G(x, z), G(x + w, z), G(x + w, z + d), G(x, z + d)]);
    static SKPath Ring(float r, float z = 12.5f, int n = 72) => Brush.Soft([.. Enumerable.Range(0, n).Select(i => G(MathF.Cos(i * MathF.Tau / n) * r, z + MathF.Sin(i * MathF.Tau / n) * r))]);

    /// A slow turn of light and dark wedges with a star in the middle: the mark of the stage, painted on every floor.
    static void Mark(Brush b, string line, string light, float strength, float r = 2.25f)
    {
        b.Line(Ring(r), line, 4, strength, false);
        b.Line(Ring(r * .93f), line, 1.6f, strength * .8f, false);
        for (int i = 0; i < 16; i += 2)
        {
            var p = Brush.Poly(new[] { (i, .5f), (i, .88f), (i + .5f, .88f), (i + 1f, .88f), (i + 1f, .5f) }.Select(q => G(MathF.Cos(q.Item1 * MathF.Tau / 16) * r * q.Item2, 12.5f + MathF.Sin(q.Item1 * MathF.Tau / 16) * r * q.Item2)));
            b.Flat(p, light, strength * .55f);
        }
        b.Line(Ring(r * .42f), line, 2, strength, false);
        b.Flat(Brush.Poly(Enumerable.Range(0, 8).Select(i => G(MathF.Sin(i * MathF.Tau / 8) * r * (i % 2 == 0 ? .34f : .1f), 12.5f + MathF.Cos(i * MathF.Tau / 8) * r * (i % 2 == 0 ? .34f : .1f)))), line, strength * .8f);
    }

    static void Bulbs(Brush b, float y, string bar = "#0f4f50")
    {
        b.Form(Brush.Rect(-40, y, 720, 13), bar, depth: 1, cast: 8, line: .7f);
        for (float x = -30; x < 680; x += 20) { b.Flat(Brush.Oval(x, y + 6.5f, 3), "#ffe9a8"); float at = x; b.Shine(() => { b.Glow(at, y + 6.5f, 13, 13, "#ffc860", .7f); b.Flat(Brush.Oval(at, y + 6.5f, 3), "#fff6d8"); }); }
    }

    Layer Watchers(float gap = 40, string? haze = null, float hazy = .16f, float y = 322) => new("crowd", b =>
    {
        b.Haze(haze ?? "#fbe0c0", hazy + .2f, () => crowd.Row(b, -50, 700, y - 38, 108, gap * .8f, 3));
        b.Haze(haze ?? "#fbe0c0", hazy, () => crowd.Row(b, -30, 700, y - 12, 114, gap * .86f, 11));
    });

    // Nothing in the middle may be louder than a combatant; towards the edges the floor grows darker.
    static void Calm(Brush b, string edge, string light)
    {
        b.Glow(320, 540, 380, 300, light, .35f, SKBlendMode.SoftLight);
        b.Wash(Brush.Rect(-40, Edge, 720, 60), Edge, Edge + 60, Town.Alpha(edge, .45f), Town.Alpha(edge, 0));
        b.Wash(Brush.Rect(-40, 800, 720, 340), 800, 1136, Town.Alpha(edge, 0), Town.Alpha(edge, .5f));
    }

    public Scene Street() => new("battle-street", Hour.Day,
        new("place", b =>
        {
            Streets.Sky(b, Hour.Day, 260);
            b.Haze("#fbe6c4", .16f, () =>
            {
                var cam = new Camera(320, 330, 640, 1.5f);
                var w = new Wall(b, cam, new(-8, 0, 11), new(1, 0, 0), new(0, 0, -1));
                b.Ink = 1.2f;
                Front[] f = [new(3.6f, 2, "#f3c49a", "#8a5a44", "flat", "awning", Town.Velvet, ""), new(4f, 3, "#f6dfae", "#6f7f5a", "gable", "awning", Town.Cherry, ""), new(4.2f, 2, "#eab2a0", "#7a4e48", "eave", "noren", "#3f5f8c", ""), new(4.4f, 3, "#cfd7bc", "#8a5a44", "gable", "awning", "#e08a3c", "")];
                float x = 0;
                foreach (var q in f) { Town.House(w, x, q); x += q.Width; }
            });
            Town.Bunting(b, new(-40, 92), new(330, 100), 34, 22);
            Town.Bunting(b, new(310, 100), new(690, 88), 38, 22);
        }),
        Watchers(),
        new("floor", b =>
        {
            b.Wash(Brush.Rect(-40, Edge, 720, 900), Edge, 1136, "#f0cfa4", "#e4b88c");
            int row = 0;
            for (float z = 8.1f; z < Far; z += .5f, row++)
                for (float x = -4.6f + row % 2 * .42f; x < 4.6f; x += .84f)
                {
                    var q = Brush.Soft([G(x + .03f, z + .04f), G(x + .03f, z + .04f), G(x + .42f, z + .02f), G(x + .81f, z + .04f), G(x + .81f, z + .04f), G(x + .82f, z + .25f), G(x + .81f, z + .47f), G(x + .81f, z + .47f), G(x + .42f, z + .49f), G(x + .03f, z + .47f), G(x + .03f, z + .47f), G(x + .02f, z + .25f)]);
                    b.Flat(q, "#a8705c", .5f);
                    q.Transform(SKMatrix.CreateTranslation(-.9f, -1.7f));
                    b.Flat(q, b.One("#f2d2aa", "#ecc8a0", "#f5dab6", "#e9c3a0"), .98f);
                }
            Mark(b, "#b9664a", "#fff3d8", .42f);
            Calm(b, "#a8604c", "#fff6dc");
            Bulbs(b, Edge - 8);
        }));

    public Scene Harbour() => new("battle-harbour", Hour.Day,
        new("place", b =>
        {
            b.Wash(null, 0, 210, "#7cc4dc", "#bfe6e4", "#fdf0d4");
            b.Glow(150, 60, 300, 240, "#fff6d0", .7f);
            foreach (var (x, y, s) in new[] { (500f, 130f, 90f), (90f, 160f, 60f), (330f, 104f, 50f) }) Town.Cloud(b, x, y, s);
            b.Haze("#e8ecd8", .55f, () => b.Form(Brush.Soft("-60,204 -60,190 40,168 130,186 230,176 330,204 330,204 -60,204"), "#7fa07a", line: .5f));
            b.Wash(Brush.Rect(-40, 196, 720, 100), 196, 280, "#6fb8c4", "#3f8ea4");
            for (int i = 0; i < 40; i++) { float y = b.Any(200, 270), x = b.Any(-40, 680); b.Flat(Brush.Oval(x, y, b.Any(6, 26), 1.1f), "#f2fff6", b.Any(.3f, .8f)); }
            Lighthouse(b, 92, 196, 20);
            Boat(b, 250, 232, 1, "#d9604c"); Boat(b, 556, 242, 1.25f, "#2f7f86"); Boat(b, 408, 214, .6f, "#f0b24c");
        }),
        Watchers(44, "#f4ecd4"),
        new("floor", b =>
        {
            // Planks of the pier, the sea at both sides.
            b.Wash(Brush.Rect(-40, Edge, 720, 900), Edge, 1136, "#4a9cb0", "#2f7690");
            for (int i = 0; i < 60; i++) { float y = b.Any(Edge + 10, 1130), x = b.Dice.Next(2) == 0 ? b.Any(-36, 60) : b.Any(580, 676); b.Flat(Brush.Oval(x, y, b.Any(8, 26), b.Any(1, 2.4f)), "#d8fff4", b.Any(.25f, .6f)); }
            b.Flat(Brush.Poly([G(-3.05f, Far), G(-2.75f, 8), G(2.85f, 8), G(3.15f, Far)]), "#143a50", .45f, 9);
            for (float z = 7.98f; z < Far - .1f; z += .42f)
            {
                float l = -2.95f + b.Any(-.05f, .05f), r = 2.95f + b.Any(-.05f, .05f), cut = b.Any(-1.6f, 1.6f);
                foreach (var (x0, x1) in new[] { (l, cut), (cut, r) })
                {
                    var p = Brush.Poly([G(x0, z), G(x1, z), G(x1, z + .42f), G(x0, z + .42f)]);
                    string c = b.One("#dcb088", "#d4a67e", "#e2ba94", "#cf9f78");
                    b.Form(p, c, Grain(b, x0, x1, z), 1.5f, 0, .55f);
                    foreach (float n in new[] { x0 + .1f, x1 - .1f }) { var q = G(n, z + .21f); b.Flat(Brush.Oval(q.X, q.Y, 2, 1.5f), "#7a4e42", .7f); }
                }
            }
            Mark(b, "#fff6e0", "#fff6e0", .38f);
            Calm(b, "#5a4a54", "#fff6dc");
            for (float z = 9; z < Far; z += 2.1f) foreach (int s in new[] { -1, 1 }) Bollard(b, G(s * 2.98f, z), 1560 / z);
            Bulbs(b, Edge - 8, "#7a4e3c");
        }));

    static IEnumerable<Shape> Grain(Brush b, float x0, float x1, float z)
    {
        for (int i = 0; i < 2; i++)
        {
            float y = z + b.Any(.08f, .36f), a = b.Any(x0, x1 - .3f), e = MathF.Min(x1, a + b.Any(.4f, 1.5f));
            SKPoint p = G(a, y), q = G(e, y);
            yield return Brush.On(Brush.Poly(p.X, p.Y, (p.X + q.X) / 2, p.Y - 1.3f, q.X, q.Y, (p.X + q.X) / 2, p.Y + .4f), "#8a5648", .35f);
        }
    }

    static void Bollard(Brush b, SKPoint p, float s)
    {
        b.Form(Brush.Soft([new(p.X - .1f * s, p.Y), new(p.X - .1f * s, p.Y), new(p.X - .09f * s, p.Y - .34f * s), new(p.X - .09f * s, p.Y - .34f * s), new(p.X + .09f * s, p.Y - .34f * s), new(p.X + .09f * s, p.Y - .34f * s), new(p.X + .1f * s, p.Y), new(p.X + .1f * s, p.Y), new(p.X, p.Y + .04f * s)]), "#8f6450");
        b.Form(Brush.Oval(p.X, p.Y - .34f * s, .12f * s, .05f * s), "#c79670");
        for (int i = 0; i < 2; i++) b.Form(Brush.Rect(p.X - .115f * s, p.Y - (.2f - i * .06f) * s, .23f * s, .055f * s, 3), "#f0dcb4", cast: 1, line: .6f);
    }

    static void Lighthouse(Brush b, float x, float y, float s)
    {
        b.Haze("#e8f0e0", .22f, () =>
        {
            b.Form(Brush.Soft($"{x - 3 * s},{y + 6} {x - 3 * s},{y + 6} {x - 2 * s},{y - 10} {x},{y - 16} {x + 2.4f * s},{y - 8} {x + 3.4f * s},{y + 6} {x + 3.4f * s},{y + 6}"), "#a89484");
            var tower = Brush.Poly(x - 1.05f * s, y - 6, x - .6f * s, y - 5.4f * s, x + .6f * s, y - 5.4f * s, x + 1.05f * s, y - 6);
            b.Form(tower, Town.Cream, [Brush.On(Brush.Rect(x - 2 * s, y - 2.1f * s, 4 * s, s), Town.Cherry), Brush.On(Brush.Rect(x - 2 * s, y - 4.3f * s, 4 * s, s), Town.Cherry)]);
            b.Form(Brush.Rect(x - .9f * s, y - 5.7f * s, 1.8f * s, .34f * s, 2), "#2f6a66");
            b.Form(Brush.Rect(x - .5f * s, y - 6.6f * s, s, s, 2), "#ffe9a8");
            b.Form(Brush.Soft($"{x - .75f * s},{y - 6.5f * s} {x - .75f * s},{y - 6.5f * s} {x},{y - 7.5f * s} {x},{y - 7.5f * s} {x + .75f * s},{y - 6.5f * s} {x + .75f * s},{y - 6.5f * s}"), Town.Cherry);
            b.Shine(() => b.Glow(x, y - 6.1f * s, 60, 60, "#ffe090", 1));
        });
    }

    public static void Boat(Brush b, float x, float y, float s, string hull) => b.At(x, y, s, () =>
    {
        b.Ink = 1.3f / MathF.Sqrt(s);
        b.Form(Brush.Soft("0,-6 0,-6 2,-92 2,-92 5,-92 5,-92 6,-6 6,-6"), "#8a5a44");
        b.Form(Brush.Soft("8,-90 8,-90 44,-52 54,-18 54,-18 8,-14 8,-14 16,-52"), Town.Cream, [Brush.On(Brush.Rect(0, -50, 80, 9), hull)]);
        b.Form(Brush.Soft("-2,-84 -2,-84 -34,-18 -34,-18 -2,-16 -2,-16"), "#f7dfb8");
        b.Form(Brush.Soft("-58,-14 -58,-14 0,-8 62,-16 62,-16 50,8 40,12 -40,12 -48,8"), hull, [Brush.On(Brush.Rect(-70, -20, 150, 12), Town.Cream), Brush.On(Brush.Oval(0, 16, 80, 8), "#1f5a70", .4f)]);
        b.Flat(Brush.Oval(0, 14, 60, 3), "#e8fff6", .6f);
    });

    public Scene Workshop() => new("battle-workshop", new("day", ["#000000", "#000000"], ["#ffffff", "#ffffff"], "#f0c090", "#ffffff", "#ffffff", .85f),
        new("place", b =>
        {
            b.Wash(null, 60, 280, "#6a4a4c", "#a8705a", "#d89a68");
            for (float x = -40; x < 690; x += 52) b.Form(Brush.Rect(x, 40, 50, 230), b.One("#9a6a58", "#a27260", "#946452"), depth: 1.5f, cast: 0, line: .5f);
            foreach (var (x, y, r, t, c) in new[] { (60f, 140f, 62f, 14, "#d8a24c"), (150f, 104f, 40f, 10, "#b8756a"), (566f, 138f, 70f, 16, "#c98a5c"), (470f, 108f, 38f, 10, "#d8a24c"), (392f, 96f, 26f, 8, "#8fa0a0") }) Gear(b, x, y, r, t, c);
            // The furnace in the middle.
            b.Form(Brush.Soft("214,270 214,270 214,140 250,98 320,86 390,98 426,140 426,270 426,270"), "#8a5650", Enumerable.Range(0, 9).SelectMany(r => Enumerable.Range(0, 8).Select(i => Brush.On(Brush.Rect(206 + i * 30 + r % 2 * 15, 92 + r * 20, 27, 17, 3), b.One("#b8705c", "#a8604f", "#c07c64"), .8f))));
            var mouth = Brush.Soft("262,270 262,270 262,190 320,150 378,190 378,270 378,270");
            b.Form(mouth, "#5a2c30");
            b.Wash(mouth, 150, 270, "#ffb04a", "#fff0a8");
            b.Shine(() => { b.Glow(320, 220, 240, 170, "#ff9a40", .8f); b.Wash(mouth, 150, 270, "#ffa040", "#fff4b8"); });
            for (int i = 0; i < 3; i++) Town.Lantern(b, new[] { 196f, 444f, 626f }[i], 84, 34, Town.Cream);
        }),
        Watchers(46, "#c88a60", .12f),
        new("floor", b =>
        {
            b.Wash(Brush.Rect(-40, Edge, 720, 900), Edge, 1136, "#b07a5c", "#8a5a50");
            for (float x = -4.8f; x < 4.8f; x += .6f)
                for (float z = 5.2f + MathF.Abs(x * 7 % 3); z < Far + 2; z += 3.2f)
                {
                    float z1 = MathF.Min(z + 3.2f, Far);
                    if (z1 <= z) continue;
                    var p = Brush.Poly([G(x, z), G(x + .6f, z), G(x + .6f, z1), G(x, z1)]);
                    b.Form(p, b.One("#c48e6a", "#bc8462", "#cc9874", "#b67e60"), depth: 1.5f, cast: 0, line: .55f);
                }
            // A round plate of brass, on which things are tried out.
            b.Form(Ring(2.34f), "#c99658", [Brush.On(Ring(2.1f), "#d8aa6c"), Brush.On(Ring(1.2f), "#c9985c", .7f)], 5, 5);
            for (int i = 0; i < 24; i++) { var p = G(MathF.Cos(i * MathF.Tau / 24) * 2.22f, 12.5f + MathF.Sin(i * MathF.Tau / 24) * 2.22f); b.Form(Brush.Oval(p.X, p.Y, 5, 3.6f), "#f0cc88", depth: 1, cast: 1, line: .6f); }
            Mark(b, "#8f5a3c", "#f3d29a", .45f, 2.05f);
            Calm(b, "#4a2c38", "#ffe0a8");
            b.Shine(() => b.Glow(320, 290, 330, 150, "#ff9a48", .55f));
            Bulbs(b, Edge - 8, "#6a4038");
        }));

    public static void Gear(Brush b, float x, float y, float r, int teeth, string colour)
    {
        var pts = new List<SKPoint>();
        for (int i = 0; i < teeth * 4; i++)
        {
            float a = i * MathF.Tau / (teeth * 4), k = i % 4 < 2 ? 1 : .84f;
            var p = new SKPoint(x + MathF.Cos(a) * r * k, y + MathF.Sin(a) * r * k);
            pts.Add(p); pts.Add(p);
        }
        using var hole = Brush.Oval(x, y, r * .2f);
        var holes = Enumerable.Range(0, 5).Aggregate(hole, (h, i) => h.Op(Brush.Oval(x + MathF.Cos(i * MathF.Tau / 5) * r * .5f, y + MathF.Sin(i * MathF.Tau / 5) * r * .5f, r * .17f), SKPathOp.Union));
        b.Form(Brush.Soft(pts).Op(holes, SKPathOp.Difference), colour, [Brush.Band(Brush.Oval(x, y, r * .74f), colour == "#d8a24c" ? "#f0c878" : "#e0b090", r * .04f, .6f)]);
    }

    public Scene Shrine() => new("battle-shrine", Hour.Day,
        new("place", b =>
        {
            b.Wash(null, 0, 270, "#8fc4a4", "#cfe4b0", "#f8f2c8");
            b.Haze("#e4efc0", .6f, () => { for (int i = 0; i < 12; i++) { float x = -30 + i * 64; b.Form(Brush.Poly(x - 7, 280, x - 4, 0, x + 5, 0, x + 9, 280), "#7a6a58", line: .6f); Town.Bush(b, x + 20, 70 + i * 37 % 50, 58, 40, "#6fa05c", .5f); } });
            Town.Beams(b, 90, -60, 420, "#fffbe0", .5f, 10, 34, 54);
            b.Haze("#dcebb4", .3f, () => { foreach (float x in new[] { 14f, 118f, 520f, 640f }) { b.Form(Brush.Soft($"{x - 24},290 {x - 24},290 {x - 13},200 {x - 11},-10 {x - 11},-10 {x + 12},-10 {x + 12},-10 {x + 14},200 {x + 28},290 {x + 28},290"), "#7a5a48", [Brush.On(Brush.Oval(x - 10, 210, 12, 60), "#7fa850", .6f)]); Town.Bush(b, x - 10, 54, 74, 50, "#5f9650"); } });
            // The gate.
            foreach (float x in new[] { 214f, 426f }) b.Form(Brush.Poly(x - 13, 290, x - 10, 96, x + 10, 96, x + 13, 290), "#d9573f", [Brush.On(Brush.Rect(x - 20, 250, 40, 50), "#3a2c34")]);
            b.Form(Brush.Rect(196, 130, 248, 15), "#d9573f");
            b.Form(Brush.Soft("166,74 166,74 240,86 320,88 400,86 474,74 474,74 482,96 482,96 400,106 320,108 240,106 158,96 158,96"), "#d9573f", [Brush.On(Brush.Rect(150, 68, 340, 15), "#43333f")]);
            b.Form(Brush.Rect(302, 106, 36, 30, 3), "#43333f", [Brush.Band(Brush.Rect(306, 110, 28, 22, 2), Town.Gold, 1.6f)]);
            // A rope with paper, and lanterns.
            b.Line(Brush.Soft("222,150 270,170 320,176 370,170 418,150", false), "#e8cf98", 7);
            foreach (float x in new[] { 256f, 298f, 342f, 384f }) b.Form(Brush.Poly(x, 168, x + 9, 168, x + 9, 180, x + 15, 180, x + 15, 194, x + 6, 194, x + 6, 182, x, 182), "#fffaf0", cast: 1, line: .6f);
            Town.Lantern(b, 160, 110, 36, Town.Cream, "祭"); Town.Lantern(b, 480, 110, 36, Town.Cream, "祭");
        }),
        Watchers(48, "#e4ecbc", .16f),
        new("floor", b =>
        {
            b.Wash(Brush.Rect(-40, Edge, 720, 900), Edge, 1136, "#b4c488", "#93ac70");
            for (int i = 0; i < 420; i++) { float z = b.Any(8.6f, Far), x = b.Any(-4.4f, 4.4f); var p = G(x, z); float s = 1560 / z * .06f; b.Flat(Town.Leaf(p.X, p.Y, s, b.Any(-110, -70)), b.One("#8fb060", "#c0d488", "#7c9c54"), .7f); }
            int row = 0;
            for (float z = 7.72f; z < Far - .2f; z += .78f, row++)
                for (float x = -2.9f + row % 2 * .35f; x < 2.6f; x += .96f)
                {
                    float j = b.Any(-.04f, .04f);
                    var q = Brush.Soft([G(x + .07f, z + .08f + j), G(x + .5f, z + .03f), G(x + .9f, z + .08f), G(x + .93f, z + .4f), G(x + .88f + j, z + .7f), G(x + .48f, z + .75f), G(x + .08f, z + .7f), G(x + .03f, z + .4f)]);
                    b.Form(q, b.One("#d6d2b0", "#cfcdac", "#dbd6b6", "#cbcaa8"), [Brush.On(Brush.Oval(G(x + b.Any(0, 1), z + b.Any(0, .7f)).X, G(x, z + .1f).Y, 26, 9), "#9db870", .5f, 3)], 3, 2, .5f);
                }
            Mark(b, "#6f7f58", "#fffbe4", .5f);
            Calm(b, "#3f5a44", "#fffbe0");
            for (int i = 0; i < 26; i++) { float side = b.Dice.Next(2) * 2 - 1, z = b.Any(9, Far); var p = G(side * b.Any(2.7f, 3.5f), z); Town.Bush(b, p.X, p.Y, 2600 / z * .12f, 2600 / z * .08f, b.One("#86ad58", "#74a050"), .6f); }
            for (int i = 0; i < 16; i++) { var p = G(b.Any(-2.6f, 2.6f), b.Any(9, 17)); b.Flat(Town.Leaf(p.X, p.Y, 7, b.Any(0, 360)), b.One("#e8a24c", "#d9694c", "#f2cf70"), .8f); }
            b.Form(Brush.Rect(-40, Edge - 8, 720, 12), "#b9b294", depth: 1, cast: 6);
        }));

    static readonly Hour Festival = Hour.Night with { Over = ["#5f6ab0", "#a8a0cc"], Tint = "#dcd8f0" };
    public Scene Rooftop() => new("battle-rooftop", Festival,
        new("sky", b =>
        {
            Streets.Sky(b, Hour.Night, 300, 226, 122);
            b.Glow(320, 300, 480, 120, "#f0a878", .4f);
        }, false),
        new("place", b =>
        {
            for (int row = 0; row < 3; row++)
                b.Haze("#8a90c8", .5f - row * .2f, () =>
                {
                    for (float x = -50 - row * 20; x < 690;)
                    {
                        float w = b.Any(60, 110), h = b.Any(50, 120) - row * 12, y = 300 - h - (2 - row) * 26;
                        string c = b.One("#e8b898", "#d8c8a8", "#c8a8a0", "#b8c0a8");
                        b.Form(Brush.Rect(x, y, w, 320 - y), c, cast: 0);
                        b.Form(Brush.Poly(x - 7, y + 2, x + w * .5f, y - w * .34f, x + w + 7, y + 2), b.One("#b8604c", "#6f7f92", "#8a5a50"));
                        if (b.Dice.Next(3) == 0) b.Form(Brush.Rect(x + w * .68f, y - w * .36f, 11, w * .3f), "#9a6a58");
                        for (float i = 0; i < w - 22; i += 22) for (float k = 0; k < 2; k++) if (b.Dice.Next(3) > 0)
                        {
                            var p = Brush.Rect(x + 10 + i, y + 14 + k * 26, 11, 16, 2);
                            b.Form(p, "#7f98b0", depth: 0, cast: 0, line: .5f);
                            b.Shine(() => b.Wash(p, p.TightBounds.Top, p.TightBounds.Bottom, "#ffdf98", "#ffb858"));
                        }
                        x += w - 4;
                    }
                });
            Town.Bunting(b, new(-40, 96), new(350, 120), 30, 20, true); Town.Bunting(b, new(340, 120), new(690, 92), 30, 20, true);
        }),
        Watchers(46, "#a8a8d8", .1f),
        new("floor", b =>
        {
            // Flat tiles of the roof, a terrace of boards in the middle.
            b.Wash(Brush.Rect(-40, Edge, 720, 900), Edge, 1136, "#8f8aa0", "#7a7590");
            for (float z = 8.2f; z < Far; z += .36f)
                for (float x = -4.6f; x < 4.6f; x += .44f)
                {
                    if (MathF.Abs(x + .2f) < 2.5f) continue;
                    var q = Brush.Soft([G(x, z + .42f), G(x, z + .42f), G(x + .44f, z + .42f), G(x + .44f, z + .42f), G(x + .42f, z + .1f), G(x + .22f, z), G(x + .02f, z + .1f)]);
                    b.Form(q, b.One("#8f9ab0", "#8791a8", "#98a2b8"), depth: 3, cast: 3, line: .7f);
                }
            for (float z = 7.82f; z < Far - .1f; z += .48f)
                b.Form(Brush.Poly([G(-2.62f, z), G(2.62f, z), G(2.62f, z + .46f), G(-2.62f, z + .46f)]), b.One("#d8b494", "#d0aa8a", "#e0be9e"), Grain(b, -2.6f, 2.6f, z), 1.5f, 2, .6f);
            Mark(b, "#8f5a58", "#fff0d0", .42f);
            Calm(b, "#3a3a60", "#ffe8c0");
            foreach (int s in new[] { -1, 1 })
                for (float z = 9.2f; z < Far; z += 2.7f)
                {
                    var p = G(s * 2.66f, z); float k = 1560 / z;
                    b.Form(Brush.Rect(p.X - .04f * k, p.Y - .62f * k, .08f * k, .64f * k, 2), "#7a5048");
                    Town.Lantern(b, p.X, p.Y - .6f * k, .3f * k, b.One("#e2553f", Town.Cream));
                    b.Shine(() => b.Glow(p.X - s * 20, p.Y, k * .9f, k * .5f, "#ffa850", .5f));
                }
            b.Shine(() => { b.Glow(320, 560, 360, 270, "#ffc890", .34f); b.Glow(320, 225, 420, 80, "#ffb878", .26f); });
            Bulbs(b, Edge - 8, "#5a4058");
        }));

    public Scene Theatre() => new("battle-theatre", new("evening", ["#000000", "#000000"], ["#d8b0a8", "#ffe8d0"], "#f0c090", "#ffffff", "#ffffff", .9f),
        new("place", b =>
        {
            b.Wash(null, 0, 280, "#3f1f34", "#7a3444", "#a85448");
            // Two balconies, seen from the stage.
            foreach (var (y, h) in new[] { (118f, 30f), (196f, 36f) })
            {
                b.Haze("#8a3c48", .35f, () => crowd.Row(b, -30, 690, y + 50, 104, 36, (int)y));
                b.Form(Brush.Soft($"-50,{y - 8} -50,{y - 8} 150,{y + 8} 320,{y + 12} 490,{y + 8} 690,{y - 8} 690,{y - 8} 690,{y + h - 8} 690,{y + h - 8} 490,{y + h + 8} 320,{y + h + 12} 150,{y + h + 8} -50,{y + h - 8} -50,{y + h - 8}"), "#f0d09c", [Brush.On(Brush.Soft($"-50,{y - 6} 150,{y + 10} 320,{y + 14} 490,{y + 10} 690,{y - 6} 690,{y + 2} 490,{y + 16} 320,{y + 20} 150,{y + 16} -50,{y + 2}"), Town.Cherry)]);
                for (float x = -20; x < 680; x += 44) { float yy = y + h * .62f - MathF.Pow((x - 320) / 320, 2) * 16 + 10; var at = x; b.Form(Brush.Oval(x, yy, 6), "#fff0b8", depth: 1, cast: 1, line: .6f); b.Shine(() => { b.Glow(at, yy, 30, 30, "#ffb858", .7f); b.Flat(Brush.Oval(at, yy, 6), "#fff6d8"); }); }
            }
            Town.Beams(b, 40, 60, 900, "#fff0c0", .34f, 20, 42); Town.Beams(b, 600, 60, 900, "#fff0c0", .34f, -20, -42);
        }),
        Watchers(42, "#a85448", .2f),
        new("floor", b =>
        {
            b.Wash(Brush.Rect(-40, Edge, 720, 900), Edge, 1136, "#d89a68", "#b8744c");
            for (float x = -4.6f; x < 4.6f; x += .46f)
            {
                float z = 8.4f + b.Any(0, 2);
                for (float a = 7.9f; a < Far; a = z, z += b.Any(2.4f, 4))
                    if (MathF.Min(z, Far) > a) b.Form(Brush.Poly([G(x, a), G(x + .46f, a), G(x + .46f, MathF.Min(z, Far)), G(x, MathF.Min(z, Far))]), b.One("#e2a878", "#da9e6e", "#e8b284", "#d69868"), depth: 1.2f, cast: 0, line: .5f);
            }
            Mark(b, "#9c4a3c", "#fff0cc", .5f);
            Calm(b, "#5a2038", "#fff0c8");
            foreach (float x in new[] { 190f, 450f }) b.Shine(() => b.Glow(x, 560, 260, 200, "#ffe0a0", .4f));
            Bulbs(b, Edge - 8, "#6a2038");
        }),
        new("drapes", b => { Rooms.Curtain(b, -40, 26, 70, 1140, 3, "#a82a48"); Rooms.Curtain(b, 614, 680, 70, 1140, 3, "#a82a48"); }));

    public IEnumerable<Scene> All => [Street(), Harbour(), Workshop(), Shrine(), Rooftop(), Theatre()];
}
