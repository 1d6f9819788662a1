using SkiaSharp;

namespace Quillfen.Packing.Drawing;

/// <summary>
/// Draws places with the light and the shade of the figures, but with a thinner, softer line, so that figures stand out.
/// </summary>
internal sealed partial class Brush
{
    /// <summary>Share of the figures' line that bands and strokes painted on a form get.</summary>
    private const float InkOfDetails = 0.35f;

    /// <summary>Where the line round a form stands between the deep shade of its colour and full ink.</summary>
    private const float EdgeDarkness = 0.6f;

    private static readonly Palette Colours = new();

    private SKCanvas _canvas;

    /// <param name="night">A canvas of the same size for what shines at night; null by day.</param>
    /// <param name="lit">How strongly lamps shine at this hour, from 0 to 1.</param>
    public Brush(SKCanvas canvas, SKCanvas? night = null, float lit = 0, int seed = 1) =>
        (_day, _canvas, _night, _lit, Dice) = (canvas, canvas, night, lit, new Random(seed));

    public SKCanvas Canvas => _canvas;

    /// <summary>Width of the line round a form.</summary>
    public float Ink { get; set; } = 1.5f;

    /// <summary>A seeded random generator, so that every run gives the same output.</summary>
    public Random Dice { get; }

    public float Between(float least, float most) => Dice.Between(least, most);

    public T AnyOf<T>(params T[] choices) => Dice.AnyOf(choices);

    /// <summary>A colour written as "#rrggbb" or by its slot in the palette.</summary>
    public static SKColor ColourOf(string colour) => Colours[colour];

    /// <summary>A body with shade, what is painted on it, and a soft line round it.</summary>
    /// <param name="depth">How deep the shade reaches into it; below 0 as its size suggests.</param>
    /// <param name="cast">How far its shadow falls; below 0 as its size suggests.</param>
    /// <param name="line">How heavy its line is, as a share of the brush's ink.</param>
    public void Form(
        SKPath path, string colour, IEnumerable<Shape>? on = null, float depth = -1, float cast = -1, float line = 1)
    {
        var form = new Shape(path, Role.Form, colour) { Width = 0, Depth = depth, Cast = cast };
        new Painter(_canvas, Colours, InkOfDetails).Draw([form, .. on ?? []]);
        Edge(path, colour, line);
        HideLights(path);
    }

    /// <summary>The line round a form, in a dark tone of its colour.</summary>
    public void Edge(SKPath path, string colour, float line = 1)
    {
        if (line <= 0)
        {
            return;
        }

        var fill = ColourOf(colour);
        using var ink = Stroke.Ink(path, Ink * line);
        using var paint = new SKPaint
        {
            IsAntialias = true,
            Color = Palette.Mix(Palette.Shade(Palette.Shade(fill)), Palette.Line(fill), EdgeDarkness)
        };
        _canvas.DrawPath(ink, paint);
    }

    /// <param name="brush">Whether the line swells and thins, as a brush draws it; otherwise it is even.</param>
    public void Line(SKPath path, string colour, float width, float opacity = 1, bool brush = true)
    {
        if (brush)
        {
            using var ink = Stroke.Ink(path, width);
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
            Color = ColourOf(colour).WithAlpha((byte)(255 * opacity))
        };
        _canvas.DrawPath(path, paint);
    }

    /// <summary>Bare colour, without shade and line.</summary>
    public void Flat(
        SKPath path, string colour, float opacity = 1, float blur = 0, SKBlendMode mode = SKBlendMode.SrcOver)
    {
        using var paint = new SKPaint
        {
            IsAntialias = true,
            Color = ColourOf(colour).WithAlpha((byte)(255 * opacity)),
            BlendMode = mode
        };
        if (blur > 0)
        {
            paint.MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, blur);
        }

        _canvas.DrawPath(path, paint);
        if (opacity > 0.9f && blur == 0 && mode == SKBlendMode.SrcOver)
        {
            HideLights(path);
        }
    }

    /// <summary>From the first colour at (x0, y0) to the last at (x1, y1); colours may carry alpha.</summary>
    /// <param name="path">What is filled; null for everything.</param>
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

    /// <summary>What is drawn inside fades towards a colour, as things far away do.</summary>
    /// <param name="strength">0 changes nothing, 1 leaves only the colour.</param>
    public void Haze(string colour, float strength, Action draw)
    {
        var haze = ColourOf(colour);
        float kept = 1 - strength;
        using var paint = new SKPaint
        {
            ColorFilter = SKColorFilter.CreateColorMatrix([
                kept, 0, 0, 0, strength * haze.Red / 255,
                0, kept, 0, 0, strength * haze.Green / 255,
                0, 0, kept, 0, strength * haze.Blue / 255,
                0, 0, 0, 1, 0
            ])
        };
        DrawLayer(paint, draw);
    }

    public void Soften(float blur, Action draw)
    {
        using var paint = new SKPaint { ImageFilter = SKImageFilter.CreateBlur(blur, blur) };
        DrawLayer(paint, draw);
    }

    public void Inside(SKPath clip, Action draw)
    {
        _canvas.Save();
        _canvas.ClipPath(clip, SKClipOperation.Intersect, true);
        draw();
        _canvas.Restore();
    }

    /// <summary>Draws with the origin at (x, y).</summary>
    /// <param name="turn">Degrees, clockwise.</param>
    public void At(float x, float y, float scale, Action draw, float turn = 0, bool mirror = false)
    {
        _canvas.Save();
        _canvas.Translate(x, y);
        _canvas.RotateDegrees(turn);
        _canvas.Scale(mirror ? -scale : scale, scale);
        draw();
        _canvas.Restore();
    }

    private void DrawLayer(SKPaint paint, Action draw)
    {
        _canvas.SaveLayer(paint);
        draw();
        _canvas.Restore();
    }
}
