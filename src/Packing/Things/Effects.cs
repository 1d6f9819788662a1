using Quillfen.Engine.Skeletons;
using Quillfen.Packing.Characters;
using Quillfen.Packing.Drawing;
using Quillfen.Packing.Places;
using SkiaSharp;

namespace Quillfen.Packing.Things;

/// Short sequences for the battle: ten frames of 192 pixels, the one who is hit in the middle, the ground at the lower third.
public static class Effects
{
    public const int Frames = 10, Size = 192;
    public static readonly (string Id, string Name, int Ms, Action<Brush, float> Draw)[] All =
    [
        ("hit-none", "打撃", 420, (b, t) => { Impact(b, t, "#ffd98a", "#ffffff"); Fly(b, t, 9, 1, (i, s) => Body(b, Star(5, s * 1.1f, .46f), i % 2 == 0 ? "#ffd04a" : "#fff6dc")); }),
        ("hit-fire", "火", 520, Fire), ("hit-water", "水", 520, Water), ("hit-earth", "土", 520, Earth), ("hit-light", "光", 520, Light), ("hit-shadow", "影", 520, Shadow),
        ("heal", "回復", 800, Heal),
        ("buff", "強化", 700, (b, t) => Arrows(b, t, true, "#ff9a3c", "#ffe9a0")), ("debuff", "弱体", 700, (b, t) => Arrows(b, t, false, "#8a62c8", "#dcc8f8")),
        ("summon", "相棒登場", 900, Summon), ("extra-turn", "追加行動", 800, Extra), ("fall", "退場", 700, Fall),
    ];

    static float Out(float t) => 1 - MathF.Pow(1 - Math.Clamp(t, 0, 1), 3);
    static float Bell(float t) => MathF.Sin(Math.Clamp(t, 0, 1) * MathF.PI);
    static SKPath Star(int n, float r, float q, float turn = 0) => Brush.Poly(Enumerable.Range(0, n * 2).Select(i => new SKPoint(MathF.Sin(i * MathF.PI / n + turn) * (i % 2 == 0 ? r : r * q), -MathF.Cos(i * MathF.PI / n + turn) * (i % 2 == 0 ? r : r * q))));
    static SKPath Spark(float r, float k = .13f) => Brush.Data(FormattableString.Invariant($"M0 {-r}Q{r * k} {-r * k} {r} 0Q{r * k} {r * k} 0 {r}Q{-r * k} {r * k} {-r} 0Q{-r * k} {-r * k} 0 {-r}Z"));
    // A thing that flies: colour, a lighter heart, a thin dark edge.
    static void Body(Brush b, SKPath p, string colour, string? heart = null)
    {
        if (p.TightBounds.Width < 1.5f) return;
        b.Flat(p, colour);
        var q = new SKPath(p);
        var m = p.TightBounds;
        q.Transform(SKMatrix.CreateScale(.56f, .56f, m.MidX - m.Width * .06f, m.MidY + m.Height * .06f));
        b.Flat(q, heart ?? "#ffffff", .75f);
        b.Edge(p, colour, .9f);
    }
    static void Fly(Brush b, float t, int n, float reach, Action<int, float> draw, float from = 18, float gravity = 30, float size = 13)
    {
        var d = new Random(n);
        for (int i = 0; i < n; i++)
        {
            float a = (i + (float)d.NextDouble() * 1.1f) * MathF.Tau / n, far = from + (30 + 62 * (float)d.NextDouble()) * Out(t) * reach, s = size * (.5f + 1.0f * (float)d.NextDouble()) * MathF.Min(1, (1 - t) * 2.2f);
            if (s > .6f) b.At(MathF.Cos(a) * far, MathF.Sin(a) * far * .9f + gravity * t * t, 1, () => draw(i, s), a * 180 / MathF.PI + 90);
        }
    }
    static void Impact(Brush b, float t, string outer, string inner, int rays = 10)
    {
        float s = Bell(.18f + t * 1.35f);
        if (t < .62f)
        {
            b.Glow(0, 0, 88 * s + 8, 88 * s + 8, outer, .75f * s, SKBlendMode.SrcOver);
            b.Flat(Star(rays, 74 * s, .5f, t * .5f), outer); b.Flat(Star(rays, 52 * s, .52f, t * .5f), inner);
        }
        float r = 26 + 62 * Out(t * 1.3f), w = 12 * MathF.Pow(MathF.Max(0, 1 - t * 1.5f), 1.4f);
        if (w > .4f) b.Line(Brush.Oval(0, 0, r), inner, w, .95f, false);
    }

