using Quillfen.Engine.Skeletons;
using Quillfen.Packing.Characters;
using Quillfen.Packing.Drawing;
using SkiaSharp;

namespace Quillfen.Packing.Places;

/// Rooms and quiet places. Furniture is drawn in centimetres, its foot at the origin, and stands where the camera puts it.
public static class Rooms
{
    /// Velvet in folds between x0 and x1, a golden hem below.
    public static void Curtain(Brush b, float x0, float x1, float y0, float y1, int folds, string colour, bool hem = true)
    {
        float w = (x1 - x0) / folds;
        for (int i = 0; i < folds; i++)
        {
            float x = x0 + i * w;
            var p = Brush.Soft([new(x, y0), new(x, y0), new(x + w, y0), new(x + w, y0), new(x + w, y1 - 6), new(x + w, y1 - 6), new(x + w / 2, y1 + 7), new(x, y1 - 6), new(x, y1 - 6)]);
            b.Form(p, colour, [Brush.On(Brush.Rect(x + w * .12f, y0, w * .2f, y1 - y0 + 20), "#ffffff", .16f, w * .08f), Brush.On(Brush.Rect(x + w * .68f, y0, w * .4f, y1 - y0 + 20), "#1a0820", .30f, w * .1f), .. hem ? new[] { Brush.On(Brush.Rect(x, y1 - 26, w, 9), Town.Gold), Brush.On(Brush.Rect(x, y1 - 12, w, 20), Town.Gold, .85f) } : []], 0, i == 0 ? 6 : 0, .8f);
        }
    }

    /// A curtain gathered to one side by a cord.
    public static void Drape(Brush b, float x, float side, float y0, float y1, float wide, float slim, string colour)
    {
        // side: 1 hangs at the left edge, -1 at the right one.
        float tie = y0 + (y1 - y0) * .62f;
        for (int i = 4; i >= 0; i--)
        {
            float a = wide * (i + 1) / 5, s = slim * (i + 1) / 5, c = slim * 1.35f * (i + 1) / 5;
            var p = Brush.Soft([new(x, y0), new(x, y0), new(x + side * a, y0), new(x + side * a, y0), new(x + side * (a * .9f + s * .1f), y0 + (tie - y0) * .4f), new(x + side * s, tie), new(x + side * s * 1.02f, tie + 12), new(x + side * c, y1), new(x + side * c, y1), new(x, y1), new(x, y1)]);
            b.Form(p, colour, [Brush.On(Brush.Rect(MathF.Min(x, x + side * c), y1 - 22, c + 20, 10), Town.Gold)], 9, 4, .8f);
        }
        b.Form(Brush.Soft([new(x - side * 4, tie - 13), new(x - side * 4, tie - 13), new(x + side * slim * 1.08f, tie - 5), new(x + side * slim * 1.1f, tie + 8), new(x - side * 4, tie + 10), new(x - side * 4, tie + 10)]), Town.Gold);
        b.Form(Brush.Oval(x + side * slim, tie + 16, 9, 11), Town.Gold);
        b.Form(Brush.Soft([new(x + side * slim - 7, tie + 24), new(x + side * slim - 7, tie + 24), new(x + side * slim + 7, tie + 24), new(x + side * slim + 7, tie + 24), new(x + side * slim + 11, tie + 58), new(x + side * slim + 11, tie + 58), new(x + side * slim - 11, tie + 58), new(x + side * slim - 11, tie + 58)]), "#ffcf6a");
    }

    static void Put(Brush b, Camera cam, float x, float z, Action draw)
    {
        var p = cam.At(new(x, 0, z));
        float s = cam.F / z / 100, ink = b.Ink;
        b.Ink = 1.5f / s;
        b.At(p.X, p.Y, s, draw);
        b.Ink = ink;
    }
    static SKPath R(float x, float y, float w, float h, float r = 2) => Brush.Rect(x, y, w, h, r);
    static void Shadow(Brush b, float w) => b.Flat(Brush.Oval(0, 2, w, w * .13f), "#5a2c3c", .28f, 5);

    // ---- furniture
    static void Plant(Brush b, float s = 1, string pot = "#c4694e") { Shadow(b, 26 * s); for (int i = 0; i < 9; i++) { float a = -1.25f + i * .31f, l = (70 + i * 37 % 30) * s; var q = Brush.Data("M0,0 C-12,-30 -10,-70 0,-100 C10,-70 12,-30 0,0 Z"); q.Transform(SKMatrix.CreateScale(l / 62, l / 100).PostConcat(SKMatrix.CreateRotation(a)).PostConcat(SKMatrix.CreateTranslation(0, -40 * s))); b.Form(q, i % 2 == 0 ? "#6f9f5c" : "#5a8a54", [Brush.Band(Brush.Poly(0, -40 * s, MathF.Sin(a) * l * .8f, -40 * s - MathF.Cos(a) * l * .8f), "#8fbc74", 1.4f, .7f)]); } b.Form(Brush.Soft($"{-22 * s},{-46 * s} {-22 * s},{-46 * s} {22 * s},{-46 * s} {22 * s},{-46 * s} {16 * s},0 {16 * s},0 {-16 * s},0 {-16 * s},0"), pot); b.Form(R(-25 * s, -50 * s, 50 * s, 11 * s), pot); }

    static void Sofa(Brush b, string c, float w = 170)
    {
        Shadow(b, w * .55f);
        foreach (float x in new[] { -w * .42f, w * .36f }) b.Form(R(x, -12, 10, 12), Town.Timber);
        b.Form(R(-w / 2 + 8, -88, w - 16, 60, 22), c, [Brush.Band(Brush.Poly(0, -88, 0, -40), c, 1, .8f), Brush.On(R(-w / 2 + 14, -84, w - 28, 10, 5), "#ffffff", .2f, 3)]);
        b.Form(R(-w / 2 + 12, -46, w / 2 - 13, 26, 9), c); b.Form(R(1, -46, w / 2 - 13, 26, 9), c);
        foreach (float x in new[] { -w / 2 - 4, w / 2 - 20 }) b.Form(R(x, -62, 24, 52, 11), c);
        b.Form(Brush.Soft($"{w * .16f},-80 {w * .16f},-80 {w * .38f},-74 {w * .38f},-74 {w * .34f},-40 {w * .34f},-40 {w * .12f},-46 {w * .12f},-46"), Town.Gold, [Brush.Band(Brush.Oval(w * .25f, -60, 9), Town.Cream, 2)]);
    }

