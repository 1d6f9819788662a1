/*
 * Paints three indoor and rooftop battle stages, the theatre in two states, each as a Scene made
 * of an Hour of light and named layers that run from the far view to the near. A layer holds a
 * callback that draws with the Brush it is given. The floor callbacks share one order: tile the
 * ground through G, paint Mark, let Calm tint the result, then add lights and finish with Bulbs
 * over the far edge. What is drawn inside Shine is the glowing counterpart of lamps, windows and
 * fire. The people come from the crowd handed to the constructor, through Watchers or directly in
 * the theatre balconies.
 */
using Quillfen.Packing.Drawing;
using SkiaSharp;

namespace Quillfen.Packing.Places;

/// <summary>Stages under a roof and on one.</summary>
public sealed partial class Stages
{
    public Scene Workshop() =>
        new("battle-workshop", new(
            "day", ["#000000", "#000000"], ["#ffffff", "#ffffff"], "#f0c090", "#ffffff", "#ffffff", .85f),
        new("place", brush =>
        {
            brush.Wash(null, 60, 280, "#6a4a4c", "#a8705a", "#d89a68");
            for (float x = -40; x < 690; x += 52)
            {
                brush.Form(
                    Outline.Rectangle(x, 40, 50, 230), brush.AnyOf("#9a6a58", "#a27260", "#946452"), depth: 1.5f, cast: 0,
                    line: .5f);
            }

            foreach (var (x, y, r, t, c) in new[]
            {
                (60f, 140f, 62f, 14, "#d8a24c"), (150f, 104f, 40f, 10, "#b8756a"), (566f, 138f, 70f, 16, "#c98a5c"),
                (470f, 108f, 38f, 10, "#d8a24c"), (392f, 96f, 26f, 8, "#8fa0a0")
            })
            {
                Gear(brush, x, y, r, t, c);
            }

            // The furnace in the middle.
            brush.Form(
                Outline.Smooth("214,270 214,270 214,140 250,98 320,86 390,98 426,140 426,270 426,270"), "#8a5650",
                Enumerable.Range(0, 9)
                    .SelectMany(r =>
                        Enumerable.Range(0, 8)
                            .Select(i =>
                                Shape.On(
                                    Outline.Rectangle(206 + i * 30 + r % 2 * 15, 92 + r * 20, 27, 17, 3),
                                    brush.AnyOf("#b8705c", "#a8604f", "#c07c64"), .8f))));
            var mouth = Outline.Smooth("262,270 262,270 262,190 320,150 378,190 378,270 378,270");
            brush.Form(mouth, "#5a2c30");
            brush.Wash(mouth, 150, 270, "#ffb04a", "#fff0a8");
            brush.Shine(() =>
            {
                brush.Glow(320, 220, 240, 170, "#ff9a40", .8f);
                brush.Wash(mouth, 150, 270, "#ffa040", "#fff4b8");
            });
            for (int i = 0; i < 3; i++)
            {
                Town.Lantern(brush, new[] { 196f, 444f, 626f }[i], 84, 34, Town.Cream);
            }
        }),
        Watchers(46, "#c88a60", .12f),
        new("floor", brush =>
        {
            brush.Wash(Outline.Rectangle(-40, Edge, 720, 900), Edge, 1136, "#b07a5c", "#8a5a50");
            for (float x = -4.8f; x < 4.8f; x += .6f)
            {
                // The remainder staggers the joints between strips without using chance: x -4.8
                // gives about .6 and a start at z 5.8, the next strip about 2.4 and a start at
                // 7.6. Abs is needed because % keeps the sign of a negative x.
                for (float z = 5.2f + MathF.Abs(x * 7 % 3); z < Far + 2; z += 3.2f)
                {
                    // Boards are cut at Far, where the floor ends. One that starts at z 16.8 stops
                    // at 17.5 instead of 20; one that starts at 18 would end before it begins, so
                    // it is skipped.
                    float z1 = MathF.Min(z + 3.2f, Far);
                    if (z1 <= z)
                    {
                        continue;
                    }

                    var path = Outline.Polygon([G(x, z), G(x + .6f, z), G(x + .6f, z1), G(x, z1)]);
                    brush.Form(path, brush.AnyOf("#c48e6a", "#bc8462", "#cc9874", "#b67e60"), depth: 1.5f, cast: 0, line: .55f);
                }
            }

            // A round plate of brass, on which things are tried out.
            brush.Form(
                Ring(2.34f), "#c99658", [Shape.On(Ring(2.1f), "#d8aa6c"), Shape.On(Ring(1.2f), "#c9985c", .7f)], 5, 5);
            // The studs sit at 2.22, midway between the inner disc of 2.1 and the rim of 2.34, one
            // every 15 degrees. Their centre, z 12.5, has to match the default of Ring, or they
            // slide off the plate.
            for (int i = 0; i < 24; i++)
            {
                var p = G(MathF.Cos(i * MathF.Tau / 24) * 2.22f, 12.5f + MathF.Sin(i * MathF.Tau / 24) * 2.22f);
                brush.Form(Outline.Oval(p.X, p.Y, 5, 3.6f), "#f0cc88", depth: 1, cast: 1, line: .6f);
            }

            // A radius of 2.05 instead of the default 2.25 keeps the mark inside the 2.1 disc and
            // clear of the studs.
            Mark(brush, "#8f5a3c", "#f3d29a", .45f, 2.05f);
            Calm(brush, "#4a2c38", "#ffe0a8");
            brush.Shine(() => brush.Glow(320, 290, 330, 150, "#ff9a48", .55f));
            Bulbs(brush, Edge - 8, "#6a4038");
        }));

