using Quillfen.Engine.Skeletons;
using Quillfen.Packing.Characters;
using Quillfen.Packing.Drawing;
using SkiaSharp;

namespace Quillfen.Packing.Places;

/// Who stands on a banner: id, expression, place of the middle of the head, width of the head in pixels.
public sealed record Player(string Id, string Look = "neutral", float X = 0, float Y = 0, float Head = 90, bool Town = false, bool Mirror = false);

/// A banner in a few words. Place is cut out around (X, Y), which comes to the middle; Plate is the colour under the title.
public sealed record Banner(string Id, string Form, string Place, float X, float Y, float Zoom, Player[] Players, string Kicker, string Title, string Until, string Plate = "#14686a", bool Rays = false);

public sealed class Banners(Kit kit, IReadOnlyList<Scene> scenes)
{
    public static readonly Dictionary<string, (int W, int H)> Sizes = new() { ["home"] = (320, 104), ["chapter"] = (476, 164), ["event"] = (592, 152), ["poster"] = (544, 366) };
    readonly Dictionary<string, SKImage> places = [];

    public SKImage Place(string name)
    {
        if (places.TryGetValue(name, out var i)) return i;
        var s = scenes.First(s => s.Name == name);
        // Without watchers and strings of flags: only what lies behind.
        return places[name] = (s with { Layers = [.. s.Layers.Where(l => !l.Front && l.Name != "crowd")] }).Whole();
    }

    static void Fit(SKCanvas c, string text, float x, float y, float size, float room, string colour, string? edge = null, float thick = 0, bool heavy = true)
    {
        using var p = Brush.Word(text, 0, 0, size, heavy ? "Black" : "ExtraBold", false);
        float k = MathF.Min(1, room / p.TightBounds.Width);
        c.Save(); c.Translate(x, y); c.Scale(k, 1);
        using var paint = new SKPaint { IsAntialias = true };
        if (edge != null)
        {
            (paint.IsStroke, paint.StrokeWidth, paint.StrokeJoin, paint.Color) = (true, thick * 2, SKStrokeJoin.Round, SKColor.Parse(edge));
            c.DrawPath(p, paint);
            c.Translate(0, thick * .7f); c.DrawPath(p, paint); c.Translate(0, -thick * .7f);
            paint.IsStroke = false;
        }
        paint.Color = SKColor.Parse(colour);
        c.DrawPath(p, paint);
        c.Restore();
    }

    static float Wide(string text, float size) { using var p = Brush.Word(text, 0, 0, size, "ExtraBold", false); return p.TightBounds.Right; }

    static void Clock(Brush b, float x, float y, float r, string colour) { b.Line(Brush.Oval(x, y, r), colour, r * .3f, 1, false); b.Line(Brush.Poly(x, y - r * .5f, x, y), colour, r * .28f, 1, false); b.Line(Brush.Poly(x, y, x + r * .4f, y + r * .14f), colour, r * .28f, 1, false); }

