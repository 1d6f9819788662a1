/*
 * Composes rooms and calm backgrounds, each returned as a Scene of named layers whose drawing
 * actions run later with a brush. Three kinds of units meet: screen pixels for washes and hanging
 * lamps, metres on the floor, which a Camera turns into pixels, and centimetres inside At and Put
 * for walls and furniture. A wall is drawn with the origin on the line where it meets the floor;
 * floor, shadow and furniture follow, as later shapes cover earlier ones. Standing, Back and Floor
 * are shared, so changing one moves what is built on it.
 */
using Quillfen.Engine.Skeletons;
using Quillfen.Packing.Characters;
using Quillfen.Packing.Drawing;
using SkiaSharp;
using static Quillfen.Packing.Places.Furniture;

namespace Quillfen.Packing.Places;

/// <summary>
/// Rooms and quiet places. Furniture is drawn in centimetres, its foot at the origin, and stands where the camera puts
/// it.
/// </summary>
public static class Rooms
{

    // ---- office: four standing places
    private static readonly Camera High = new(320, 176, 1100, 2.62f);

    /// <summary>Where the soles go and how many pixels a metre has there.</summary>
    public static readonly (float X, float Y, float Metre)[] Standing = [.. new[]
    {
        (-1.15f, 7.3f), (1.2f, 6.9f), (-.62f, 5.5f), (.86f, 5.05f)
    }.Select(p =>
    {
        // 1100 is the scale High has at one metre, so it must change along with the camera: 7.3
        // metres away a metre has 1100 / 7.3, rounded 151 pixels, and at 5.05 it has 218. High has
        // to be declared above, since static fields are set in the order of the text.
        var q = High.At(new(p.Item1, 0, p.Item2));
        return (MathF.Round(q.X), MathF.Round(q.Y), MathF.Round(1100 / p.Item2));
    })];