    /// <summary>
    /// Draws a cogwheel centred on x, y, with r reaching to the tips of the teeth. The outline is
    /// built first, then the hub and five round openings are cut out of it, and a pale band is laid
    /// on what remains.
    /// </summary>
    public static void Gear(Brush brush, float x, float y, float r, int teeth, string colour)
    {
        var pts = new List<SKPoint>();
        // Four steps make one tooth: two at the full radius, two at .84 of it. With 14 teeth that
        // is 56 steps round the circle. Each point goes in twice, as at the corners of the other
        // smooth outlines here.
        for (int i = 0; i < teeth * 4; i++)
        {
            float a = i * MathF.Tau / (teeth * 4), k = i % 4 < 2 ? 1 : .84f;
            var p = new SKPoint(x + MathF.Cos(a) * r * k, y + MathF.Sin(a) * r * k);
            pts.Add(p);
            pts.Add(p);
        }

        using var hole = Outline.Oval(x, y, r * .2f);
        // Joins the openings to the hub, so that one Difference cuts all six. In parts of r, the
        // hub ends at .2, the openings reach from .33 to .67 and the band lies at .74, so none of
        // them touch.
        var holes = Enumerable.Range(0, 5)
            .Aggregate(
                hole,
                (path, i) =>
                    path.Op(
                        Outline.Oval(
                            x + MathF.Cos(i * MathF.Tau / 5) * r * .5f, y + MathF.Sin(i * MathF.Tau / 5) * r * .5f,
                            r * .17f),
                        SKPathOp.Union));
        // The band is chosen by an exact match of the colour text. A brass gear written in another
        // shade, or in capitals, gets the pinkish band instead of the golden one.
        brush.Form(
            Outline.Smooth(pts).Op(holes, SKPathOp.Difference), colour,
            [Shape.Band(Outline.Oval(x, y, r * .74f), colour == "#d8a24c" ? "#f0c878" : "#e0b090", r * .04f, .6f)]);
    }

    /// <summary>
    /// Night with its Over and Tint replaced and all else kept. The night street uses it as well,
    /// so a change here alters both stages.
    /// </summary>
    private static readonly Hour Festival = Hour.Night with { Over = ["#5f6ab0", "#a8a0cc"], Tint = "#dcd8f0" };