    static void Desk(Brush b, float w = 150, string c = "#a8694a")
    {
        Shadow(b, w * .55f);
        b.Form(R(-w / 2, -70, w, 66, 3), c, [Brush.On(R(-w / 2, -70, w, 10), "#5a2c30", .25f)]);
        foreach (float x in new[] { -w / 2 + 6, w / 2 - 46 }) for (int i = 0; i < 3; i++) { b.Form(R(x, -60 + i * 19, 40, 16, 2), c, line: .7f); b.Form(Brush.Oval(x + 20, -52 + i * 19, 2.6f), Town.Gold, cast: 1, line: .6f); }
        b.Form(Brush.Poly(-w / 2 - 5, -70, w / 2 + 5, -70, w / 2 - 3, -90, -w / 2 + 3, -90), "#c48660");
        b.Form(R(-w / 2 - 5, -72, w + 10, 6, 2), "#b87850");
    }

    static void Books(Brush b, float x, float y, float w)
    {
        for (float i = 0; i < w - 4;) { float t = b.Any(4, 8), h = b.Any(17, 27); b.Form(R(x + i, y - h, t, h, 1), b.One("#c9604f", "#4f7f8a", "#e0a048", "#7f9a5c", "#8a6a9c", "#f0dcb8", "#3f5f7c"), [Brush.On(R(x + i, y - h * .7f, t, 3), Town.Gold, .8f)], 1, 1, .6f); i += t + .4f; if (b.Dice.Next(7) == 0) i += 7; }
    }

    static void Shelf(Brush b, float w, float h, int rows, string c = "#9c6448", Action<int, float, float>? extra = null)
    {
        b.Form(R(-w / 2, -h, w, h, 2), c);
        float step = (h - 8) / rows;
        for (int i = 0; i < rows; i++)
        {
            float y = -h + 5 + i * step;
            b.Form(R(-w / 2 + 5, y, w - 10, step - 5, 1), "#6a4040", depth: 1, cast: 0, line: .6f);
            float floor = y + step - 5;
            if (extra != null && i % 2 == 0) extra(i, -w / 2 + 8, floor); else Books(b, -w / 2 + 8, floor, w - 18);
        }
    }

    static void Cup(Brush b, float x, float y, string c, float s = 1) { b.Line(Brush.Oval(x + 7 * s, y - 5 * s, 3.4f * s, 3.4f * s), c, 2 * s, brush: false); b.Form(Brush.Soft([new(x - 7 * s, y - 11 * s), new(x - 7 * s, y - 11 * s), new(x + 7 * s, y - 11 * s), new(x + 7 * s, y - 11 * s), new(x + 4.5f * s, y), new(x + 4.5f * s, y), new(x - 4.5f * s, y), new(x - 4.5f * s, y)]), c, depth: 2, cast: 1, line: .7f); }
    static void Jar(Brush b, float x, float y, string c, float s = 1) { b.Form(R(x - 8 * s, y - 20 * s, 16 * s, 20 * s, 4 * s), "#e8f0e4", [Brush.On(R(x - 8 * s, y - 13 * s, 16 * s, 14 * s), c)], 2, 1, .7f); b.Form(R(x - 7 * s, y - 25 * s, 14 * s, 6 * s, 2), "#a8694a", depth: 1, cast: 1, line: .7f); }

    static void Trophy(Brush b, float x, float y, float s = 1)
    {
        b.Line(Brush.Oval(x, y - 20 * s, 12 * s, 7 * s), "#d89a34", 2.4f * s, brush: false);
        b.Form(Brush.Soft([new(x - 8 * s, y - 30 * s), new(x - 8 * s, y - 30 * s), new(x + 8 * s, y - 30 * s), new(x + 8 * s, y - 30 * s), new(x + 6 * s, y - 16 * s), new(x, y - 11 * s), new(x - 6 * s, y - 16 * s)]), Town.Gold, depth: 2, cast: 1, line: .7f);
        b.Form(R(x - 1.5f * s, y - 12 * s, 3 * s, 7 * s, 1), Town.Gold, depth: 1, cast: 0, line: .5f); b.Form(R(x - 7 * s, y - 6 * s, 14 * s, 6 * s, 1), Town.Timber, depth: 1, cast: 1, line: .6f);
    }

    static void Frame(Brush b, float x, float y, float w, float h, string paper, string wood = "#a8694a", string? word = null, string ink = "#7a3040")
    {
        b.Form(R(x, y, w, h, 2), wood);
        b.Form(R(x + 4, y + 4, w - 8, h - 8, 1), paper, [Brush.On(Brush.Oval(x + w * .5f, y + h * .42f, w * .24f), Town.Gold, .8f), Brush.On(Brush.Poly(x, y + h, x + w * .4f, y + h * .5f, x + w, y + h), ink, .55f)], 1, 0, .6f);
        if (word != null) { b.Flat(R(x + 4, y + h - 8 - w * .26f, w - 8, w * .26f, 0), Town.Cream); b.Flat(Brush.Word(word, x + w / 2, y + h - 8 - w * .05f, w * .2f), ink); }
    }

