/*
 * Paints a street that runs away from the viewer between two rows of houses to a theatre, and the
 * sky and paving that go with it. Home puts the scene together in three layers: sky and hills, the
 * street itself, and a lamp close by. Within the street the order is theatre, houses, paving,
 * bunting and light, because later forms cover earlier ones. Cam is shared by the walls, the
 * theatre and the light on the ground, so these agree on where a point in metres lands in the
 * picture. Sky and Paving get their horizon or camera from the caller.
 */
using Quillfen.Packing.Drawing;
using SkiaSharp;

namespace Quillfen.Packing.Places;

public static class Streets
{
    private static readonly Camera Cam = new(330, 452, 640, 1.35f);

    /// <summary>
    /// The order is the order along the street, nearest first, and a house's place follows from the
    /// widths before it. This row starts at 5.2 and ends at 38.3, just short of the theatre at 39,
    /// so wider houses would run into it.
    /// </summary>
    private static readonly Front[] Left =
    [
        new(4.6f, 3, "#f3c49a", "#8a5a44", "eave", "awning", Town.Cherry, "傘"),
        new(3.8f, 3, "#f6dfae", "#6f7f5a", "gable", "noren", "#3f5f8c", "湯"),
        new(4.4f, 2, "#eab2a0", "#7a4e48", "curve", "awning", Town.Velvet, "茶"),
        new(4.0f, 3, "#d8d7b4", "#8a5a44", "gable", "awning", "#e08a3c", "刃"),
        new(5.0f, 2, "#f5cfa4", "#6a5a78", "flat", "noren", Town.Cherry, "本"),
        new(5.0f, 3, "#eec0a8", "#8a5a44", "gable", "awning", Town.Velvet, ""),
        new(6.0f, 2, "#f3ddb4", "#8a5a44", "eave", "awning", Town.Cherry, ""),
    ];

    /// <summary>
    /// Placed like the left row and ending at 37.7. An empty sign text means that Board hangs
    /// nothing.
    /// </summary>
    private static readonly Front[] Right =
    [
        new(4.2f, 2, "#f7dcA0", "#7a4e38", "curve", "awning", Town.Velvet, "パン"),
        new(4.0f, 3, "#b9cfc4", "#6a5a4e", "gable", "awning", "#e08a3c", "時"),
        new(4.6f, 3, "#f2b894", "#8a5a44", "eave", "noren", Town.Cherry, "飯"),
        new(3.8f, 2, "#f4e2bc", "#5f7f86", "gable", "awning", "#5f86b0", "花"),
        new(4.6f, 3, "#e6b4a4", "#7a4e48", "flat", "awning", Town.Velvet, "糸"),
        new(5.0f, 2, "#f5d9a8", "#8a5a44", "gable", "noren", "#3f5f8c", ""),
        new(6.0f, 3, "#eab89c", "#8a5a44", "eave", "awning", Town.Gold, ""),
    ];

    /// <summary>
    /// Paints from back to front: the gradient, then stars and moon or a glow for the sun, then
    /// clouds, which may cover them. The moon's place matters only at night.
    /// </summary>
    public static void Sky(Brush brush, Hour h, float horizon, float moonX = 372, float moonY = 118)
    {
        brush.Wash(null, 0, horizon, h.Sky);
        if (h == Hour.Night)
        {
            for (int i = 0; i < 130; i++)
            {
                // Stars keep to the upper four fifths: with a horizon of 470 none is centred below
                // 376.
                brush.Flat(
                    Outline.Oval(brush.Between(-32, 672), brush.Between(0, horizon * .8f), brush.Between(.5f, 1.7f)), "#fff6d8",
                    brush.Between(.3f, .95f));
            }

            brush.Glow(moonX, moonY, 150, 150, "#cfd8ff", 0.5f);
            brush.Flat(Outline.Oval(moonX, moonY, 34), "#fff3cf");
            foreach (var (x, y, r) in new[] { (-12f, -8f, 6f), (10f, 10f, 8f), (14f, -12f, 4f) })
            {
                brush.Flat(Outline.Oval(moonX + x, moonY + y, r), "#e8d4a8", 0.6f);
            }
        }
        else
        {
            // By day the light stands high on the left. Any other hour that isn't night gets a low
            // sun, 30 above the horizon.
            brush.Glow(
                h == Hour.Day ? 150 : 330, h == Hour.Day ? 60 : horizon - 30, 420, 420,
                h == Hour.Day ? "#fff6d0" : "#ffe0a0", 0.75f);
        }

        foreach (var (x, y, s) in new[]
        {
            (120f, 190f, 92f), (470f, 120f, 120f), (300f, 290f, 70f), (600f, 300f, 84f), (20f, 330f, 76f)
        })
        {
            Greenery.Cloud(brush, x, y, s, h.Cloud, h.Under, h == Hour.Night ? 0.6f : 0.95f);
        }
    }

