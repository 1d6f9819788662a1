using Quillfen.Packing.Drawing;
using SkiaSharp;
using Svg.Skia;

namespace Quillfen.Packing.Things;

/// <summary>Pictures from single SVG files.</summary>
public static class Emblems
{
    private const int Fine = 384;

    /// <summary>A drawing of 128 x 128 in flat colours, inked and lit like the figures.</summary>
    public static SKImage Paint(string file, int size, float ink = 0.86f, string light = "none")
    {
        var shapes = SvgShapes.Read(file);
        using var raw = Images.Draw(Fine, Fine, canvas =>
        {
            canvas.Scale(Fine / 128f);
            new Painter(canvas, new Palette(), ink).Draw(shapes);
        });
        using var lit = StageLight.Finish(raw, light, Fine / 520f);
        return Images.Shrink(lit, size, size);
    }

    /// <summary>Signs and frames are ordinary SVG, which every program draws alike.</summary>
    public static SKImage Plain(string file, float scale)
    {
        using var svg = new SKSvg();
        var picture = svg.Load(SourceXml.Load(file).CreateReader()) ?? throw new Place(file, 1).Refuse("this is no SVG picture");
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
