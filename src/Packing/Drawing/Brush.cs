using SkiaSharp;

namespace Quillfen.Packing.Drawing;

/// <summary>
/// Draws places with the light and the shade of the figures, but with a thinner, softer line, so that figures stand
/// out. What shines is drawn on a second canvas, where everything in front of it is black; so lamps light up the night
/// without shining through walls.
/// </summary>
public sealed class Brush
{
    private static readonly Palette Colours = new();

    private readonly SKCanvas _day;
    private readonly SKCanvas? _glow;
    private readonly float _lit;
    private readonly List<Action> _halos = [];
    private SKCanvas _canvas;

    public Brush(SKCanvas canvas, SKCanvas? glow = null, float lit = 0, int seed = 1) =>
        (_day, _canvas, _glow, _lit, Dice) = (canvas, canvas, glow, lit, new Random(seed));

    public SKCanvas Canvas => _canvas;

    /// <summary>Width of the line round a form.</summary>
    public float Ink { get; set; } = 1.5f;

    /// <summary>A seeded random generator, so that every run gives the same output.</summary>
    public Random Dice { get; }

    public float Between(float a, float b) => a + (float)Dice.NextDouble() * (b - a);

    public T AnyOf<T>(params T[] of) => of[Dice.Next(of.Length)];

    public static SKColor Hex(string c) => Colours[c];

    /// <summary>A body with shade, what is painted on it, and a soft line round it.</summary>
    public void Form(
        SKPath path, string colour, IEnumerable<Shape>? on = null, float depth = -1, float cast = -1, float line = 1)
    {
        var form = new Shape(path, Role.Form, colour) { Width = 0, Depth = depth, Cast = cast };
        new Painter(_canvas, Colours, 0.35f).Draw([form, .. on ?? []]);
        Edge(path, colour, line);
        Hide(path);
    }

    private void Hide(SKPath path)
    {
        if (_glow == null || _canvas == _glow)
        {
            return;
        }

        _glow.SetMatrix(_day.TotalMatrix);
        using var paint = new SKPaint { IsAntialias = true };
        _glow.DrawPath(path, paint);
    }

    public void Edge(SKPath path, string colour, float line = 1, float dark = 0.6f)
    {
        if (line <= 0)
        {
            return;
        }

        var c = Hex(colour);
        using var ink = Nib.Ink(path, Ink * line);
        using var paint = new SKPaint
        {
            IsAntialias = true,
            Color = Palette.Mix(Palette.Shade(Palette.Shade(c)), Palette.Line(c), dark)
        };
        _canvas.DrawPath(ink, paint);
    }

    public void Line(SKPath path, string colour, float width, float opacity = 1, bool brush = true)
    {
        if (brush)
        {
            using var ink = Nib.Ink(path, width);
            Flat(ink, colour, opacity);
            return;
        }

        using var paint = new SKPaint
        {
            IsAntialias = true,
            IsStroke = true,
            StrokeWidth = width,
            StrokeCap = SKStrokeCap.Round,
            StrokeJoin = SKStrokeJoin.Round,
            Color = Hex(colour).WithAlpha((byte)(255 * opacity))
        };
        _canvas.DrawPath(path, paint);
    }

    public void Flat(
        SKPath path, string colour, float opacity = 1, float blur = 0, SKBlendMode mode = SKBlendMode.SrcOver)
    {
        using var paint = new SKPaint
        {
            IsAntialias = true,
            Color = Hex(colour).WithAlpha((byte)(255 * opacity)),
            BlendMode = mode
        };
        if (blur > 0)
        {
            paint.MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, blur);
        }

        _canvas.DrawPath(path, paint);
        if (opacity > 0.9f && blur == 0 && mode == SKBlendMode.SrcOver)
        {
            Hide(path);
        }
    }

    /// <summary>From the first colour at (x0, y0) to the last at (x1, y1); colours may carry alpha.</summary>
    public void Wash(SKPath? path, float x0, float y0, float x1, float y1, SKBlendMode mode, params string[] colours)
    {
        using var paint = new SKPaint
        {
            IsAntialias = true,
            BlendMode = mode,
            Shader = SKShader.CreateLinearGradient(
                new(x0, y0), new(x1, y1), [.. colours.Select(SKColor.Parse)], SKShaderTileMode.Clamp)
        };
        if (path == null)
        {
            _canvas.DrawPaint(paint);
        }
        else
        {
            _canvas.DrawPath(path, paint);
        }
    }

    public void Wash(SKPath? path, float y0, float y1, params string[] colours) =>
        Wash(path, 0, y0, 0, y1, SKBlendMode.SrcOver, colours);

    /// <summary>A soft light that fades outwards.</summary>
    public void Glow(
        float x, float y, float rx, float ry, string colour, float strength, SKBlendMode mode = SKBlendMode.Screen)
    {
        if (_canvas == _glow)
        {
            var matrix = _day.TotalMatrix;
            _halos.Add(() =>
            {
                _canvas.Save();
                _canvas.SetMatrix(matrix);
                Glow(x, y, rx, ry, colour, strength * _lit, mode);
                _canvas.Restore();
            });
            return;
        }

        var c = Hex(colour);
        _canvas.Save();
        _canvas.Translate(x, y);
        _canvas.Scale(1, ry / rx);
        using var paint = new SKPaint
        {
            BlendMode = mode,
            Shader = SKShader.CreateRadialGradient(
                default, rx,
                [c.WithAlpha((byte)(255 * strength)), c.WithAlpha((byte)(100 * strength)), c.WithAlpha(0)],
                [0, 0.4f, 1], SKShaderTileMode.Clamp)
        };
        _canvas.DrawCircle(0, 0, rx, paint);
        _canvas.Restore();
    }

    /// <summary>What is drawn inside fades towards a colour, as things far away do.</summary>
    public void Haze(string colour, float k, Action draw)
    {
        var h = Hex(colour);
        float m = 1 - k;
        using var paint = new SKPaint
        {
            ColorFilter = SKColorFilter.CreateColorMatrix([
                m, 0, 0, 0, k * h.Red / 255, 0, m, 0, 0, k * h.Green / 255, 0, 0, m, 0, k * h.Blue / 255, 0, 0, 0, 1,
                0
            ])
        };
        _canvas.SaveLayer(paint);
        draw();
        _canvas.Restore();
    }

    public void Soften(float blur, Action draw)
    {
        using var paint = new SKPaint { ImageFilter = SKImageFilter.CreateBlur(blur, blur) };
        _canvas.SaveLayer(paint);
        draw();
        _canvas.Restore();
    }

    public void Inside(SKPath clip, Action draw)
    {
        _canvas.Save();
        _canvas.ClipPath(clip, SKClipOperation.Intersect, true);
        draw();
        _canvas.Restore();
    }

    public void At(float x, float y, float scale, Action draw, float turn = 0, bool mirror = false)
    {
        _canvas.Save();
        _canvas.Translate(x, y);
        _canvas.RotateDegrees(turn);
        _canvas.Scale(mirror ? -scale : scale, scale);
        draw();
        _canvas.Restore();
    }

    /// <summary>
    /// Shines at night. Glow() in here lies over everything, all else only where nothing stands in front.
    /// </summary>
    public void Shine(Action draw)
    {
        if (_glow == null)
        {
            return;
        }

        _glow.SetMatrix(_day.TotalMatrix);
        _canvas = _glow;
        draw();
        _canvas = _day;
    }

    public void Halos()
    {
        foreach (var h in _halos)
        {
            h();
        }

        _halos.Clear();
    }
}