    private static void Row(Brush brush, Hour h, Front[] fronts, bool left, float side)
    {
        // Far houses first, each paler than the one before it.
        float z = 5.2f;
        // The Select changes z as it runs, so it may run only once and from the nearest house on.
        // Reverse reads it to the end in that order before it turns it round, and ToList keeps the
        // result.
        var places = fronts.Select(f =>
        {
            float at = z;
            z += f.Width + 0.05f;
            return (f, at);
        }).Reverse().ToList();
        foreach (var (f, at) in places)
        {
            // The haze grows with distance within limits: the house at 5.2 gets the least, .04,
            // one at 18.15 gets about .29, and the one at 32.3 is held at .6.
            brush.Haze(h == Hour.Day ? "#fbe6c4" : "#ffe9d0", Math.Clamp((at - 6) / 42, 0.04f, 0.6f), () =>
            {
                // Ink shrinks with distance in the same way: 5.2 would give 2.7 and is held at
                // 1.7, while 18.15 gives about .77.
                brush.Ink = Math.Clamp(14 / at, 0.5f, 1.7f);
                // On the left the wall runs away from the eye, on the right towards it.
                var wall = left
                    ? new Wall(brush, Cam, new(-side, 0, at), new(0, 0, 1), new(1, 0, 0))
                    : new Wall(brush, Cam, new(side, 0, at + f.Width), new(0, 0, -1), new(-1, 0, 0));
                House.Draw(wall, 0, f);
                Board(brush, wall, f, left);
            });
        }
    }

    // Signs hang across the street, so that whoever comes can read them.
    private static void Board(Brush brush, Wall wall, Front f, bool left)
    {
        if (f.Sign == "")
        {
            return;
        }

        // Both cases hang the sign towards the far end of the house, because the right wall is
        // measured from its far end: with a width of 4.6, both are 3.68 from the near end.
        float at = left ? f.Width * 0.8f : f.Width * 0.2f;
        // Two opposite corners of a sign 1 m wide and 1.2 m high, beginning .15 m out from the
        // wall. They are equally far from the eye, so the sign stays an upright rectangle.
        SKPoint a = wall.At(at, 4.7f, 0.15f), z = wall.At(at, 3.5f, 1.15f);
        // Outwards is to the right on the left side of the street and to the left on the other,
        // hence Min and Max.
        var r = new SKRect(MathF.Min(a.X, z.X), a.Y, MathF.Max(a.X, z.X), z.Y);
        brush.Line(
            Outline.Polygon(a.X, a.Y - r.Height * .08f, z.X, a.Y - r.Height * .08f), "#4a3038",
            MathF.Max(1, r.Width * .05f), brush: false);
        brush.Form(
            Outline.Rectangle(r.Left, r.Top, r.Width, r.Height, r.Width * .16f), f.Cloth,
            [
                Shape.Band(
                    Outline.Rectangle(
                        r.Left + r.Width * .09f, r.Top + r.Width * .09f, r.Width * .82f, r.Height - r.Width * .18f,
                        r.Width * .1f),
                    Town.Gold, MathF.Max(1, r.Width * .035f))
            ]);
        // One letter fills about two thirds of the width. Several are smaller because they stand
        // below one another: two take about .86 of the width, on a sign 1.2 times as high as wide.
        float size = f.Sign.Length == 1 ? r.Width * .66f : r.Width * .42f;
        for (int i = 0; i < f.Sign.Length; i++)
        {
            // The column is centred by counting from its middle, so two letters sit .51 of their
            // size above and below it. The .36 moves the baseline down so that the letter looks
            // centred.
            brush.Flat(
                Lettering.Word(
                    f.Sign[i].ToString(), r.MidX, r.MidY + size * .36f + (i - (f.Sign.Length - 1) / 2f) * size * 1.02f,
                    size),
                Town.Cream);
        }

        // At night signs are lit from within.
        brush.Shine(() =>
        {
            // The lit board covers the lettering, which is why the letters follow again at the
            // same places. The last six digits are the colour without what stands before them.
            brush.Flat(
                Outline.Rectangle(r.Left, r.Top, r.Width, r.Height, r.Width * .16f),
                "#" + Palette.Mix(Brush.Hex(f.Cloth), Brush.Hex("#ffb860"), .3f).ToString()[^6..]);
            for (int i = 0; i < f.Sign.Length; i++)
            {
                brush.Flat(
                    Lettering.Word(
                        f.Sign[i].ToString(), r.MidX,
                        r.MidY + size * .36f + (i - (f.Sign.Length - 1) / 2f) * size * 1.02f, size),
                    "#fff6d8");
            }

            brush.Glow(r.MidX, r.MidY, r.Width * 1.2f, r.Height, "#ffb050", 0.35f);
        });
    }

