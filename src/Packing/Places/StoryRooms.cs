/*
 * Builds the scenes that stories play in: a living room, a café in two heights, and the alley at a
 * stage door. Each scene has a back layer and a "near" layer. The back layer paints the wall
 * first, then the ground from the wall's foot towards the viewer, then the furniture from far to
 * near, so that nearer things cover farther ones. Walls are drawn in hundredths of a metre around
 * the middle of their foot, with negative y upwards, while Put takes metres to the side and metres
 * away. Back ties the two together: both the scale of the walls and the line where the floor
 * begins come from it.
 */
using Quillfen.Packing.Drawing;
using SkiaSharp;
using static Quillfen.Packing.Places.Furniture;
using static Quillfen.Packing.Places.Interior;
using static Quillfen.Packing.Places.Trinkets;

namespace Quillfen.Packing.Places;

/// <summary>Calm grounds for stories: the back wall stands 4.4 m away.</summary>
public static class StoryRooms
{
    private const float Back = 4.4f;
    /// <summary>
    /// The picture height at which the floor meets the back wall. It is worked out from Level at
    /// each use, so it follows Back but knows nothing of another camera that a scene may use.
    /// </summary>
    private static float Floor => Level.At(new(0, 0, Back)).Y;

    public static Scene Room() => new("story-room", Hour.Day,
        new("room", brush =>
        {
            RoomWall(brush);
            Boards(brush, Level, Back, ["#c98f68", "#c1865f", "#d09a72", "#c68b63"], .3f);
            // A shadow at the foot of the wall: the same colour fades from 77 to 00 in its leading
            // alpha digits over 50 pixels.
            brush.Wash(Outline.Rectangle(-40, Floor, 720, 50, 0), Floor, Floor + 50, "#777a3a38", "#007a3a38");
            // Distances given to Put stay below Back, or the piece would stand behind the wall.
            // The shelf at 4.25 comes before the sofa at 4.0 because the sofa is nearer.
            Put(brush, Level, 1.42f, 4.25f, () =>
            {
                // The callback fills the boards by their number i, with offsets from the x and y
                // it is given: board 0 gets jars and a plant, the others cups and books.
                Shelf(brush, 96, 190, 5, extra: (i, x, y) =>
                {
                    if (i == 0)
                    {
                        Jar(brush, x + 12, y, "#e0a048");
                        Jar(brush, x + 34, y, "#c9604f");
                        Plantlet(brush, x + 60, y);
                    }
                    else
                    {
                        Cup(brush, x + 10, y, Town.Cream, 1.2f);
                        Cup(brush, x + 34, y, "#5f86a0", 1.2f);
                        Books(brush, x + 48, y, 28);
                    }
                });
            });
            Put(brush, Level, -1.15f, 4.0f, () => Sofa(brush, "#c9695c", 150));
            Sunlight(brush, Level, -1.7f, 3.9f, 1.1f, 1.4f);
            Greenery.Beams(brush, 60, 260, 640, "#fff4cc", .34f, 38, 55);
        }),
        new("near", brush =>
        {
            Pendant(brush, 360, 0, 206, 44, "#f0c890");
            Put(brush, Level, 1.15f, 2.6f, () => Plant(brush, .9f, "#5f86a0"));
        }));

    private static void RoomWall(Brush brush)
    {
        // Pixels for a hundredth of a metre at the back wall: 640 / 4.4 / 100 is about 1.45, so
        // the 520 units of wall cover about 756 pixels and run past both sides of a picture 640
        // wide.
        float m = 640 / Back / 100;
        brush.Wash(null, 0, Floor, "#eec7a4", "#f8e0bf");
        brush.At(320, Floor, m, () =>
        {
            brush.Ink = 1.1f;
            for (float x = -260; x < 260; x += 26)
            {
                for (float y = -470; y < -100; y += 40)
                {
                    brush.Flat(Greenery.Leaf(x + (y / 40 % 2 == 0 ? 13 : 0), y, 5, -60), "#d99a7c", .3f);
                }
            }

            // The gap between the first two posts, from -235 to -60, holds the window, which spans
            // -218 to -86. Moving a post means moving the window too.
            foreach (float x in new[] { -250f, -60f, 130f, 246f })
            {
                brush.Form(Outline.Rectangle(x, -480, 15, 480, 0), "#8f6048");
            }

            brush.Form(Outline.Rectangle(-260, -372, 520, 15, 0), "#9a6a50");
            View(brush, -218, -318, 132, 178, Hour.Day, "#f6e4c8", cloth: "#f7cfa8");
            // The panelling goes over the feet of the posts, and the rail at -90 then hides its
            // upper edge at -84.
            brush.Form(Outline.Rectangle(-260, -84, 520, 84, 0), "#a87456", cast: 0);
            for (float x = -260; x < 260; x += 52)
            {
                brush.Form(Outline.Rectangle(x + 5, -74, 42, 64, 2), "#b88262", depth: 2, cast: 0, line: .6f);
            }

            brush.Form(Outline.Rectangle(-260, -90, 520, 9, 0), "#c4906c");
            Frame(brush, -28, -286, 58, 74, "#cfe0d0");
            Frame(brush, 44, -268, 44, 52, "#ffd9a0", ink: "#5f86a0");
            Frame(brush, -20, -200, 40, 34, "#f7dfc0", ink: "#7f9a5c");
        });
    }