    void Put(SKCanvas c, int w, int h, Player p)
    {
        var r = kit.Recipe(p.Id);
        if (p.Town) r = r.InTown;
        float k = 1;
        using var raw = Images.Draw(w * 2, h * 2, big =>
        {
            big.Scale(2);
            big.Translate(p.X, p.Y);
            if (r.Companion != "") { k = p.Head / 300; big.Scale(k); big.Translate(0, 150); new Creature(kit, r).Draw(big, p.Look); return; }
            var f = new Figure(kit, r, p.Look);
            k = p.Head / (300 * f.HeadSize);
            big.Scale(p.Mirror ? -k : k, k);
            big.Translate(-f.HeadAt.X, -f.HeadAt.Y + 135 * f.HeadSize);
            f.Draw(big);
        });
        using var lit = StageLight.Finish(raw, r.Element, k * 2);
        using var lift = new SKPaint { ImageFilter = SKImageFilter.CreateDropShadow(2, 4, 6, 6, new SKColor(40, 10, 30, 110)) };
        c.DrawImage(lit, SKRect.Create(w, h), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear), lift);
    }

    public SKImage Draw(Banner f) => Images.Draw(Sizes[f.Form].W, Sizes[f.Form].H, c =>
    {
        var (W, H) = Sizes[f.Form];
        var b = new Brush(c) { Ink = 1.6f };
        var place = Place(f.Place);
        c.Save(); c.Translate(f.Form == "poster" ? W / 2f : W * .7f, H / 2f); c.Scale(f.Zoom); c.Translate(-f.X, -f.Y);
        c.DrawImage(place, 0, 0, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        c.Restore();
        if (f.Rays) for (int i = 0; i < 14; i++) { float a = i * MathF.Tau / 14; b.Flat(Brush.Poly(W * .55f, H * .6f, W * .55f + MathF.Cos(a) * 700, H * .6f + MathF.Sin(a) * 700, W * .55f + MathF.Cos(a + .22f) * 700, H * .6f + MathF.Sin(a + .22f) * 700), "#fff6d0", .3f); }
        b.Wash(null, 0, H, "#00ffffff", f.Form == "poster" ? "#00ffffff" : "#33301028");
        bool low = f.Form == "poster";
        if (!low)
        {
            // The plate leans like a half-drawn curtain; the players stand before its edge.
            float e = W * (f.Form == "home" ? .60f : .56f), s = H * .26f;
            b.Flat(Brush.Poly(0, 0, e + s + 9, 0, e - s + 9, H, 0, H), "#f2b544");
            var plate = Brush.Poly(0, 0, e + s, 0, e - s, H, 0, H);
            string deep = "#" + Palette.Shade(SKColor.Parse(f.Plate)).ToString()[^6..];
            b.Wash(plate, 0, 0, e, H, SKBlendMode.SrcOver, f.Plate, deep);
            b.Inside(plate, () => { for (float x = -H; x < e + 40; x += 26) b.Flat(Brush.Poly(x, H, x + 9, H, x + 9 + H * .52f, 0, x + H * .52f, 0), "#ffffff", .05f); });
        }
        foreach (var p in f.Players) Put(c, W, H, p);
        float k = f.Form switch { "home" => 1, "chapter" => 1.34f, _ => 1.3f };
        string[] lines = f.Title.Split('\n');
        if (low)
        {
            // A poster has its title on the picture, as on a playbill.
            float y = H - 22 - (lines.Length - 1) * 52;
            b.Wash(Brush.Rect(0, H - 150, W, 150), H - 150, H, "#00401020", "#b0401020");
            Fit(c, f.Kicker, 26, y - 54, 20, W - 60, "#ffe9a8", "#4a1c34", 3);
            for (int i = 0; i < lines.Length; i++) Fit(c, lines[i], 24, y + i * 52, 48, W - 50, "#fffaf0", "#4a1c34", 6);
            return;
        }
        float room = W * (f.Form == "home" ? .60f : .54f) - 12 * k, size = (lines.Length > 1 ? 22 : 25) * k, top = f.Form == "event" ? 8 : 4;
        Fit(c, f.Kicker, 13 * k, 21 * k + top * .3f, 14.5f * k, room, "#ffe9a8", heavy: false);
        for (int i = 0; i < lines.Length; i++) Fit(c, lines[i], 12 * k, (lines.Length > 1 ? 45 : 54) * k + i * 26 * k, size, room - i * 14 * k, "#fffaf0", "#00000000", 0);
        if (f.Until == "") return;
        float ty = H - 31 * k + 4, w = Wide(f.Until, 14 * k) + 34 * k;
        b.Flat(Brush.Rect(11 * k, ty, w, 22 * k, 7 * k), "#fff6e4");
        Clock(b, 23 * k, ty + 11 * k, 6 * k, "#99193a");
        Fit(c, f.Until, 33 * k, ty + 16 * k, 14 * k, w, "#17383b", heavy: false);
    });
}

