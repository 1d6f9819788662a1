/*
 * Composes the harbour stage from a distant view, a band of watchers and a wooden pier with sea on
 * both sides. The view and the pier are callbacks that paint when the scene is drawn, each from
 * back to front, so the order of calls decides what covers what. FineSky, Lighthouse and Boat
 * serve the view; Grain and Bollard serve the pier.
 */
using Quillfen.Packing.Drawing;
using SkiaSharp;

namespace Quillfen.Packing.Places;

/// <summary>The quay with boats and lighthouse.</summary>
public sealed partial class Stages
{
    public Scene Harbour() => Harbour("battle-harbour", Hour.Day);

    /// <summary>
    /// Takes name and hour so that one composition can serve several scenes; only the sky depends
    /// on the hour here.
    /// </summary>
    private Scene Harbour(string name, Hour hour) => new(name, hour,
        new("place", brush =>
        {
            if (hour == Hour.Day)
            {
                FineSky(brush);
            }
            else
            {
                Streets.Sky(brush, hour, 210);
            }

            // The hills reach down to 204 and the sea begins at 196, so the sea, painted next,
            // hides their lower edge.
            brush.Haze(
                "#e8ecd8", .55f,
                () =>
                    brush.Form(
                        Outline.Smooth("-60,204 -60,190 40,168 130,186 230,176 330,204 330,204 -60,204"), "#7fa07a",
                        line: .5f));
            // Starts 14 pixels above the end of the sky at 210, so no gap can show at the horizon.
            brush.Wash(Outline.Rectangle(-40, 196, 720, 100), 196, 280, "#6fb8c4", "#3f8ea4");
            for (int i = 0; i < 40; i++)
            {
                float y = brush.Between(200, 270), x = brush.Between(-40, 680);
                brush.Flat(Outline.Oval(x, y, brush.Between(6, 26), 1.1f), "#f2fff6", brush.Between(.3f, .8f));
            }

            Lighthouse(brush, 92, 196, 20);
            // Boats lower in the picture are nearer and therefore larger: 0.6 at 214, 1 at 232,
            // 1.25 at 242. Their hulls do not overlap, so their order is free. Within this class
            // the name means the method below, not the class of the same name.
            Boat(brush, 250, 232, 1, "#d9604c");
            Boat(brush, 556, 242, 1.25f, "#2f7f86");
            Boat(brush, 408, 214, .6f, "#f0b24c");
        }),
        Watchers(44, "#f4ecd4"),
        new("floor", brush =>
        {
            // Planks of the pier, the sea at both sides.
            brush.Wash(Outline.Rectangle(-40, Edge, 720, 900), Edge, 1136, "#4a9cb0", "#2f7690");
            for (int i = 0; i < 60; i++)
            {
                // Picks the left or the right strip first, so no glint is centred under the planks
                // in the middle.
                float y = brush.Between(Edge + 10, 1130), x = brush.Dice.Next(2) == 0 ? brush.Between(-36, 60) : brush.Between(580, 676);
                brush.Flat(Outline.Oval(x, y, brush.Between(8, 26), brush.Between(1, 2.4f)), "#d8fff4", brush.Between(.25f, .6f));
            }

            // The shadow of the pier has to precede the planks, which lie over it.
            brush.Flat(Outline.Polygon([G(-3.05f, Far), G(-2.75f, 8), G(2.85f, 8), G(3.15f, Far)]), "#143a50", .45f, 9);
            // One row of planks for each 0.42 of depth. The step must equal the depth of the
            // polygons below, or rows would gap or overlap.
            for (float z = 7.98f; z < Far - .1f; z += .42f)
            {
                // The ends vary by 0.05 and the cut stays within 1.6 of the middle, so each plank
                // is at least 1.3 long. Grain relies on more than 0.3.
                float l = -2.95f + brush.Between(-.05f, .05f), r = 2.95f + brush.Between(-.05f, .05f), cut = brush.Between(-1.6f, 1.6f);
                // Both planks share the cut, so they meet without a gap, at a different place in
                // each row.
                foreach (var (x0, x1) in new[] { (l, cut), (cut, r) })
                {
                    var path = Outline.Polygon([G(x0, z), G(x1, z), G(x1, z + .42f), G(x0, z + .42f)]);
                    string c = brush.AnyOf("#dcb088", "#d4a67e", "#e2ba94", "#cf9f78");
                    brush.Form(path, c, Grain(brush, x0, x1, z), 1.5f, 0, .55f);
                    // One nail 0.1 from each end, halfway across the row, as 0.21 is half of 0.42.
                    foreach (float n in new[] { x0 + .1f, x1 - .1f })
                    {
                        var q = G(n, z + .21f);
                        brush.Flat(Outline.Oval(q.X, q.Y, 2, 1.5f), "#7a4e42", .7f);
                    }
                }
            }

            Mark(brush, "#fff6e0", "#fff6e0", .38f);
            Calm(brush, "#5a4a54", "#fff6dc");
            for (float z = 9; z < Far; z += 2.1f)
            {
                foreach (int s in new[] { -1, 1 })
                {
                    // The second value is the scale, which shrinks with distance: about 173 at
                    // depth 9 and 141 at 11.1.
                    Bollard(brush, G(s * 2.98f, z), 1560 / z);
                }
            }

            Bulbs(brush, Edge - 8, "#7a4e3c");
        }));

