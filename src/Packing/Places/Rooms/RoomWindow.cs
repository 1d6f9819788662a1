/*
 * Draws a window from back to front: frame, sky, town, haze and reflection, then bars, sill and
 * curtains. Draw() is the entry, and the other methods rely on its order and share the brush and
 * the rectangle of the glass from the constructor. Most measures are fractions of that rectangle,
 * so the view grows with the window. Hour decides the sky, the cloud and the light in the houses,
 * and without Curtains the rod is left out too.
 */
using Quillfen.Packing.Drawing;

namespace Quillfen.Packing.Places;

/// <summary>A window in the back wall of a room, through which the town is seen; (x, y) is the upper left corner of the glass.</summary>
internal sealed class RoomWindow(Brush brush, float x, float y, float width, float height)
{
    public Hour Hour { get; init; } = Hour.Day;
    public string Wood { get; init; } = Town.Cream;

    /// <summary>The colour of the curtains, if there are any.</summary>
    public string? Curtains { get; init; }

    public void Draw()
    {
        brush.Form(Outline.Rectangle(x - 7, y - 7, width + 14, height + 14, 3), Wood);
        var glass = Outline.Rectangle(x, y, width, height, 1);
        brush.Wash(glass, y, y + height, Hour.Sky);
        // The clipping is needed because the houses begin left of the glass and reach below it.
        brush.Inside(glass, () =>
        {
            DrawTown();
            brush.Wash(glass, y, y + height, "#44fffaf0", "#22fff0d8");
            DrawReflection();
        });
        brush.Edge(glass, Wood);
        DrawBars();
        if (Curtains != null)
        {
            DrawCurtain(Curtains, x - 16, 1);
            DrawCurtain(Curtains, x + width + 16, -1);
            brush.Form(Outline.Rectangle(x - 26, y - 18, width + 52, 6, 3), Town.LightWood);
        }
    }

    private void DrawTown()
    {
        if (Hour.Lit < 1)
        {
            Sky.DrawCloud(brush, x + width * .7f, y + height * .34f, width * .2f, Hour.Cloud, Hour.CloudShade);
        }

        // A house takes .22 of the width and a step .24, which leaves a narrow gap. A glass 168
        // wide gets five houses. The width has to be above zero, or the loop would not move on.
        for (float left = x - 10; left < x + width; left += width * .24f)
        {
            DrawHouse(left, y + height * brush.Between(.45f, .62f));
        }
    }

    private void DrawHouse(float left, float top)
    {
        // The wall is as tall as the whole glass, so its foot lies below the lower edge wherever
        // top falls.
        var wall = Outline.Rectangle(left, top, width * .22f, height);
        brush.Form(wall, brush.AnyOf("#f3c49a", "#eab2a0", "#f6dfae", "#c4d0bc"), cast: 0, line: .6f);
        var roof = Outline.Polygon(
            left - 4, top + 1, left + width * .11f, top - height * .12f, left + width * .22f + 4, top + 1);
        brush.Form(roof, brush.AnyOf(Town.Terracotta, Town.Slate, Town.Teal), cast: 0, line: .6f);
        for (int i = 0; i < 2; i++)
        {
            brush.Flat(
                Outline.Rectangle(left + 6 + i * width * .1f, top + 9, width * .05f, height * .09f, 1),
                Hour.Lit > 0 ? "#ffd98a" : "#a9d3d6");
        }
    }

    private void DrawReflection() => brush.Flat(
        Outline.Polygon(x + width * .1f, y + height, x + width * .42f, y, x + width * .56f, y, x + width * .24f, y + height),
        "#ffffff", .22f);

    private void DrawBars()
    {
        for (int i = 1; i < 3; i++)
        {
            brush.Form(Outline.Rectangle(x + width * i / 3 - 2, y, 4, height), Wood, depth: 1, cast: 1, line: .6f);
        }

        brush.Form(Outline.Rectangle(x, y + height * .32f, width, 4), Wood, depth: 1, cast: 1, line: .6f);
        brush.Form(Outline.Rectangle(x - 12, y + height + 5, width + 24, 8, 2), Wood);
    }

    // Side is 1 for the curtain at the left, -1 for the one at the right.
    private void DrawCurtain(string cloth, float edge, int side)
    {
        // Offsets are multiplied by side, which mirrors the shape for the right. At a width of 168
        // the cloth is about 50 wide at the top, 13 at the narrowest point and 22 at the hem.
        float top = y - 12, bottom = y + height + 12;
        var curtain = Outline.Smooth([
            .. Corner.At(edge, top), .. Corner.At(edge + side * width * .3f, top),
            new(edge + side * width * .2f, y + height * .4f), new(edge + side * width * .08f, y + height * .66f),
            .. Corner.At(edge + side * width * .13f, bottom), .. Corner.At(edge, bottom),
        ]);
        var folds = Enumerable.Range(1, 3).Select(i =>
            Shape.On(Outline.Rectangle(edge + side * width * .07f * i - 2, top, 5, height * .8f, 2), "#8a3a40", .14f, blur: 2));
        brush.Form(curtain, cloth, folds);
        // A rectangle starts at its left, so the right band has to begin at its inner end; both
        // reach 2 past the outer edge.
        brush.Form(Outline.Rectangle(side > 0 ? edge - 2 : edge - width * .1f, y + height * .64f, width * .1f + 2, 7, 3), Town.Gold);
    }
}
