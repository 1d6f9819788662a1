/*
 * Draws single pieces of furniture as layered outlines, each later shape covering part of the
 * earlier ones. Up is negative y, so a piece 88 high starts at -88. The methods know nothing of
 * the room: Interior.Put moves the brush to a spot on the floor and scales it, then calls one of
 * them. Pieces that cast a shadow on the floor draw it first through DrawShadow. DrawShelf leaves
 * part of its contents to a callback, and DrawCrate takes its own position instead of using the
 * origin.
 */
using Quillfen.Packing.Drawing;
using SkiaSharp;
using static Quillfen.Packing.Places.Trinkets;

namespace Quillfen.Packing.Places;

/// <summary>Furniture, drawn in centimetres with the foot at the origin.</summary>
internal static class Furniture
{
    /// <summary>
    /// Has to run before the piece itself, or the dark oval would lie over its feet. The height is
    /// 13% of the radius, as a circle on the floor looks when seen from the side: a radius of 70
    /// gives 9.1.
    /// </summary>
    public static void DrawShadow(Brush brush, float radius) =>
        brush.Flat(Outline.Oval(0, 2, radius, radius * .13f), "#5a2c3c", .28f, blur: 5);

    /// <summary>A palm in a pot.</summary>
    public static void DrawPlant(Brush brush, float scale, string pot = Town.Terracotta)
    {
        DrawShadow(brush, 26 * scale);
        // Nine leaves fan out from -1.25 to 1.23 radians. The remainder varies their length
        // without dice, so a palm looks the same each time: 70, 77, 84, 91, 98, then 75 and so on.
        // They start at -40, behind the pot that is drawn afterwards and reaches up to -50.
        for (int i = 0; i < 9; i++)
        {
            DrawPalmLeaf(brush, -1.25f + i * .31f, (70 + i * 37 % 30) * scale, -40 * scale, i % 2 == 0 ? "#6f9f5c" : "#5a8a54");
        }

        float rim = 22 * scale, foot = 16 * scale;
        brush.Form(Outline.Polygon(-rim, -46 * scale, rim, -46 * scale, foot, 0, -foot, 0), pot);
        brush.Form(Outline.Rectangle(-25 * scale, -50 * scale, 50 * scale, 11 * scale, 2), pot);
    }

    private static void DrawPalmLeaf(Brush brush, float angle, float length, float y, string colour)
    {
        var leaf = Outline.Parse("M0,0 C-12,-30 -10,-70 0,-100 C10,-70 12,-30 0,0 Z");
        // The order matters: the leaf is sized while it still points straight up from (0, 0), then
        // turned about its base, and only then lifted to y. Its outline is 100 high, so dividing
        // by 100 makes it exactly `length` long; dividing by 62 across makes it broader than
        // drawn.
        leaf.Transform(
            SKMatrix.CreateScale(length / 62, length / 100)
                .PostConcat(SKMatrix.CreateRotation(angle))
                .PostConcat(SKMatrix.CreateTranslation(0, y)));
        // Repeats the leaf's turn by hand: a tip straight up at angle 0 goes to (sin, -cos), so
        // positive angles lean right. The vein ends at 80% of the leaf.
        var vein = Outline.Polygon(0, y, MathF.Sin(angle) * length * .8f, y - MathF.Cos(angle) * length * .8f);
        brush.Form(leaf, colour, [Shape.Band(vein, "#8fbc74", 1.4f, .7f)]);
    }

    public static void DrawSofa(Brush brush, string colour, float width = 170)
    {
        // `seat` is the width of one seat cushion, not a position. At width 150 it is 62, so the
        // cushions run from -63 to -1 and from 1 to 63, with a gap of 2 in the middle. Heights
        // don't change with the width.
        float left = -width / 2, right = width / 2, seat = right - 13;
        DrawShadow(brush, width * .55f);
        foreach (float leg in new[] { -width * .42f, width * .36f })
        {
            brush.Form(Outline.Rectangle(leg, -12, 10, 12, 2), Town.Timber);
        }

        brush.Form(
            Outline.Rectangle(left + 8, -88, width - 16, 60, 22), colour,
            [
                Shape.Band(Outline.Polygon(0, -88, 0, -40), colour, 1, .8f),
                Shape.On(Outline.Rectangle(left + 14, -84, width - 28, 10, 5), "#ffffff", .2f, blur: 3),
            ]);
        brush.Form(Outline.Rectangle(left + 12, -46, seat, 26, 9), colour);
        brush.Form(Outline.Rectangle(1, -46, seat, 26, 9), colour);
        // Drawn after the seat, because the arms reach 20 inwards and cover the cushions' outer
        // ends, which start 12 from the edge.
        foreach (float arm in new[] { left - 4, right - 20 })
        {
            brush.Form(Outline.Rectangle(arm, -62, 24, 52, 11), colour);
        }

        var cushion = Outline.Polygon(width * .16f, -80, width * .38f, -74, width * .34f, -40, width * .12f, -46);
        brush.Form(cushion, Town.Gold, [Shape.Band(Outline.Oval(width * .25f, -60, 9), Town.Cream, 2)]);
    }