    public static Scene Office() => new("office", Hour.Day,
        new("room", b =>
        {
            const float back = 9;
            // floor is the screen height of the foot of the back wall, and m the pixels a
            // centimetre has there: 1100 / 9 / 100, about 1.22.
            float floor = High.At(new(0, 0, back)).Y, m = 1100 / back / 100;
            b.Wash(null, 0, floor, "#f6d6ac", "#fbe6c4");
            for (float x = -40; x < 700; x += 30)
            {
                b.Flat(R(x, 0, 13, floor, 0), "#f2c896", .4f);
            }

            b.Wash(R(-40, 0, 720, 130, 0), 0, 130, "#66a85a48", "#00a85a48");
            // From here on units are centimetres, with the middle of the wall's foot at the origin
            // and upwards negative.
            b.At(320, floor, m, () =>
            {
                b.Ink = 1.3f;
                View(b, -214, -246, 168, 148, Hour.Day, cloth: "#2f8a84");
                // The board with the week's work.
                b.Form(R(-14, -252, 150, 108, 3), "#a8694a");
                b.Form(R(-8, -246, 138, 96, 1), "#2f6a66", depth: 1, cast: 0);
                b.Flat(Lettering.Word("今週のお仕事", 61, -230, 13), Town.Cream);
                // Two rows of six notes. i / 6 divides whole numbers, so note 7 lands in column 1
                // of row 1, at x 21.5 and y -189.
                for (int i = 0; i < 12; i++)
                {
                    b.Form(
                        R(0 + i % 6 * 21.5f, -222 + i / 6 * 33, 18, 25, 1),
                        b.One("#fff6e4", "#ffe08a", "#ffc6a8", "#b5ddf5", "#cfe5a8"),
                        [
                            Brush.On(R(3 + i % 6 * 21.5f, -215 + i / 6 * 33, 12, 2), "#5a3b3a", .5f),
                            Brush.On(R(3 + i % 6 * 21.5f, -209 + i / 6 * 33, 9, 2), "#5a3b3a", .4f)
                        ],
                        1, 2, .6f);
                }

                b.Form(Brush.Oval(176, -238, 20), "#a8694a");
                // The long hand points up and the short one right, so the clock shows three.
                b.Form(
                    Brush.Oval(176, -238, 16), Town.Cream,
                    [Brush.On(R(175, -250, 2, 13, 0), "#4a3038"), Brush.On(R(175, -239, 9, 2, 0), "#4a3038")], 1, 0);
                Frame(b, 152, -204, 44, 62, "#ffd9a0", word: "満員", ink: Town.Cherry);
                Frame(b, 204, -214, 48, 70, "#b8dcd8", word: "御礼", ink: "#14686a");
                // Wainscot.
                b.Form(R(-330, -92, 660, 92, 0), "#b87a58", cast: 0);
                for (float x = -330; x < 330; x += 44)
                {
                    b.Form(R(x + 5, -82, 34, 72, 2), "#c48866", depth: 2, cast: 0, line: .6f);
                }

                b.Form(R(-330, -97, 660, 8, 0), "#d29a72");
            });
            Boards(b, High, back, ["#dca67a", "#d49c70", "#e2b086", "#d8a074"], .3f);
            // Lies over the boards, so it comes after them, and darkens them most where they meet
            // the wall.
            b.Wash(R(-40, floor, 720, 60, 0), floor, floor + 60, "#668a4a40", "#008a4a40");
            Sunlight(b, High, -2.2f, 8, 1.6f, 3.2f);
            // Rug with the four marks on which one stands.
            SKPath Ring(float r, float k) =>
                Brush.Soft([
                    .. Enumerable.Range(0, 48)
                        .Select(i =>
                            High.At(
                                new(
                                    .05f + MathF.Cos(i * MathF.Tau / 48) * r, 0,
                                    6.15f + MathF.Sin(i * MathF.Tau / 48) * r * k)))
                ]);
            // Ring projects 48 floor points through High, so the rug narrows with distance as the
            // boards do. The shapes go from large to small, and each leaves a border of the one
            // before visible: r 2, 1.87, 1.76, 1.34, 1.29.
            b.Form(Ring(2, .92f), "#6f9488", [Brush.On(Ring(1.87f, .92f), "#f3dfb4"), Brush.On(Ring(1.76f, .92f), "#7fa396"), Brush.On(
                Ring(1.34f, .92f), "#f0dab0", .8f), Brush.On(Ring(1.29f, .92f), "#8aae9f"),
                .. Enumerable.Range(0, 16).Select(i =>
                {
                    // The leaves sit between the rings of 1.76 and 1.34; 1.43 is 1.55 times the
                    // .92 by which the rings are flattened. Sixteen leaves turn by 22.5 degrees
                    // each to follow the circle.
                    var q = High.At(
                        new(
                            .05f + MathF.Cos(i * MathF.Tau / 16) * 1.55f, 0,
                            6.15f + MathF.Sin(i * MathF.Tau / 16) * 1.43f));
                    return Brush.On(Greenery.Leaf(q.X, q.Y, 13, i * 22.5f + 90), "#f3dfb4", .7f);
                })], 3, 4);
            // Takes the spots from Standing itself, so the marks move along when a place is
            // changed. Dividing by 100 lets the ovals count in centimetres, so nearer marks come
            // out larger.
            foreach (var (x, y, metre) in Standing)
            {
                b.At(x, y, metre / 100, () =>
            {
                b.Flat(Brush.Oval(0, 0, 30, 13), "#fff6dc", .28f);
                b.Line(Brush.Oval(0, 0, 30, 13), "#fff6dc", 1.8f, .75f, false);
            });
            }

            Put(b, High, -2.1f, 8.5f, () =>
            {
                Desk(b);
                b.Form(R(-50, -112, 34, 22, 2), Town.Cream);
                Cup(b, 14, -84, Town.Cherry, 1.3f);
                Books(b, 30, -84, 40);
            });
            Put(b, High, 2.05f, 8.4f, () => Sofa(b, "#2f8a84"));
            // The callback is told where things stand on a board: y is the surface, so an object
            // 22 high starts at y - 22.
            Put(b, High, .35f, 8.75f, () => Shelf(b, 92, 96, 2, extra: (_, x, y) =>
            {
                Trophy(b, x + 12, y);
                Trophy(b, x + 60, y, .8f);
                b.Form(R(x + 26, y - 22, 20, 22, 2), Town.Gold);
            }));
        }),
        new("near", b =>
        {
            // At 3.28 metres it is nearer than the closest standing place at 5.05, hence the
            // separate near layer.
            Put(b, High, .9f, 3.28f, () => Plant(b, .62f));
            for (int i = 0; i < 2; i++)
            {
                Pendant(b, i == 0 ? 190 : 452, 0, 138, 40, Town.Velvet);
            }
        }));