    /// A window in the back wall with what lies behind it.
    static void View(Brush b, float x, float y, float w, float h, Hour hour, string wood = Town.Cream, bool curtains = true, string cloth = "#f0b8a0")
    {
        b.Form(R(x - 7, y - 7, w + 14, h + 14, 3), wood);
        var glass = R(x, y, w, h, 1);
        b.Wash(glass, y, y + h, hour.Sky);
        b.Inside(glass, () =>
        {
            if (hour.Lit < 1) Town.Cloud(b, x + w * .7f, y + h * .34f, w * .2f, hour.Cloud, hour.Under);
            for (float i = x - 10; i < x + w; i += w * .24f) { float t = y + h * b.Any(.45f, .62f); b.Form(R(i, t, w * .22f, h, 0), b.One("#f3c49a", "#eab2a0", "#f6dfae", "#c4d0bc"), cast: 0, line: .6f); b.Form(Brush.Poly(i - 4, t + 1, i + w * .11f, t - h * .12f, i + w * .22f + 4, t + 1), b.One("#c4694e", "#6f7f92", "#2f8a84"), cast: 0, line: .6f); for (int k = 0; k < 2; k++) b.Flat(R(i + 6 + k * w * .1f, t + 9, w * .05f, h * .09f, 1), hour.Lit > 0 ? "#ffd98a" : "#a9d3d6"); }
            b.Wash(glass, y, y + h, "#44fffaf0", "#22fff0d8");
            b.Flat(Brush.Poly(x + w * .1f, y + h, x + w * .42f, y, x + w * .56f, y, x + w * .24f, y + h), "#ffffff", .22f);
        });
        b.Edge(glass, wood);
        for (int i = 1; i < 3; i++) b.Form(R(x + w * i / 3 - 2, y, 4, h, 0), wood, depth: 1, cast: 1, line: .6f);
        b.Form(R(x, y + h * .32f, w, 4, 0), wood, depth: 1, cast: 1, line: .6f);
        b.Form(R(x - 12, y + h + 5, w + 24, 8, 2), wood);
        if (!curtains) return;
        foreach (int s in new[] { 1, -1 })
        {
            float e = s > 0 ? x - 16 : x + w + 16;
            var p = Brush.Soft([new(e, y - 12), new(e, y - 12), new(e + s * w * .3f, y - 12), new(e + s * w * .3f, y - 12), new(e + s * w * .2f, y + h * .4f), new(e + s * w * .08f, y + h * .66f), new(e + s * w * .13f, y + h + 12), new(e + s * w * .13f, y + h + 12), new(e, y + h + 12), new(e, y + h + 12)]);
            b.Form(p, cloth, Enumerable.Range(1, 3).Select(i => Brush.On(R(e + s * w * .07f * i - 2, y - 12, 5, h * .8f), "#8a3a40", .14f, 2)));
            b.Form(R(s > 0 ? e - 2 : e - w * .1f, y + h * .64f, w * .1f + 2, 7, 3), Town.Gold);
        }
        b.Form(R(x - 26, y - 18, w + 52, 6, 3), "#a8694a");
    }

    static void Pendant(Brush b, float x, float y0, float y, float r, string shade)
    {
        b.Line(Brush.Poly(x, y0, x, y - r * .8f), "#4a3038", 2, brush: false);
        b.Form(Brush.Oval(x, y + r * .1f, r * .34f), "#fff3c0", depth: 1, cast: 0);
        b.Form(Brush.Soft([new(x - r, y), new(x - r, y), new(x - r * .7f, y - r * .5f), new(x - r * .2f, y - r * .8f), new(x + r * .2f, y - r * .8f), new(x + r * .7f, y - r * .5f), new(x + r, y), new(x + r, y)]), shade);
        b.Glow(x, y + r * .4f, r * 3.4f, r * 3, "#ffd890", .5f);
    }

    /// Boards running away from the eye.
    static void Boards(Brush b, Camera cam, float back, string[] colours, float w = .34f)
    {
        SKPoint G(float x, float z) => cam.At(new(x, 0, z));
        float near = cam.F * cam.Eye / (1150 - cam.Y);
        for (float x = -w * 14; x < w * 14; x += w)
        {
            float a = near + b.Any(-.6f, 0);
            while (a < back) { float e = MathF.Min(back, a + b.Any(1.2f, 2.6f)); b.Form(Brush.Poly([G(x, a), G(x + w, a), G(x + w, e), G(x, e)]), b.One(colours), depth: 1, cast: 0, line: .55f); a = e; }
        }
    }
    static void Sunlight(Brush b, Camera cam, float x, float z, float w, float d, string colour = "#fff4cc", float strength = .5f)
    {
        for (int i = 0; i < 3; i++)
            b.Flat(Brush.Poly([cam.At(new(x + i * w / 3, 0, z)), cam.At(new(x + (i + .86f) * w / 3, 0, z)), cam.At(new(x + (i + .86f) * w / 3 + d * .45f, 0, z - d)), cam.At(new(x + i * w / 3 + d * .45f, 0, z - d))]), colour, strength, 4, SKBlendMode.SoftLight);
    }

    // ---- office: four standing places
    static readonly Camera High = new(320, 176, 1100, 2.62f);
    /// Where the soles go and how many pixels a metre has there.
    public static readonly (float X, float Y, float Metre)[] Standing = [.. new[] { (-1.15f, 7.3f), (1.2f, 6.9f), (-.62f, 5.5f), (.86f, 5.05f) }.Select(p => { var q = High.At(new(p.Item1, 0, p.Item2)); return (MathF.Round(q.X), MathF.Round(q.Y), MathF.Round(1100 / p.Item2)); })];