/// Small landscapes of the places on the map, 288 x 176.
public static class Regions
{
    public static readonly (string Id, string Name, Action<Brush> Draw)[] All =
    [
        ("bell-hill", "鐘の丘", b => { Ground(b, "#a9c878", "#c4d88c"); b.At(152, 132, 1.75f, () => { b.Ink = 1; foreach (float x in new[] { -20f, 15f }) b.Form(Brush.Rect(x, -40, 5, 44), "#8a5a44"); b.Form(Brush.Soft("-34,-38 -34,-38 0,-60 0,-60 34,-38 34,-38"), "#6f7f92"); b.Form(Brush.Soft("-10,-10 -10,-10 -8,-30 0,-37 8,-30 10,-10 10,-10"), Town.Gold); }); Town.Bush(b, 42, 138, 40, 24, "#7fae5c"); Town.Bush(b, 262, 142, 46, 26, "#8fb864"); }),
        ("quarry", "石切り山", b => { Ground(b, "#d8b890", "#e4c8a4"); foreach (var (x, s) in new[] { (60f, 1.5f), (236f, 1.7f), (150f, 2.1f) }) b.At(x, 126, s, () => { b.Ink = 1; b.Form(Brush.Soft("-46,0 -46,0 -20,-38 -6,-58 -6,-58 6,-60 6,-60 22,-40 50,0 50,0"), "#b8a08c", [Brush.On(Brush.Soft("-30,-28 -10,-36 -4,-30 6,-38 14,-30 30,-32 6,-80 -10,-74"), "#fff8ec")]); }); for (int i = 0; i < 4; i++) b.Form(Brush.Rect(64 + i * 22, 152 - i * 17, 176 - i * 44, 18, 1), i % 2 == 0 ? "#e0d0b8" : "#d4c2aa"); b.At(252, 160, .8f, () => Rooms.Crate(b, 0, 0, 44, 36)); }),
        ("tea-field", "茶畑", b => { Ground(b, "#a8c870", "#bcd884"); b.Haze("#dfe8c0", .3f, () => b.At(222, 92, 1.3f, () => { b.Form(Brush.Rect(-14, -20, 28, 22), Town.Cream); b.Form(Brush.Soft("-20,-18 -20,-18 0,-38 0,-38 20,-18 20,-18"), "#c4694e"); })); for (int r = 0; r < 6; r++) { float y = 96 + r * 16, k = 1 + r * .2f; b.Form(Brush.Soft([new(-30, y + 8), new(60, y - 3 * k), new(150, y - 7 * k), new(240, y - 1 * k), new(320, y + 6), new(320, y + 16 * k), new(150, y + 5 * k), new(-30, y + 18 * k)]), r % 2 == 0 ? "#7aa850" : "#8ab85c", Enumerable.Range(0, 26).Select(i => Brush.On(Town.Leaf(i * 12 - 10, y + b.Any(-6, 8), 4, b.Any(0, 360)), "#b8d880", .7f))); } }),
        ("shrine", "森の社", b => Crop(b, new Stages(null!).Shrine().Layers[0], 320, 150, .72f)),
        ("main-street", "大通り", b => Crop(b, Streets.Home(Hour.Day).Layers[0], 320, 380, .56f, Streets.Home(Hour.Day).Layers[1])),
        ("hot-spring", "湯けむり谷", b => { Ground(b, "#c8c08c", "#dcd09c"); b.At(214, 108, 1.9f, () => { b.Ink = .9f; b.Form(Brush.Rect(-26, -22, 52, 26), "#f0d0a4", Enumerable.Range(0, 3).Select(i => Brush.On(Brush.Rect(-20 + i * 15, -15, 9, 12), "#7a4e48"))); b.Form(Brush.Soft("-34,-20 -34,-20 -14,-40 14,-40 34,-20 34,-20"), "#6f7f92"); b.Form(Brush.Rect(-12, -10, 24, 12, 1), "#3f5f8c"); b.Flat(Brush.Word("湯", 0, -1, 10), Town.Cream); }); b.Form(Brush.Soft("16,136 60,116 150,114 206,132 196,160 120,172 44,164"), "#9ad8d8", [Brush.On(Brush.Soft("30,138 70,124 140,122 120,134 60,142"), "#e0f8f4", .7f)]); foreach (var (x, y) in new[] { (14f, 140f), (34f, 162f), (70f, 172f), (122f, 174f), (176f, 168f), (206f, 148f), (200f, 126f), (30f, 122f) }) b.Form(Brush.Oval(x, y, 15, 10), b.One("#b8aca0", "#a89c94")); foreach (float x in new[] { 70f, 108f, 146f }) b.Line(Brush.Soft([new(x, 116), new(x - 12, 92), new(x + 10, 66), new(x - 5, 38)], false), "#ffffff", 13, .75f); }),
        ("old-theatre", "古い劇場", b => { b.Wash(null, 0, 176, "#7a6aa4", "#d89a98", "#f0c8a0"); b.Haze("#e0b0a4", .4f, () => { foreach (float x in new[] { 30f, 254f }) Town.Bush(b, x, 120, 56, 40, "#7a8a5c"); }); b.Form(Brush.Soft("-20,180 -20,180 -20,140 150,126 310,140 310,180 310,180"), "#b89478"); b.At(144, 146, 2.15f, () => { b.Ink = .9f; b.Form(Brush.Rect(-34, -38, 68, 40), "#e8c498", [.. Enumerable.Range(0, 4).Select(i => Brush.On(Brush.Rect(-29 + i * 16, -28, 8, 30), Town.Cream)), Brush.On(Brush.Rect(-7, -20, 14, 22), "#5a2c40")]); b.Form(Brush.Soft("-41,-36 -41,-36 -28,-52 0,-64 28,-52 41,-36 41,-36"), "#a8343f"); b.Form(Brush.Oval(0, -46, 7), Town.Cream); foreach (var (x, y, q) in new[] { (-21f, -20f, 24f), (11f, -20f, -18f) }) b.At(x, y, 1, () => b.Form(Brush.Rect(-7, -1.6f, 14, 3.2f, 1), "#a8784f", depth: 0, cast: 1, line: .6f), q); }); foreach (float x in new[] { 40f, 250f }) b.At(x, 172, .5f, () => { b.Ink = 2.4f; Town.Lamp(b, 0, 0, 46); }); }),
        ("harbour", "港", b => Crop(b, new Stages(null!).Harbour().Layers[0], 340, 184, .86f)),
        ("lighthouse", "灯台岬", b => { b.Wash(null, 0, 110, "#7cc4dc", "#c8e8e4", "#fdf0d4"); Town.Cloud(b, 62, 62, 46); Town.Cloud(b, 240, 44, 34); b.Wash(Brush.Rect(-10, 100, 310, 90), 100, 176, "#6fb8c4", "#3f8ea4"); for (int i = 0; i < 22; i++) b.Flat(Brush.Oval(b.Any(0, 288), b.Any(106, 174), b.Any(6, 18), 1.1f), "#f2fff6", .6f); Stages.Boat(b, 62, 132, .5f, "#d9604c"); b.Form(Brush.Soft("130,180 130,180 146,140 186,124 240,120 300,130 300,130 300,180 300,180"), "#a9bc78", [Brush.On(Brush.Soft("120,184 150,158 200,160 250,152 310,158 310,190"), "#b89a80")]); b.At(214, 126, 1.55f, () => { b.Ink = 1; b.Form(Brush.Poly(-12, 0, -7, -58, 7, -58, 12, 0), Town.Cream, [Brush.On(Brush.Rect(-20, -22, 40, 11), Town.Cherry), Brush.On(Brush.Rect(-20, -46, 40, 11), Town.Cherry)]); b.Glow(0, -66, 30, 30, "#fff0a0", .9f); b.Form(Brush.Rect(-6, -71, 12, 14, 1), "#ffe9a8"); b.Form(Brush.Soft("-10,-69 -10,-69 0,-82 0,-82 10,-69 10,-69"), Town.Cherry); }); }),
    ];

