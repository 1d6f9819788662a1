/*
 * Paints the windows that houses, shops and the theatre share. All kinds end in DrawPane, which
 * paints the glass with its reflection and decides by a throw of the dice whether it gets light
 * through brush.Shine. The methods that take a Wall work in metres and hand DrawPane a finished
 * outline, so that one can have any shape, such as a circle or an arch.
 */
using Quillfen.Packing.Drawing;
using SkiaSharp;

namespace Quillfen.Packing.Places;

/// <summary>Windows of houses, many of them lit at night.</summary>
internal static class Windows
{
    /// <summary>Four panes between two shutters, on request with flowers below.</summary>
    public static void DrawShuttered(Wall wall, float x, float y, float width, float height, string shutters, bool hasFlowers)
    {
        DrawShutter(wall, x - 0.36f, y, height, shutters);
        DrawShutter(wall, x + width + 0.04f, y, height, shutters);
        // Painted after the shutters, since it covers 0.03 m of their inner edges; the panes then
        // leave it visible as frame and bars.
        wall.Brush.Form(wall.Rectangle(x - 0.07f, y - 0.07f, width + 0.14f, height + 0.14f, 0.03f), Town.Cream);
        DrawPanes(wall, x, y, width, height);
        wall.DrawBox(x - 0.14f, y - 0.16f, width + 0.28f, 0.1f, 0.16f, Town.Cream);
        if (hasFlowers)
        {
            // Comes last and stands out 0.2 m, farther than the sill's 0.16, so it hides the
            // sill's front and the foot of the window. One colour is picked for the whole box.
            DrawFlowerBox(wall, x - 0.04f, y - 0.08f, width + 0.08f, wall.Brush.AnyOf("#e8607a", "#f2a63c", "#fff0dc", "#b58ad8"));
        }
    }

    private static void DrawShutter(Wall wall, float x, float y, float height, string colour)
    {
        const float width = 0.32f, reach = 0.05f;
        var slats = new List<Shape>();
        // Slats start 0.12 m up and repeat every 0.17 m: a shutter 1.4 m high has eight.
        for (float up = 0.12f; up < height; up += 0.17f)
        {
            slats.Add(Shape.On(wall.Rectangle(x + 0.05f, y + up, width - 0.1f, 0.04f, reach), "#2a2030", 0.28f));
        }

        wall.Brush.Form(wall.Rectangle(x, y - 0.02f, width, height + 0.04f, reach), colour, slats);
    }

    private static void DrawPanes(Wall wall, float x, float y, float width, float height)
    {
        // One throw for the whole window: with 1 every pane is lit and with 0 none, so the four
        // never differ. About seven windows in ten are lit.
        float chance = wall.Brush.Dice.NextDouble() < 0.7 ? 1 : 0;
        for (int column = 0; column < 2; column++)
        {
            float left = x + 0.04f + column * width / 2;
            // The lower panes take 60 percent of the height and the upper ones the rest, each 0.04
            // m smaller on every side: at 1.4 m they are 0.76 and 0.48 m high.
            DrawPane(wall.Brush, wall.Rectangle(left, y + 0.04f, width / 2 - 0.08f, height * 0.6f - 0.08f), chance);
            DrawPane(wall.Brush, wall.Rectangle(left, y + 0.04f + height * 0.6f, width / 2 - 0.08f, height * 0.4f - 0.08f), chance);
        }
    }

    public static void DrawRound(Wall wall, float x, float y, float radius, string wood)
    {
        wall.Brush.Form(wall.Circle(x, y, radius, 0.04f), wood);
        DrawPane(wall.Brush, wall.Circle(x, y, radius * 0.72f, 0.04f), 0.9f);
    }

    /// <summary>A pane with a reflection, lit at night with this chance.</summary>
    public static void DrawPane(Brush brush, SKPath pane, float chance)
    {
        var box = pane.TightBounds;
        // A slanted band in shares of the pane's bounds, from the lower left to the upper right.
        var reflection = Outline.Polygon(
            box.Left, box.Bottom, box.Left + box.Width * .45f, box.Top, box.Left + box.Width * .8f, box.Top,
            box.Left + box.Width * .3f, box.Bottom);
        brush.Form(pane, "#a9d3d6", [Shape.On(reflection, "#ffffff", 0.5f)], depth: 0, cast: 0, line: 0.6f);
        // NextDouble stays below 1, so a chance of 1 always lights the pane and 0 never does.
        if (brush.Dice.NextDouble() < chance)
        {
            brush.Shine(() =>
            {
                brush.Wash(pane, box.Top, box.Bottom, "#ffd98a", "#ffb04a");
                brush.Edge(pane, "#a86030", 0.5f);
            });
        }
    }

    private static void DrawFlowerBox(Wall wall, float x, float y, float width, string blossom)
    {
        const float reach = 0.2f;
        var brush = wall.Brush;
        // Leaves and blossoms are ovals in picture units, so their sizes in metres are multiplied
        // by this.
        float metre = wall.MetreAt(x, y);
        wall.DrawBox(x, y, width, 0.2f, reach, "#b8694c");
        // Each leaf is 0.22 m wide but the step only 0.11, so they overlap into a closed hedge.
        for (float along = 0; along < width; along += 0.11f)
        {
            var leaf = wall.At(x + along, y + 0.24f + brush.Between(0, 0.1f), reach);
            brush.Form(
                Outline.Oval(leaf.X, leaf.Y, metre * 0.11f, metre * 0.09f), brush.AnyOf("#6f9a48", "#7fae52", "#5c8a44"), depth: 1,
                cast: 1, line: 0.5f);
        }

        for (float along = 0.03f; along < width; along += 0.14f)
        {
            // Set 0.02 m in front of the leaves and painted after them, so that blossoms lie on
            // top.
            var flower = wall.At(x + along, y + 0.26f + brush.Between(-0.06f, 0.14f), reach + 0.02f);
            brush.Form(Outline.Oval(flower.X, flower.Y, metre * 0.065f), blossom, depth: 1, cast: 1, line: 0.4f);
        }
    }
}
