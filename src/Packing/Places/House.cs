/*
 * Builds a house front from the wall outwards: House.Draw paints plaster, then upper floors, roof
 * and finally the shop, and later shapes cover earlier ones. A Front holds the measures and
 * colours, and its Top selects both the wall's outline and the roof. Positions are given on the
 * Wall, with y growing upwards, and the Wall turns them into picture paths for its Brush. Window,
 * Porthole and Glass share one way of lighting panes, while Flowers places its blossoms through
 * the Wall but draws them directly with the Brush.
 */
using Quillfen.Packing.Drawing;
using SkiaSharp;
using static Quillfen.Packing.Places.Town;

namespace Quillfen.Packing.Places;

/// <summary>One house front: floors, colours, gable and what is sold below.</summary>
public sealed record Front(
    float Width, int Floors, string Plaster, string Wood, string Top, string Shop, string Cloth, string Sign)
{
    /// <summary>
    /// The ground floor is 3.1 high and each further floor 2.7, so three floors give 8.5. Draw
    /// repeats these numbers for the floor lines, so change them together.
    /// </summary>
    public float Height => 3.1f + (Floors - 1) * 2.7f;
}

/// <summary>A house front on its wall, with roof, windows and flowers.</summary>
public static class House
{
    public static void Draw(Wall wall, float x, Front f)
    {
        var brush = wall.B;
        float W = f.Width, H = f.Height, mid = x + W / 2;
        // Face strings count in hundredths of the units that Quad and Box use, hence the factor
        // 100. A gable rises by 0.42 of the width: W 5 and H 8.5 put its tip at 10.6. Tops without
        // their own outline, such as "eave" and "flat", get a plain rectangle.
        var outline = f.Top switch
        {
            "gable" => wall.Face(
                $"{x * 100},0 {x * 100},0 {x * 100},{H * 100} {x * 100},{H * 100} {mid * 100},{(H + W * 0.42f) * 100} {mid * 100},{(H + W * 0.42f) * 100} {(x + W) * 100},{H * 100} {(x + W) * 100},{H * 100} {(x + W) * 100},0 {(x + W) * 100},0"),
            "curve" => wall.Face(
                $"{x * 100},0 {x * 100},0 {x * 100},{H * 100} {x * 100},{H * 100} {(x + W * .2f) * 100},{(H + .2f) * 100} {(x + W * .3f) * 100},{(H + 1.1f) * 100} {mid * 100},{(H + 1.6f) * 100} {(x + W * .7f) * 100},{(H + 1.1f) * 100} {(x + W * .8f) * 100},{(H + .2f) * 100} {(x + W) * 100},{H * 100} {(x + W) * 100},{H * 100} {(x + W) * 100},0 {(x + W) * 100},0"),
            _ => wall.Quad(x, 0, W, H),
        };
        var marks = new List<Shape>();
        // Plaster: sun above, damp below, a few patches where bricks show.
        marks.Add(Shape.On(wall.Quad(x, 0, W, H * 0.35f), "#a35a48", 0.10f));
        // Blots start at 3.2, just above the ground floor, which is left to the shop. White stands
        // twice in the choice to make pale patches likelier than brick-coloured ones.
        for (int i = 0; i < 5; i++)
        {
            marks.Add(
                Shape.On(
                    wall.Face(Blot(brush, (x + brush.Between(0, W)) * 100, brush.Between(3.2f, H) * 100, brush.Between(30, 90), 9)),
                    brush.AnyOf("#ffffff", "#ffffff", "#b06a50"), 0.16f));
        }

        wall.Form(outline, f.Plaster, marks, cast: 0);
        // A patch of bricks is 0.74 wide and 0.3 high, so these limits keep it within the wall's
        // width and below H.
        for (int i = 0; i < 2; i++)
        {
            Bricks(wall, x + brush.Between(0.2f, W - 1), brush.Between(3.3f, H - 0.6f));
        }

        // Upper floors.
        int windows = Math.Max(1, (int)(W / 1.75f));
        // Starts at 1 because Shop.Draw fills the ground floor; a house with one floor gets no
        // windows here.
        for (int k = 1; k < f.Floors; k++)
        {
            float y = 3.1f + (k - 1) * 2.7f;
            wall.Box(x - 0.04f, y - 0.1f, W + 0.08f, 0.16f, 0.14f, f.Wood);
            for (int i = 0; i < windows; i++)
            {
                // Each window stands in the middle of an equal share of the width: W 5 gives two,
                // centred at 1.25 and 3.75. With both shutters a window takes 1.68, which fits the
                // 1.75 allowed for each. Flower boxes alternate like a chessboard, and each place
                // left over gets one with a chance of one in three.
                Window(
                    wall, x + W * (i + 0.5f) / windows - 0.48f, y + 0.75f, 0.96f, 1.4f,
                    (i + k) % 2 == 0 || brush.Dice.Next(3) == 0, brush.AnyOf(Velvet, f.Wood, "#5f86a0"));
            }
        }

        // Only these two tops have wall above H to hold a round window.
        if (f.Top is "gable" or "curve")
        {
            Porthole(wall, mid, H + 0.42f, 0.34f, f.Wood);
        }

        Roof(wall, x, f, H, mid);
        Shop.Draw(wall, x, f);
    }