    // Tongues that grow from the ground and melt into one body.
    static SKPath Tongues(int n, float width, float foot, Func<int, float> height, Func<int, float> lean, float fat)
    {
        SKPath? all = null;
        for (int i = 0; i < n; i++)
        {
            float x = (i - (n - 1) / 2f) * width / n, h = height(i), l = lean(i), w = fat;
            if (h < 3) continue;
            SKPoint tip = new(x + l, foot - h);
            var p = Brush.Soft([new(x - w, foot - h * .12f), new(x - w * .9f + l * .1f, foot - h * .4f), new(x - w * .3f + l * .55f, foot - h * .74f), tip, tip, new(x + w * .5f + l * .5f, foot - h * .62f), new(x + w + l * .1f, foot - h * .3f), new(x + w * .8f, foot - h * .04f), new(x, foot + 4)]);
            all = all == null ? p : all.Op(p, SKPathOp.Union);
        }
        return all ?? Brush.Oval(0, foot, .1f);
    }
    static SKPath Shrunk(SKPath p, float sx, float sy, float y) { var q = new SKPath(p); q.Transform(SKMatrix.CreateScale(sx, sy, 0, y)); return q; }

    static void Fire(Brush b, float t)
    {
        float[] tall = [52, 84, 66, 108, 78, 92, 48];
        float grow = MathF.Min(1, t * 3.4f), lift = MathF.Max(0, t - .45f) * 70, foot = 62 - lift, left = MathF.Max(0, 1 - MathF.Max(0, t - .45f) * 1.9f);
        // Smoke curls up behind the flames.
        if (t > .4f) for (int i = 0; i < 6; i++) b.Flat(Brush.Oval(MathF.Sin(i * 2.3f + t * 2) * 30, 10 - (t - .4f) * 110 - i * 9, (9 + i % 3 * 5) * Bell((t - .3f) / .7f)), i % 2 == 0 ? "#6a4050" : "#80566a", .9f);
        if (t < .45f) Impact(b, t * 1.2f, "#ffb04a", "#fff6c8", 9);
        var body = Tongues(7, 104, foot, i => tall[i] * grow * left * (.86f + .2f * MathF.Sin(t * 19 + i * 1.7f)), i => (i - 3) * 6 * left + MathF.Sin(t * 14 + i * 2) * 9, 15 * left + 1);
        if (left > .06f)
        {
            b.Flat(body, "#f0502a"); b.Flat(Shrunk(body, .74f, .74f, foot), "#ff9a34"); b.Flat(Shrunk(body, .46f, .48f, foot), "#ffe27a");
            b.Edge(body, "#f0502a", 1.1f);
        }
        Fly(b, t, 9, .95f, (i, s) => Body(b, Spark(s * .8f, .3f), i % 2 == 0 ? "#ff9a3c" : "#ffd85a", "#fff6c8"), 12, -70, 8);
    }
    static void Water(Brush b, float t)
    {
        float[] tall = [58, 44, 84, 60, 96, 52, 74, 46, 62];
        float h = Bell(.08f + t * 1.05f), k = Out(t);
        b.Line(Brush.Oval(0, 58, 26 + 58 * k, 9 + 18 * k), "#e4f8ff", 7 * (1 - t), 1, false);
        if (t < .4f) Impact(b, t * 1.3f, "#8fd4f8", "#ffffff", 8);
        if (t < .86f)
        {
            // A crown of water: jets lean outwards and fall back.
            var crown = Tongues(9, 92 + 26 * k, 62, i => tall[i] * h, i => (i - 4) * (4 + 9 * k), 12 - 5 * t);
            b.Flat(crown, "#2f86d4"); b.Flat(Shrunk(crown, .86f, .8f, 62), "#6fc0f0"); b.Flat(Shrunk(crown, .66f, .52f, 62), "#d4f2ff");
            b.Edge(crown, "#2f86d4", 1.1f);
        }
        Fly(b, t, 11, 1.05f, (i, s) => Body(b, Brush.Data(FormattableString.Invariant($"M0 {-s * 1.7f}C{s * .6f} {-s * .6f} {s} 0 {s} {s * .5f}C{s} {s * 1.3f} {-s} {s * 1.3f} {-s} {s * .5f}C{-s} 0 {-s * .6f} {-s * .6f} 0 {-s * 1.7f}Z")), i % 3 == 0 ? "#a8e0fa" : "#3f9ae0", "#ffffff"), 16, 64, 8);
    }
    static void Earth(Brush b, float t)
    {
        float up = MathF.Min(1, t * 4.5f), down = MathF.Max(0, (t - .55f) / .45f);
        if (t < .4f) Impact(b, t * 1.3f, "#d8e08a", "#fffbe0", 9);
        // Rocks break out of the ground and sink again.
        foreach (var (x, lean, tall, w, c) in new[] { (-44f, -26f, 62f, 15f, "#a88060"), (42f, 24f, 68f, 16f, "#a88060"), (-18f, -10f, 96f, 18f, "#b89070"), (20f, 12f, 84f, 17f, "#b48a6a"), (2f, -2f, 58f, 20f, "#c8a484") })
        {
            float h = tall * Out(up) * (1 - down * down);
            if (h < 4) continue;
            var p = Brush.Poly(x - w, 64, x - w * .7f + lean * .4f, 64 - h * .5f, x + lean, 64 - h, x + w * .6f + lean * .4f, 64 - h * .45f, x + w, 64);
            b.Flat(p, c);
            b.Flat(Brush.Poly(x - w, 64, x - w * .7f + lean * .4f, 64 - h * .5f, x + lean, 64 - h, x - w * .1f, 64), "#e8d0ac", .85f);
            b.Edge(p, c, 1.1f);
        }
        for (int i = 0; i < 9; i++) { float r = (13 + i % 3 * 5) * MathF.Sqrt(1 - t) * MathF.Min(1, t * 6), x = (i - 4) * (13 + 9 * Out(t)); b.Flat(Brush.Oval(x, 64 - i % 2 * 5, r), i % 2 == 0 ? "#ecd6ae" : "#dcbf94"); b.Flat(Brush.Oval(x - r * .2f, 62 - i % 2 * 5, r * .6f), "#fbecd0"); }
        Fly(b, t, 9, 1, (i, s) => { if (i % 3 == 0) Body(b, Town.Leaf(0, 0, s * 1.1f, 30), "#6fa83c", "#c8e690"); else Body(b, Brush.Poly(-s, -s * .3f, -s * .2f, -s, s * .9f, -s * .6f, s, s * .5f, 0, s, -s * .9f, s * .6f), "#a8805c", "#dcc09c"); }, 14, 60, 10);
    }
    static void Light(Brush b, float t)
    {
        float s = Bell(.2f + t * 1.2f);
        if (t < .7f) { b.Glow(0, 0, 92, 92, "#fff0a0", .9f * s, SKBlendMode.SrcOver); foreach (float a in new[] { 0f, 45f }) b.At(0, 0, 1, () => { b.Flat(Spark((a == 0 ? 96 : 62) * s, .07f), "#ffd23c"); b.Flat(Spark((a == 0 ? 82 : 50) * s, .06f), "#ffffff"); }, a); }
        float r = 20 + 66 * Out(t);
        if (t < .66f) b.Line(Brush.Oval(0, 0, r), "#ffe27a", 9 * MathF.Pow(1 - t * 1.5f, 1.3f), 1, false);
        Fly(b, t, 11, 1.05f, (i, q) => Body(b, Spark(q * 1.5f, .2f), i % 2 == 0 ? "#ffc93c" : "#fff3b8"), 22, -10, 11);
    }
    static void Shadow(Brush b, float t)
    {
        float k = Out(t);
        for (int i = 0; i < 8; i++) { float a = i * MathF.Tau / 8 + t * 1.2f, r = 16 + 50 * k; b.Flat(Brush.Oval(MathF.Cos(a) * r, MathF.Sin(a) * r, 25 * (1 - t) + 1), i % 2 == 0 ? "#2c1c48" : "#43296a", .95f); }
        for (int i = 0; i < 3; i++)
        {
            float u = Math.Clamp(t * 1.7f - i * .16f, 0, 1);
            if (u is > 0 and < 1) b.At(0, 0, 1.04f * (.7f + .4f * u), () => { var c = Brush.Data("M-78 -36C-30 -64 46 -52 78 6C40 -30 -24 -40 -78 -36Z"); b.Flat(c, "#8a5ad0", 1 - u * u); var q = new SKPath(c); q.Transform(SKMatrix.CreateScale(.9f, .5f, 0, -40)); b.Flat(q, "#f0e4ff", 1 - u * u); b.Edge(c, "#8a5ad0", 1 - u); }, i * 118 + 10);
        }
        Fly(b, t, 8, 1, (i, s) => Body(b, Brush.Data(FormattableString.Invariant($"M{s * .3f} {-s}A{s} {s} 0 1 0 {s} {s * .4f}A{s * .85f} {s * .85f} 0 0 1 {s * .3f} {-s}Z")), "#9a6ee0", "#f0e4ff"), 20, 0, 12);
    }