    public Scene Rooftop() => new("battle-rooftop", Festival,
        new("sky", brush =>
        {
            // The sky is painted from Hour.Night itself, while the scene is lit by Festival;
            // changes to Festival therefore do not reach this call.
            Streets.Sky(brush, Hour.Night, 300, 226, 122);
            brush.Glow(320, 300, 480, 120, "#f0a878", .4f);
        }, false),
        new("place", brush =>
        {
            // Rows go from far to near, each painted over the one before. Haze falls from .5 to .3
            // to .1, which sets the far roofs back.
            for (int row = 0; row < 3; row++)
            {
                brush.Haze("#8a90c8", .5f - row * .2f, () =>
                {
                    // The step is missing from the loop head because it depends on the width drawn
                    // for each house. It is at least 56, so the loop ends, and the 4 taken off
                    // makes neighbours overlap without a gap.
                    for (float x = -50 - row * 20; x < 690;)
                    {
                        // Far rows stand higher. If 80 is drawn for the height, row 0 has its
                        // eaves at 300 - 80 - 52 = 168, while row 2 loses 24 of height and has
                        // them at 244. The wall always runs down to 320.
                        float w = brush.Between(60, 110), h = brush.Between(50, 120) - row * 12, y = 300 - h - (2 - row) * 26;
                        string c = brush.AnyOf("#e8b898", "#d8c8a8", "#c8a8a0", "#b8c0a8");
                        brush.Form(Outline.Rectangle(x, y, w, 320 - y), c, cast: 0);
                        brush.Form(
                            Outline.Polygon(x - 7, y + 2, x + w * .5f, y - w * .34f, x + w + 7, y + 2),
                            brush.AnyOf("#b8604c", "#6f7f92", "#8a5a50"));
                        if (brush.Dice.Next(3) == 0)
                        {
                            brush.Form(Outline.Rectangle(x + w * .68f, y - w * .36f, 11, w * .3f), "#9a6a58");
                        }

                        // The number of columns follows from the width: a house of 60 gets two,
                        // one of 110 gets four. Windows are left out by chance, and one that is
                        // drawn also gets its lit version, in the same path.
                        for (float i = 0; i < w - 22; i += 22)
                        {
                            for (float k = 0; k < 2; k++)
                            {
                                if (brush.Dice.Next(3) > 0)
                                {
                                    var path = Outline.Rectangle(x + 10 + i, y + 14 + k * 26, 11, 16, 2);
                                    brush.Form(path, "#7f98b0", depth: 0, cast: 0, line: .5f);
                                    brush.Shine(() => brush.Wash(path, path.TightBounds.Top, path.TightBounds.Bottom, "#ffdf98", "#ffb858"));
                                }
                            }
                        }

                        x += w - 4;
                    }
                });
            }

            Town.Bunting(brush, new(-40, 96), new(350, 120), 30, 20, true);
            Town.Bunting(brush, new(340, 120), new(690, 92), 30, 20, true);
        }),
        Watchers(46, "#a8a8d8", .1f),
        new("floor", brush =>
        {
            // Flat tiles of the roof, a terrace of boards in the middle.
            brush.Wash(Outline.Rectangle(-40, Edge, 720, 900), Edge, 1136, "#8f8aa0", "#7a7590");
            // Rows are .36 apart but each tile is .42 deep, so the rounded near end of a row
            // covers the back of the row in front of it. This works only while z grows from near
            // to far.
            for (float z = 8.2f; z < Far; z += .36f)
            {
                for (float x = -4.6f; x < 4.6f; x += .44f)
                {
                    // Leaves the middle free for the terrace. Adding .2 measures from about the
                    // centre of a tile .44 wide. The last tiles kept reach in to -2.4 and 2.44,
                    // under the boards that end at 2.62, so the boards must come after the tiles.
                    if (MathF.Abs(x + .2f) < 2.5f)
                    {
                        continue;
                    }

                    var path = Outline.Smooth([
                        G(x, z + .42f), G(x, z + .42f), G(x + .44f, z + .42f), G(x + .44f, z + .42f),
                        G(x + .42f, z + .1f), G(x + .22f, z), G(x + .02f, z + .1f)
                    ]);
                    brush.Form(path, brush.AnyOf("#8f9ab0", "#8791a8", "#98a2b8"), depth: 3, cast: 3, line: .7f);
                }
            }

            for (float z = 7.82f; z < Far - .1f; z += .48f)
            {
                brush.Form(
                    Outline.Polygon([G(-2.62f, z), G(2.62f, z), G(2.62f, z + .46f), G(-2.62f, z + .46f)]),
                    brush.AnyOf("#d8b494", "#d0aa8a", "#e0be9e"), Grain(brush, -2.6f, 2.6f, z), 1.5f, 2, .6f);
            }

            Mark(brush, "#8f5a58", "#fff0d0", .42f);
            Calm(brush, "#3a3a60", "#ffe8c0");
            foreach (int s in new[] { -1, 1 })
            {
                for (float z = 9.2f; z < Far; z += 2.7f)
                {
                    var p = G(s * 2.66f, z);
                    // Pixels to a metre at depth z, about 170 at 9.2 and 90 at 17.3, so posts,
                    // lanterns and glows shrink with distance. The 1560 repeats the figure in Cam
                    // and has to change with it.
                    float k = 1560 / z;
                    brush.Form(Outline.Rectangle(p.X - .04f * k, p.Y - .62f * k, .08f * k, .64f * k, 2), "#7a5048");
                    Town.Lantern(brush, p.X, p.Y - .6f * k, .3f * k, brush.AnyOf("#e2553f", Town.Cream));
                    brush.Shine(() => brush.Glow(p.X - s * 20, p.Y, k * .9f, k * .5f, "#ffa850", .5f));
                }
            }

            brush.Shine(() =>
            {
                brush.Glow(320, 560, 360, 270, "#ffc890", .34f);
                brush.Glow(320, 225, 420, 80, "#ffb878", .26f);
            });
            Bulbs(brush, Edge - 8, "#5a4058");
        }));

