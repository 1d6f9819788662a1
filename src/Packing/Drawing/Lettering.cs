using SkiaSharp;

namespace Quillfen.Packing.Drawing;

/// <summary>Converts text to vector outlines.</summary>
internal static class Lettering
{
    private const string Family = "M PLUS 1";

    /// <summary>The foot of the letters stands at y; x is the middle of the word or its beginning.</summary>
    public static SKPath Word(string text, float x, float y, float size, bool black = true, bool centre = true)
    {
        var weight = black ? SKFontStyleWeight.Black : SKFontStyleWeight.ExtraBold;
        using var face = SKTypeface.FromFamilyName(
            Family, weight, SKFontStyleWidth.Normal, SKFontStyleSlant.Upright);
        using var font = new SKFont(face, size);
        if (centre)
        {
            x -= font.MeasureText(text) / 2;
        }

        using var word = new SKPathBuilder { FillType = SKPathFillType.Winding };
        foreach (string letter in text.Select(character => character.ToString()))
        {
            // The typeface has no star.
            bool star = letter == "★";
            using var shape = star ? Outline.Star(5, size * .46f, .48f) : font.GetTextPath(letter);
            var place = star ? new SKPoint(x + size / 2, y - size * .36f) : new(x, y);
            shape.Transform(SKMatrix.CreateTranslation(place.X, place.Y));
            word.AddPath(shape);
            x += star ? size : font.MeasureText(letter);
        }

        return word.Detach();
    }
}
