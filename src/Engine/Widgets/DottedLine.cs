/*
 * Spreads round dots, as wide as the shorter side, evenly from one end of the longer side to the
 * other.
 */
using System.Numerics;
using SkiaSharp;

namespace Quillfen.Engine;

/// <summary>Dots along the longer side of its place: the perforation of a ticket.</summary>
[Element("dotted")]
public sealed class DottedLine : Graphic
{
    private readonly SKPaint _paint = new() { IsAntialias = true };

    public DottedLine() => IsTouchable = false;

    public SKColor Color { get; set => SetLook(ref field, value); } = Theme.Current.Color("line");

    protected internal override void Draw(SKCanvas canvas, Vector2 extent)
    {
        var isUpright = extent.Y > extent.X;
        var (length, size) = isUpright ? (extent.Y, extent.X) : (extent.X, extent.Y);
        // Aims at a space of one dot between dots: 100 by 4 gives 96 / 8 = 12 gaps, so 13 dots 8
        // apart. The minimum of 1 keeps a dot at each end.
        var gaps = Math.Max(1, MathF.Round((length - size) / (size * 2)));
        _paint.ColorF = Tinting.Multiply(Color, Tint);
        for (var i = 0; i <= gaps; i++)
        {
            var along = (size / 2) + (i * (length - size) / gaps);
            canvas.DrawCircle(isUpright ? size / 2 : along, isUpright ? along : size / 2, size / 2, _paint);
        }
    }
}