    public static Scene Cafe() => Cafe("story-cafe", Level);

    /// <summary>The café as the office's wallpaper: moved up, so that the floor begins where the office's does.</summary>
    public static Scene OfficeCafe() => Cafe("office-cafe", Level with { Y = Level.Y - 220 });

    /// <summary>
    /// Both cafés come from here and differ only in name and camera. Lamps and beams have fixed
    /// picture coordinates, so they stay where they are when the camera moves.
    /// </summary>
    private static Scene Cafe(string name, Camera camera) =>
        new(name, new(
            "evening", ["#7fb0c8", "#f0c0a0", "#ffe0b0"], ["#f2d2c0", "#fff0dc"], "#f5c89c", "#ffe0c8", "#d8a0a0", .5f),
        new("room", brush =>
        {
            // CafeWall measures from Level, so it is shifted by the difference between the
            // cameras: 0 for the story and -220 for the office. Without this the wall would no
            // longer meet the boards, which follow the camera.
            brush.At(0, camera.Y - Level.Y, 1, () => CafeWall(brush));
            Boards(brush, camera, Back, ["#a8705a", "#a06850", "#b07a62", "#a46c54"], .3f);
            Put(brush, camera, .5f, 3.9f, () => Counter(brush));
            Sunlight(brush, camera, -1.7f, 3.8f, .9f, 1.5f, "#ffdca0", .7f);
            Greenery.Beams(brush, 40, 300, 640, "#ffe0a8", .3f, 40, 58);
        }),
        new("near", brush =>
        {
            foreach (var (x, y) in new[] { (96f, 150f), (262f, 190f), (606f, 150f) })
            {
                Pendant(brush, x, 0, y, 38, "#c9604f");
                float lx = x, ly = y;
                brush.Shine(() =>
                {
                    // The glow is centred 16 below the end of the cord and the bright bulb 5
                    // below, so both move with the lamp's own height.
                    brush.Glow(lx, ly + 16, 150, 130, "#ffc870", .8f);
                    brush.Flat(Outline.Oval(lx, ly + 5, 12), "#fff6d4");
                });
            }
        }));

    private static void CafeWall(Brush brush)
    {
        float m = 640 / Back / 100;
        brush.Wash(null, 0, Floor, "#7f8f78", "#a8b090");
        brush.At(320, Floor, m, () =>
        {
            brush.Ink = 1.1f;
            for (float x = -260; x < 260; x += 30)
            {
                // Boards are 29 wide in steps of 30, which leaves a thin line of the wash between
                // them.
                brush.Form(
                    Outline.Rectangle(x, -480, 29, 480, 0), brush.AnyOf("#8f9c82", "#879478", "#97a48a"), depth: 1, cast: 0, line: .45f);
            }

            View(brush, -232, -322, 118, 196, Hour.Evening, "#f3dcb8", false);
            // Shelves with everything a café needs.
            for (int i = 0; i < 3; i++)
            {
                // The three shelves lie at -300, -242 and -184, all below the menu board, which
                // ends at -344.
                float y = -300 + i * 58;
                brush.Form(Outline.Rectangle(-86, y, 320, 8, 1), "#a8694a");
                // The step is drawn anew after each piece, so a shelf holds between 13 and 18 of
                // them at uneven distances. About one in three is a jar.
                for (float x = -78; x < 226; x += brush.Between(17, 24))
                {
                    if (brush.Dice.Next(3) == 0)
                    {
                        Jar(brush, x + 4, y, brush.AnyOf("#7a4a3a", "#e0a048", "#8a9a5c", "#c9604f"), 1);
                    }
                    else
                    {
                        Cup(brush, x + 4, y, brush.AnyOf(Town.Cream, "#c9604f", "#5f86a0", "#e8c070"), 1.15f);
                    }
                }
            }

            brush.Form(Outline.Rectangle(8, -430, 150, 86, 3), "#a8694a");
            brush.Form(Outline.Rectangle(14, -424, 138, 74, 1), "#33463f", depth: 1, cast: 0);
            // The menu says "today's coffee", "street corner blend" and "we have custard pudding
            // too". The x of 83 is the middle of the dark board, which runs from 14 to 152.
            brush.Flat(Lettering.Word("本日の珈琲", 83, -400, 17), Town.Cream);
            brush.Flat(Lettering.Word("街角ブレンド", 83, -378, 13), "#ffd98a");
            brush.Flat(Lettering.Word("プリンもあります", 83, -360, 11), "#f0c8b0");
        });
    }