    public static Scene Office() => new("office", Hour.Day,
        new("room", b =>
        {
            const float back = 9;
            float floor = High.At(new(0, 0, back)).Y, m = 1100 / back / 100;
            b.Wash(null, 0, floor, "#f6d6ac", "#fbe6c4");
            for (float x = -40; x < 700; x += 30) b.Flat(R(x, 0, 13, floor, 0), "#f2c896", .4f);
            b.Wash(R(-40, 0, 720, 130, 0), 0, 130, "#66a85a48", "#00a85a48");
            b.At(320, floor, m, () =>
            {
                b.Ink = 1.3f;
                View(b, -214, -246, 168, 148, Hour.Day, cloth: "#2f8a84");
                // The board with the week's work.
                b.Form(R(-14, -252, 150, 108, 3), "#a8694a"); b.Form(R(-8, -246, 138, 96, 1), "#2f6a66", depth: 1, cast: 0);
                b.Flat(Brush.Word("今週のお仕事", 61, -230, 13), Town.Cream);
                for (int i = 0; i < 12; i++) b.Form(R(0 + i % 6 * 21.5f, -222 + i / 6 * 33, 18, 25, 1), b.One("#fff6e4", "#ffe08a", "#ffc6a8", "#b5ddf5", "#cfe5a8"), [Brush.On(R(3 + i % 6 * 21.5f, -215 + i / 6 * 33, 12, 2), "#5a3b3a", .5f), Brush.On(R(3 + i % 6 * 21.5f, -209 + i / 6 * 33, 9, 2), "#5a3b3a", .4f)], 1, 2, .6f);
                b.Form(Brush.Oval(176, -238, 20), "#a8694a"); b.Form(Brush.Oval(176, -238, 16), Town.Cream, [Brush.On(R(175, -250, 2, 13, 0), "#4a3038"), Brush.On(R(175, -239, 9, 2, 0), "#4a3038")], 1, 0);
                Frame(b, 152, -204, 44, 62, "#ffd9a0", word: "満員", ink: Town.Cherry); Frame(b, 204, -214, 48, 70, "#b8dcd8", word: "御礼", ink: "#14686a");
                // Wainscot.
                b.Form(R(-330, -92, 660, 92, 0), "#b87a58", cast: 0); for (float x = -330; x < 330; x += 44) b.Form(R(x + 5, -82, 34, 72, 2), "#c48866", depth: 2, cast: 0, line: .6f); b.Form(R(-330, -97, 660, 8, 0), "#d29a72");
            });
            Boards(b, High, back, ["#dca67a", "#d49c70", "#e2b086", "#d8a074"], .3f);
            b.Wash(R(-40, floor, 720, 60, 0), floor, floor + 60, "#668a4a40", "#008a4a40");
            Sunlight(b, High, -2.2f, 8, 1.6f, 3.2f);
            // Rug with the four marks on which one stands.
            SKPath Ring(float r, float k) => Brush.Soft([.. Enumerable.Range(0, 48).Select(i => High.At(new(.05f + MathF.Cos(i * MathF.Tau / 48) * r, 0, 6.15f + MathF.Sin(i * MathF.Tau / 48) * r * k)))]);
            b.Form(Ring(2, .92f), "#6f9488", [Brush.On(Ring(1.87f, .92f), "#f3dfb4"), Brush.On(Ring(1.76f, .92f), "#7fa396"), Brush.On(Ring(1.34f, .92f), "#f0dab0", .8f), Brush.On(Ring(1.29f, .92f), "#8aae9f"),
                .. Enumerable.Range(0, 16).Select(i => { var q = High.At(new(.05f + MathF.Cos(i * MathF.Tau / 16) * 1.55f, 0, 6.15f + MathF.Sin(i * MathF.Tau / 16) * 1.43f)); return Brush.On(Town.Leaf(q.X, q.Y, 13, i * 22.5f + 90), "#f3dfb4", .7f); })], 3, 4);
            foreach (var (x, y, metre) in Standing) b.At(x, y, metre / 100, () => { b.Flat(Brush.Oval(0, 0, 30, 13), "#fff6dc", .28f); b.Line(Brush.Oval(0, 0, 30, 13), "#fff6dc", 1.8f, .75f, false); });
            Put(b, High, -2.1f, 8.5f, () => { Desk(b); b.Form(R(-50, -112, 34, 22, 2), Town.Cream); Cup(b, 14, -84, Town.Cherry, 1.3f); Books(b, 30, -84, 40); });
            Put(b, High, 2.05f, 8.4f, () => Sofa(b, "#2f8a84"));
            Put(b, High, .35f, 8.75f, () => Shelf(b, 92, 96, 2, extra: (_, x, y) => { Trophy(b, x + 12, y); Trophy(b, x + 60, y, .8f); b.Form(R(x + 26, y - 22, 20, 22, 2), Town.Gold); }));
        }),
        new("near", b =>
        {
            Put(b, High, .9f, 3.28f, () => Plant(b, .62f));
            for (int i = 0; i < 2; i++) Pendant(b, i == 0 ? 190 : 452, 0, 138, 40, Town.Velvet);
        }));

    // ---- calm grounds for stories: the wall stands 4.4 m away
    static readonly Camera Level = new(320, 500, 640, 1.36f);
    const float Back = 4.4f;
    static float Floor => Level.At(new(0, 0, Back)).Y;

    public static Scene Room() => new("story-room", Hour.Day,
        new("room", b =>
        {
            float m = 640 / Back / 100;
            b.Wash(null, 0, Floor, "#eec7a4", "#f8e0bf");
            b.At(320, Floor, m, () =>
            {
                b.Ink = 1.1f;
                for (float x = -260; x < 260; x += 26) for (float y = -470; y < -100; y += 40) b.Flat(Town.Leaf(x + (y / 40 % 2 == 0 ? 13 : 0), y, 5, -60), "#d99a7c", .3f);
                foreach (float x in new[] { -250f, -60f, 130f, 246f }) b.Form(R(x, -480, 15, 480, 0), "#8f6048");
                b.Form(R(-260, -372, 520, 15, 0), "#9a6a50");
                View(b, -218, -318, 132, 178, Hour.Day, "#f6e4c8", cloth: "#f7cfa8");
                b.Form(R(-260, -84, 520, 84, 0), "#a87456", cast: 0); for (float x = -260; x < 260; x += 52) b.Form(R(x + 5, -74, 42, 64, 2), "#b88262", depth: 2, cast: 0, line: .6f); b.Form(R(-260, -90, 520, 9, 0), "#c4906c");
                Frame(b, -28, -286, 58, 74, "#cfe0d0"); Frame(b, 44, -268, 44, 52, "#ffd9a0", ink: "#5f86a0"); Frame(b, -20, -200, 40, 34, "#f7dfc0", ink: "#7f9a5c");
            });
            Boards(b, Level, Back, ["#c98f68", "#c1865f", "#d09a72", "#c68b63"], .3f);
            b.Wash(R(-40, Floor, 720, 50, 0), Floor, Floor + 50, "#777a3a38", "#007a3a38");
            Put(b, Level, 1.42f, 4.25f, () => { Shelf(b, 96, 190, 5, extra: (i, x, y) => { if (i == 0) { Jar(b, x + 12, y, "#e0a048"); Jar(b, x + 34, y, "#c9604f"); Plantlet(b, x + 60, y); } else { Cup(b, x + 10, y, Town.Cream, 1.2f); Cup(b, x + 34, y, "#5f86a0", 1.2f); Books(b, x + 48, y, 28); } }); });
            Put(b, Level, -1.15f, 4.0f, () => Sofa(b, "#c9695c", 150));
            Sunlight(b, Level, -1.7f, 3.9f, 1.1f, 1.4f);
            Town.Beams(b, 60, 260, 640, "#fff4cc", .34f, 38, 55);
        }),
        new("near", b => { Pendant(b, 360, 0, 206, 44, "#f0c890"); Put(b, Level, 1.15f, 2.6f, () => Plant(b, .9f, "#5f86a0")); }));

