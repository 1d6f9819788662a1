/*
 * Paints a banner in layers on a canvas of its format's size. Draw picks the steps by layout: a
 * sign board stands alone, while the other layouts start with the place and may add a plate,
 * characters and words, in that order. Later layers cover earlier ones, so characters overlap the
 * plate and words stay readable over both. Positions are in banner pixels, and text is drawn by
 * DrawText, which narrows it where room is short.
 */
using Quillfen.Packing.Characters;
using Quillfen.Packing.Drawing;
using SkiaSharp;

namespace Quillfen.Packing.Places;

/// <summary>Draws banners.</summary>
/// <param name="placeBehind">Draws what lies behind the figures of a place, without people who watch.</param>
internal sealed class BannerPainter(Kit kit, Func<string, SKImage> placeBehind)
{
    private const string Gold = "#f2b544", Cream = "#fffaf0", PaleGold = Town.LampLight, Plum = "#4a1c34";

    public SKImage Draw(Banner banner) => Images.Draw(banner.Format.Width, banner.Format.Height, canvas =>
    {
        var brush = new Brush(canvas) { Ink = 1.6f };
        switch (banner.Format.Layout)
        {
            case BannerLayout.SignBoard:
                DrawSignBoard(brush, banner);
                break;
            case BannerLayout.Bare:
                DrawPlace(brush, banner);
                break;
            case BannerLayout.Poster:
                DrawPlace(brush, banner);
                DrawCharacters(canvas, banner);
                DrawPlaybill(brush, banner);
                break;
            case BannerLayout.Plate:
                DrawPlace(brush, banner);
                DrawPlate(brush, banner);
                DrawCharacters(canvas, banner);
                DrawWords(brush, banner);
                break;
        }
    });

    private static void DrawSignBoard(Brush brush, Banner banner)
    {
        float width = banner.Format.Width, height = banner.Format.Height;
        brush.Form(Outline.Rectangle(8, 6, width - 20, height - 22, 34), Gold, depth: 5, cast: 6);
        brush.Form(Outline.Rectangle(32, 30, width - 68, height - 70, 16), banner.Plate, depth: 5, cast: 0);
        // This outline lies half way between the edges of the two boards, 12 pixels from each,
        // which centres the bulbs on the gold frame.
        DrawBulbs(brush, Outline.Rectangle(20, 18, width - 44, height - 46, 26));
        DrawCentred(brush, banner.Kicker, width, 68, 24, PaleGold, 0);
        DrawCentred(brush, banner.Title, width, 134, 56, Cream, 5);
    }

    private static void DrawBulbs(Brush brush, SKPath ring)
    {
        const int bulbs = 40;
        using var way = new SKPathMeasure(ring, true);
        for (int i = 0; i < bulbs; i++)
        {
            // Equal steps along the closed outline; the last bulb stops one step short of the
            // first, so none is drawn twice.
            way.GetPosition(way.Length * i / bulbs, out var bulb);
            brush.Form(Outline.Oval(bulb.X, bulb.Y, 5.5f), "#fff8dc", depth: 1, cast: 1, line: .5f);
        }
    }

    private static void DrawCentred(Brush brush, string text, float boardWidth, float y, float size, string colour, float edge)
    {
        using var words = Lettering.Word(text, 0, 0, size, centre: false);
        // The width is capped before the start is worked out, so squeezed text is centred as well.
        // With a board of 468 at most 364 pixels remain, and such a text starts at x = 48.
        float width = MathF.Min(words.TightBounds.Width, boardWidth - 104);
        DrawText(brush, text, (boardWidth - 8 - width) / 2, y, size, width, colour, edge);
    }

    private void DrawPlace(Brush brush, Banner banner)
    {
        var (layout, width, height) = banner.Format;
        // Beside a plate the place is seen at the right only.
        float middle = layout == BannerLayout.Plate ? width * .7f : width / 2f;
        // Save and Restore keep the zoom and shift to the picture of the place; the rays and the
        // wash after them use plain banner pixels.
        brush.Canvas.Save();
        brush.Canvas.Concat(Images.Place(new(middle, height / 2f), banner.Zoom, new(banner.X, banner.Y)));
        // The caller owns this picture and may give it to other banners, so it is not disposed
        // here.
        brush.Canvas.DrawImage(placeBehind(banner.Place), 0, 0, Images.Smooth);
        brush.Canvas.Restore();
        if (banner.Rays)
        {
            DrawRays(brush, new(width * .55f, height * .6f));
        }

        // A poster gets a stronger wash of its own in DrawPlaybill.
        if (layout != BannerLayout.Poster)
        {
            brush.Wash(null, 0, height, "#00ffffff", "#33301028");
        }
    }