    /// <summary>
    /// Walks once around the centre in n equal steps with a random radius at each, wider than high.
    /// The result is a point list for Wall.Face, so x, y and r are in hundredths.
    /// </summary>
    private static string Blot(Brush brush, float x, float y, float r, int n) =>
        string.Join(
            " ",
            Enumerable.Range(0, n)
                .Select(i =>
                    FormattableString.Invariant(
                        $"{x + MathF.Cos(i * MathF.Tau / n) * r * brush.Between(.6f, 1.3f):0},{y + MathF.Sin(i * MathF.Tau / n) * r * brush.Between(.5f, 1):0}")));

    private static void Bricks(Wall wall, float x, float y)
    {
        var brush = wall.B;
        for (int r = 0; r < 3; r++)
        {
            // Rows hold three, two and three bricks, and the middle row is shifted by 0.13, half
            // the distance between bricks, to form a bond.
            for (int i = 0; i < 3 - r % 2; i++)
            {
                wall.B.Flat(
                    wall.Quad(x + i * 0.26f + r % 2 * 0.13f, y + r * 0.11f, 0.22f, 0.08f), brush.AnyOf("#c77a5a", "#b86a50"),
                    0.4f);
            }
        }
    }

    /// <summary>
    /// Draws the eave or the flat top and returns early, or lays a band along the gable or curve.
    /// Any other name falls through to the curved band, so a new kind of top needs a case both here
    /// and in Draw's outline.
    /// </summary>
    private static void Roof(Wall wall, float x, Front f, float H, float mid)
    {
        var brush = wall.B;
        if (f.Top == "eave")
        {
            // Tiles seen from below: rafters, a board, and rows of tiles that end in round ones.
            wall.Box(x - 0.25f, H - 0.12f, f.Width + 0.5f, 0.2f, 0.8f, "#8a5a44");
            wall.Form(Slope(wall, x - 0.25f, f.Width + 0.5f, H), "#56667a", depth: 1, cast: 0);
            // Each pass draws one strip of tiles and its round end. The strip is 0.22 wide from i
            // + 0.05, so its middle is i + 0.16, where the disc goes.
            for (float i = x - 0.2f; i < x + f.Width + 0.2f; i += 0.34f)
            {
                wall.Form(Slope(wall, i + 0.05f, 0.22f, H), "#6f7f92", depth: 0.5f, cast: 0, line: 0.5f);
                // Height 0.16 and distance 0.84 match the lower edge in Slope, so the disc closes
                // the strip's front end; change them together.
                wall.Form(wall.Map(Outline.Oval(0, 0, 0.16f), i + 0.16f, H + 0.16f, 1, 0.84f), "#6f7f92", depth: 1, cast: 1);
            }

            return;
        }

        if (f.Top == "flat")
        {
            wall.Box(x - 0.1f, H - 0.1f, f.Width + 0.2f, 0.3f, 0.3f, f.Wood);
            wall.Box(x - 0.02f, H + 0.2f, f.Width + 0.04f, 0.16f, 0.18f, Cream);
            return;
        }

        // The band follows the outline from Draw and straddles its edge. At the middle of a curve
        // the wall ends at H + 1.6 while the band runs from H + 1.5 to H + 1.8. If the outline
        // changes, this must follow.
        string hat = f.Top == "gable"
            ? $"{x * 100 - 30},{H * 100 - 34} {x * 100 - 30},{H * 100 - 34} {mid * 100},{(H + f.Width * .42f) * 100 - 16} {mid * 100},{(H + f.Width * .42f) * 100 - 16} {(x + f.Width) * 100 + 30},{H * 100 - 34} {(x + f.Width) * 100 + 30},{H * 100 - 34} {(x + f.Width) * 100 + 34},{H * 100 + 20} {(x + f.Width) * 100 + 34},{H * 100 + 20} {mid * 100},{(H + f.Width * .42f) * 100 + 60} {mid * 100},{(H + f.Width * .42f) * 100 + 60} {x * 100 - 34},{H * 100 + 20} {x * 100 - 34},{H * 100 + 20}"
            : $"{x * 100 - 14},{H * 100 - 10} {x * 100 - 14},{H * 100 - 10} {(x + f.Width * .2f) * 100},{(H + .1f) * 100} {(x + f.Width * .3f) * 100},{(H + 1) * 100} {mid * 100},{(H + 1.5f) * 100} {(x + f.Width * .7f) * 100},{(H + 1) * 100} {(x + f.Width * .8f) * 100},{(H + .1f) * 100} {(x + f.Width) * 100 + 14},{H * 100 - 10} {(x + f.Width) * 100 + 14},{H * 100 - 10} {(x + f.Width) * 100 + 14},{H * 100 + 16} {(x + f.Width * .82f) * 100},{(H + .4f) * 100} {(x + f.Width * .72f) * 100},{(H + 1.3f) * 100} {mid * 100},{(H + 1.8f) * 100} {(x + f.Width * .28f) * 100},{(H + 1.3f) * 100} {(x + f.Width * .18f) * 100},{(H + .4f) * 100} {x * 100 - 14},{H * 100 + 16}";
        wall.Form(wall.Face(hat, 0.05f), f.Top == "gable" ? "#c4694e" : f.Wood);
    }