    // A ring on the ground, seen from above.
    static void Circle(Brush b, float r, string colour, float strength, float width = 5) { if (r > 1 && strength > .02f) { b.Line(Brush.Oval(0, 58, r, r * .34f), colour, width, strength, false); b.Flat(Brush.Oval(0, 58, r, r * .34f), colour, strength * .3f); } }

    static void Heal(Brush b, float t)
    {
        float s = Bell(t);
        b.Wash(Brush.Poly(-46, -88, 46, -88, 58, 58, -58, 58), -88, 58, "#00a8f0c0", Town.Alpha("#a8f0c0", .55f * s));
        Circle(b, 62 * Out(t * 1.6f), "#6fd89a", s);
        for (int i = 0; i < 9; i++)
        {
            float u = (t * 1.25f + i * .113f) % 1, x = MathF.Sin(i * 2.4f) * 46, y = 54 - u * 130, k = Bell(u) * s * (i % 3 == 0 ? 12 : 8);
            if (k < 1) continue;
            b.At(x, y, 1, () => { if (i % 3 == 2) Body(b, Spark(k * 1.2f, .2f), "#fff3b8"); else Body(b, Brush.Data(FormattableString.Invariant($"M{-k * .34f} {-k}H{k * .34f}V{-k * .34f}H{k}V{k * .34f}H{k * .34f}V{k}H{-k * .34f}V{k * .34f}H{-k}V{-k * .34f}H{-k * .34f}Z")), "#3fba74", "#e4ffe8"); });
        }
    }
    static void Arrows(Brush b, float t, bool up, string colour, string heart)
    {
        float s = Bell(t);
        Circle(b, up ? 64 * Out(t * 1.6f) : 70 - 34 * Out(t), colour, s);
        b.Wash(Brush.Poly(-50, -80, 50, -80, 60, 58, -60, 58), -80, 58, Town.Alpha(colour, 0), Town.Alpha(colour, .34f * s));
        for (int i = 0; i < 5; i++)
        {
            float u = Math.Clamp(t * 1.9f - i * .2f, 0, 1), k = Bell(u) * (i == 2 ? 21 : 15), x = (i - 2) * 25, y = up ? 40 - u * 104 : -66 + u * 104;
            if (k > 1) b.At(x, y, 1, () => Body(b, Brush.Poly(0, -k, k, 0, k * .46f, 0, k * .46f, k, -k * .46f, k, -k * .46f, 0, -k, 0), colour, heart), up ? 0 : 180);
        }
    }
    static void Puffs(Brush b, float t, float strength = 1)
    {
        for (int i = 0; i < 9; i++)
        {
            float a = i * MathF.Tau / 9, k = Out(t), r = (16 + i % 3 * 5) * (1.1f - t * .7f);
            r *= MathF.Sqrt(MathF.Max(0, 1 - t));
            float x = MathF.Cos(a) * 56 * k, y = 44 + MathF.Sin(a) * 20 * k - 22 * t;
            if (r > 1) { b.Flat(Brush.Oval(x, y, r), "#e8dae8", strength); b.Flat(Brush.Oval(x - r * .14f, y - r * .18f, r * .8f), "#ffffff", strength); }
        }
    }
    static void Summon(Brush b, float t)
    {
        float s = Bell(t * .92f + .04f);
        b.Wash(Brush.Poly(-16, -96, 16, -96, 64, 58, -64, 58), -96, 58, Town.Alpha("#fff6c8", .85f * s), Town.Alpha("#ffe08a", .3f * s));
        Circle(b, 64, "#ffcf4a", s);
        for (int i = 0; i < 8; i++) { float a = i * MathF.Tau / 8 + t * 2.4f; b.At(MathF.Cos(a) * 64, 58 + MathF.Sin(a) * 22, 1, () => Body(b, Star(5, 8 * s, .46f), i % 2 == 0 ? "#e8506c" : "#ffcf4a")); }
        if (t > .35f) Puffs(b, (t - .35f) / .65f);
        Fly(b, Math.Clamp((t - .3f) / .7f, 0, 1), 8, t > .3f ? .9f : 0, (i, q) => { if (t > .3f) Body(b, Spark(q * 1.3f, .2f), "#fff0a8"); }, 10, -20, 10);
    }
    static void Extra(Brush b, float t)
    {
        // Bulbs light up one after another round the actor, then all flash.
        float s = Bell(t * .9f + .08f);
        for (int i = 0; i < 12; i++)
        {
            float a = i * MathF.Tau / 12 - MathF.PI / 2;
            bool on = t * 1.7f > i / 12f;
            float x = MathF.Cos(a) * 70, y = MathF.Sin(a) * 70;
            if (on) b.Glow(x, y, 22, 22, "#ffc83c", s, SKBlendMode.SrcOver);
            b.At(x, y, 1, () => Body(b, Brush.Oval(0, 0, (on ? 8 : 5) * MathF.Min(1, s * 2)), on ? "#ffcf4a" : "#c89a5c"));
        }
        float k = Out(Math.Clamp((t - .45f) / .4f, 0, 1)) * MathF.Min(1, (1 - t) * 4);
        if (k > .02f) b.At(0, 0, k, () => { b.Glow(0, 0, 70, 70, "#fff0b0", .8f, SKBlendMode.SrcOver); Body(b, Brush.Poly(-44, -34, 2, 0, 2, -34, 48, 0, 2, 34, 2, 0, -44, 34), "#ff8f2c", "#fff3c0"); });
    }
    static void Fall(Brush b, float t)
    {
        Puffs(b, t);
        for (int i = 0; i < 6; i++) { float u = Out(t), x = (i - 2.5f) * 20 * u, y = 30 - 90 * u + 70 * t * t, k = 9 * (1 - t); if (k > 1) b.At(x, y, 1, () => Body(b, Star(5, k, .46f), i % 2 == 0 ? "#ffcf4a" : "#b8a8d8"), i * 40 + t * 200); }
    }