    static void Ground(Brush b, string near, string far)
    {
        b.Wash(null, 0, 120, "#7cc4dc", "#bfe4e4", "#fdf0d4");
        b.Glow(50, 20, 130, 130, "#fff6d0", .7f);
        Town.Cloud(b, 70, 56, 40); Town.Cloud(b, 226, 40, 52);
        b.Haze("#f4ead0", .4f, () => b.Form(Brush.Soft("-20,180 -20,180 -20,100 60,82 150,98 230,78 310,96 310,180 310,180"), far, line: .6f));
        b.Form(Brush.Soft("-20,190 -20,190 -20,128 80,116 180,124 310,112 310,190 310,190"), near);
    }
    static void Crop(Brush b, Layer layer, float x, float y, float zoom, Layer? more = null) => b.At(144, 88, zoom, () => { b.C.Translate(-x, -y); b.Ink *= 1.2f; layer.Draw(b); more?.Draw(b); });

    public static SKImage Picture(Action<Brush> draw) => Images.Draw(288, 176, c => draw(new Brush(c, seed: 3) { Ink = 1.4f }));
}

/// What a performance earned: rosettes from best to plain, and bulbs for single goals.
public static class Scores
{
    public static readonly (string Id, string Word, string Colour, string Deep)[] All = [("score-s", "極", "#f2b544", "#d8405c"), ("score-a", "秀", "#d8405c", "#a8283f"), ("score-b", "優", "#2f9a90", "#14686a"), ("score-c", "良", "#4a8fd0", "#2c5f9c"), ("score-d", "可", "#a89484", "#7a665c"), ("first", "初", "#ee8a4c", "#c4602c"), ("complete", "全", "#8560bc", "#5a3c8c")];