    static void Plantlet(Brush b, float x, float y) { Town.Bush(b, x, y - 18, 13, 10, "#7fa85c", .7f); b.Form(R(x - 7, y - 11, 14, 11, 2), "#c4694e", depth: 1, cast: 1, line: .7f); }

    public static Scene Cafe() => new("story-cafe", new("evening", ["#7fb0c8", "#f0c0a0", "#ffe0b0"], ["#f2d2c0", "#fff0dc"], "#f5c89c", "#ffe0c8", "#d8a0a0", .5f),
        new("room", b =>
        {
            float m = 640 / Back / 100;
            b.Wash(null, 0, Floor, "#7f8f78", "#a8b090");
            b.At(320, Floor, m, () =>
            {
                b.Ink = 1.1f;
                for (float x = -260; x < 260; x += 30) b.Form(R(x, -480, 29, 480, 0), b.One("#8f9c82", "#879478", "#97a48a"), depth: 1, cast: 0, line: .45f);
                View(b, -232, -322, 118, 196, Hour.Evening, "#f3dcb8", false);
                // Shelves with everything a café needs.
                for (int i = 0; i < 3; i++)
                {
                    float y = -300 + i * 58;
                    b.Form(R(-86, y, 320, 8, 1), "#a8694a");
                    for (float x = -78; x < 226; x += b.Any(17, 24)) { if (b.Dice.Next(3) == 0) Jar(b, x + 4, y, b.One("#7a4a3a", "#e0a048", "#8a9a5c", "#c9604f"), 1); else Cup(b, x + 4, y, b.One(Town.Cream, "#c9604f", "#5f86a0", "#e8c070"), 1.15f); }
                }
                b.Form(R(8, -430, 150, 86, 3), "#a8694a"); b.Form(R(14, -424, 138, 74, 1), "#33463f", depth: 1, cast: 0);
                b.Flat(Brush.Word("本日の珈琲", 83, -400, 17), Town.Cream); b.Flat(Brush.Word("街角ブレンド", 83, -378, 13), "#ffd98a"); b.Flat(Brush.Word("プリンもあります", 83, -360, 11), "#f0c8b0");
            });
            Boards(b, Level, Back, ["#a8705a", "#a06850", "#b07a62", "#a46c54"], .3f);
            Put(b, Level, .5f, 3.9f, () =>
            {
                // The counter.
                Shadow(b, 180);
                b.Form(R(-130, -104, 300, 104, 2), "#8f5a48"); for (float x = -126; x < 166; x += 42) b.Form(R(x + 3, -92, 36, 82, 2), "#9c6650", depth: 2, cast: 0, line: .6f);
                b.Form(R(-138, -114, 316, 13, 3), "#d29a6c");
                b.Form(R(-100, -150, 34, 36, 3), "#c8b090", [Brush.On(R(-100, -136, 34, 6), Town.Cherry)]); b.Form(Brush.Oval(-83, -154, 17, 6), "#d8c4a4"); b.Form(R(-62, -140, 6, 26, 2), "#b89a78");
                b.Form(R(30, -120, 52, 7, 3), Town.Cream); b.Form(Brush.Poly(36, -120, 76, -120, 70, -134, 42, -134), "#f2c26c", [Brush.On(R(36, -134, 40, 5), "#8a4a34")]); b.Line(Brush.Data("M30,-120 C30,-152 82,-152 82,-120"), "#ffffff", 2, .8f, false); b.Form(Brush.Oval(56, -147, 4), Town.Gold);
                Cup(b, 112, -114, Town.Cream, 1.5f); Cup(b, 136, -114, Town.Cherry, 1.5f);
            });
            Sunlight(b, Level, -1.7f, 3.8f, .9f, 1.5f, "#ffdca0", .7f);
            Town.Beams(b, 40, 300, 640, "#ffe0a8", .3f, 40, 58);
        }),
        new("near", b =>
        {
            foreach (var (x, y) in new[] { (96f, 150f), (262f, 190f), (606f, 150f) }) { Pendant(b, x, 0, y, 38, "#c9604f"); float lx = x, ly = y; b.Shine(() => { b.Glow(lx, ly + 16, 150, 130, "#ffc870", .8f); b.Flat(Brush.Oval(lx, ly + 5, 12), "#fff6d4"); }); }
        }));

