using SkiaSharp;

namespace Quillfen.Packing.Drawing;

/// <summary>
/// Draws places with the light and the shade of the figures, but with a thinner, softer line, so that figures stand
/// out. What shines is drawn on a second canvas, where everything in front of it is black; so lamps light up the night
/// without shining through walls.
/// </summary>
public sealed class Brush
{
    static readonly Palette Colours = new();

    readonly SKCanvas day;
    readonly SKCanvas? glow;
    readonly float lit;
    readonly List<Action> halos = [];
    SKCanvas canvas;

    public Brush(SKCanvas canvas, SKCanvas? glow = null, float lit = 0, int seed = 1) =>
        (day, this.canvas, this.glow, this.lit, Dice) = (canvas, canvas, glow, lit, new Random(seed));

    public SKCanvas C => canvas;

    /// <summary>0 by day, 1 at night: how much windows and lamps shine.</summary>
    public float Lit => lit;

    /// <summary>Width of the line round a form.</summary>
    public float Ink { get; set; } = 1.5f;

    /// <summary>Chance that falls the same way on every run.</summary>
    public Random Dice { get; }

    public float Any(float a, float b) => a + (float)Dice.NextDouble() * (b - a);

    public T One<T>(params T[] of) => of[Dice.Next(of.Length)];

    public static SKColor Hex(string c) => Colours[c];

    public static SKPath Poly(params float[] xy) => Poly(xy.Chunk(2).Select(p => new SKPoint(p[0], p[1])));

    public static SKPath Poly(IEnumerable<SKPoint> pts)
    {
        using var b = new SKPathBuilder();
        bool first = true;
        foreach (var p in pts)
        {
            if (first) b.MoveTo(p); else b.LineTo(p);
            first = false;
        }
        b.Close();
        return b.Detach();
    }

    public static SKPath Rect(float x, float y, float w, float h, float r = 0) => Pen.Rect(x, y, w, h, r);

    public static SKPath Oval(float x, float y, float rx, float ry = 0) => Pen.Oval(x, y, rx, ry > 0 ? ry : rx);

    /// <summary>Runs softly through the points; a point written twice is a corner.</summary>
    public static SKPath Soft(string points, bool closed = true) =>
        Pen.Smooth([.. SvgShapes.Points(points)], closed);

    public static SKPath Soft(IReadOnlyList<SKPoint> points, bool closed = true) => Pen.Smooth(points, closed);

    /// <summary>n points at distance r, the corners between them at r * q.</summary>
    public static SKPath Star(int n, float r, float q, float turn = 0) =>
        Poly(
            Enumerable.Range(0, n * 2)
                .Select(i =>
                    new SKPoint(
                        MathF.Sin(i * MathF.PI / n + turn) * (i % 2 == 0 ? r : r * q),
                        -MathF.Cos(i * MathF.PI / n + turn) * (i % 2 == 0 ? r : r * q))));

    public static SKPath Data(string d) => SKPath.ParseSvgPathData(d)!;

    static Shape S(
        SKPath p, Role role, string colour, float width = 0, float opacity = 1, float blur = 0, float depth = -1,
        float cast = -1) =>
        new(p, role, colour) { Width = width, Opacity = opacity, Blur = blur, Depth = depth, Cast = cast };

    /// <summary>Paint on the form before it.</summary>
    public static Shape On(SKPath p, string colour, float opacity = 1, float blur = 0) =>
        S(p, Role.On, colour, 0, opacity, blur);

    public static Shape Band(SKPath p, string colour, float width, float opacity = 1) =>
        S(p, Role.On, colour, width, opacity);

    /// <summary>A body with shade, what is painted on it, and a soft line round it.</summary>
    public void Form(
        SKPath path, string colour, IEnumerable<Shape>? on = null, float depth = -1, float cast = -1, float line = 1)
    {
        new Painter(canvas, Colours, 0.35f).Draw([S(path, Role.Form, colour, 0, 1, 0, depth, cast), .. on ?? []]);
        Edge(path, colour, line);
        Hide(path);
    }

    void Hide(SKPath path)
    {
        if (glow == null || canvas == glow) return;
        glow.SetMatrix(day.TotalMatrix);
        using var p = new SKPaint { IsAntialias = true };
        glow.DrawPath(path, p);
    }

    public void Edge(SKPath path, string colour, float line = 1, float dark = 0.6f)
    {
        if (line <= 0) return;
        var c = Hex(colour);
        using var ink = Pen.Ink(path, Ink * line);
        using var p = new SKPaint
        {
            IsAntialias = true,
            Color = Palette.Mix(Palette.Shade(Palette.Shade(c)), Palette.Line(c), dark)
        };
        canvas.DrawPath(ink, p);
    }