    /// <summary>
    /// Lays rows from near to far. The loop header advances only the row number, and z moves on at
    /// the end by the depth of the row just laid.
    /// </summary>
    public static void Paving(Brush brush, Camera cam, float side, float from = 1.05f, float to = 60)
    {
        SKPoint G(float x, float z) => cam.At(new(x, 0, z));
        brush.Wash(
            Outline.Polygon([G(-side, to), G(side, to), G(side, from), G(-side, from)]), cam.Y, 1136, "#f3d8b0", "#e2b88e");
        int row = 0;
        for (float z = from; z < to; row++)
        {
            // Rows grow deeper with distance, from about .15 at 1.05 to 1.08 at 30, so far stones
            // don't shrink to hairlines. n is a float, which keeps the divisions below from being
            // whole-number ones.
            float step = 0.12f + z * 0.032f, n = 14;
            for (int i = 0; i < n; i++)
            {
                float w = 2 * side / n, x = -side + (i + (row % 2) * .5f) * w, g = 0.03f * w + z * 0.0012f;
                // In odd rows, shifted by half a stone, the last stone would pass the kerb: with a
                // side of 3.7 it is cut from .53 to .26. The .01 keeps rounding from cutting
                // stones that just fit.
                if (x + w > side + .01f)
                {
                    w = side - x;
                }

                var path = Outline.Smooth([
                    G(x + g, z + g), G(x + w * .5f, z + g * .6f), G(x + w - g, z + g),
                    G(x + w - g * .5f, z + step * .5f), G(x + w - g, z + step - g), G(x + w * .5f, z + step - g * .6f),
                    G(x + g, z + step - g), G(x + g * .5f, z + step * .5f)
                ]);
                string c = brush.AnyOf("#f0cfa6", "#e8c098", "#f3d9b4", "#e4bd9c", "#eac6a4");
                brush.Flat(path, "#a8705c", 0.55f);
                // Moves the path itself, so the dark stone must be painted before this line. What
                // still shows of it to the lower right looks like the stone's edge.
                path.Transform(SKMatrix.CreateTranslation(-0.8f, -1.6f));
                brush.Flat(path, c);
                if (brush.Dice.Next(4) == 0)
                {
                    brush.Flat(path, "#fff6dc", 0.25f);
                }
            }

            z += step;
        }
    }