    private static void DrawRays(Brush brush, SKPoint source)
    {
        // The length of 700 carries each ray past the corners of the largest format, so its outer
        // end is never seen.
        SKPoint End(float angle) => new(source.X + MathF.Cos(angle) * 700, source.Y + MathF.Sin(angle) * 700);
        for (int i = 0; i < 14; i++)
        {
            // Fourteen rays share the full turn, 0.449 radians each, of which a ray fills 0.22;
            // about half of the circle stays free.
            float angle = i * MathF.Tau / 14;
            brush.Flat(Outline.Polygon([source, End(angle), End(angle + .22f)]), "#fff6d0", .3f);
        }
    }

    // The plate leans like a half-drawn curtain; the characters stand before its edge.
    private static void DrawPlate(Brush brush, Banner banner)
    {
        const float border = 9, stripe = 9;
        // PlatePart holds half way up; the top lies one lean further right and the bottom one lean
        // further left. A chapter, 476 by 164, has its edge at about 267 and a lean of 43, so the
        // plate runs from 309 at the top to 224 at the bottom.
        float height = banner.Format.Height, edge = banner.Format.Width * banner.Format.PlatePart, lean = height * .26f;
        // Drawn before the plate and wider by the border, so only a gold strip along the slanted
        // edge remains visible.
        brush.Flat(Outline.Polygon(0, 0, edge + lean + border, 0, edge - lean + border, height, 0, height), Gold);
        var plate = Outline.Polygon(0, 0, edge + lean, 0, edge - lean, height, 0, height);
        string deep = Colour.Of(Palette.Shade(Brush.ColourOf(banner.Plate)));
        brush.Wash(plate, 0, 0, edge, height, SKBlendMode.SrcOver, banner.Plate, deep);
        brush.Inside(plate, () =>
        {
            // A stripe shifts by 0.52 of the height, which is two leans, and so keeps parallel to
            // the plate's edge. The start at -height leaves no bare corner at the left; Inside
            // cuts off what goes beyond the plate.
            for (float x = -height; x < edge + 40; x += 26)
            {
                brush.Flat(
                    Outline.Polygon(x, height, x + stripe, height, x + stripe + height * .52f, 0, x + height * .52f, 0), "#ffffff", .05f);
            }
        });
    }

    private void DrawCharacters(SKCanvas canvas, Banner banner)
    {
        foreach (var character in banner.Characters)
        {
            DrawCharacter(canvas, banner.Format, character);
        }
    }

    private void DrawCharacter(SKCanvas canvas, BannerFormat format, BannerCharacter character)
    {
        var recipe = kit.Recipe(character.Id);
        var figure = new Figure(kit, recipe, character.Look);
        // Head is the wanted width in pixels, and the figure's head is taken as 300 units times
        // HeadSize. At HeadSize 1, a Head of 150 gives a scale of 0.5.
        float scale = character.Head / (300 * figure.HeadSize);
        var middleOfHead = new SKPoint(figure.HeadAt.X, figure.HeadAt.Y - 135 * figure.HeadSize);
        // Drawn at double size and scaled down at the end for smoother edges. That is why the
        // light is given scale * 2, while the shadow's numbers are in banner pixels.
        using var raw = Images.Draw(format.Width * 2, format.Height * 2, fine =>
        {
            fine.Scale(2);
            // Puts the middle of the head, not the feet or the figure's origin, on the given
            // point, so figures of different build line up by their faces.
            fine.Concat(Images.Place(new(character.X, character.Y), scale, middleOfHead));
            figure.Draw(fine);
        });
        using var lit = StageLight.Finish(raw, recipe.ElementName, scale * 2);
        using var shadow = new SKPaint
        {
            ImageFilter = SKImageFilter.CreateDropShadow(2, 4, 6, 6, new SKColor(40, 10, 30, 110)),
        };
        canvas.DrawImage(lit, SKRect.Create(format.Width, format.Height), Images.Smooth, shadow);
    }

