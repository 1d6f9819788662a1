/*
 * Paints a workshop stage in two separate parts, DrawPlace for the backdrop and DrawFloor for the
 * boards in front of it. Both depend on painting order, because a later form lies over an earlier
 * one: the furnace, for example, covers part of the grey gear at 392. The backdrop is laid out
 * directly in picture coordinates. The floor is laid out in floor coordinates, which Board, Ring
 * and AroundMiddle turn into outlines and points on the picture.
 */
using Quillfen.Packing.Drawing;
using SkiaSharp;
using static Quillfen.Packing.Places.StageFloor;

namespace Quillfen.Packing.Places;

/// <summary>A battle stage in the workshop, between a furnace and great gears.</summary>
internal static class WorkshopStage
{
    /// <summary>
    /// DrawGear also compares its colour with this text to choose the groove, so the same colour
    /// spelled in capitals would get the other groove.
    /// </summary>
    private const string Brass = "#d8a24c";

    public static void DrawPlace(Brush brush)
    {
        DrawPanels(brush);
        DrawGear(brush, 60, 140, 62, 14, Brass);
        DrawGear(brush, 150, 104, 40, 10, "#b8756a");
        DrawGear(brush, 566, 138, 70, 16, "#c98a5c");
        DrawGear(brush, 470, 108, 38, 10, Brass);
        DrawGear(brush, 392, 96, 26, 8, "#8fa0a0");
        DrawFurnace(brush);
        foreach (float x in new[] { 196f, 444f, 626f })
        {
            Town.DrawLantern(brush, x, 84, 34, Town.Cream);
        }
    }

    private static void DrawPanels(Brush brush)
    {
        brush.Wash(null, 60, 280, "#6a4a4c", "#a8705a", "#d89a68");
        // The step is 2 wider than a panel, so a strip of the wash stays visible as the joint.
        for (float x = -40; x < 690; x += 52)
        {
            brush.Form(
                Outline.Rectangle(x, 40, 50, 230), brush.AnyOf("#9a6a58", "#a27260", "#946452"), depth: 1.5f, cast: 0, line: .5f);
        }
    }

    private static void DrawGear(Brush brush, float x, float y, float radius, int teeth, string colour)
    {
        SKPoint Around(float angle, float part) => new(x + MathF.Cos(angle) * radius * part, y + MathF.Sin(angle) * radius * part);
        // Two corners outside, two inside for each tooth.
        var rim = Outline.Polygon(Enumerable.Range(0, teeth * 4).Select(i => Around(i * MathF.Tau / (teeth * 4), i % 4 < 2 ? 1 : .84f)));
        var holes = Outline.Oval(x, y, radius * .2f);
        // The five holes reach from .33 to .67 of the radius, which keeps them clear of the hub
        // hole at .2 and the groove at .74.
        for (int i = 0; i < 5; i++)
        {
            var middle = Around(i * MathF.Tau / 5, .5f);
            holes = holes.Op(Outline.Oval(middle.X, middle.Y, radius * .17f), SKPathOp.Union);
        }

        var groove = Shape.Band(Outline.Oval(x, y, radius * .74f), colour == Brass ? "#f0c878" : "#e0b090", radius * .04f, .6f);
        brush.Form(rim.Op(holes, SKPathOp.Difference), colour, [groove]);
    }

    private static void DrawFurnace(Brush brush)
    {
        // Odd rows shift by 15, half a brick's step. The sequence is lazy, so the colours are
        // picked when Form reads it.
        var bricks = Enumerable.Range(0, 9).SelectMany(row => Enumerable.Range(0, 8).Select(i => Shape.On(
            Outline.Rectangle(206 + i * 30 + row % 2 * 15, 92 + row * 20, 27, 17, 3),
            brush.AnyOf("#b8705c", "#a8604f", "#c07c64"), .8f)));
        brush.Form(Outline.Smooth("214,270 214,270 214,140 250,98 320,86 390,98 426,140 426,270 426,270"), "#8a5650", bricks);
        var mouth = Outline.Smooth("262,270 262,270 262,190 320,150 378,190 378,270 378,270");
        brush.Form(mouth, "#5a2c30");
        brush.Wash(mouth, 150, 270, "#ffb04a", "#fff0a8");
        // The light uses the same mouth and the same limits, 150 to 270, so it fits the painted
        // fire exactly.
        brush.Shine(() =>
        {
            brush.Glow(320, 220, 240, 170, "#ff9a40", .8f);
            brush.Wash(mouth, 150, 270, "#ffa040", "#fff4b8");
        });
    }

    public static void DrawFloor(Brush brush)
    {
        DrawGround(brush, "#b07a5c", "#8a5a50");
        DrawFloorboards(brush);
        DrawBrassPlate(brush);
        DrawEmblem(brush, "#8f5a3c", "#f3d29a", .45f, 2.05f);
        DarkenEnds(brush, "#4a2c38", "#ffe0a8");
        brush.Shine(() => brush.Glow(320, 290, 330, 150, "#ff9a48", .55f));
        DrawBulbs(brush, "#6a4038");
    }

    private static void DrawFloorboards(Brush brush)
    {
        const float width = .6f, length = 3.2f;
        for (float x = -4.8f; x < 4.8f; x += width)
        {
            // The start differs from row to row so that the joints don't line up: x = -4.8 begins
            // at 5.8, the next row at 7.6. Abs is needed because the remainder of a negative x is
            // negative.
            for (float z = 5.2f + MathF.Abs(x * 7 % 3); z < Far; z += length)
            {
                // The last board of a row is cut off at Far.
                var board = Board(x, x + width, z, MathF.Min(z + length, Far));
                brush.Form(board, brush.AnyOf("#c48e6a", "#bc8462", "#cc9874", "#b67e60"), depth: 1.5f, cast: 0, line: .55f);
            }
        }
    }

    // Things are tried out on it.
    private static void DrawBrassPlate(Brush brush)
    {
        brush.Form(Ring(2.34f), "#c99658", [Shape.On(Ring(2.1f), "#d8aa6c"), Shape.On(Ring(1.2f), "#c9985c", .7f)], depth: 5, cast: 5);
        for (int i = 0; i < 24; i++)
        {
            // 2.22 is halfway between the plate's edge at 2.34 and its inner ring at 2.1, so the
            // rivets sit on the rim, 15 degrees apart.
            var rivet = AroundMiddle(i * MathF.Tau / 24, 2.22f);
            brush.Form(Outline.Oval(rivet.X, rivet.Y, 5, 3.6f), "#f0cc88", depth: 1, cast: 1, line: .6f);
        }
    }
}