    // ---- calm grounds for stories: the wall stands 4.4 m away
    private const float Back = 4.4f;
    /// <summary>
    /// Screen height at which the wall meets the floor in Room, Cafe and StageDoor. Their walls and
    /// the shadows below hang on it, so a new Back moves them together.
    /// </summary>
    private static float Floor => Level.At(new(0, 0, Back)).Y;

    public static Scene Room() => new("story-room", Hour.Day,
        new("room", b =>
        {
            // Pixels per centimetre at the wall, about 1.45: 640 pixels show 440 centimetres, so
            // the 520 drawn reach past both sides. The 640 here has to fit the scale of Level.
            float m = 640 / Back / 100;
            b.Wash(null, 0, Floor, "#eec7a4", "#f8e0bf");
            b.At(320, Floor, m, () =>
            {
                b.Ink = 1.1f;
                for (float x = -260; x < 260; x += 26)
                {
                    for (float y = -470; y < -100; y += 40)
                    {
                        b.Flat(Greenery.Leaf(x + (y / 40 % 2 == 0 ? 13 : 0), y, 5, -60), "#d99a7c", .3f);
                    }
                }

                foreach (float x in new[] { -250f, -60f, 130f, 246f })
                {
                    b.Form(R(x, -480, 15, 480, 0), "#8f6048");
                }

                b.Form(R(-260, -372, 520, 15, 0), "#9a6a50");
                View(b, -218, -318, 132, 178, Hour.Day, "#f6e4c8", cloth: "#f7cfa8");
                b.Form(R(-260, -84, 520, 84, 0), "#a87456", cast: 0);
                for (float x = -260; x < 260; x += 52)
                {
                    b.Form(R(x + 5, -74, 42, 64, 2), "#b88262", depth: 2, cast: 0, line: .6f);
                }

                // The rail hides the upper edge of the panelling, as it reaches from -90 to -81
                // and the panelling begins at -84.
                b.Form(R(-260, -90, 520, 9, 0), "#c4906c");
                Frame(b, -28, -286, 58, 74, "#cfe0d0");
                Frame(b, 44, -268, 44, 52, "#ffd9a0", ink: "#5f86a0");
                Frame(b, -20, -200, 40, 34, "#f7dfc0", ink: "#7f9a5c");
            });
            Boards(b, Level, Back, ["#c98f68", "#c1865f", "#d09a72", "#c68b63"], .3f);
            b.Wash(R(-40, Floor, 720, 50, 0), Floor, Floor + 50, "#777a3a38", "#007a3a38");
            Put(b, Level, 1.42f, 4.25f, () =>
            {
                // Board 0 gets jars and a plant; any further board for which the callback runs
                // gets cups and books.
                Shelf(b, 96, 190, 5, extra: (i, x, y) =>
                {
                    if (i == 0)
                    {
                        Jar(b, x + 12, y, "#e0a048");
                        Jar(b, x + 34, y, "#c9604f");
                        Plantlet(b, x + 60, y);
                    }
                    else
                    {
                        Cup(b, x + 10, y, Town.Cream, 1.2f);
                        Cup(b, x + 34, y, "#5f86a0", 1.2f);
                        Books(b, x + 48, y, 28);
                    }
                });
            });
            Put(b, Level, -1.15f, 4.0f, () => Sofa(b, "#c9695c", 150));
            // Sun patches and beams follow the furniture, so the light also falls across the shelf
            // and the sofa.
            Sunlight(b, Level, -1.7f, 3.9f, 1.1f, 1.4f);
            Greenery.Beams(b, 60, 260, 640, "#fff4cc", .34f, 38, 55);
        }),
        new("near", b =>
        {
            Pendant(b, 360, 0, 206, 44, "#f0c890");
            Put(b, Level, 1.15f, 2.6f, () => Plant(b, .9f, "#5f86a0"));
        }));