    public Scene Theatre() => Theatre("battle-theatre", isOpen: true, new(
        "evening", ["#000000", "#000000"], ["#d8b0a8", "#ffe8d0"], "#f0c090", "#ffffff", "#ffffff", .9f));

    /// <summary>The same house after a hundred years in the dark: empty seats, dead lamps and dust.</summary>
    public Scene OldTheatre() => Theatre("battle-old-theatre", isOpen: false, new(
        "evening", ["#000000", "#000000"], ["#70789c", "#a8a8c0"], "#8890b0", "#ffffff", "#ffffff", .15f));

    private static void EmptySeats(Brush brush, float y, float width, string cloth)
    {
        // Starting at the remainder of y shifts the rows against each other: y 216 with width 30
        // starts at -36, y 234 with width 36 at -48. Both starts lie left of the picture, so no
        // gap shows at the edge.
        for (float x = -30 - y % width; x < 690; x += width)
        {
            brush.Form(Outline.Rectangle(x, y, width * .86f, width * 1.2f, width * .28f), cloth, depth: 1.5f, cast: 2, line: .6f);
        }
    }

    private static Layer EmptyStalls() => new("seats", brush =>
    {
        EmptySeats(brush, 216, 30, "#8a5060");
        EmptySeats(brush, 234, 36, "#a05c68");
    });

    private static void Dust(Brush brush) => brush.Shine(() =>
    {
        for (int i = 0; i < 90; i++)
        {
            brush.Flat(Outline.Oval(brush.Between(20, 620), brush.Between(60, 900), brush.Between(1, 2.6f)), "#fff6e0", brush.Between(.4f, 1));
        }
    });

