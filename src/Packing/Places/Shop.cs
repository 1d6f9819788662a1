/*
 * Paints a shop front onto a wall in the wall's own units, with heights counted up from the
 * ground. Draw works from back to front: plinth, door, window with Goods, and over them either a
 * row of hanging cloths or an Awning. Widths derive from the front's width, so the counts of
 * panes, cloths and stripes adapt to it. Awning is public and needs only a wall.
 */
using Quillfen.Packing.Drawing;
using static Quillfen.Packing.Places.Town;

namespace Quillfen.Packing.Places;

/// <summary>The shop on the ground floor of a house.</summary>
public static class Shop
{
    public static void Draw(Wall wall, float x, Front f)
    {
        var brush = wall.B;
        float W = f.Width;
        // Plinth, door, shop window.
        wall.Form(
            wall.Quad(x, 0, W, 0.42f, 0.06f), "#c9ae94",
            Enumerable.Range(1, (int)(W / 0.6f))
                .Select(i => Shape.On(wall.Quad(x + i * 0.6f, 0, 0.03f, 0.42f, 0.06f), "#6a4a44", 0.3f)),
            cast: 0);
        // For a width of 4 the door runs from 2.48 to 3.48 and its frame to 3.58. The frame needs
        // a width of about 2.9 to stay within the front.
        float door = x + W * 0.62f, dw = 1.0f;
        wall.Form(wall.Quad(door - 0.1f, 0, dw + 0.2f, 2.35f, 0.03f), f.Wood);
        wall.Form(wall.Quad(door, 0, dw, 2.2f), "#5a3b3a", [Shape.On(wall.Quad(door, 0, dw, 2.2f), "#ffb04a", 0.18f)]);
        brush.Shine(() => brush.Wash(wall.Quad(door, 0, dw, 2.2f), wall.At(door, 2.2f).Y, wall.At(door, 0).Y, "#ffcf80", "#e08a3c"));
        // Ends 0.25 before the door's frame: at a width of 4 it covers 0.25 to 2.13, and the other
        // starts at 2.38.
        wall.Form(wall.Quad(x + 0.25f, 0.55f, W * 0.62f - 0.6f, 1.75f, 0.05f), f.Wood);
        // A width of 4 gives 2.48 / 0.8, so 3 panes of 0.56 each; narrow fronts still get 2.
        int panes = Math.Max(2, (int)(W * 0.62f / 0.8f));
        float pw = (W * 0.62f - 0.8f) / panes;
        for (int i = 0; i < panes; i++)
        {
            House.Glass(wall, wall.Quad(x + 0.35f + i * pw + 0.03f, 0.65f, pw - 0.06f, 1.55f, 0.06f), 1);
        }

        // Follows the panes, so the goods are painted over the glass.
        Goods(wall, x + 0.35f, 0.68f, W * 0.62f - 0.8f);
        // Any other value, null included, gets the awning.
        if (f.Shop == "noren")
        {
            wall.Box(x + 0.1f, 2.45f, W - 0.2f, 0.14f, 0.5f, "#8a5a44");
            int n = (int)(W / 0.55f);
            for (int i = 0; i < n; i++)
            {
                float s = (W - 0.4f) / n;
                // Odd cloths get their oval with opacity 0, so only every second one shows it.
                wall.Form(
                    wall.Quad(x + 0.2f + i * s + 0.02f, 1.75f, s - 0.04f, 0.74f, 0.46f), f.Cloth,
                    [
                        Shape.On(
                            wall.Map(Outline.Oval(0, 0, 0.14f), x + 0.2f + (i + .5f) * s, 2.1f, 1, 0.46f), Cream,
                            i % 2 == 0 ? 0.9f : 0)
                    ]);
            }
        }
        else
        {
            Awning(wall, x + 0.06f, 2.72f, W - 0.12f, f.Cloth);
        }
    }

    private static void Goods(Wall wall, float x, float y, float W)
    {
        // One scale, taken at the left end, sizes the whole row.
        float s = wall.Scale(x, y);
        for (float i = 0.15f; i < W - 0.1f; i += 0.26f)
        {
            var p = wall.At(x + i, y + 0.1f, 0.06f);
            wall.B.Form(
                Outline.Oval(p.X, p.Y - s * 0.06f, s * 0.1f, s * wall.B.Between(.09f, .17f)),
                wall.B.AnyOf("#e8a24c", "#d9694c", "#7fae72", "#f5d27a", "#8fb4d0", "#c98aa8"), depth: 1, cast: 1,
                line: 0.5f);
        }
    }

    public static void Awning(Wall wall, float x, float y, float W, string cloth, float reach = 1.0f, float drop = 0.55f)
    {
        // At least 4 stripes. A width of 3.88 gives 9 of about 0.43, and an odd number like this
        // ends in the same colour on both sides.
        int n = Math.Max(4, (int)(W / 0.42f));
        float s = W / n;
        for (int i = 0; i < n; i++)
        {
            string c = i % 2 == 0 ? cloth : Cream;
            var strip = Outline.Polygon([
                wall.At(x + i * s, y), wall.At(x + (i + 1) * s, y), wall.At(x + (i + 1) * s, y - drop, reach),
                wall.At(x + i * s, y - drop, reach)
            ]);
            wall.Form(strip, c, depth: 0, cast: i == 0 ? 8 : 0, line: 0.6f);
            // Drawn one unit wide and scaled to the stripe: straight sides down to 0.45, then a
            // half oval down to 0.9 of its width.
            var flap = wall.Map(Outline.Parse("M0,0 H1 V0.45 A0.5,0.45 0 0 1 0,0.45 Z"), x + i * s, y - drop, s, reach);
            wall.Form(flap, c, [Shape.On(flap, "#6a3038", 0.10f)], 0, 3, 0.7f);
        }
    }
}