    public static Scene Cafe() =>
        new("story-cafe", new(
            "evening", ["#7fb0c8", "#f0c0a0", "#ffe0b0"], ["#f2d2c0", "#fff0dc"], "#f5c89c", "#ffe0c8", "#d8a0a0", .5f),
        new("room", b =>
        {
            float m = 640 / Back / 100;
            b.Wash(null, 0, Floor, "#7f8f78", "#a8b090");
            b.At(320, Floor, m, () =>
            {
                b.Ink = 1.1f;
                // Boards 29 wide in steps of 30, so the wash shows through as a thin joint.
                for (float x = -260; x < 260; x += 30)
                {
                    b.Form(
                        R(x, -480, 29, 480, 0), b.One("#8f9c82", "#879478", "#97a48a"), depth: 1, cast: 0, line: .45f);
                }

                View(b, -232, -322, 118, 196, Hour.Evening, "#f3dcb8", false);
                // Shelves with everything a café needs.
                for (int i = 0; i < 3; i++)
                {
                    float y = -300 + i * 58;
                    b.Form(R(-86, y, 320, 8, 1), "#a8694a");
                    // The step is drawn anew after each piece, 17 to 24, which spaces the goods
                    // unevenly. The loop stops at 226 so that the last piece still stands on the
                    // board, which ends at 234.
                    for (float x = -78; x < 226; x += b.Any(17, 24))
                    {
                        if (b.Dice.Next(3) == 0)
                        {
                            Jar(b, x + 4, y, b.One("#7a4a3a", "#e0a048", "#8a9a5c", "#c9604f"), 1);
                        }
                        else
                        {
                            Cup(b, x + 4, y, b.One(Town.Cream, "#c9604f", "#5f86a0", "#e8c070"), 1.15f);
                        }
                    }
                }

                b.Form(R(8, -430, 150, 86, 3), "#a8694a");
                b.Form(R(14, -424, 138, 74, 1), "#33463f", depth: 1, cast: 0);
                b.Flat(Lettering.Word("本日の珈琲", 83, -400, 17), Town.Cream);
                b.Flat(Lettering.Word("街角ブレンド", 83, -378, 13), "#ffd98a");
                b.Flat(Lettering.Word("プリンもあります", 83, -360, 11), "#f0c8b0");
            });
            Boards(b, Level, Back, ["#a8705a", "#a06850", "#b07a62", "#a46c54"], .3f);
            Put(b, Level, .5f, 3.9f, () =>
            {
                // The counter.
                Shadow(b, 180);
                b.Form(R(-130, -104, 300, 104, 2), "#8f5a48");
                for (float x = -126; x < 166; x += 42)
                {
                    b.Form(R(x + 3, -92, 36, 82, 2), "#9c6650", depth: 2, cast: 0, line: .6f);
                }

                // The counter's surface is at -114, and what stands on it ends there: -150 plus
                // 36, -140 plus 26, and the cups at -114. Raising the counter means moving them
                // too.
                b.Form(R(-138, -114, 316, 13, 3), "#d29a6c");
                b.Form(R(-100, -150, 34, 36, 3), "#c8b090", [Brush.On(R(-100, -136, 34, 6), Town.Cherry)]);
                b.Form(Brush.Oval(-83, -154, 17, 6), "#d8c4a4");
                b.Form(R(-62, -140, 6, 26, 2), "#b89a78");
                b.Form(R(30, -120, 52, 7, 3), Town.Cream);
                b.Form(
                    Brush.Poly(36, -120, 76, -120, 70, -134, 42, -134), "#f2c26c",
                    [Brush.On(R(36, -134, 40, 5), "#8a4a34")]);
                // The curve of the cover rises three quarters of the way to its control points,
                // which is -144, so the knob at -147 with radius 4 touches its top.
                b.Line(Brush.Data("M30,-120 C30,-152 82,-152 82,-120"), "#ffffff", 2, .8f, false);
                b.Form(Brush.Oval(56, -147, 4), Town.Gold);
                Cup(b, 112, -114, Town.Cream, 1.5f);
                Cup(b, 136, -114, Town.Cherry, 1.5f);
            });
            Sunlight(b, Level, -1.7f, 3.8f, .9f, 1.5f, "#ffdca0", .7f);
            Greenery.Beams(b, 40, 300, 640, "#ffe0a8", .3f, 40, 58);
        }),
        new("near", b =>
        {
            // Shade, glow and bulb take their place from the same pair, so a lamp is moved by
            // changing its entry here.
            foreach (var (x, y) in new[] { (96f, 150f), (262f, 190f), (606f, 150f) })
            {
                Pendant(b, x, 0, y, 38, "#c9604f");
                float lx = x, ly = y;
                b.Shine(() =>
                {
                    b.Glow(lx, ly + 16, 150, 130, "#ffc870", .8f);
                    b.Flat(Brush.Oval(lx, ly + 5, 12), "#fff6d4");
                });
            }
        }));

