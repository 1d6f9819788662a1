/*
 * Draws the office as two layers, the room and the things near the viewer. Everything on the floor
 * goes through one camera, High, which turns metres across and in depth into pixels, so furniture,
 * rug and standing places agree. The room is painted from the back wall over the floorboards and
 * the rug to the furniture. Standing is worked out once from the same camera; the rug draws its
 * marks from it, and other code can read it to place figures.
 */
using Quillfen.Packing.Drawing;
using SkiaSharp;
using static Quillfen.Packing.Places.Furniture;
using static Quillfen.Packing.Places.Interior;
using static Quillfen.Packing.Places.Trinkets;

namespace Quillfen.Packing.Places;

/// <summary>The office with four standing places.</summary>
public static class Office
{
    /// <summary>
    /// Has to stay above Standing: static fields are set in the order of the text, and Standing
    /// already uses the camera. The 1100 is repeated in Standing and in Scene and has to change in
    /// all three.
    /// </summary>
    private static readonly Camera High = new(320, 176, 1100, 2.62f);

    /// <summary>Where the soles go and how many pixels a metre has there.</summary>
    public static readonly (float X, float Y, float Metre)[] Standing = [.. new[]
    {
        (-1.15f, 7.3f), (1.2f, 6.9f), (-.62f, 5.5f), (.86f, 5.05f)
    }.Select(p =>
    {
        var q = High.At(new(p.Item1, 0, p.Item2));
        // A metre shrinks with the distance: at 5.5 it has 1100 / 5.5 = 200 pixels, at 7.3 it has
        // 151. The values are rounded to whole pixels.
        return (MathF.Round(q.X), MathF.Round(q.Y), MathF.Round(1100 / p.Item2));
    })];

    public static Scene Scene() => new("office", Hour.Day,
        new("room", brush =>
        {
            const float back = 9;
            // The floor line is where the back wall, 9 away, meets the ground. m is the size of a
            // centimetre there, 1100 / 9 / 100 = 1.22 pixels, so BackWall can be laid out in
            // centimetres.
            float floor = High.At(new(0, 0, back)).Y, m = 1100 / back / 100;
            BackWall(brush, floor, m);
            Boards(brush, High, back, ["#dca67a", "#d49c70", "#e2b086", "#d8a074"], .3f);
            // A shadow at the foot of the wall, fading out within 60 pixels. It has to follow the
            // boards to darken them.
            brush.Wash(Outline.Rectangle(-40, floor, 720, 60, 0), floor, floor + 60, "#668a4a40", "#008a4a40");
            Sunlight(brush, High, -2.2f, 8, 1.6f, 3.2f);
            Rug(brush);
            Put(brush, High, -2.1f, 8.5f, () =>
            {
                Desk(brush);
                brush.Form(Outline.Rectangle(-50, -112, 34, 22, 2), Town.Cream);
                Cup(brush, 14, -84, Town.Cherry, 1.3f);
                Books(brush, 30, -84, 40);
            });
            Put(brush, High, 2.05f, 8.4f, () => Sofa(brush, "#2f8a84"));
            Put(brush, High, .35f, 8.75f, () => Shelf(brush, 92, 96, 2, extra: (_, x, y) =>
            {
                Trophy(brush, x + 12, y);
                Trophy(brush, x + 60, y, .8f);
                brush.Form(Outline.Rectangle(x + 26, y - 22, 20, 22, 2), Town.Gold);
            }));
        }),
        new("near", brush =>
        {
            // At 3.28 the plant is nearer than the foremost standing place at 5.05, which is why
            // it belongs to this layer and not to the room.
            Put(brush, High, .9f, 3.28f, () => Plant(brush, .62f));
            for (int i = 0; i < 2; i++)
            {
                Pendant(brush, i == 0 ? 190 : 452, 0, 138, 40, Town.Velvet);
            }
        }));