    /// <summary>
    /// The origin is the floor under the counter. The top's upper edge is at -114, and that is the
    /// height at which the things on it have to end.
    /// </summary>
    private static void Counter(Brush brush)
    {
        Shadow(brush, 180);
        brush.Form(Outline.Rectangle(-130, -104, 300, 104, 2), "#8f5a48");
        for (float x = -126; x < 166; x += 42)
        {
            brush.Form(Outline.Rectangle(x + 3, -92, 36, 82, 2), "#9c6650", depth: 2, cast: 0, line: .6f);
        }

        brush.Form(Outline.Rectangle(-138, -114, 316, 13, 3), "#d29a6c");
        brush.Form(Outline.Rectangle(-100, -150, 34, 36, 3), "#c8b090", [Shape.On(Outline.Rectangle(-100, -136, 34, 6, 2), Town.Cherry)]);
        brush.Form(Outline.Oval(-83, -154, 17, 6), "#d8c4a4");
        brush.Form(Outline.Rectangle(-62, -140, 6, 26, 2), "#b89a78");
        brush.Form(Outline.Rectangle(30, -120, 52, 7, 3), Town.Cream);
        brush.Form(
            Outline.Polygon(36, -120, 76, -120, 70, -134, 42, -134), "#f2c26c",
            [Shape.On(Outline.Rectangle(36, -134, 40, 5, 2), "#8a4a34")]);
        // The glass cover comes after the pudding so that it lies in front. Its curve peaks at
        // -144, not at the control height of -152, and the knob at -147 therefore touches it.
        brush.Line(Outline.Parse("M30,-120 C30,-152 82,-152 82,-120"), "#ffffff", 2, .8f, false);
        brush.Form(Outline.Oval(56, -147, 4), Town.Gold);
        Cup(brush, 112, -114, Town.Cream, 1.5f);
        Cup(brush, 136, -114, Town.Cherry, 1.5f);
    }

    public static Scene StageDoor() =>
        new("story-stage-door", new(
            "evening", ["#6a6aa8", "#c88a98"], ["#a898b8", "#d8b8a8"], "#d8a8a0", "#ffd8c0", "#b88a98", .95f)
        { Tint = "#fff0e6" },
        new("alley", brush =>
        {
            AlleyWall(brush);
            AlleyGround(brush);
            brush.Shine(() => brush.Glow(320, Floor + 40, 260, 90, "#ffb860", .6f));
            // The stands read "congratulations on the opening day" and "full house". They come
            // before the crates, which are nearer.
            Put(brush, Level, -1.32f, 4.2f, () => FlowerStand(brush, "祝初日", "#e8607a"));
            Put(brush, Level, 1.24f, 4.15f, () => FlowerStand(brush, "大入り", "#b58ad8"));
            Put(brush, Level, 1.78f, 3.9f, () =>
            {
                Shadow(brush, 40);
                Crate(brush, 0, 0, 56, 44);
                // The upper crate's foot is at -44, the height of the lower one, so the two
                // numbers must change together.
                Crate(brush, -6, -44, 44, 36);
            });
        }),
        new("near", brush => { Town.Bunting(brush, new(-40, 70), new(690, 96), 50, 20, true); }));