    public static Scene StageDoor() =>
        new("story-stage-door", new(
            "evening", ["#6a6aa8", "#c88a98"], ["#a898b8", "#d8b8a8"], "#d8a8a0", "#ffd8c0", "#b88a98", .95f)
        { Tint = "#fff0e6" },
        new("alley", b =>
        {
            float m = 640 / Back / 100;
            b.Wash(null, 0, Floor, "#b4705c", "#c07c64");
            b.At(320, Floor, m, () =>
            {
                b.Ink = 1.1f;
                // Thirty-four courses in steps of 14.3 reach from -480 to just below the floor
                // line. Odd ones are shifted by 14, half a step, so the upright joints alternate.
                for (int r = 0; r < 34; r++)
                {
                    for (float x = -270 + r % 2 * 14; x < 270; x += 28)
                    {
                        b.Flat(
                            R(x, -480 + r * 14.3f, 26, 12.6f, 2), b.One("#c8846a", "#c07a62", "#d08e74", "#b8725c"),
                            .85f);
                    }
                }

                b.Form(R(-270, -350, 540, 12, 0), "#e0b890");
                // The door the players use.
                b.Form(R(-62, -232, 124, 232, 2), "#d8b088");
                b.Form(R(-50, -220, 100, 220, 1), "#14686a");
                for (int i = 0; i < 2; i++)
                {
                    b.Form(R(-42 + i * 46, -112, 38, 96, 2), "#1c7876", depth: 3, cast: 0, line: .7f);
                    var pane = R(-42 + i * 46, -206, 38, 80, 2);
                    b.Form(pane, "#b8d0c8", depth: 0, cast: 0);
                    b.Shine(() => b.Wash(pane, -206, -126, "#ffdc90", "#ffb65a"));
                }

                b.Form(Brush.Oval(40, -104, 4.5f), Town.Gold);
                b.Form(R(-58, -290, 116, 42, 5), Town.Cream, [Brush.Band(R(-53, -285, 106, 32, 3), Town.Cherry, 2)]);
                b.Flat(Lettering.Word("楽屋口", 0, -260, 29), "#4a3038");
                // Repeats the sign and its lettering in the same place with lit colours; move or
                // reword both together.
                b.Shine(() =>
                {
                    b.Wash(R(-58, -290, 116, 42, 5), -290, -248, "#fff6d8", "#ffe0a0");
                    b.Flat(Lettering.Word("楽屋口", 0, -260, 29), "#7a3a3c");
                });
                Pendant(b, 0, -330, -310, 15, Town.Velvet);
                b.Shine(() => b.Glow(0, -270, 210, 200, "#ffb858", .7f));
                foreach (var (x, w, t) in new[]
                {
                    (-196f, "喝采", "#ffd9a0"), (-134f, "初日", "#b8dcd8"), (96f, "千秋楽", "#f5c0c0"),
                    (166f, "満員", "#ffe8a0")
                })
                {
                    // The remainder gives small differences in height, 7, 8, 6 and 4 for the four
                    // posters, so they hang unevenly but the same way every time.
                    Frame(b, x, -226 + MathF.Abs(x) % 9, 52, 74, t, "#c08a68", w, Town.Cherry);
                }

                b.Form(R(-60, -10, 120, 10, 1), "#d8c0a0");
            });
            SKPoint G(float x, float z) => Level.At(new(x, 0, z));
            b.Wash(R(-40, Floor, 720, 500, 0), Floor, 1136, "#c8a088", "#b08a7c");
            int row = 0;
            // Stones are about .16 deep while the step grows with z, from .239 at 1.3, so the wash
            // below shows in the joints. Odd rows shift by .14, nearly half a stone.
            for (float z = 1.3f; z < Back; z += .2f + z * .03f, row++)
            {
                for (float x = -2.8f + row % 2 * .14f; x < 2.8f; x += .3f)
                {
                    b.Form(
                        Brush.Soft([
                            G(x + .02f, z + .02f), G(x + .14f, z + .01f), G(x + .27f, z + .02f), G(x + .28f, z + .1f),
                            G(x + .27f, z + .18f), G(x + .14f, z + .19f), G(x + .02f, z + .18f), G(x + .01f, z + .1f)
                        ]),
                        b.One("#cda890", "#c49e88", "#d4b098"), depth: 2, cast: 0, line: .5f);
                }
            }

            b.Shine(() => b.Glow(320, Floor + 40, 260, 90, "#ffb860", .6f));
            Put(b, Level, -1.32f, 4.2f, () => FlowerStand(b, "祝初日", "#e8607a"));
            Put(b, Level, 1.24f, 4.15f, () => FlowerStand(b, "大入り", "#b58ad8"));
            Put(b, Level, 1.78f, 3.9f, () =>
            {
                Shadow(b, 40);
                Crate(b, 0, 0, 56, 44);
                // Stands on the crate below, whose height of 44 is the -44 here.
                Crate(b, -6, -44, 44, 36);
            });
        }),
        new("near", b => { Town.Bunting(b, new(-40, 70), new(690, 96), 50, 20, true); }));

