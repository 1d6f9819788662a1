/*
 * Paints a panel from back to front: shadow, lip, fill, border. Draw compares style, area and tint
 * with those of the last call and has Prepare rebuild shapes, gradient and dashes when one
 * differs. DrawBehind and DrawFace rely on that prepared state, so they must run after it. The
 * shadow's paint is static and follows the current theme instead.
 */
using SkiaSharp;

namespace Quillfen.Engine;

/// <summary>
/// Draws a panel style. Shapes and paints are cached per style and area, so redrawing allocates nothing.
/// </summary>
internal sealed class Box
{
    private readonly SKPaint _fill = new() { IsAntialias = true };
    /// <summary>
    /// Shared by lip and border, so both set its style and colour before they draw.
    /// </summary>
    private readonly SKPaint _line = new() { IsAntialias = true };
    private readonly SKRoundRect _outer = new();
    private readonly SKRoundRect _inner = new();
    private PanelStyle? _style;
    private SKRect _area;
    private SKColorF _tint;

    public void Draw(SKCanvas canvas, PanelStyle style, SKRect area, SKColorF tint)
    {
        if (style != _style || area != _area || tint != _tint)
        {
            Prepare(style, area, tint);
        }

        canvas.Save();
        canvas.Translate(0, style.Sink);
        DrawBehind(canvas, style);
        DrawFace(canvas, style);
        canvas.Restore();
    }

    private void Prepare(PanelStyle style, SKRect area, SKColorF tint)
    {
        (_style, _area, _tint) = (style, area, tint);
        SetCorners(_outer, area, style.Radius, 0);
        // A dashed border is a stroke centred on the inner shape, so half its width keeps it
        // within the area; a solid one fills the ring between both shapes. A width of 4 insets by
        // 2 or by 4.
        var inset = style.IsDashed ? style.BorderWidth / 2 : style.BorderWidth;
        var inner = SKRect.Inflate(area, -inset, -inset);
        SetCorners(_inner, inner, style.Radius, inset);
        _fill.Shader?.Dispose();
        _fill.Shader = style.Fill.Length > 1 ? Gradients.ForArea(style.Fill, style.Stops, style.Angle, inner, tint) : null;
        // Gradient colours are made without the tint's alpha, so the paint has to carry it.
        _fill.ColorF = style.Fill.Length == 1 ? Tinted(style.Fill[0]) : new SKColorF(1, 1, 1, tint.Alpha);
        _line.PathEffect?.Dispose();
        _line.PathEffect = style.IsDashed ? SKPathEffect.CreateDash([style.BorderWidth * 3, style.BorderWidth * 2], 0) : null;
    }

    private void DrawBehind(SKCanvas canvas, PanelStyle style)
    {
        if (style.HasShadow)
        {
            Shadow.Draw(canvas, _outer, _tint.Alpha);
        }

        if (style.LipHeight > 0)
        {
            // The lip is the outer shape moved down; the face, drawn later in the old position,
            // leaves a strip of it visible below.
            canvas.Translate(0, style.LipHeight);
            _line.Style = SKPaintStyle.Fill;
            _line.ColorF = Tinted(style.Lip);
            canvas.DrawRoundRect(_outer, _line);
            canvas.Translate(0, -style.LipHeight);
        }
    }

    private void DrawFace(SKCanvas canvas, PanelStyle style)
    {
        if (style.Fill.Length > 0)
        {
            canvas.DrawRoundRect(_outer, _fill);
        }

        if (style.BorderWidth <= 0)
        {
            return;
        }

        _line.ColorF = Tinted(style.Border);
        if (style.IsDashed)
        {
            _line.Style = SKPaintStyle.Stroke;
            _line.StrokeWidth = style.BorderWidth;
            canvas.DrawRoundRect(_inner, _line);
        }
        else
        {
            _line.Style = SKPaintStyle.Fill;
            canvas.DrawRoundRectDifference(_outer, _inner, _line);
        }
    }

    private SKColorF Tinted(SKColor color) => Tinting.Multiply(color, _tint);

    private static void SetCorners(SKRoundRect box, SKRect area, Corners radius, float less)
    {
        // Borders wider than the area turn it inside out; it then shrinks to a point in its
        // middle.
        if (area.Width < 0 || area.Height < 0)
        {
            area = SKRect.Create(area.MidX, area.MidY, 0, 0);
        }

        // Reducing the radius by the inset keeps both curves parallel: 10 with an inset of 4 gives
        // 6, and 3 gives a square corner.
        SKPoint Corner(float size) => new(Math.Max(0, size - less), Math.Max(0, size - less));
        var round = Math.Min(area.Width, area.Height) / 2;
        // Sizes from Theme.Round up mean half the shorter side of the area passed in, already
        // inset for the inner shape: 100 by 40 gives 20, and inset by 4 it gives 16.
        SKPoint Fitting(float size) => size >= Theme.Round ? new SKPoint(round, round) : Corner(size);
        box.SetRectRadii(area, [
            Fitting(radius.TopLeft), Fitting(radius.TopRight), Fitting(radius.BottomRight), Fitting(radius.BottomLeft)]);
    }
}

/// <summary>The drop shadow that all panels share.</summary>
internal static class Shadow
{
    private static readonly SKPaint Paint = new() { IsAntialias = true };
    private static Theme? _theme;
    private static SKColorF _color;
    private static float _drop;

    public static void Draw(SKCanvas canvas, SKRoundRect box, float alpha)
    {
        Refresh();
        // Of the panel's tint only the alpha counts, so a shadow fades with its panel but keeps
        // its colour.
        Paint.ColorF = _color.WithAlpha(_color.Alpha * alpha);
        canvas.Translate(0, _drop);
        canvas.DrawRoundRect(box, Paint);
        canvas.Translate(0, -_drop);
    }

    private static void Refresh()
    {
        var theme = Theme.Current;
        // The blur filter is rebuilt only when the theme has changed.
        if (_theme == theme)
        {
            return;
        }

        _theme = theme;
        _drop = theme.Measure("shadow.y");
        _color = ((SKColorF)theme.Color("shadow.color")).WithAlpha(theme.Measure("shadow.alpha"));
        Paint.MaskFilter?.Dispose();
        Paint.MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, theme.Measure("shadow.blur") / 2);
    }
}