    // Congratulations in flowers, as they stand before a theatre.
    static void FlowerStand(Brush b, string name, string c)
    {
        Shadow(b, 40);
        foreach (int s in new[] { -1, 1 }) b.Form(Brush.Poly(s * 5, -120, s * 10, -120, s * 30, 0, s * 24, 0), "#e8d4b0");
        for (int ring = 2; ring >= 0; ring--)
            for (int i = 0; i < 7 + ring * 5; i++) { float a = i * MathF.Tau / (7 + ring * 5) + ring, r = ring * 15 + 4; b.Form(Brush.Oval(MathF.Cos(a) * r, -158 + MathF.Sin(a) * r, ring == 2 ? 9 : 8), ring == 2 ? b.One("#6f9a54", "#84ac60") : b.One(c, "#fff0dc", "#ffc86a"), [Brush.On(Brush.Oval(MathF.Cos(a) * r, -158 + MathF.Sin(a) * r, 2.4f), "#e89a3c")], 2, 2, .6f); }
        b.Form(R(-17, -118, 34, 74, 2), "#fffaf0", [Brush.Band(R(-14, -115, 28, 68, 1), Town.Cherry, 1.6f)], 1, 3);
        for (int i = 0; i < name.Length; i++) b.Flat(Brush.Word(name[i].ToString(), 0, -96 + i * 21, 19), "#4a3038");
    }

    public static Scene StageDoor() => new("story-stage-door", new("evening", ["#6a6aa8", "#c88a98"], ["#a898b8", "#d8b8a8"], "#d8a8a0", "#ffd8c0", "#b88a98", .95f) { Tint = "#fff0e6" },
        new("alley", b =>
        {
            float m = 640 / Back / 100;
            b.Wash(null, 0, Floor, "#b4705c", "#c07c64");
            b.At(320, Floor, m, () =>
            {
                b.Ink = 1.1f;
                for (int r = 0; r < 34; r++) for (float x = -270 + r % 2 * 14; x < 270; x += 28) b.Flat(R(x, -480 + r * 14.3f, 26, 12.6f, 2), b.One("#c8846a", "#c07a62", "#d08e74", "#b8725c"), .85f);
                b.Form(R(-270, -350, 540, 12, 0), "#e0b890");
                // The door the players use.
                b.Form(R(-62, -232, 124, 232, 2), "#d8b088"); b.Form(R(-50, -220, 100, 220, 1), "#14686a");
                for (int i = 0; i < 2; i++) { b.Form(R(-42 + i * 46, -112, 38, 96, 2), "#1c7876", depth: 3, cast: 0, line: .7f); var pane = R(-42 + i * 46, -206, 38, 80, 2); b.Form(pane, "#b8d0c8", depth: 0, cast: 0); b.Shine(() => b.Wash(pane, -206, -126, "#ffdc90", "#ffb65a")); }
                b.Form(Brush.Oval(40, -104, 4.5f), Town.Gold);
                b.Form(R(-58, -290, 116, 42, 5), Town.Cream, [Brush.Band(R(-53, -285, 106, 32, 3), Town.Cherry, 2)]); b.Flat(Brush.Word("楽屋口", 0, -260, 29), "#4a3038");
                b.Shine(() => { b.Wash(R(-58, -290, 116, 42, 5), -290, -248, "#fff6d8", "#ffe0a0"); b.Flat(Brush.Word("楽屋口", 0, -260, 29), "#7a3a3c"); });
                Pendant(b, 0, -330, -310, 15, Town.Velvet); b.Shine(() => b.Glow(0, -270, 210, 200, "#ffb858", .7f));
                foreach (var (x, w, t) in new[] { (-196f, "喝采", "#ffd9a0"), (-134f, "初日", "#b8dcd8"), (96f, "千秋楽", "#f5c0c0"), (166f, "満員", "#ffe8a0") }) Frame(b, x, -226 + MathF.Abs(x) % 9, 52, 74, t, "#c08a68", w, Town.Cherry);
                b.Form(R(-60, -10, 120, 10, 1), "#d8c0a0");
            });
            SKPoint G(float x, float z) => Level.At(new(x, 0, z));
            b.Wash(R(-40, Floor, 720, 500, 0), Floor, 1136, "#c8a088", "#b08a7c");
            int row = 0;
            for (float z = 1.3f; z < Back; z += .2f + z * .03f, row++) for (float x = -2.8f + row % 2 * .14f; x < 2.8f; x += .3f) b.Form(Brush.Soft([G(x + .02f, z + .02f), G(x + .14f, z + .01f), G(x + .27f, z + .02f), G(x + .28f, z + .1f), G(x + .27f, z + .18f), G(x + .14f, z + .19f), G(x + .02f, z + .18f), G(x + .01f, z + .1f)]), b.One("#cda890", "#c49e88", "#d4b098"), depth: 2, cast: 0, line: .5f);
            b.Shine(() => b.Glow(320, Floor + 40, 260, 90, "#ffb860", .6f));
            Put(b, Level, -1.32f, 4.2f, () => FlowerStand(b, "祝初日", "#e8607a")); Put(b, Level, 1.24f, 4.15f, () => FlowerStand(b, "大入り", "#b58ad8"));
            Put(b, Level, 1.78f, 3.9f, () => { Shadow(b, 40); Crate(b, 0, 0, 56, 44); Crate(b, -6, -44, 44, 36); });
        }),
        new("near", b => { Town.Bunting(b, new(-40, 70), new(690, 96), 50, 20, true); }));

    public static void Crate(Brush b, float x, float y, float w, float h, string c = "#c99a6c")
    {
        b.Form(R(x - w / 2, y - h, w, h, 2), c);
        for (int i = 0; i < 3; i++) b.Form(R(x - w / 2 + 3, y - h + 3 + i * (h - 6) / 3, w - 6, (h - 6) / 3 - 1, 1), c, depth: 1, cast: 0, line: .6f);
        foreach (float e in new[] { x - w / 2, x + w / 2 - 7 }) b.Form(R(e, y - h, 7, h, 1), "#b8845a", depth: 1, cast: 1, line: .7f);
    }