    /// <summary>A strip of the roof from its eave, which stands out of the wall, to the ridge above the wall.</summary>
    private static SKPath Slope(Wall wall, float x, float width, float height) => Outline.Polygon(
    [
        wall.At(x, height + 0.16f, 0.84f), wall.At(x + width, height + 0.16f, 0.84f),
        wall.At(x + width, height + 1.5f), wall.At(x, height + 1.5f),
    ]);

    public static void Porthole(Wall wall, float x, float y, float r, string wood)
    {
        // The wooden disc comes first; the pane at 0.72 of its radius leaves a ring as the frame.
        wall.Form(wall.Map(Outline.Oval(0, 0, r), x, y, 1, 0.04f), wood);
        Glass(wall, wall.Map(Outline.Oval(0, 0, r * 0.72f), x, y, 1, 0.04f), 0.9f);
    }

    /// <summary>
    /// Paints a pane with a slanted reflection and, with the given chance, lamplight. The pane must
    /// already be a path in the picture, since its bounds are used directly. Chance 1 lights it
    /// without fail and 0 leaves it dark.
    /// </summary>
    public static void Glass(Wall wall, SKPath pane, float chance)
    {
        var brush = wall.B;
        var box = pane.TightBounds;
        brush.Form(
            pane, "#a9d3d6",
            [
                Shape.On(
                    Outline.Polygon(
                        box.Left, box.Bottom, box.Left + box.Width * .45f, box.Top, box.Left + box.Width * .8f,
                        box.Top, box.Left + box.Width * .3f, box.Bottom),
                    "#ffffff", 0.5f)
            ],
            0, 0, 0.6f);
        // Thrown outside the callback, so each pane takes one number from the dice, whatever Shine
        // does with the callback.
        bool on = brush.Dice.NextDouble() < chance;
        brush.Shine(() =>
        {
            if (!on)
            {
                return;
            }

            brush.Wash(pane, box.Top, box.Bottom, "#ffd98a", "#ffb04a");
            brush.Edge(pane, "#a86030", 0.5f);
        });
    }