    public static SKImage Strip(Action<Brush, float> draw) => Images.Draw(Size * 5, Size * 2, c =>
    {
        for (int i = 0; i < Frames; i++)
        {
            c.Save();
            c.ClipRect(SKRect.Create(i % 5 * Size, i / 5 * Size, Size, Size));
            c.Translate(i % 5 * Size + Size / 2f, i / 5 * Size + Size / 2f);
            draw(new Brush(c, seed: 7) { Ink = 1.7f }, (i + .5f) / Frames);
            c.Restore();
        }
    });

    public static SKImage Frame(string id, float t) => Images.Draw(Size * 2, Size * 2, c => { c.Translate(Size, Size); c.Scale(2); All.First(e => e.Id == id).Draw(new Brush(c, seed: 7) { Ink = 1.7f }, t); });

    // ---- what rains down when the day is won: sixteen pieces of 48 pixels, each four times turned
    public static readonly string[] Paper = ["#e8506c", "#ffc23c", "#2f9a90", "#fff3dc", "#ff8f3c", "#8a6ad0"];
    public static void Confetto(Brush b, int kind, int turn)
    {
        string c = Paper[kind % Paper.Length];
        float flat = new[] { 1f, .62f, .2f, .62f }[turn];
        b.C.Save();
        b.C.RotateDegrees(turn * 31 + kind * 47);
        b.C.Scale(1, flat);
        switch (kind % 4)
        {
            case 0: b.Form(Brush.Rect(-11, -7, 22, 14, 2), c, [Brush.On(Brush.Rect(-11, -7, 22, 5), "#ffffff", .3f)], 1.5f, 0, .8f); break;
            case 1: b.Form(Brush.Soft("-16,-4 -6,-9 4,-2 15,-7 15,-7 16,2 16,2 5,7 -5,0 -15,5 -15,5"), c, depth: 1.5f, cast: 0, line: .8f); break;
            case 2: b.Form(Star(5, 15, .48f), c, depth: 2, cast: 0, line: .8f); break;
            case 3: b.Form(Brush.Soft("0,-15 9,-8 10,3 0,14 0,14 -10,3 -9,-8"), kind == 7 ? "#ffb4c8" : c, depth: 2, cast: 0, line: .8f); break;
        }
        b.C.Restore();
    }
    public static SKImage Confetti() => Images.Draw(16 * 48, 4 * 48, c =>
    {
        for (int k = 0; k < 16; k++) for (int t = 0; t < 4; t++) { c.Save(); c.Translate(k * 48 + 24, t * 48 + 24); Confetto(new Brush(c) { Ink = 1.4f }, k, t); c.Restore(); }
    });
    /// A moment of the rain, to show how dense it should be.
    public static void Rain(SKCanvas c, int width, int height, int n = 70, int seed = 4)
    {
        var d = new Random(seed);
        for (int i = 0; i < n; i++) { c.Save(); c.Translate(d.Next(width), d.Next(height)); c.Scale(.5f + (float)d.NextDouble() * .7f); Confetto(new Brush(c) { Ink = 1.4f }, d.Next(16), d.Next(4)); c.Restore(); }
    }
}
