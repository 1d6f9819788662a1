/*
 * Paints a shop's sign as an upright rectangle in the picture, without the wall's slant, so that
 * its word stays readable. Draw takes the box from two points on the wall and hangs it on a rod,
 * then paints board and word. The light repeats both over the same box, within brush.Shine.
 */
using Quillfen.Packing.Drawing;
using SkiaSharp;

namespace Quillfen.Packing.Places;

/// <summary>A sign that hangs across the street, so that it can be read from both ends; at night it is lit from within.</summary>
internal sealed class ShopSign
{
    private readonly Brush _brush;
    private readonly Front _front;
    private readonly SKRect _box;

    private ShopSign(Brush brush, Front front, SKRect box) => (_brush, _front, _box) = (brush, front, box);

    /// <summary>It hangs so many metres from the wall's corner.</summary>
    public static void Draw(Wall wall, float x, Front front)
    {
        SKPoint top = wall.At(x, 4.7f, 0.15f), foot = wall.At(x, 3.5f, 1.15f);
        // Outwards may run left or right in the picture, depending on the wall, so the smaller X
        // is looked up.
        var box = new SKRect(MathF.Min(top.X, foot.X), top.Y, MathF.Max(top.X, foot.X), foot.Y);
        float rod = top.Y - box.Height * .08f;
        wall.Brush.Line(Outline.Polygon(top.X, rod, foot.X, rod), Town.Ink, MathF.Max(1, box.Width * .05f), brush: false);
        var sign = new ShopSign(wall.Brush, front, box);
        sign.DrawBoard();
        sign.DrawWord(Town.Cream);
        wall.Brush.Shine(sign.DrawLight);
    }

    private void DrawBoard()
    {
        float width = _box.Width, gap = width * .09f;
        var frame = Outline.Rectangle(_box.Left + gap, _box.Top + gap, width * .82f, _box.Height - width * .18f, width * .1f);
        _brush.Form(Board(), _front.Cloth, [Shape.Band(frame, Town.Gold, MathF.Max(1, width * .035f))]);
    }

    private SKPath Board() => Outline.Rectangle(_box.Left, _box.Top, _box.Width, _box.Height, _box.Width * .16f);

    // One letter below the other.
    private void DrawWord(string ink)
    {
        string word = _front.Sign;
        // The size follows from the board's width and from whether the letter stands alone, not
        // from how many there are.
        float size = word.Length == 1 ? _box.Width * .66f : _box.Width * .42f;
        for (int i = 0; i < word.Length; i++)
        {
            // Letters spread evenly about the middle: three of them sit at -1.02, 0 and 1.02
            // sizes, each foot lowered by 0.36.
            float foot = _box.MidY + size * .36f + (i - (word.Length - 1) / 2f) * size * 1.02f;
            _brush.Flat(Lettering.Word(word[i].ToString(), _box.MidX, foot, size), ink);
        }
    }

    private void DrawLight()
    {
        // The lit board covers the painted word, so the word has to follow again.
        _brush.Flat(Board(), Colour.Of(Palette.Mix(Brush.ColourOf(_front.Cloth), Brush.ColourOf("#ffb860"), .3f)));
        DrawWord("#fff6d8");
        _brush.Glow(_box.MidX, _box.MidY, _box.Width * 1.2f, _box.Height, "#ffb050", 0.35f);
    }
}