    /// <summary>
    /// x and y are the lower left corner of the opening; shutters, frame and sill reach beyond it.
    /// The order matters: the cream board covers the opening and the panes lie on it, so its
    /// uncovered parts become the bars.
    /// </summary>
    public static void Window(Wall wall, float x, float y, float W, float H, bool box, string shutter)
    {
        var brush = wall.B;
        wall.Form(wall.Quad(x - 0.36f, y - 0.02f, 0.32f, H + 0.04f, 0.05f), shutter, Slats(wall, x - 0.36f, y, 0.32f, H));
        wall.Form(
            wall.Quad(x + W + 0.04f, y - 0.02f, 0.32f, H + 0.04f, 0.05f), shutter, Slats(wall, x + W + 0.04f, y, 0.32f, H));
        wall.Form(wall.Quad(x - 0.07f, y - 0.07f, W + 0.14f, H + 0.14f, 0.03f), Cream);
        // Decided once for the window, so its four panes are lit or dark together.
        bool on = brush.Dice.NextDouble() < 0.7;
        for (int i = 0; i < 2; i++)
        {
            for (int k = 0; k < 2; k++)
            {
                // The lower panes take 0.6 of the height and the upper ones 0.4, each less 0.08.
                // With H 1.4 they run from 0.04 to 0.80 and from 0.88 to 1.36, leaving a bar of
                // 0.08.
                Glass(
                    wall,
                    wall.Quad(
                        x + 0.04f + i * W / 2, y + 0.04f + k * H * 0.6f, W / 2 - 0.08f,
                        H * (k == 0 ? 0.6f : 0.4f) - 0.08f),
                    on ? 1 : 0);
            }
        }

        wall.Box(x - 0.14f, y - 0.16f, W + 0.28f, 0.1f, 0.16f, Cream);
        if (box)
        {
            Flowers(wall, x - 0.04f, y - 0.08f, W + 0.08f, brush.AnyOf("#e8607a", "#f2a63c", "#fff0dc", "#b58ad8"));
        }
    }

    private static IEnumerable<Shape> Slats(Wall wall, float x, float y, float W, float H)
    {
        // One slat every 0.17: a shutter 1.4 high gets eight, the last starting at 1.31.
        for (float i = 0.12f; i < H; i += 0.17f)
        {
            yield return Shape.On(wall.Quad(x + 0.05f, y + i, W - 0.1f, 0.04f, 0.05f), "#2a2030", 0.28f);
        }
    }

    public static void Flowers(Wall wall, float x, float y, float W, string colour, float o = 0.2f)
    {
        wall.Box(x, y, W, 0.2f, o, "#b8694c");
        // The ovals below are built in picture units, so their radii need the wall's scale. It is
        // taken once, at the box's corner.
        float s = wall.Scale(x, y);
        for (float i = 0; i < W; i += 0.11f)
        {
            var p = wall.At(x + i, y + 0.24f + wall.B.Between(0, 0.1f), o);
            wall.B.Form(
                Outline.Oval(p.X, p.Y, s * 0.11f, s * 0.09f), wall.B.AnyOf("#6f9a48", "#7fae52", "#5c8a44"), depth: 1,
                cast: 1, line: 0.5f);
        }

        // Blossoms follow the leaves and stand 0.02 further out, so they lie on top. Their wider
        // step keeps them from lining up with the leaves: a box 1.04 wide has ten leaves and eight
        // blossoms.
        for (float i = 0.03f; i < W; i += 0.14f)
        {
            var p = wall.At(x + i, y + 0.26f + wall.B.Between(-0.06f, 0.14f), o + 0.02f);
            wall.B.Form(Outline.Oval(p.X, p.Y, s * 0.065f), colour, depth: 1, cast: 1, line: 0.4f);
        }
    }
}