    public static SKImage Draw(string word, string colour, string deep, int size = 128)
    {
        using var big = Images.Draw(384, 384, c =>
        {
            c.Scale(3);
            var b = new Brush(c) { Ink = 2.6f };
            foreach (int s in new[] { -1, 1 }) b.Form(Brush.Soft([new(64 + s * 8, 76), new(64 + s * 8, 76), new(64 + s * 34, 70), new(64 + s * 34, 70), new(64 + s * 46, 118), new(64 + s * 46, 118), new(64 + s * 31, 112), new(64 + s * 31, 112), new(64 + s * 22, 125), new(64 + s * 22, 125)]), deep);
            int n = word == "極" ? 16 : 13;
            b.Form(Brush.Soft([.. Enumerable.Range(0, n * 2).SelectMany(i => { float r = i % 2 == 0 ? 55 : 47, a = i * MathF.PI / n; var p = new SKPoint(64 + MathF.Cos(a) * r, 54 + MathF.Sin(a) * r); return i % 2 == 0 ? new[] { p } : [p, p]; })]), colour);
            b.Form(Brush.Oval(64, 54, 41), deep, depth: 2);
            if (word == "極") for (int i = 0; i < 16; i++) b.Form(Brush.Oval(64 + MathF.Cos(i * MathF.Tau / 16) * 37.5f, 54 + MathF.Sin(i * MathF.Tau / 16) * 37.5f, 2.6f), "#fff0b8", depth: 0, cast: 0, line: .4f);
            b.Form(Brush.Oval(64, 54, 34), "#fff6e2", depth: 3, cast: 2);
            var g = Brush.Word(word, 64, 73, 52);
            b.Line(g, "#ffffff", 4, 1, false);
            b.Wash(g, 30, 78, colour, deep);
            using var e = Pen.Ink(g, 1.6f, new(-.6f, -.8f)); b.Flat(e, "#4a1c34");
        });
        return Images.Shrink(big, size, size);
    }

    /// A bulb that is off, on, or on for the first time.
    public static SKImage Bulb(int state, int size = 64)
    {
        using var big = Images.Draw(384, 384, c =>
        {
            c.Scale(6);
            var b = new Brush(c) { Ink = 1.7f };
            if (state > 0) b.Glow(32, 28, 31, 31, state > 1 ? "#ff9ab0" : "#ffd25a", .95f, SKBlendMode.SrcOver);
            b.Form(Brush.Soft("32,8 46,14 50,27 44,39 39,47 39,47 25,47 25,47 20,39 14,27 18,14"), state switch { 0 => "#b8c4c0", 1 => "#ffdf7a", _ => "#ffb0c0" }, [Brush.On(Brush.Oval(26, 22, 5, 8), "#ffffff", .85f), Brush.On(Brush.Soft("28,46 27,32 32,36 37,32 36,46 35,46 35,36 32,39 29,36 30,46"), state > 0 ? "#d8602c" : "#7a8a88", .9f)]);
            b.Form(Brush.Rect(24, 46, 16, 11, 3), "#c98a4c", [Brush.On(Brush.Rect(22, 50, 20, 1.6f), "#5a3038", .5f)]);
        });
        return Images.Shrink(big, size, size);
    }
}