    static void Bench(Brush b) { Shadow(b, 70); foreach (float x in new[] { -60f, 52f }) b.Form(R(x, -44, 8, 44), "#2f6a66"); for (int i = 0; i < 3; i++) b.Form(R(-72, -88 + i * 13, 144, 10, 3), "#c48a60"); b.Form(R(-74, -48, 148, 9, 3), "#d29a6c"); }
    static void Tree(Brush b, float s, string leaf)
    {
        Shadow(b, 40 * s);
        b.Form(Brush.Soft($"{-13 * s},0 {-13 * s},0 {-8 * s},{-40 * s} {-7 * s},{-150 * s} {-7 * s},{-150 * s} {8 * s},{-150 * s} {8 * s},{-150 * s} {9 * s},{-40 * s} {15 * s},0 {15 * s},0"), "#8a6048");
        Town.Bush(b, 44 * s, -176 * s, 62 * s, 48 * s, leaf); Town.Bush(b, -50 * s, -190 * s, 66 * s, 52 * s, leaf); Town.Bush(b, 2 * s, -232 * s, 80 * s, 62 * s, leaf);
    }

    static void Shops(Brush b, Front[] fronts, float z, float from)
    {
        var w = new Wall(b, Level, new(from, 0, z), new(1, 0, 0), new(0, 0, -1));
        b.Ink = 1.4f;
        float x = 0;
        foreach (var f in fronts) { Town.House(w, x, f); x += f.Width; }
    }
    static void Pavement(Brush b, float back, string[] stones)
    {
        SKPoint G(float x, float z) => Level.At(new(x, 0, z));
        int row = 0;
        b.Wash(R(-40, G(0, back).Y, 720, 700, 0), G(0, back).Y, 1136, "#e0b48c", "#d4a482");
        for (float z = 1.3f; z < back; z += .26f + z * .035f, row++) for (float x = -4.2f + row % 2 * .24f; x < 4.2f; x += .5f) { float d = .24f + z * .034f; b.Form(Brush.Soft([G(x + .02f, z + .02f), G(x + .02f, z + .02f), G(x + .24f, z + .01f), G(x + .47f, z + .02f), G(x + .47f, z + .02f), G(x + .48f, z + d * .5f), G(x + .47f, z + d), G(x + .47f, z + d), G(x + .24f, z + d + .01f), G(x + .02f, z + d), G(x + .02f, z + d), G(x + .01f, z + d * .5f)]), b.One(stones), depth: 1.6f, cast: 0, line: .5f); }
    }

    public static Scene Street() => new("story-street", Hour.Day,
        new("far", b => Streets.Sky(b, Hour.Day, 420), false),
        new("street", b =>
        {
            b.Haze("#fbe6c4", .2f, () => Shops(b, [new(3.6f, 2, "#f6dfae", "#7a4e48", "gable", "awning", Town.Velvet, ""), new(3.9f, 2, "#f0b8a0", "#8a5a44", "eave", "noren", "#3f5f8c", ""), new(3.8f, 2, "#cfd9c0", "#6a5a4e", "gable", "awning", Town.Cherry, "")], 7.2f, -5.3f));
            Pavement(b, 7.2f, ["#f0cfa6", "#ebc69e", "#f3d8b2", "#e8c09c"]);
            b.Wash(R(-40, 610, 720, 60, 0), 610, 690, "#558a4a44", "#008a4a44");
            b.Ink = 1.4f;
            Put(b, Level, 1.9f, 5.4f, () => Tree(b, 1.25f, "#7fae5c"));
            Put(b, Level, -1.3f, 5.6f, () => Bench(b));
        }),
        new("near", b => { Town.Lamp(b, 40, 880, 132); Town.Bunting(b, new(-40, 150), new(690, 190), 60, 22); }));

    public static readonly Hour Wet = new("rain", ["#7f93ac", "#a8b8c4", "#cfd6d4"], ["#8c9cbc", "#a4b0c4"], "#b4c0c8", "#a8b4c4", "#8494a8", .7f) { Tint = "#dde4f2" };
    public static Scene Rain() => new("story-rain", Wet,
        new("far", b => Streets.Sky(b, Wet, 420), false),
        new("street", b =>
        {
            b.Haze("#d8dcd8", .2f, () => Shops(b, [new(3.9f, 2, "#e8c8a8", "#7a4e48", "eave", "noren", Town.Velvet, ""), new(3.6f, 2, "#d8d4c0", "#8a5a44", "gable", "awning", "#3f6f9c", ""), new(4.1f, 2, "#e8b8a0", "#6a5a4e", "eave", "awning", Town.Cherry, "")], 7.2f, -5.7f));
            Pavement(b, 7.2f, ["#d4c4b4", "#cabaac", "#dccebe", "#c4b6aa"]);
            // Puddles that hold the light of the shops.
            foreach (var (x, y, w) in new[] { (170f, 760f, 150f), (470f, 700f, 110f), (420f, 860f, 190f), (90f, 940f, 160f), (560f, 1010f, 150f) })
            {
                var p = Brush.Soft([new(x - w, y), new(x - w * .5f, y - w * .13f), new(x + w * .2f, y - w * .1f), new(x + w * .8f, y - w * .14f), new(x + w, y + w * .02f), new(x + w * .4f, y + w * .13f), new(x - w * .4f, y + w * .12f)]);
                b.Wash(p, y - w * .14f, y + w * .14f, "#c4ccd0", "#a4b0bc");
                b.Line(p, "#f4f8fa", 1.6f, .55f, false);
                b.Shine(() => b.Inside(p, () => { for (int i = 0; i < 4; i++) b.Glow(x - w * .66f + i * w * .42f, y - w * .04f, w * .17f, w * .12f, "#ffc070", .55f); }));
                for (int i = 0; i < 3; i++) b.Line(Brush.Oval(x + b.Any(-.6f, .6f) * w, y + b.Any(-.04f, .05f) * w, b.Any(7, 15), b.Any(2, 4)), "#f0f8ff", 1.3f, .8f, false);
            }
            b.Shine(() => { for (int i = 0; i < 4; i++) b.Glow(70 + i * 170, 640, 130, 40, "#ffb868", .5f); });
            Town.Lamp(b, 586, 800, 112);
        }),
        new("rain", b =>
        {
            for (int i = 0; i < 240; i++) { float x = b.Any(-60, 720), y = b.Any(-40, 1136), l = b.Any(16, 54); b.Line(Brush.Poly(x, y, x - l * .2f, y + l), "#f4faff", b.Any(.7f, 1.9f), b.Any(.2f, .6f), false); }
            for (int i = 0; i < 60; i++) { float y = b.Any(690, 1126), k = (y - 560) / 300; b.Line(Brush.Oval(b.Any(-30, 670), y, b.Any(5, 10) * k, b.Any(1.4f, 2.4f) * k), "#f4faff", 1.1f, b.Any(.3f, .7f), false); }
        }, false));

