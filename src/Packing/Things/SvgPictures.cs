using Quillfen.Packing.Drawing;
using SkiaSharp;
using Svg.Skia;

namespace Quillfen.Packing.Things;

/// <summary>Pictures from single SVG files.</summary>
internal static class SvgPictures
{
    /// <summary>Pictures are drawn at this size and then shrunk.</summary>
    private const int Fine = 384;

    /// <summary>How heavy the lines are, 1 for a standing figure.</summary>
    private const float InkScale = 0.86f;

    /// <summary>A drawing of 128 x 128 in flat colours, inked and lit like the figures.</summary>
    public static SKImage Draw(string file, int size)
    {
        var shapes = SvgShapes.Read(file);
        using var raw = Images.Draw(Fine, Fine, canvas =>
        {
            canvas.Scale(Fine / 128f);
            new Painter(canvas, new Palette(), InkScale).Draw(shapes);
        });
        using var lit = StageLight.Finish(raw, "none", Fine / 520f);
        return Images.Shrink(lit, size, size);
    }

    /// <summary>Signs and frames are ordinary SVG, which every program draws alike.</summary>
    public static SKImage DrawPlain(string file, float scale)
    {
        using var svg = new SKSvg();
        var picture = svg.Load(SourceXml.Load(file).CreateReader()) ?? throw new SourcePlace(file, 1).Refuse("this is no SVG picture");
        var box = picture.CullRect;
        return Images.Draw((int)MathF.Round(box.Width * scale), (int)MathF.Round(box.Height * scale), canvas =>
        {
            canvas.Scale(scale);
            canvas.DrawPicture(picture);
        });
    }

    /// <summary>
    /// Edges that keep their size when the picture is stretched: data-border="left,top,right,bottom".
    /// </summary>
    public static int[]? Border(string file, float scale) =>
        (string?)SourceXml.Load(file).Attribute("data-border") is { } border
            ? [.. SvgShapes.Numbers(border).Select(width => (int)(width * scale))]
            : null;
}
