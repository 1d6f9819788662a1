/*
 * Holds what the battle stages share and builds the street and shrine stages, and All lists every
 * scene with its name and light. Floor positions are given in metres and pass through G to become
 * pixels, so floors, rings and marks agree in perspective. A stage stacks a place, its watchers
 * and a floor; the floor is laid first, then Mark, then Calm, which tints what is already there,
 * and a bar covers the far edge last. The crowd from the constructor is drawn by Watchers, which
 * the stages call with their own spacing and haze.
 */
using Quillfen.Packing.Drawing;
using SkiaSharp;

namespace Quillfen.Packing.Places;

/// <summary>
/// Battle stages: a place above y 262, people who watch, and a floor for combatants between y 250 and y 760.
/// </summary>
public sealed partial class Stages(Crowd crowd)
{
    // Looks down on the floor: y = 568 lies 12.6 m away, where a metre is 124 pixels wide.
    private static readonly Camera Cam = new(320, -510, 1560, 8.7f);
    /// <summary>
    /// The two belong together: with the figures of Cam, a point on the floor at z 17.5 falls at
    /// about 8.7 * 1560 / 17.5 - 510 = 265. If one of them or Cam changes, the tiles no longer end
    /// where the floor wash begins.
    /// </summary>
    private const float Far = 17.5f, Edge = 265;
    private static SKPoint G(float x, float z) => Cam.At(new(x, 0, z));

    /// <summary>
    /// A circle on the floor, r in metres, projected point by point, so it looks flattened and its
    /// near half larger. Mark repeats the centre z 12.5 as a plain number, so the two have to move
    /// together.
    /// </summary>
    private static SKPath Ring(float r, float z = 12.5f, int n = 72) =>
        Outline.Smooth([
            .. Enumerable.Range(0, n)
                .Select(i => G(MathF.Cos(i * MathF.Tau / n) * r, z + MathF.Sin(i * MathF.Tau / n) * r))
        ]);

    /// <summary>
    /// A slow turn of light and dark wedges with a star in the middle: the mark of the stage, painted on every floor.
    /// </summary>
    private static void Mark(Brush brush, string line, string light, float strength, float r = 2.25f)
    {
        brush.Line(Ring(r), line, 4, strength, false);
        brush.Line(Ring(r * .93f), line, 1.6f, strength * .8f, false);
        // Counts in sixteenths of a circle and takes every other one, which gives eight light
        // wedges with the bare floor as the dark ones. Each reaches from .5 to .88 of r, between
        // the inner ring at .42 and the outer pair; the extra point at i + .5 rounds its outer
        // side.
        for (int i = 0; i < 16; i += 2)
        {
            var path = Outline.Polygon(
                new[]
                {
                    (i, .5f), (i, .88f), (i + .5f, .88f), (i + 1f, .88f), (i + 1f, .5f)
                }.Select(q =>
                    G(
                        MathF.Cos(q.Item1 * MathF.Tau / 16) * r * q.Item2,
                        12.5f + MathF.Sin(q.Item1 * MathF.Tau / 16) * r * q.Item2)));
            brush.Flat(path, light, strength * .55f);
        }

        brush.Line(Ring(r * .42f), line, 2, strength, false);
        // Eight points alternate between .34 and .1 of r, which makes a star of four tips that
        // stays inside the ring at .42.
        brush.Flat(
            Outline.Polygon(
                Enumerable.Range(0, 8)
                    .Select(i =>
                        G(
                            MathF.Sin(i * MathF.Tau / 8) * r * (i % 2 == 0 ? .34f : .1f),
                            12.5f + MathF.Cos(i * MathF.Tau / 8) * r * (i % 2 == 0 ? .34f : .1f)))),
            line, strength * .8f);
    }