    public static void DrawDesk(Brush brush)
    {
        const string wood = Town.LightWood;
        DrawShadow(brush, 82.5f);
        brush.Form(Outline.Rectangle(-75, -70, 150, 66, 3), wood, [Shape.On(Outline.Rectangle(-75, -70, 150, 10, 2), "#5a2c30", .25f)]);
        foreach (float x in new[] { -69f, 29f })
        {
            for (int i = 0; i < 3; i++)
            {
                brush.Form(Outline.Rectangle(x, -60 + i * 19, 40, 16, 2), wood, line: .7f);
                brush.Form(Outline.Oval(x + 20, -52 + i * 19, 2.6f), Town.Gold, cast: 1, line: .6f);
            }
        }

        // The far edge is narrower, 144 against 160, which shows the desk top slightly from above.
        // The strip after it forms the front edge and hides the seam with the body.
        brush.Form(Outline.Polygon(-80, -70, 80, -70, 72, -90, -72, -90), "#c48660");
        brush.Form(Outline.Rectangle(-80, -72, 160, 6, 2), "#b87850");
    }

    /// <summary>Every second board, from the top one, is filled by `fill(row, x, y)`; books stand on the others.</summary>
    public static void DrawShelf(Brush brush, float width, float height, int rows, Action<int, float, float> fill)
    {
        brush.Form(Outline.Rectangle(-width / 2, -height, width, height, 2), "#9c6448");
        // Five rows in a height of 190 give steps of 36.4. The boards then lie at -153.6 for row 0
        // down to -8 for row 4, which leaves a plinth of 8.
        float step = (height - 8) / rows;
        for (int row = 0; row < rows; row++)
        {
            float top = -height + 5 + row * step, board = top + step - 5;
            brush.Form(Outline.Rectangle(-width / 2 + 5, top, width - 10, step - 5, 1), "#6a4040", depth: 1, cast: 0, line: .6f);
            if (row % 2 == 0)
            {
                // `board` is the height things stand on, and x starts 3 inside the niche. The
                // callback runs after the niche is painted, so what it draws stays visible; it
                // gets rows 0, 2, 4 and so on.
                fill(row, -width / 2 + 8, board);
            }
            else
            {
                DrawBooks(brush, -width / 2 + 8, board, width - 18);
            }
        }
    }

    /// <summary>Stands on (x, y).</summary>
    public static void DrawCrate(Brush brush, float x, float y, float width, float height)
    {
        const string wood = "#c99a6c";
        float left = x - width / 2, right = x + width / 2, top = y - height, board = (height - 6) / 3;
        brush.Form(Outline.Rectangle(left, top, width, height, 2), wood);
        for (int i = 0; i < 3; i++)
        {
            brush.Form(
                Outline.Rectangle(left + 3, top + 3 + i * (height - 6) / 3, width - 6, board - 1, 1), wood, depth: 1, cast: 0, line: .6f);
        }

        // The posts come last to cover the ends of the boards, which start only 3 from the crate's
        // edge while a post is 7 wide.
        foreach (float post in new[] { left, right - 7 })
        {
            brush.Form(Outline.Rectangle(post, top, 7, height, 1), "#b8845a", depth: 1, cast: 1, line: .7f);
        }
    }

    public static void DrawBench(Brush brush)
    {
        DrawShadow(brush, 70);
        foreach (float leg in new[] { -60f, 52f })
        {
            brush.Form(Outline.Rectangle(leg, -44, 8, 44, 2), "#2f6a66");
        }

        for (int i = 0; i < 3; i++)
        {
            brush.Form(Outline.Rectangle(-72, -88 + i * 13, 144, 10, 3), "#c48a60");
        }

        brush.Form(Outline.Rectangle(-74, -48, 148, 9, 3), "#d29a6c");
    }

    /// <summary>Congratulations in flowers, as they stand before a theatre.</summary>
    public static void DrawFlowerStand(Brush brush, string wish, string colour)
    {
        DrawShadow(brush, 40);
        foreach (int side in new[] { -1, 1 })
        {
            brush.Form(Outline.Polygon(side * 5, -120, side * 10, -120, side * 30, 0, side * 24, 0), "#e8d4b0");
        }

        // From the outer ring to the inner, so that the middle flowers overlap the others; the
        // card follows, since it covers the wreath's lower edge.
        DrawFlowers(brush, 2, 9, "#6f9a54", "#84ac60");
        DrawFlowers(brush, 1, 8, colour, "#fff0dc", "#ffc86a");
        DrawFlowers(brush, 0, 8, colour, "#fff0dc", "#ffc86a");
        var frame = Shape.Band(Outline.Rectangle(-14, -115, 28, 68, 1), Town.Cherry, 1.6f);
        brush.Form(Outline.Rectangle(-17, -118, 34, 74, 2), "#fffaf0", [frame], depth: 1, cast: 3);
        // One character per line, from the top down. The card ends at -44, so three fit, at -96,
        // -75 and -54; a fourth would land at -33, below it. An empty wish leaves the card blank.
        for (int i = 0; i < wish.Length; i++)
        {
            brush.Flat(Lettering.Word(wish[i].ToString(), 0, -96 + i * 21, 19), Town.Ink);
        }
    }

    // A wreath round the middle of the stand; 0 is the innermost ring.
    private static void DrawFlowers(Brush brush, int ring, float size, params string[] colours)
    {
        // Rings 0, 1 and 2 get 7, 12 and 17 flowers at distances of 4, 19 and 34.
        int count = 7 + ring * 5, distance = ring * 15 + 4;
        for (int i = 0; i < count; i++)
        {
            // Adding `ring` turns each ring by one more radian, so the flowers of neighbouring
            // rings don't all start on the same line.
            float angle = i * MathF.Tau / count + ring, x = MathF.Cos(angle) * distance, y = -158 + MathF.Sin(angle) * distance;
            var heart = Shape.On(Outline.Oval(x, y, 2.4f), "#e89a3c");
            brush.Form(Outline.Oval(x, y, size), brush.AnyOf(colours), [heart], depth: 2, cast: 2, line: .6f);
        }
    }
}
