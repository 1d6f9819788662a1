/*
 * Lays out pictures from left to right in rows and paints them all at the end. Add, NewRow and
 * Heading only move a cursor and note positions; Draw then knows the height it needs. It disposes
 * of the pictures it has painted, so a board takes them over and can be drawn once.
 */
using Quillfen.Packing.Drawing;
using SkiaSharp;

namespace Quillfen.Packing.Sheets;

/// <summary>Pictures in rows, each with its name below.</summary>
public sealed class Board(int width = 1920, string ground = "#f6ead7")
{
    const int Gap = 12, Line = 22;

    readonly List<(SKImage Image, string Name, SKPoint At)> pictures = [];
    readonly List<(string Text, float Y)> headings = [];
    int x = Gap, y = Gap, row;

    public Board Add(SKImage image, string name = "")
    {
        // At the start of a row the test is skipped, so a picture wider than the board doesn't
        // leave an empty row above it.
        if (x > Gap && x + image.Width + Gap > width) NewRow();
        pictures.Add((image, name, new(x, y)));
        x += image.Width + Gap;
        // The tallest picture, with room for its name if it has one, decides where the next row
        // starts.
        row = Math.Max(row, image.Height + (name == "" ? Gap : Line + Gap));
        return this;
    }

    public Board NewRow()
    {
        (x, y, row) = (Gap, y + row, 0);
        return this;
    }

    public Board Heading(string text)
    {
        if (x > Gap) NewRow();
        headings.Add((text, y + 20));
        y += 34;
        return this;
    }

    public SKImage Draw() => Images.Draw(width, y + row + Gap, c =>
    {
        c.Clear(SKColor.Parse(ground));
        foreach (var (text, at) in headings) Write(c, text, Gap, at, 20, SKFontStyle.Bold);
        foreach (var (image, name, at) in pictures)
        {
            c.DrawImage(image, at.X, at.Y, SKSamplingOptions.Default);
            Write(c, name, at.X, at.Y + image.Height + 16, 14, SKFontStyle.Normal, image.Width);
            image.Dispose();
        }
    });

    static void Write(SKCanvas c, string text, float x, float y, float size, SKFontStyle style, float room = 0)
    {
        using var face = SKTypeface.FromFamilyName("M PLUS 1", style);
        using var font = new SKFont(face, size);
        float wide = font.MeasureText(text);
        // Squeezes a long name to the width of its picture; a room of 0, as for headings, sets no
        // limit.
        if (room > 0 && wide > room) font.ScaleX = room / wide;
        using var ink = new SKPaint { IsAntialias = true, Color = SKColor.Parse("#4a3038") };
        c.DrawText(text, x, y, SKTextAlign.Left, font, ink);
    }
}