    /// <summary>
    /// A bar 13 high with a bulb every 20 pixels on its middle line. Callers pass Edge - 8, so it
    /// spans 257 to 270 and hides the seam where the floor starts at 265; it has to be drawn after
    /// the floor.
    /// </summary>
    private static void Bulbs(Brush brush, float y, string bar = "#0f4f50")
    {
        brush.Form(Outline.Rectangle(-40, y, 720, 13), bar, depth: 1, cast: 8, line: .7f);
        for (float x = -30; x < 680; x += 20)
        {
            brush.Flat(Outline.Oval(x, y + 6.5f, 3), "#ffe9a8");
            // The lambda needs its own copy, because x is shared by all passes of the loop and
            // stands at 690 once it is over.
            float at = x;
            brush.Shine(() =>
            {
                brush.Glow(at, y + 6.5f, 13, 13, "#ffc860", .7f);
                brush.Flat(Outline.Oval(at, y + 6.5f, 3), "#fff6d8");
            });
        }
    }

    /// <summary>
    /// Two rows, the rear one first so that the front one overlaps it. The rear row gets .2 more
    /// haze and stands closer: the defaults give haze .36 and a gap of 32 behind, .16 and 34.4 in
    /// front. Without a haze colour a warm cream is used.
    /// </summary>
    private Layer Watchers(float gap = 40, string? haze = null, float hazy = .16f, float y = 322) => new("crowd", brush =>
    {
        brush.Haze(haze ?? "#fbe0c0", hazy + .2f, () => crowd.Row(brush, -50, 700, y - 38, 108, gap * .8f, 3));
        brush.Haze(haze ?? "#fbe0c0", hazy, () => crowd.Row(brush, -30, 700, y - 12, 114, gap * .86f, 11));
    });

    // Nothing in the middle may be louder than a combatant; towards the edges the floor grows darker.
    private static void Calm(Brush brush, string edge, string light)
    {
        // SoftLight mixes with the colours already painted, so this comes after the ground and
        // Mark. The two washes fade to nothing at y 325 and y 800, which leaves the floor between
        // them free of the edge colour.
        brush.Glow(320, 540, 380, 300, light, .35f, SKBlendMode.SoftLight);
        brush.Wash(Outline.Rectangle(-40, Edge, 720, 60), Edge, Edge + 60, Greenery.Alpha(edge, .45f), Greenery.Alpha(edge, 0));
        brush.Wash(Outline.Rectangle(-40, 800, 720, 340), 800, 1136, Greenery.Alpha(edge, 0), Greenery.Alpha(edge, .5f));
    }

    private Scene Street(string name, Hour hour) => new(name, hour,
        new("place", brush =>
        {
            Streets.Sky(brush, hour, 260);
            brush.Haze("#fbe6c4", .16f, () =>
            {
                // The houses have a camera of their own, low and near street level; Cam looks down
                // from 8.7 m and serves only the floor.
                var cam = new Camera(320, 330, 640, 1.5f);
                var wall = new Wall(brush, cam, new(-8, 0, 11), new(1, 0, 0), new(0, 0, -1));
                brush.Ink = 1.2f;
                Front[] f =
                [
                    new(3.6f, 2, "#f3c49a", "#8a5a44", "flat", "awning", Town.Velvet, ""),
                    new(4f, 3, "#f6dfae", "#6f7f5a", "gable", "awning", Town.Cherry, ""),
                    new(4.2f, 2, "#eab2a0", "#7a4e48", "eave", "noren", "#3f5f8c", ""),
                    new(4.4f, 3, "#cfd7bc", "#8a5a44", "gable", "awning", "#e08a3c", "")
                ];
                float x = 0;
                // Each front starts where the last one ended. The widths add up to 16.2, so from
                // the wall's start at -8 the row reaches 8.2; a narrower front would shorten the
                // row at its right end.
                foreach (var q in f)
                {
                    House.Draw(wall, x, q);
                    x += q.Width;
                }
            });
            Town.Bunting(brush, new(-40, 92), new(330, 100), 34, 22);
            Town.Bunting(brush, new(310, 100), new(690, 88), 38, 22);
        }),
        Watchers(),
        new("floor", brush =>
        {
            brush.Wash(Outline.Rectangle(-40, Edge, 720, 900), Edge, 1136, "#f0cfa4", "#e4b88c");
            int row = 0;
            for (float z = 8.1f; z < Far; z += .5f, row++)
            {
                // Odd rows move by .42, half a stone, so that the joints do not line up. row has
                // to advance together with z for this.
                for (float x = -4.6f + row % 2 * .42f; x < 4.6f; x += .84f)
                {
                    var path = Outline.Smooth([
                        G(x + .03f, z + .04f), G(x + .03f, z + .04f), G(x + .42f, z + .02f), G(x + .81f, z + .04f),
                        G(x + .81f, z + .04f), G(x + .82f, z + .25f), G(x + .81f, z + .47f), G(x + .81f, z + .47f),
                        G(x + .42f, z + .49f), G(x + .03f, z + .47f), G(x + .03f, z + .47f), G(x + .02f, z + .25f)
                    ]);
                    // The dark shape goes first, because Transform moves the path itself. The pale
                    // stone then lies .9 to the left and 1.7 higher, and the dark rest shows as an
                    // edge below and to the right.
                    brush.Flat(path, "#a8705c", .5f);
                    path.Transform(SKMatrix.CreateTranslation(-.9f, -1.7f));
                    brush.Flat(path, brush.AnyOf("#f2d2aa", "#ecc8a0", "#f5dab6", "#e9c3a0"), .98f);
                }
            }

            Mark(brush, "#b9664a", "#fff3d8", .42f);
            Calm(brush, "#a8604c", "#fff6dc");
            Bulbs(brush, Edge - 8);
        }));

