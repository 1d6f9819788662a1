/*
 * Sizes and draws a filled, outlined bubble behind its text. Measure takes the width from the text
 * but fixes the height at 44, so the outline depends on the width alone. Draw rebuilds the cached
 * path only when that width changes, then paints the bubble and lets the base class draw the text
 * on top.
 */
using System.Numerics;
using SkiaSharp;

namespace Quillfen.Engine;

/// <summary>A speech bubble that points down and grows with its text.</summary>
[Element("callout", With = [typeof(FitContent)], Content = nameof(Key), Sets = ["FitsWidth=true"])]
public sealed class Callout : Text
{
    private const float Height = 34;
    private const float Point = 10;
    private const float Corner = 8;

    private readonly SKPaint _paint = new() { IsAntialias = true, StrokeWidth = 2, StrokeJoin = SKStrokeJoin.Round };
    private SKPath? _path;
    private float _width;

    public Callout()
    {
        Role = "note";
        Align = Align.Middle;
        Padding = new Edges(22, 0, 22, Point);
        Color = Theme.Current.Color("paper");
    }

    public SKColor Ground { get; set => SetLook(ref field, value); } = Theme.Current.Color("cherry");

    public override Vector2 Measure(float width) => new(base.Measure(width).X, Height + Point);

    protected internal override void Draw(SKCanvas canvas, Vector2 extent)
    {
        if (_path is null || _width != extent.X)
        {
            _width = extent.X;
            _path = Bubble(extent.X - 2);
        }

        // The path is 2 narrower than the place and shifted by 1, so the outline, which reaches 1
        // beyond the path, stays within the place's width.
        canvas.Save();
        canvas.Translate(1, 1);
        _paint.Style = SKPaintStyle.Fill;
        _paint.ColorF = Tinting.Multiply(Ground, Tint);
        canvas.DrawPath(_path, _paint);
        _paint.Style = SKPaintStyle.Stroke;
        _paint.ColorF = Tinting.Multiply(SKColors.White, Tint);
        canvas.DrawPath(_path, _paint);
        canvas.Restore();
        base.Draw(canvas, extent);
    }

    private static SKPath Bubble(float width)
    {
        using var box = new SKPathBuilder();
        box.AddRoundRect(new SKRoundRect(new SKRect(0, 0, width, Height - 2), Corner));
        // The triangle starts at 31, which is 1 above the box's lower edge at 32, so the union has
        // one outline with no line between the two.
        using var point = new SKPathBuilder();
        point.AddPoly([new((width / 2) - 8, Height - 3), new((width / 2) + 8, Height - 3), new(width / 2, Height + Point - 3)],
            close: true);
        using var body = box.Detach();
        using var end = point.Detach();
        return body.Op(end, SKPathOp.Union) ?? body;
    }
}