    public void Line(SKPath path, string colour, float width, float opacity = 1, bool brush = true)
    {
        if (brush)
        {
            using var ink = Pen.Ink(path, width);
            Flat(ink, colour, opacity);
            return;
        }
        using var p = new SKPaint
        {
            IsAntialias = true,
            IsStroke = true,
            StrokeWidth = width,
            StrokeCap = SKStrokeCap.Round,
            StrokeJoin = SKStrokeJoin.Round,
            Color = Hex(colour).WithAlpha((byte)(255 * opacity))
        };
        canvas.DrawPath(path, p);
    }

    public void Flat(
        SKPath path, string colour, float opacity = 1, float blur = 0, SKBlendMode mode = SKBlendMode.SrcOver)
    {
        using var p = new SKPaint
        {
            IsAntialias = true,
            Color = Hex(colour).WithAlpha((byte)(255 * opacity)),
            BlendMode = mode
        };
        if (blur > 0) p.MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, blur);
        canvas.DrawPath(path, p);
        if (opacity > 0.9f && blur == 0 && mode == SKBlendMode.SrcOver) Hide(path);
    }

    public void Picture(SKImage i, SKRect to)
    {
        canvas.DrawImage(i, to, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        if (glow == null || canvas == glow) return;
        glow.SetMatrix(day.TotalMatrix);
        using var p = new SKPaint { ColorFilter = SKColorFilter.CreateBlendMode(SKColors.Black, SKBlendMode.SrcIn) };
        glow.DrawImage(i, to, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear), p);
    }

    /// <summary>From the first colour at (x0, y0) to the last at (x1, y1); colours may carry alpha.</summary>
    public void Wash(SKPath? path, float x0, float y0, float x1, float y1, SKBlendMode mode, params string[] colours)
    {
        using var p = new SKPaint
        {
            IsAntialias = true,
            BlendMode = mode,
            Shader = SKShader.CreateLinearGradient(
                new(x0, y0), new(x1, y1), [.. colours.Select(SKColor.Parse)], SKShaderTileMode.Clamp)
        };
        if (path == null) canvas.DrawPaint(p); else canvas.DrawPath(path, p);
    }

    public void Wash(SKPath? path, float y0, float y1, params string[] colours) =>
        Wash(path, 0, y0, 0, y1, SKBlendMode.SrcOver, colours);

    /// <summary>A soft light that fades outwards.</summary>
    public void Glow(
        float x, float y, float rx, float ry, string colour, float strength, SKBlendMode mode = SKBlendMode.Screen)
    {
        if (canvas == glow)
        {
            var m = day.TotalMatrix;
            halos.Add(() =>
            {
                canvas.Save();
                canvas.SetMatrix(m);
                Glow(x, y, rx, ry, colour, strength * lit, mode);
                canvas.Restore();
            });
            return;
        }
        var c = Hex(colour);
        canvas.Save();
        canvas.Translate(x, y);
        canvas.Scale(1, ry / rx);
        using var p = new SKPaint
        {
            BlendMode = mode,
            Shader = SKShader.CreateRadialGradient(
                default, rx,
                [c.WithAlpha((byte)(255 * strength)), c.WithAlpha((byte)(100 * strength)), c.WithAlpha(0)],
                [0, 0.4f, 1], SKShaderTileMode.Clamp)
        };
        canvas.DrawCircle(0, 0, rx, p);
        canvas.Restore();
    }

    /// <summary>What is drawn inside fades towards a colour, as things far away do.</summary>
    public void Haze(string colour, float k, Action draw)
    {
        var h = Hex(colour);
        float m = 1 - k;
        using var p = new SKPaint
        {
            ColorFilter = SKColorFilter.CreateColorMatrix([
                m, 0, 0, 0, k * h.Red / 255, 0, m, 0, 0, k * h.Green / 255, 0, 0, m, 0, k * h.Blue / 255, 0, 0, 0, 1,
                0
            ])
        };
        canvas.SaveLayer(p);
        draw();
        canvas.Restore();
    }

    public void Soften(float blur, Action draw)
    {
        using var p = new SKPaint { ImageFilter = SKImageFilter.CreateBlur(blur, blur) };
        canvas.SaveLayer(p);
        draw();
        canvas.Restore();
    }

    public void Inside(SKPath clip, Action draw)
    {
        canvas.Save();
        canvas.ClipPath(clip, SKClipOperation.Intersect, true);
        draw();
        canvas.Restore();
    }

    public void At(float x, float y, float scale, Action draw, float turn = 0, bool mirror = false)
    {
        canvas.Save();
        canvas.Translate(x, y);
        canvas.RotateDegrees(turn);
        canvas.Scale(mirror ? -scale : scale, scale);
        draw();
        canvas.Restore();
    }

    /// <summary>
    /// Shines at night. Glow() in here lies over everything, all else only where nothing stands in front.
    /// </summary>
    public void Shine(Action draw)
    {
        if (glow == null) return;
        glow.SetMatrix(day.TotalMatrix);
        canvas = glow;
        draw();
        canvas = day;
    }

    public void Halos()
    {
        foreach (var h in halos) h();
        halos.Clear();
    }
}