    // ---- grounds of the lobby
    public static Scene Quest() => new("quest", Hour.Day,
        new("wall", b =>
        {
            // A bright wooden wall with the shadows of leaves; quiet, because lists lie on it.
            b.Wash(null, 0, 1136, "#ffe2b0", "#ffefd2");
            // The wall is seen flat, so coordinates are screen pixels and no camera is used.
            // Eleven planks from -36 to 689 leave a gap of 1 between neighbours.
            for (float x = -36; x < 690; x += 66)
            {
                b.Form(
                    Brush.Rect(x, -10, 65, 1160), b.One("#ffe4b6", "#ffe0ae", "#ffe8c0", "#ffe6ba"),
                    [
                        Brush.On(Brush.Rect(x + b.Any(8, 50), b.Any(0, 900), 1.6f, b.Any(60, 240)), "#d89a60", .25f),
                        Brush.On(Brush.Rect(x + b.Any(8, 50), b.Any(0, 900), 1.6f, b.Any(60, 240)), "#d89a60", .25f)
                    ],
                    1, 0, .45f);
            }

            // A second pass with the same steps as the planks; the two must match. Nails sit 12
            // from either edge, as 53 is 65 minus 12.
            for (float x = -36; x < 690; x += 66)
            {
                foreach (float y in new[] { 170f, 1012f })
                {
                    foreach (float d in new[] { 12f, 53f })
                    {
                        b.Flat(Brush.Oval(x + d, y, 2.4f), "#c98a5c", .6f);
                    }
                }
            }

            b.Soften(5, () =>
            {
                for (int i = 0; i < 90; i++)
                {
                    // a spreads the leaves from the upper right inwards: at 0 they scatter around
                    // x 690 with y up to 460, at 1 around x 270 with y up to 276. The crown thus
                    // gets flatter towards the left.
                    float a = b.Any(0, 1), x = 690 - a * 420 + b.Any(-80, 80), y = b.Any(60, 460) * (1 - a * .4f);
                    b.Flat(Greenery.Leaf(x, y, b.Any(16, 30), b.Any(0, 360)), "#d89a68", .20f);
                }

                for (int i = 0; i < 46; i++)
                {
                    b.Flat(
                        Greenery.Leaf(b.Any(-40, 170), b.Any(780, 1130), b.Any(16, 30), b.Any(0, 360)), "#d89a68",
                        .18f);
                }
            });
            Greenery.Beams(b, 120, -120, 1300, "#fffdf0", .7f, 8, 26);
        }),
        new("near", b =>
        {
            // Cord, notes and a stamp card at the very edge.
            b.Ink = 1.3f;
            // The notes are 60 wide and centred near the edges at 0 and 640, so about half of each
            // is in the picture.
            foreach (var (x, y, t, c) in new[]
            {
                (-4f, 214f, -7f, "#fff8e8"), (642f, 470f, 6f, "#ffe9b0"), (-2f, 720f, 5f, "#ffd8c0"),
                (640f, 930f, -5f, "#fff8e8")
            })
            {
                b.At(x, y, 1, () =>
                {
                    b.Form(
                        Brush.Rect(-30, 0, 60, 78, 2), c,
                        Enumerable.Range(0, 4)
                            .Select(i => Brush.On(Brush.Rect(-22, 18 + i * 12, 44 - i * 7, 3), "#a8705c", .45f)),
                        2, 5);
                    b.Form(Brush.Oval(0, 7, 5), Town.Cherry);
                }, t);
            }
        }));