    // ---- grounds of the lobby
    public static Scene Quest() => new("quest", Hour.Day,
        new("wall", b =>
        {
            // A bright wooden wall with the shadows of leaves; quiet, because lists lie on it.
            b.Wash(null, 0, 1136, "#ffe2b0", "#ffefd2");
            for (float x = -36; x < 690; x += 66) b.Form(Brush.Rect(x, -10, 65, 1160), b.One("#ffe4b6", "#ffe0ae", "#ffe8c0", "#ffe6ba"), [Brush.On(Brush.Rect(x + b.Any(8, 50), b.Any(0, 900), 1.6f, b.Any(60, 240)), "#d89a60", .25f), Brush.On(Brush.Rect(x + b.Any(8, 50), b.Any(0, 900), 1.6f, b.Any(60, 240)), "#d89a60", .25f)], 1, 0, .45f);
            for (float x = -36; x < 690; x += 66) foreach (float y in new[] { 170f, 1012f }) foreach (float d in new[] { 12f, 53f }) b.Flat(Brush.Oval(x + d, y, 2.4f), "#c98a5c", .6f);
            b.Soften(5, () => { for (int i = 0; i < 90; i++) { float a = b.Any(0, 1), x = 690 - a * 420 + b.Any(-80, 80), y = b.Any(60, 460) * (1 - a * .4f); b.Flat(Town.Leaf(x, y, b.Any(16, 30), b.Any(0, 360)), "#d89a68", .20f); } for (int i = 0; i < 46; i++) b.Flat(Town.Leaf(b.Any(-40, 170), b.Any(780, 1130), b.Any(16, 30), b.Any(0, 360)), "#d89a68", .18f); });
            Town.Beams(b, 120, -120, 1300, "#fffdf0", .7f, 8, 26);
        }),
        new("near", b =>
        {
            // Cord, notes and a stamp card at the very edge.
            b.Ink = 1.3f;
            foreach (var (x, y, t, c) in new[] { (-4f, 214f, -7f, "#fff8e8"), (642f, 470f, 6f, "#ffe9b0"), (-2f, 720f, 5f, "#ffd8c0"), (640f, 930f, -5f, "#fff8e8") })
                b.At(x, y, 1, () => { b.Form(Brush.Rect(-30, 0, 60, 78, 2), c, Enumerable.Range(0, 4).Select(i => Brush.On(Brush.Rect(-22, 18 + i * 12, 44 - i * 7, 3), "#a8705c", .45f)), 2, 5); b.Form(Brush.Oval(0, 7, 5), Town.Cherry); }, t);
        }));

    public static Scene Scout() => new("scout", new("show", ["#0f4f50", "#0f4f50"], ["#c8dcd8", "#ffffff"], "#2c6b6a", "#ffffff", "#ffffff", .7f),
        new("curtain", b =>
        {
            Curtain(b, -40, 680, -20, 842, 12, "#17706e");
            b.Wash(Brush.Rect(-40, 0, 720, 842), 84, 500, "#88062a2c", "#00062a2c");
            b.Wash(Brush.Rect(-40, 820, 720, 320), 820, 1136, "#e2a878", "#b8744c");
            SKPoint G(float x, float z) => new Camera(320, 560, 640, 1.6f).At(new(x, 0, z));
            for (float x = -3.6f; x < 3.6f; x += .28f) b.Form(Brush.Poly([G(x, 1.7f), G(x + .28f, 1.7f), G(x + .28f, 3.75f), G(x, 3.75f)]), b.One("#e2a878", "#da9e6e", "#e8b284", "#d69868"), depth: 1, cast: 0, line: .55f);
            b.Wash(Brush.Rect(-40, 830, 720, 50), 830, 884, "#aa3a1830", "#003a1830");
            // Where the newcomer will stand.
            b.Form(Brush.Oval(320, 946, 176, 40), "#f6d79a", [Brush.On(Brush.Oval(320, 946, 158, 34), "#e0a05c"), Brush.On(Brush.Oval(320, 946, 150, 31), "#f2c684")], 2, 4);
            b.Flat(Brush.Poly(Enumerable.Range(0, 10).Select(i => new SKPoint(320 + MathF.Sin(i * MathF.Tau / 10) * (i % 2 == 0 ? 84 : 34), 946 - MathF.Cos(i * MathF.Tau / 10) * (i % 2 == 0 ? 18 : 7.4f)))), "#fff3cc", .8f);
        }),
        new("light", b =>
        {
            foreach (int s in new[] { -1, 1 }) { Town.Beams(b, 320 + s * 260, -60, 1250, "#fffbe6", .46f, -s * 14); Town.Beams(b, 320 + s * 260, -60, 1150, "#fff6d0", .26f, -s * 14); }
            b.Glow(320, 946, 260, 78, "#fff0b8", .8f);
            for (int i = 0; i < 70; i++) b.Flat(Brush.Oval(b.Any(60, 580), b.Any(120, 940), b.Any(.8f, 2.6f)), "#fff6d0", b.Any(.25f, .8f));
            b.Ink = 1.6f;
            for (float x = -10; x < 680; x += 60) { b.Form(Brush.Soft($"{x - 19},1050 {x - 19},1050 {x - 15},1030 {x},1022 {x + 15},1030 {x + 19},1050 {x + 19},1050"), "#c98a4c"); b.Glow(x, 1022, 44, 34, "#ffe9a8", .8f); }
        }, false));
}
