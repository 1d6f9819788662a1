using SkiaSharp;

namespace Quillfen.Packing.Drawing;

/// <summary>
/// What shines is drawn on a second canvas, where everything in front of it is black; so lamps light up the night
/// without shining through walls.
/// </summary>
internal sealed partial class Brush
{
    private readonly SKCanvas _day;
    private readonly SKCanvas? _night;
    private readonly float _lit;
    private readonly List<Action> _halos = [];

    /// <summary>
    /// Shines at night. Glow() in here lies over everything, all else only where nothing stands in front.
    /// </summary>
    public void Shine(Action draw)
    {
        if (_night == null)
        {
            return;
        }

        _night.SetMatrix(_day.TotalMatrix);
        _canvas = _night;
        draw();
        _canvas = _day;
    }

    /// <summary>A soft light that fades outwards.</summary>
    public void Glow(
        float x, float y, float rx, float ry, string colour, float strength, SKBlendMode mode = SKBlendMode.Screen)
    {
        if (_canvas == _night)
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

        var light = ColourOf(colour);
        _canvas.Save();
        _canvas.Translate(x, y);
        _canvas.Scale(1, ry / rx);
        using var paint = new SKPaint
        {
            BlendMode = mode,
            Shader = SKShader.CreateRadialGradient(
                default, rx,
                [light.WithAlpha((byte)(255 * strength)), light.WithAlpha((byte)(100 * strength)), light.WithAlpha(0)],
                [0, 0.4f, 1], SKShaderTileMode.Clamp)
        };
        _canvas.DrawCircle(0, 0, rx, paint);
        _canvas.Restore();
    }

    /// <summary>Draws every Glow() that was asked for inside Shine(), once the lights of the night lie on the picture.</summary>
    public void DrawHalos()
    {
        foreach (var draw in _halos)
        {
            draw();
        }

        _halos.Clear();
    }

    // Whatever is drawn by day covers the lights behind it.
    private void HideLights(SKPath path)
    {
        if (_night == null || _canvas == _night)
        {
            return;
        }

        _night.SetMatrix(_day.TotalMatrix);
        using var black = new SKPaint { IsAntialias = true };
        _night.DrawPath(path, black);
    }
}