    public static Scene Scout() =>
        new("scout", new("show", ["#0f4f50", "#0f4f50"], ["#c8dcd8", "#ffffff"], "#2c6b6a", "#ffffff", "#ffffff", .7f),
        new("curtain", b =>
        {
            Curtain(b, -40, 680, -20, 842, 12, "#17706e");
            b.Wash(Brush.Rect(-40, 0, 720, 842), 84, 500, "#88062a2c", "#00062a2c");
            b.Wash(Brush.Rect(-40, 820, 720, 320), 820, 1136, "#e2a878", "#b8744c");
            // The stage boards have a camera of their own, so they narrow from depth 1.7 to 3.75
            // and do not change with Level.
            SKPoint G(float x, float z) => new Camera(320, 560, 640, 1.6f).At(new(x, 0, z));
            for (float x = -3.6f; x < 3.6f; x += .28f)
            {
                b.Form(
                    Brush.Poly([G(x, 1.7f), G(x + .28f, 1.7f), G(x + .28f, 3.75f), G(x, 3.75f)]),
                    b.One("#e2a878", "#da9e6e", "#e8b284", "#d69868"), depth: 1, cast: 0, line: .55f);
            }

            // Darkens the boards where the curtain ends at 842, so it has to follow both.
            b.Wash(Brush.Rect(-40, 830, 720, 50), 830, 884, "#aa3a1830", "#003a1830");
            // Where the newcomer will stand.
            b.Form(
                Brush.Oval(320, 946, 176, 40), "#f6d79a",
                [
                    Brush.On(Brush.Oval(320, 946, 158, 34), "#e0a05c"),
                    Brush.On(Brush.Oval(320, 946, 150, 31), "#f2c684")
                ],
                2, 4);
            // A five-pointed star: even i take the outer radius, odd i the inner. The vertical
            // radii are about a fifth of the horizontal ones, as with the ovals, so that it lies
            // flat on the floor. i 0 gives the far tip at 320, 928.
            b.Flat(
                Brush.Poly(
                    Enumerable.Range(0, 10)
                        .Select(i =>
                            new SKPoint(
                                320 + MathF.Sin(i * MathF.Tau / 10) * (i % 2 == 0 ? 84 : 34),
                                946 - MathF.Cos(i * MathF.Tau / 10) * (i % 2 == 0 ? 18 : 7.4f)))),
                "#fff3cc", .8f);
        }),
        new("light", b =>
        {
            // s mirrors the pair: the beams start at x 60 and 580 and lean by 14 in opposite
            // directions.
            foreach (int s in new[] { -1, 1 })
            {
                Greenery.Beams(b, 320 + s * 260, -60, 1250, "#fffbe6", .46f, -s * 14);
                Greenery.Beams(b, 320 + s * 260, -60, 1150, "#fff6d0", .26f, -s * 14);
            }

            b.Glow(320, 946, 260, 78, "#fff0b8", .8f);
            for (int i = 0; i < 70; i++)
            {
                b.Flat(Brush.Oval(b.Any(60, 580), b.Any(120, 940), b.Any(.8f, 2.6f)), "#fff6d0", b.Any(.25f, .8f));
            }

            b.Ink = 1.6f;
            // Footlights every 60 from -10 to 650. x stays a whole number, so the text below holds
            // no decimal sign; with a fraction, some cultures would write a comma there and spoil
            // the list of points.
            for (float x = -10; x < 680; x += 60)
            {
                b.Form(
                    Brush.Soft(
                        $"{x - 19},1050 {x - 19},1050 {x - 15},1030 {x},1022 {x + 15},1030 {x + 19},1050 {x + 19},1050"),
                    "#c98a4c");
                b.Glow(x, 1022, 44, 34, "#ffe9a8", .8f);
            }
        }, false));
}