    /// <summary>
    /// Builds both theatres from one set of shapes. isOpen decides who fills the balconies and the
    /// stalls and whether dust hangs in front; the darker mood otherwise comes from light alone.
    /// </summary>
    private Scene Theatre(string name, bool isOpen, Hour light) => new(name, light,
        new("place", brush =>
        {
            brush.Wash(null, 0, 280, "#3f1f34", "#7a3444", "#a85448");
            // Two balconies, seen from the stage.
            foreach (var (y, h) in new[] { (118f, 30f), (196f, 36f) })
            {
                // People or seats come before the balustrade, which then hides their lower part.
                brush.Haze("#8a3c48", .35f, isOpen
                    ? () => crowd.Row(brush, -30, 690, y + 50, 104, 36, (int)y)
                    : () => EmptySeats(brush, y - 22, 28, "#a05c68"));
                brush.Form(
                    Outline.Smooth(
                        $"-50,{y - 8} -50,{y - 8} 150,{y + 8} 320,{y + 12} 490,{y + 8} 690,{y - 8} 690,{y - 8} 690,{y + h - 8} 690,{y + h - 8} 490,{y + h + 8} 320,{y + h + 12} 150,{y + h + 8} -50,{y + h - 8} -50,{y + h - 8}"),
                    "#f0d09c",
                    [
                        Shape.On(
                            Outline.Smooth(
                                $"-50,{y - 6} 150,{y + 10} 320,{y + 14} 490,{y + 10} 690,{y - 6} 690,{y + 2} 490,{y + 16} 320,{y + 20} 150,{y + 16} -50,{y + 2}"),
                            Town.Cherry)
                    ]);
                for (float x = -20; x < 680; x += 44)
                {
                    // Bends the row of lamps along the sagging balustrade. For the upper balcony,
                    // x 320 gives 118 + 18.6 + 10 = 146.6, while x 0 gives 16 less, 130.6.
                    float yy = y + h * .62f - MathF.Pow((x - 320) / 320, 2) * 16 + 10;
                    // A for loop has one x for all its passes, so a lambda that ran after the loop
                    // would find it at 684. The copy keeps each glow at its own lamp.
                    var at = x;
                    brush.Form(Outline.Oval(x, yy, 6), "#fff0b8", depth: 1, cast: 1, line: .6f);
                    brush.Shine(() =>
                    {
                        brush.Glow(at, yy, 30, 30, "#ffb858", .7f);
                        brush.Flat(Outline.Oval(at, yy, 6), "#fff6d8");
                    });
                }
            }

            Greenery.Beams(brush, 40, 60, 900, "#fff0c0", .34f, 20, 42);
            Greenery.Beams(brush, 600, 60, 900, "#fff0c0", .34f, -20, -42);
        }),
        isOpen ? Watchers(42, "#a85448", .2f) : EmptyStalls(),
        new("floor", brush =>
        {
            brush.Wash(Outline.Rectangle(-40, Edge, 720, 900), Edge, 1136, "#d89a68", "#b8744c");
            for (float x = -4.6f; x < 4.6f; x += .46f)
            {
                float z = 8.4f + brush.Between(0, 2);
                // Each board runs from a to z, and the next begins where it ended. The order in
                // the step matters: if z moved first, a would equal z and nothing would be drawn
                // after the first board.
                for (float a = 7.9f; a < Far; a = z, z += brush.Between(2.4f, 4))
                {
                    if (MathF.Min(z, Far) > a)
                    {
                        brush.Form(
                            Outline.Polygon([
                                G(x, a), G(x + .46f, a), G(x + .46f, MathF.Min(z, Far)), G(x, MathF.Min(z, Far))
                            ]),
                            brush.AnyOf("#e2a878", "#da9e6e", "#e8b284", "#d69868"), depth: 1.2f, cast: 0, line: .5f);
                    }
                }
            }

            Mark(brush, "#9c4a3c", "#fff0cc", .5f);
            Calm(brush, "#5a2038", "#fff0c8");
            // No copy of x is needed for the lambda here, since foreach gives every pass its own
            // variable.
            foreach (float x in new[] { 190f, 450f })
            {
                brush.Shine(() => brush.Glow(x, 560, 260, 200, "#ffe0a0", .4f));
            }

            Bulbs(brush, Edge - 8, "#6a2038");
        }),
        new("drapes", brush =>
        {
            Curtains.Curtain(brush, -40, 26, 70, 1140, 3, "#a82a48");
            Curtains.Curtain(brush, 614, 680, 70, 1140, 3, "#a82a48");
            if (!isOpen)
            {
                Dust(brush);
            }
        }));
}
