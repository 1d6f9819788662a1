/*
 * Collects pictures and headings at fixed positions and paints them in one go. Add, NewRow and
 * AddHeading advance a shared cursor and return the sheet, so calls can be chained; Draw takes the
 * final height from that cursor. Since Draw disposes of the pictures, it has to be the last call,
 * and whoever adds a picture gives it away.
 */
using Quillfen.Packing.Drawing;
using SkiaSharp;

namespace Quillfen.Packing.Sheets;

/// <summary>A contact sheet: pictures in rows, each with a caption.</summary>
internal sealed class ContactSheet(int width = 1920, string ground = "#f6ead7")
{
    private const int Gap = 12, Caption = 22;

    private readonly List<(SKImage Image, string Name, SKPoint At)> _pictures = [];
    private readonly List<(string Text, float Y)> _headings = [];
    private int _x = Gap, _y = Gap, _rowHeight;

    public ContactSheet Add(SKImage image, string name = "")
    {
        // With a width of 1920, pictures 136 wide start at 12, 160 and so on up to 1640; a
        // thirteenth would end past the edge and opens a new row.
        if (_x > Gap && _x + image.Width + Gap > width)
        {
            NewRow();
        }

        _pictures.Add((image, name, new(_x, _y)));
        _x += image.Width + Gap;
        _rowHeight = Math.Max(_rowHeight, image.Height + (name == "" ? Gap : Caption + Gap));
        return this;
    }

    public ContactSheet NewRow()
    {
        (_x, _y, _rowHeight) = (Gap, _y + _rowHeight, 0);
        return this;
    }

    public ContactSheet AddHeading(string text)
    {
        // Closes a row that has been begun; at the start of one there is nothing to close.
        if (_x > Gap)
        {
            NewRow();
        }

        _headings.Add((text, _y + 20));
        _y += 34;
        return this;
    }

    /// <summary>
    /// The height includes the last row, which may still be open.
    /// </summary>
    public SKImage Draw() => Images.Draw(width, _y + _rowHeight + Gap, canvas =>
    {
        canvas.Clear(SKColor.Parse(ground));
        foreach (var (text, at) in _headings)
        {
            Write(canvas, text, Gap, at, 20, SKFontStyle.Bold);
        }

        foreach (var (image, name, at) in _pictures)
        {
            canvas.DrawImage(image, at.X, at.Y, SKSamplingOptions.Default);
            Write(canvas, name, at.X, at.Y + image.Height + 16, 14, SKFontStyle.Normal, image.Width);
            image.Dispose();
        }
    });

    private static void Write(SKCanvas canvas, string text, float x, float y, float size, SKFontStyle style, float room = 0)
    {
        using var face = SKTypeface.FromFamilyName("M PLUS 1", style);
        using var font = new SKFont(face, size);
        float wide = font.MeasureText(text);
        if (room > 0 && wide > room)
        {
            // A caption 125 wide below a picture of 100 is narrowed to .8, so it can't run into
            // the next one.
            font.ScaleX = room / wide;
        }

        using var ink = new SKPaint { IsAntialias = true, Color = SKColor.Parse("#4a3038") };
        canvas.DrawText(text, x, y, SKTextAlign.Left, font, ink);
    }
}