    private static void FineSky(Brush brush)
    {
        brush.Wash(null, 0, 210, "#7cc4dc", "#bfe6e4", "#fdf0d4");
        // Lies over the wash but under the clouds, so it has to stay between them.
        brush.Glow(150, 60, 300, 240, "#fff6d0", .7f);
        foreach (var (x, y, s) in new[] { (500f, 130f, 90f), (90f, 160f, 60f), (330f, 104f, 50f) })
        {
            Greenery.Cloud(brush, x, y, s);
        }
    }

    /// <summary>
    /// An iterator: it draws its random numbers only while the shapes are being read, and a second
    /// reading would give other lines.
    /// </summary>
    private static IEnumerable<Shape> Grain(Brush brush, float x0, float x1, float z)
    {
        for (int i = 0; i < 2; i++)
        {
            // The start leaves at least 0.3 before the plank's end, and the line is cut off there:
            // from 0.5 with a length of 0.9 it would reach 1.4, but on a plank ending at 1 it
            // stops at 1. The depth stays inside the row of 0.42.
            float y = z + brush.Between(.08f, .36f), a = brush.Between(x0, x1 - .3f), e = MathF.Min(x1, a + brush.Between(.4f, 1.5f));
            SKPoint p = G(a, y), q = G(e, y);
            // A sliver with its middle 1.3 pixels above and 0.4 below the line; these are pixels
            // and do not shrink with distance.
            yield return Shape.On(
                Outline.Polygon(p.X, p.Y, (p.X + q.X) / 2, p.Y - 1.3f, q.X, q.Y, (p.X + q.X) / 2, p.Y + .4f), "#8a5648",
                .35f);
        }
    }

    /// <summary>
    /// The foot stands at p and all measures are multiples of s: at 173 the post is about 59 pixels
    /// high.
    /// </summary>
    private static void Bollard(Brush brush, SKPoint p, float s)
    {
        brush.Form(
            Outline.Smooth([
                new(p.X - .1f * s, p.Y), new(p.X - .1f * s, p.Y), new(p.X - .09f * s, p.Y - .34f * s),
                new(p.X - .09f * s, p.Y - .34f * s), new(p.X + .09f * s, p.Y - .34f * s),
                new(p.X + .09f * s, p.Y - .34f * s), new(p.X + .1f * s, p.Y), new(p.X + .1f * s, p.Y),
                new(p.X, p.Y + .04f * s)
            ]),
            "#8f6450");
        brush.Form(Outline.Oval(p.X, p.Y - .34f * s, .12f * s, .05f * s), "#c79670");
        // Two bands, the second 0.06 lower. Each is 0.055 high, so a thin line of the post shows
        // between them, and at 0.23 they are wider than the post.
        for (int i = 0; i < 2; i++)
        {
            brush.Form(
                Outline.Rectangle(p.X - .115f * s, p.Y - (.2f - i * .06f) * s, .23f * s, .055f * s, 3), "#f0dcb4", cast: 1,
                line: .6f);
        }
    }

