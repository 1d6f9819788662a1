/*
 * Paints a cached backdrop and a row of bulbs onto a canvas. Both public draw methods first call
 * Refresh, which reloads sizes and colours when the current theme object has changed and drops the
 * backdrop. DrawGround then renders the backdrop if it is missing or its key differs, and
 * stretches the stored image over the extent. The paints and the single cached image are static,
 * so all callers share them, and each draw sets its own alpha before using them.
 */
using System.Numerics;
using SkiaSharp;

namespace Quillfen.Engine;

/// <summary>Draws the stage decoration of screens: the background with light beams, and strips of bulbs.</summary>
internal static class StageLight
{
    private const float BeamOpacity = 0.75f;

    private static readonly SKPaint Strip = new();
    private static readonly SKPaint Bulb = new() { IsAntialias = true };
    private static readonly SKPaint Ground = new();

    private static Theme? _theme;
    private static float _strip;
    private static float _size;
    private static float _pitch;
    private static SKImage? _ground;
    /// <summary>
    /// What the stored image was rendered for. Alpha is not part of it, because it is applied when
    /// the image is drawn, so a fade reuses the same image.
    /// </summary>
    private static (PanelStyle Style, Vector2 Extent, float Scale) _groundFor;

    /// <summary>
    /// The background fills the screen behind most windows, so it is rendered once and shared.
    /// </summary>
    public static void DrawGround(SKCanvas canvas, Vector2 extent, PanelStyle style, float alpha)
    {
        Refresh();
        var wanted = (style, extent, GameHost.Current.Picture.PixelScale);
        if (_ground is null || wanted != _groundFor)
        {
            _groundFor = wanted;
            _ground?.Dispose();
            _ground = PaintGround(style, extent, wanted.Item3);
        }

        // White leaves the image's colours as they are, so only the alpha counts. It is expected
        // between 0 and 1; 0.5 becomes 127.
        Ground.Color = SKColors.White.WithAlpha((byte)(255 * alpha));
        canvas.DrawImage(_ground, new SKRect(0, 0, extent.X, extent.Y), new SKSamplingOptions(SKFilterMode.Linear), Ground);
    }

    public static void DrawBulbs(SKCanvas canvas, SKRect area, PanelStyle style, float alpha)
    {
        Refresh();
        var top = style.Bulbs == BulbStrip.Top ? area.Top : area.Bottom - _strip;
        Strip.Color = Strip.Color.WithAlpha((byte)(255 * alpha));
        Bulb.Color = Bulb.Color.WithAlpha((byte)(255 * alpha));
        canvas.DrawRect(area.Left, top, area.Width, _strip, Strip);
        // Starts half a pitch in, so that the row sits evenly: a width of 100 with a pitch of 20
        // puts centres at 10, 30, 50, 70 and 90. The pitch must be above zero, or x would not
        // advance.
        for (var x = area.Left + (_pitch / 2); x < area.Right; x += _pitch)
        {
            canvas.DrawCircle(x, top + (_strip / 2), _size / 2, Bulb);
        }
    }

    private static SKImage PaintGround(PanelStyle style, Vector2 extent, float scale)
    {
        // Rounds up to whole pixels: an extent of 100.5 at scale 1.5 needs 150.75, so the image
        // gets 151.
        var size = new SKSizeI((int)MathF.Ceiling(extent.X * scale), (int)MathF.Ceiling(extent.Y * scale));
        using var surface = SKSurface.Create(new SKImageInfo(size.Width, size.Height, SKImageInfo.PlatformColorType, SKAlphaType.Opaque));
        var canvas = surface.Canvas;
        canvas.Scale(size.Width / extent.X, size.Height / extent.Y); // To the last pixel, or that would be darker.
        var area = new SKRect(0, 0, extent.X, extent.Y);
        using var paint = new SKPaint { IsAntialias = true, IsDither = true };
        paint.Shader = Gradients.Smooth(style.Fill, style.Stops, style.Angle, area, new SKColorF(1, 1, 1, 1));
        canvas.DrawRect(area, paint);
        DrawBeam(canvas, "M60 0H200L470 1136H-60Z", BeamOpacity, paint);
        DrawBeam(canvas, "M470 0H590L760 1136H250Z", BeamOpacity * 0.7f, paint);
        return surface.Snapshot();
    }

    /// <summary>
    /// Replaces the paint's shader, so the paint must already have one when this is called. The
    /// opacity overrides the theme colour's own alpha: 0.75 gives 191 at the top, fading to 0 at
    /// the screen's height.
    /// </summary>
    private static void DrawBeam(SKCanvas canvas, string outline, float opacity, SKPaint paint)
    {
        var light = Theme.Current.Color("panel.ground.beam");
        paint.Shader.Dispose();
        paint.Shader = SKShader.CreateLinearGradient(
            new SKPoint(0, 0),
            new SKPoint(0, Screen.Height),
            [light.WithAlpha((byte)(opacity * 255)), light.WithAlpha(0)],
            SKShaderTileMode.Clamp);
        using var path = SKPath.ParseSvgPathData(outline);
        canvas.DrawPath(path, paint);
    }

    private static void Refresh()
    {
        var theme = Theme.Current;
        if (_theme == theme)
        {
            return;
        }

        _theme = theme;
        // Forces a new rendering even for an unchanged key, since the old image holds the previous
        // theme's colours.
        _ground = null;
        _strip = theme.Measure("bulbs.strip");
        _size = theme.Measure("bulbs.size") + 1;
        _pitch = theme.Measure("bulbs.pitch");
        Strip.Color = theme.AnyColor((string)theme.Source.SelectToken("bulbs.ground")!);
        Bulb.Color = theme.AnyColor((string)theme.Source.SelectToken("bulbs.lit")!);
    }
}