    /// <summary>
    /// The front is 11 m wide and centred on the street, so its middle is at 5.5. Face takes its
    /// points in hundredths, where that middle is 550.
    /// </summary>
    private static void Theatre(Brush brush, float z)
    {
        var wall = new Wall(brush, Cam, new(-5.5f, 0, z), new(1, 0, 0), new(0, 0, -1));
        brush.Ink = 0.9f;
        wall.Form(
            wall.Face(
                "0,0 0,0 0,1050 0,1050 200,1080 260,1240 550,1400 840,1240 900,1080 1100,1050 1100,1050 1100,0 1100,0"),
            "#f4cf96");
        wall.Form(
            wall.Face("170,1050 170,1050 180,1290 550,1480 920,1290 930,1050 930,1050 840,1110 550,1340 260,1110", .3f),
            "#2f8a84");
        // The clock's hands point to three: the long one goes .8 up from the middle, the short one
        // .55 to the right.
        wall.Form(
            wall.Map(Outline.Oval(0, 0, 1.05f), 5.5f, 10.9f, 1, .3f), Town.Cream,
            [
                Shape.On(wall.Quad(5.46f, 10.9f, .09f, .8f, .3f), "#4a3038"),
                Shape.On(wall.Quad(5.46f, 10.86f, .55f, .09f, .3f), "#4a3038")
            ]);
        // The columns mirror each other around 5.5: the first spans .5 to 1.3, the last 9.7 to
        // 10.5.
        foreach (float x in new[] { .5f, 2.9f, 7.3f, 9.7f })
        {
            wall.Box(x, 0, .8f, 8.6f, .35f, Town.Cream);
        }

        wall.Box(-.2f, 8.5f, 11.4f, .6f, .6f, "#d9895a");
        for (int i = 0; i < 3; i++)
        {
            House.Glass(wall, wall.Map(Outline.Parse("M0,0 V-2.4 A0.7,0.7 0 0 1 1.4,-2.4 V0 Z"), 1.5f + i * 3.3f, 4.8f, 1), 1);
        }

        wall.Form(wall.Quad(1.2f, 3.2f, 8.6f, 1.1f, .7f), Town.Cherry, depth: 1);
        for (float x = 1.5f; x < 9.8f; x += .6f)
        {
            // Bulbs sit .72 out, just in front of the board at .7. The lit ones below repeat this
            // loop slightly larger so that they cover these, and both loops must keep the same
            // places.
            wall.Form(wall.Map(Outline.Oval(0, 0, .16f), x, 3.75f, 1, .72f), "#fff0b8", depth: 0, cast: 0, line: .4f);
        }

        brush.Shine(() =>
        {
            var p = wall.At(5.5f, 4);
            brush.Glow(p.X, p.Y, 130, 90, "#ffb050", .6f);
            for (float x = 1.5f; x < 9.8f; x += .6f)
            {
                brush.Flat(wall.Map(Outline.Oval(0, 0, .17f), x, 3.75f, 1, .72f), "#fff6d0");
            }
        });
        for (int i = 0; i < 3; i++)
        {
            wall.Form(wall.Quad(1.5f + i * 3.3f, 0, 1.5f, 2.7f, .05f), "#7a3040", depth: 1);
        }
    }

    public static Scene Home(Hour h) => new("home-" + h.Name, h,
        new("far", brush =>
        {
            Sky(brush, h, 470);
            brush.Haze(h.Haze, 0.62f, () =>
            {
                // The hills stand on 470, the horizon given to Sky, so that no gap opens between
                // them.
                brush.Form(
                    Outline.Smooth("-60,470 -60,400 60,362 180,392 330,350 470,388 600,348 720,392 720,470"), "#8fb07a",
                    line: .5f);
                foreach (int i in Enumerable.Range(0, 9))
                {
                    Greenery.Bush(brush, -20 + i * 84, 420, 46, 26, "#7fa568", .5f);
                }
            });
        }, false),
        new("street", brush =>
        {
            brush.Haze("#fbe0bc", .34f, () => Theatre(brush, 39));
            Row(brush, h, Left, true, 3.7f);
            Row(brush, h, Right, false, 3.7f);
            Paving(brush, Cam, 3.7f);
            brush.Ink = 1.5f;
            Town.Bunting(brush, new(-40, 236), new(400, 312), 40, 23);
            Town.Bunting(brush, new(300, 296), new(690, 210), 50, 23);
            // Light of the sky on the stones, and of the shops at night.
            brush.Wash(
                Outline.Polygon([
                    Cam.At(new(-3.7f, 0, 60)), Cam.At(new(3.7f, 0, 60)), Cam.At(new(3.7f, 0, 2)),
                    Cam.At(new(-3.7f, 0, 2))
                ]),
                462, 640, "#99ffeed0", "#00ffeed0");
            foreach (int side in new[] { -1, 1 })
            {
                for (float z = 6.5f; z < 26; z += 4.4f)
                {
                    // The place and radius belong to one turn of the loop, so each light keeps its
                    // own. The radius falls with distance like everything else in view, from about
                    // 231 at 6.5 to 62 at 24.1.
                    var p = Cam.At(new(side * 2.6f, 0, z));
                    float r = 1500 / z;
                    brush.Shine(() => brush.Glow(p.X, p.Y, r, r * .34f, "#ffb058", .55f));
                }
            }
        }),
        new("near", brush =>
        {
            brush.Ink = 1.7f;
            Town.Lamp(brush, 44, 812, 118);
        }));
}