    private static void BackWall(Brush brush, float floor, float m)
    {
        brush.Wash(null, 0, floor, "#f6d6ac", "#fbe6c4");
        for (float x = -40; x < 700; x += 30)
        {
            brush.Flat(Outline.Rectangle(x, 0, 13, floor, 0), "#f2c896", .4f);
        }

        // Darkens the top of the wall and fades to nothing at 130. It comes after the stripes so
        // that they are shaded, too.
        brush.Wash(Outline.Rectangle(-40, 0, 720, 130, 0), 0, 130, "#66a85a48", "#00a85a48");
        // From here on zero is the middle of the wall's foot, and heights are negative.
        brush.At(320, floor, m, () =>
        {
            brush.Ink = 1.3f;
            View(brush, -214, -246, 168, 148, Hour.Day, cloth: "#2f8a84");
            // The board with the week's work.
            brush.Form(Outline.Rectangle(-14, -252, 150, 108, 3), "#a8694a");
            brush.Form(Outline.Rectangle(-8, -246, 138, 96, 1), "#2f6a66", depth: 1, cast: 0);
            brush.Flat(Lettering.Word("今週の営業", 61, -230, 13), Town.Cream);
            // Two rows of six cards: i % 6 is the column and i / 6, in whole numbers, the row.
            // Card 7 is in column 1 of row 1, at 21.5,-189. The two lines of writing repeat the
            // same offsets and have to move along with the card.
            for (int i = 0; i < 12; i++)
            {
                brush.Form(
                    Outline.Rectangle(0 + i % 6 * 21.5f, -222 + i / 6 * 33, 18, 25, 1),
                    brush.AnyOf("#fff6e4", "#ffe08a", "#ffc6a8", "#b5ddf5", "#cfe5a8"),
                    [
                        Shape.On(Outline.Rectangle(3 + i % 6 * 21.5f, -215 + i / 6 * 33, 12, 2, 2), "#5a3b3a", .5f),
                        Shape.On(Outline.Rectangle(3 + i % 6 * 21.5f, -209 + i / 6 * 33, 9, 2, 2), "#5a3b3a", .4f)
                    ],
                    1, 2, .6f);
            }

            brush.Form(Outline.Oval(176, -238, 20), "#a8694a");
            // The long hand points up and the short one to the right from the middle at 176,-238:
            // three o'clock.
            brush.Form(
                Outline.Oval(176, -238, 16), Town.Cream,
                [Shape.On(Outline.Rectangle(175, -250, 2, 13, 0), "#4a3038"), Shape.On(Outline.Rectangle(175, -239, 9, 2, 0), "#4a3038")], 1, 0);
            Frame(brush, 152, -204, 44, 62, "#ffd9a0", word: "満員", ink: Town.Cherry);
            Frame(brush, 204, -214, 48, 70, "#b8dcd8", word: "御礼", ink: "#14686a");
            // Wainscot.
            brush.Form(Outline.Rectangle(-330, -92, 660, 92, 0), "#b87a58", cast: 0);
            // 660 / 44 gives 15 panels, each 34 wide with 5 of frame on either side.
            for (float x = -330; x < 330; x += 44)
            {
                brush.Form(Outline.Rectangle(x + 5, -82, 34, 72, 2), "#c48866", depth: 2, cast: 0, line: .6f);
            }

            // Painted last, because it covers the upper edge of the wainscot at -92.
            brush.Form(Outline.Rectangle(-330, -97, 660, 8, 0), "#d29a72");
        });
    }

    private static void Rug(Brush brush)
    {
        // Rug with the four marks on which one stands.
        SKPath Ring(float r, float k) =>
            Outline.Smooth([
                .. Enumerable.Range(0, 48)
                    .Select(i =>
                        High.At(
                            new(
                                .05f + MathF.Cos(i * MathF.Tau / 48) * r, 0,
                                6.15f + MathF.Sin(i * MathF.Tau / 48) * r * k)))
            ]);
        // From the largest ring to the smallest, as each covers the middle of the one before and
        // leaves a stripe: 1.87 and 1.76 leave one .11 wide. The leaves sit at 1.55, between the
        // rings of 1.76 and 1.34, and turn by 360 / 16 = 22.5 degrees from one to the next.
        brush.Form(Ring(2, .92f), "#6f9488", [
            Shape.On(Ring(1.87f, .92f), "#f3dfb4"), Shape.On(Ring(1.76f, .92f), "#7fa396"),
            Shape.On(Ring(1.34f, .92f), "#f0dab0", .8f), Shape.On(Ring(1.29f, .92f), "#8aae9f"),
            .. Enumerable.Range(0, 16).Select(i =>
            {
                var q = High.At(
                    new(
                        .05f + MathF.Cos(i * MathF.Tau / 16) * 1.55f, 0,
                        6.15f + MathF.Sin(i * MathF.Tau / 16) * 1.43f));
                return Shape.On(Greenery.Leaf(q.X, q.Y, 13, i * 22.5f + 90), "#f3dfb4", .7f);
            })], 3, 4);
        foreach (var (x, y, metre) in Standing)
        {
            // Scaled to centimetres at that distance, so nearer marks are larger: 30 becomes 60
            // pixels where a metre has 200.
            brush.At(x, y, metre / 100, () =>
        {
            brush.Flat(Outline.Oval(0, 0, 30, 13), "#fff6dc", .28f);
            brush.Line(Outline.Oval(0, 0, 30, 13), "#fff6dc", 1.8f, .75f, false);
        });
        }
    }
}