    private static void AlleyWall(Brush brush)
    {
        float m = 640 / Back / 100;
        brush.Wash(null, 0, Floor, "#b4705c", "#c07c64");
        brush.At(320, Floor, m, () =>
        {
            brush.Ink = 1.1f;
            // Odd rows shift by 14, half a brick's step. The last row ends at about 4.5, just
            // below the foot of the wall, and AlleyGround covers that when it is painted
            // afterwards.
            for (int r = 0; r < 34; r++)
            {
                for (float x = -270 + r % 2 * 14; x < 270; x += 28)
                {
                    brush.Flat(
                        Outline.Rectangle(x, -480 + r * 14.3f, 26, 12.6f, 2), brush.AnyOf("#c8846a", "#c07a62", "#d08e74", "#b8725c"),
                        .85f);
                }
            }

            brush.Form(Outline.Rectangle(-270, -350, 540, 12, 0), "#e0b890");
            // The door the players use.
            brush.Form(Outline.Rectangle(-62, -232, 124, 232, 2), "#d8b088");
            brush.Form(Outline.Rectangle(-50, -220, 100, 220, 1), "#14686a");
            for (int i = 0; i < 2; i++)
            {
                brush.Form(Outline.Rectangle(-42 + i * 46, -112, 38, 96, 2), "#1c7876", depth: 3, cast: 0, line: .7f);
                // Declared inside the loop, so that the light of each door leaf keeps its own
                // pane.
                var pane = Outline.Rectangle(-42 + i * 46, -206, 38, 80, 2);
                brush.Form(pane, "#b8d0c8", depth: 0, cast: 0);
                brush.Shine(() => brush.Wash(pane, -206, -126, "#ffdc90", "#ffb65a"));
            }

            brush.Form(Outline.Oval(40, -104, 4.5f), Town.Gold);
            brush.Form(Outline.Rectangle(-58, -290, 116, 42, 5), Town.Cream, [Shape.Band(Outline.Rectangle(-53, -285, 106, 32, 3), Town.Cherry, 2)]);
            brush.Flat(Lettering.Word("楽屋口", 0, -260, 29), "#4a3038");
            brush.Shine(() =>
            {
                // This wash covers the whole sign with its lettering, so the word, "stage door",
                // has to be written again on top of it.
                brush.Wash(Outline.Rectangle(-58, -290, 116, 42, 5), -290, -248, "#fff6d8", "#ffe0a0");
                brush.Flat(Lettering.Word("楽屋口", 0, -260, 29), "#7a3a3c");
            });
            Pendant(brush, 0, -330, -310, 15, Town.Velvet);
            brush.Shine(() => brush.Glow(0, -270, 210, 200, "#ffb858", .7f));
            foreach (var (x, w, t) in new[]
            {
                (-196f, "喝采", "#ffd9a0"), (-134f, "初日", "#b8dcd8"), (96f, "千秋楽", "#f5c0c0"),
                (166f, "満員", "#ffe8a0")
            })
            {
                // The remainder hangs the posters a little unevenly: -196 gives 7 and so -219, 166
                // gives 4 and so -222. They read "applause", "opening day", "last day" and "sold
                // out".
                Frame(brush, x, -226 + MathF.Abs(x) % 9, 52, 74, t, "#c08a68", w, Town.Cherry);
            }

            // The step comes last so that it covers the foot of the door.
            brush.Form(Outline.Rectangle(-60, -10, 120, 10, 1), "#d8c0a0");
        });
    }

    private static void AlleyGround(Brush brush)
    {
        SKPoint G(float x, float z) => Level.At(new(x, 0, z));
        brush.Wash(Outline.Rectangle(-40, Floor, 720, 500, 0), Floor, 1136, "#c8a088", "#b08a7c");
        int row = 0;
        // Rows move apart with distance: after 1.3 the next one follows .239 further on, after
        // 4.04 about .32. A stone itself keeps its depth of .18, so it is the joints that widen.
        for (float z = 1.3f; z < Back; z += .2f + z * .03f, row++)
        {
            // Brackets aren't needed: row % 2 is taken first, so odd rows shift by .14, about half
            // a stone's step.
            for (float x = -2.8f + row % 2 * .14f; x < 2.8f; x += .3f)
            {
                brush.Form(
                    Outline.Smooth([
                        G(x + .02f, z + .02f), G(x + .14f, z + .01f), G(x + .27f, z + .02f), G(x + .28f, z + .1f),
                        G(x + .27f, z + .18f), G(x + .14f, z + .19f), G(x + .02f, z + .18f), G(x + .01f, z + .1f)
                    ]),
                    brush.AnyOf("#cda890", "#c49e88", "#d4b098"), depth: 2, cast: 0, line: .5f);
            }
        }
    }
}