    /// <summary>
    /// Measured in s upwards from y: with y 196 and s 20 the tower ends at 88 and the roof at 46.
    /// </summary>
    private static void Lighthouse(Brush brush, float x, float y, float s)
    {
        brush.Haze("#e8f0e0", .22f, () =>
        {
            brush.Form(
                Outline.Smooth(
                    $"{x - 3 * s},{y + 6} {x - 3 * s},{y + 6} {x - 2 * s},{y - 10} {x},{y - 16} {x + 2.4f * s},{y - 8} {x + 3.4f * s},{y + 6} {x + 3.4f * s},{y + 6}"),
                "#a89484");
            var tower = Outline.Polygon(
                x - 1.05f * s, y - 6, x - .6f * s, y - 5.4f * s, x + .6f * s, y - 5.4f * s, x + 1.05f * s, y - 6);
            // Both red bands are 4 wide while the tower is at most 2.1, so they need not follow
            // its taper.
            brush.Form(
                tower, Town.Cream,
                [
                    Shape.On(Outline.Rectangle(x - 2 * s, y - 2.1f * s, 4 * s, s), Town.Cherry),
                    Shape.On(Outline.Rectangle(x - 2 * s, y - 4.3f * s, 4 * s, s), Town.Cherry)
                ]);
            // Gallery, lamp room and roof each overlap the part beneath by a little, which leaves
            // no gaps; the roof comes last and covers the top of the lamp room.
            brush.Form(Outline.Rectangle(x - .9f * s, y - 5.7f * s, 1.8f * s, .34f * s, 2), "#2f6a66");
            brush.Form(Outline.Rectangle(x - .5f * s, y - 6.6f * s, s, s, 2), "#ffe9a8");
            brush.Form(
                Outline.Smooth(
                    $"{x - .75f * s},{y - 6.5f * s} {x - .75f * s},{y - 6.5f * s} {x},{y - 7.5f * s} {x},{y - 7.5f * s} {x + .75f * s},{y - 6.5f * s} {x + .75f * s},{y - 6.5f * s}"),
                Town.Cherry);
            // Centred on the lamp room, which spans 5.6 to 6.6. Its extent of 60 stays the same
            // whatever s is.
            brush.Shine(() => brush.Glow(x, y - 6.1f * s, 60, 60, "#ffe090", 1));
        });
    }

    /// <summary>
    /// Painted around its own origin at the waterline, then moved and scaled by the brush. The hull
    /// follows mast and sails, so it covers the foot of the mast.
    /// </summary>
    public static void Boat(Brush brush, float x, float y, float s, string hull) => brush.At(x, y, s, () =>
    {
        // Falls with the root of the scale: 1.3 at scale 1 and 0.65 at 4. The scale must be above
        // zero.
        brush.Ink = 1.3f / MathF.Sqrt(s);
        brush.Form(Outline.Smooth("0,-6 0,-6 2,-92 2,-92 5,-92 5,-92 6,-6 6,-6"), "#8a5a44");
        brush.Form(
            Outline.Smooth("8,-90 8,-90 44,-52 54,-18 54,-18 8,-14 8,-14 16,-52"), Town.Cream,
            [Shape.On(Outline.Rectangle(0, -50, 80, 9), hull)]);
        brush.Form(Outline.Smooth("-2,-84 -2,-84 -34,-18 -34,-18 -2,-16 -2,-16"), "#f7dfb8");
        brush.Form(
            Outline.Smooth("-58,-14 -58,-14 0,-8 62,-16 62,-16 50,8 40,12 -40,12 -48,8"), hull,
            [Shape.On(Outline.Rectangle(-70, -20, 150, 12), Town.Cream), Shape.On(Outline.Oval(0, 16, 80, 8), "#1f5a70", .4f)]);
        brush.Flat(Outline.Oval(0, 14, 60, 3), "#e8fff6", .6f);
    });
}
