using System.Numerics;
using SkiaSharp;

namespace Quillfen.Engine;

/// <summary>What makes a screen a small stage: beams over the ground and bulbs along the velvet.</summary>
internal static class StageLight
{
    private static readonly SKPaint Ground = new();
    private static readonly SKPaint Bulb = new() { IsAntialias = true };
    private static readonly SKPaint Beam = new() { IsAntialias = true, IsDither = true };
    private static readonly SKPath Beams = SKPath.ParseSvgPathData("M60 0H200L470 1136H-60Z");
    private static readonly SKPath SecondBeam = SKPath.ParseSvgPathData("M470 0H590L760 1136H250Z");

    private static Theme? _theme;
    private static float _strip;
    private static float _size;
    private static float _pitch;

    /// <summary>Height of a strip of bulbs.</summary>
    public static float Strip => Theme.Current.Measure("bulbs.strip");

    public static void DrawBeams(SKCanvas canvas, Vector2 extent, float alpha)
    {
        Refresh();
        canvas.Save();
        canvas.ClipRect(new SKRect(0, 0, extent.X, extent.Y));
        Beam.Color = SKColors.White.WithAlpha((byte)(255 * alpha));
        canvas.DrawPath(Beams, Beam);
        Beam.Color = SKColors.White.WithAlpha((byte)(255 * alpha * 0.7f));
        canvas.DrawPath(SecondBeam, Beam);
        canvas.Restore();
    }

    public static void DrawBulbs(SKCanvas canvas, SKRect area, PanelStyle style, float alpha)
    {
        Refresh();
        var top = style.Bulbs == BulbStrip.Top ? area.Top : area.Bottom - _strip;
        Ground.Color = Ground.Color.WithAlpha((byte)(255 * alpha));
        Bulb.Color = Bulb.Color.WithAlpha((byte)(255 * alpha));
        canvas.DrawRect(area.Left, top, area.Width, _strip, Ground);
        for (var x = area.Left + (_pitch / 2); x < area.Right; x += _pitch)
        {
            canvas.DrawCircle(x, top + (_strip / 2), _size / 2, Bulb);
        }
    }

    private static void Refresh()
    {
        var theme = Theme.Current;
        if (_theme == theme)
        {
            return;
        }

        _theme = theme;
        _strip = Strip;
        _size = theme.Measure("bulbs.size") + 1;
        _pitch = theme.Measure("bulbs.pitch");
        Ground.Color = theme.AnyColor((string)theme.Source.SelectToken("bulbs.ground")!);
        Bulb.Color = theme.AnyColor((string)theme.Source.SelectToken("bulbs.lit")!);
        Beam.Shader?.Dispose();
        var light = theme.Color("panel.ground.beam");
        Beam.Shader = SKShader.CreateLinearGradient(
            new SKPoint(0, 0), new SKPoint(0, Screen.Height), [light.WithAlpha(191), light.WithAlpha(0)], SKShaderTileMode.Clamp);
    }
}