    private static void DrawPlaybill(Brush brush, Banner banner)
    {
        float width = banner.Format.Width, height = banner.Format.Height;
        string[] lines = banner.Title.Split('\n');
        // Lines are 52 apart and counted up from the bottom, so a longer title grows upwards and
        // pushes the kicker up with it. A single line on a poster 456 high stands at 434, with the
        // kicker at 380.
        float first = height - 22 - (lines.Length - 1) * 52;
        brush.Wash(Outline.Rectangle(0, height - 150, width, 150), height - 150, height, "#00401020", "#b0401020");
        DrawText(brush, banner.Kicker, 26, first - 54, 20, width - 60, PaleGold, 3);
        for (int i = 0; i < lines.Length; i++)
        {
            DrawText(brush, lines[i], 24, first + i * 52, 48, width - 50, Cream, 6);
        }
    }

    private static void DrawWords(Brush brush, Banner banner)
    {
        var format = banner.Format;
        string[] lines = banner.Title.Split('\n');
        // For home this is 320 * 0.60 - 12 = 180 pixels, for a store 592 * 0.54 - 15.6, about 304.
        float scale = format.TextScale, room = format.Width * format.TextPart - 12 * scale;
        // A title of several lines gets smaller letters and starts higher, to leave space for the
        // lines below.
        float size = (lines.Length > 1 ? 22 : 25) * scale, first = (lines.Length > 1 ? 45 : 54) * scale;
        DrawText(brush, banner.Kicker, 13 * scale, 21 * scale + format.Top * .3f, 14.5f * scale, room, PaleGold, black: false);
        for (int i = 0; i < lines.Length; i++)
        {
            // The plate's edge runs inwards towards the bottom, so the room shrinks by 14 * scale
            // with each line.
            DrawText(brush, lines[i], 12 * scale, first + i * 26 * scale, size, room - i * 14 * scale, Cream);
        }

        if (banner.Until != "")
        {
            DrawUntil(brush, banner, scale);
        }
    }

    private static void DrawUntil(Brush brush, Banner banner, float scale)
    {
        using var words = Lettering.Word(banner.Until, 0, 0, 14 * scale, black: false, centre: false);
        // The label must be as wide as its text, so that is measured first. The extra 34 * scale
        // holds the clock at the left and leaves 12 * scale after the text.
        float y = banner.Format.Height - 31 * scale + 4, width = words.TightBounds.Right + 34 * scale;
        brush.Flat(Outline.Rectangle(11 * scale, y, width, 22 * scale, 7 * scale), "#fff6e4");
        DrawClock(brush, 23 * scale, y + 11 * scale, 6 * scale, "#99193a");
        DrawText(brush, banner.Until, 33 * scale, y + 16 * scale, 14 * scale, width, "#17383b", black: false);
    }

    private static void DrawClock(Brush brush, float x, float y, float radius, string colour)
    {
        // Line widths and hands are shares of the radius, so the clock grows with the text beside
        // it.
        brush.Line(Outline.Oval(x, y, radius), colour, radius * .3f, brush: false);
        brush.Line(Outline.Polygon(x, y - radius * .5f, x, y), colour, radius * .28f, brush: false);
        brush.Line(Outline.Polygon(x, y, x + radius * .4f, y + radius * .14f), colour, radius * .28f, brush: false);
    }

    // Text that is pressed together when it has no room. The dark edge is heavier below.
    private static void DrawText(
        Brush brush, string text, float x, float y, float size, float room, string colour, float edge = 0, bool black = true)
    {
        using var letters = Lettering.Word(text, 0, 0, size, black, centre: false);
        brush.Canvas.Save();
        brush.Canvas.Translate(x, y);
        // The factor is at most 1 and acts on the width alone: a text of 240 in a room of 180 is
        // narrowed to 0.75 and keeps its height.
        brush.Canvas.Scale(MathF.Min(1, room / letters.TightBounds.Width), 1);
        if (edge > 0)
        {
            // A stroke lies half inside the letters, where the fill covers it later, so twice the
            // width leaves the wanted edge outside. The second stroke is moved down by 0.7 of the
            // edge, and the fill must follow both.
            brush.Line(letters, Plum, edge * 2, brush: false);
            brush.At(0, edge * .7f, 1, () => brush.Line(letters, Plum, edge * 2, brush: false));
        }

        brush.Flat(letters, colour);
        brush.Canvas.Restore();
    }
}