    public Scene Shrine() => new("battle-shrine", Hour.Day,
        new("place", brush =>
        {
            brush.Wash(null, 0, 270, "#8fc4a4", "#cfe4b0", "#f8f2c8");
            brush.Haze("#e4efc0", .6f, () =>
            {
                for (int i = 0; i < 12; i++)
                {
                    float x = -30 + i * 64;
                    brush.Form(Outline.Polygon(x - 7, 280, x - 4, 0, x + 5, 0, x + 9, 280), "#7a6a58", line: .6f);
                    // i * 37 % 50 scatters the heights without chance: 70, 107, 94 for the first
                    // three trees.
                    Greenery.Bush(brush, x + 20, 70 + i * 37 % 50, 58, 40, "#6fa05c", .5f);
                }
            });
            Greenery.Beams(brush, 90, -60, 420, "#fffbe0", .5f, 10, 34, 54);
            brush.Haze("#dcebb4", .3f, () =>
            {
                // The near trunks leave the middle open, since the gate stands between 214 and
                // 426.
                foreach (float x in new[] { 14f, 118f, 520f, 640f })
                {
                    brush.Form(
                        Outline.Smooth(
                            $"{x - 24},290 {x - 24},290 {x - 13},200 {x - 11},-10 {x - 11},-10 {x + 12},-10 {x + 12},-10 {x + 14},200 {x + 28},290 {x + 28},290"),
                        "#7a5a48", [Shape.On(Outline.Oval(x - 10, 210, 12, 60), "#7fa850", .6f)]);
                    Greenery.Bush(brush, x - 10, 54, 74, 50, "#5f9650");
                }
            });
            // The gate.
            foreach (float x in new[] { 214f, 426f })
            {
                brush.Form(
                    Outline.Polygon(x - 13, 290, x - 10, 96, x + 10, 96, x + 13, 290), "#d9573f",
                    [Shape.On(Outline.Rectangle(x - 20, 250, 40, 50), "#3a2c34")]);
            }

            brush.Form(Outline.Rectangle(196, 130, 248, 15), "#d9573f");
            brush.Form(
                Outline.Smooth(
                    "166,74 166,74 240,86 320,88 400,86 474,74 474,74 482,96 482,96 400,106 320,108 240,106 158,96 158,96"),
                "#d9573f", [Shape.On(Outline.Rectangle(150, 68, 340, 15), "#43333f")]);
            brush.Form(
                Outline.Rectangle(302, 106, 36, 30, 3), "#43333f",
                [Shape.Band(Outline.Rectangle(306, 110, 28, 22, 2), Town.Gold, 1.6f)]);
            // A rope with paper, and lanterns.
            brush.Line(Outline.Smooth("222,150 270,170 320,176 370,170 418,150", false), "#e8cf98", 7);
            foreach (float x in new[] { 256f, 298f, 342f, 384f })
            {
                brush.Form(
                    Outline.Polygon(
                        x, 168, x + 9, 168, x + 9, 180, x + 15, 180, x + 15, 194, x + 6, 194, x + 6, 182, x, 182),
                    "#fffaf0", cast: 1, line: .6f);
            }

            Town.Lantern(brush, 160, 110, 36, Town.Cream, "祭");
            Town.Lantern(brush, 480, 110, 36, Town.Cream, "祭");
        }),
        Watchers(48, "#e4ecbc", .16f),
        new("floor", brush =>
        {
            brush.Wash(Outline.Rectangle(-40, Edge, 720, 900), Edge, 1136, "#b4c488", "#93ac70");
            for (int i = 0; i < 420; i++)
            {
                float z = brush.Between(8.6f, Far), x = brush.Between(-4.4f, 4.4f);
                var p = G(x, z);
                // Six centimetres in pixels at that depth, about 11 at z 8.6 and 5 at Far. The
                // grass is sown over the whole floor, and the slabs painted next cover what grows
                // under them.
                float s = 1560 / z * .06f;
                brush.Flat(Greenery.Leaf(p.X, p.Y, s, brush.Between(-110, -70)), brush.AnyOf("#8fb060", "#c0d488", "#7c9c54"), .7f);
            }

            int row = 0;
            for (float z = 7.72f; z < Far - .2f; z += .78f, row++)
            {
                for (float x = -2.9f + row % 2 * .35f; x < 2.6f; x += .96f)
                {
                    // The wobble moves three of the corners by up to 4 cm. The slab still keeps
                    // within .93 by .75 of its .96 by .78 cell, so neighbours do not touch.
                    float j = brush.Between(-.04f, .04f);
                    var path = Outline.Smooth([
                        G(x + .07f, z + .08f + j), G(x + .5f, z + .03f), G(x + .9f, z + .08f), G(x + .93f, z + .4f),
                        G(x + .88f + j, z + .7f), G(x + .48f, z + .75f), G(x + .08f, z + .7f), G(x + .03f, z + .4f)
                    ]);
                    brush.Form(
                        path, brush.AnyOf("#d6d2b0", "#cfcdac", "#dbd6b6", "#cbcaa8"),
                        [
                            Shape.On(
                                Outline.Oval(G(x + brush.Between(0, 1), z + brush.Between(0, .7f)).X, G(x, z + .1f).Y, 26, 9), "#9db870",
                                .5f, 3)
                        ],
                        3, 2, .5f);
                }
            }

            Mark(brush, "#6f7f58", "#fffbe4", .5f);
            Calm(brush, "#3f5a44", "#fffbe0");
            // Bushes and fallen leaves are painted after Calm and so keep their full colour. side
            // is -1 or 1, which puts a bush 2.7 to 3.5 m to the left or right, beyond the outer
            // ring of the mark; its size falls with z.
            for (int i = 0; i < 26; i++)
            {
                float side = brush.Dice.Next(2) * 2 - 1, z = brush.Between(9, Far);
                var p = G(side * brush.Between(2.7f, 3.5f), z);
                Greenery.Bush(brush, p.X, p.Y, 2600 / z * .12f, 2600 / z * .08f, brush.AnyOf("#86ad58", "#74a050"), .6f);
            }

            for (int i = 0; i < 16; i++)
            {
                var p = G(brush.Between(-2.6f, 2.6f), brush.Between(9, 17));
                brush.Flat(Greenery.Leaf(p.X, p.Y, 7, brush.Between(0, 360)), brush.AnyOf("#e8a24c", "#d9694c", "#f2cf70"), .8f);
            }

            // Covers the far edge of the floor as Bulbs does on the street, but without lamps.
            brush.Form(Outline.Rectangle(-40, Edge - 8, 720, 12), "#b9b294", depth: 1, cast: 6);
        }));

    /// <summary>
    /// Builds new scenes at each read, so keep the result if it is needed twice. One street method
    /// serves four scenes that differ in name and hour; a new stage joins the sequence only when it
    /// is added here.
    /// </summary>
    public IEnumerable<Scene> All =>
    [
        Street("battle-street", Hour.Day), Street("battle-evening", Hour.Evening), Street("battle-night", Festival),
        Street("battle-rain", Outdoors.Wet),
        Harbour(), Harbour("battle-storm", Outdoors.Wet),
        Workshop(), Shrine(), Rooftop(), Theatre(), OldTheatre(),
    ];
}
