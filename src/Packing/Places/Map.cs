using Quillfen.Packing.Drawing;
using SkiaSharp;

namespace Quillfen.Packing.Places;

/// <summary>The town and its surroundings as a drawn map, for the roguelike.</summary>
public static class Map
{
    /// <summary>Where markers go.</summary>
    public static readonly (string Name, float X, float Y)[] Spots =
    [
        ("鐘の丘", 150, 250), ("石切り山", 470, 236), ("茶畑", 312, 330), ("森の社", 120, 452), ("大通り", 330, 500),
        ("湯けむり谷", 536, 440), ("古い劇場", 172, 672), ("港", 476, 716), ("灯台岬", 330, 890)
    ];

    private static void Hut(Brush brush, float x, float y, float s, string wall, string roof) => brush.At(x, y, s, () =>
    {
        brush.Ink = 1.5f / s;
        brush.Form(Outline.Rectangle(-11, -16, 22, 17), wall, [Shape.On(Outline.Rectangle(-4, -9, 7, 10), "#7a4e48")]);
        brush.Form(Outline.Smooth("-15,-14 -15,-14 0,-29 0,-29 15,-14 15,-14"), roof);
    });

    private static void Pine(Brush brush, float x, float y, float s, string c) => brush.At(x, y, s, () =>
    {
        brush.Ink = 1.3f / s;
        brush.Form(Outline.Rectangle(-2, -6, 4, 7), "#7a5a48", line: .6f);
        brush.Form(Outline.Smooth("-11,-4 -11,-4 0,-32 0,-32 11,-4 11,-4 0,-1"), c);
    });

    private static void Peak(Brush brush, float x, float y, float s, string c) => brush.At(x, y, s, () =>
    {
        brush.Ink = 1.5f / s;
        brush.Form(
            Outline.Smooth("-46,0 -46,0 -20,-38 -6,-62 -6,-62 6,-66 6,-66 22,-40 50,0 50,0 0,6"), c,
            [Shape.On(Outline.Smooth("-24,-32 -10,-40 -4,-34 6,-42 14,-34 28,-36 6,-80 -10,-74"), "#fff8ec", .95f)]);
    });

    public static Scene Ground() => new("map", Hour.Day,
        new("ground", brush =>
        {
            brush.Wash(null, 0, 1136, "#a9d8d4", "#8fcad0", "#7abcc8");
            for (int i = 0; i < 90; i++)
            {
                float x = brush.Between(-30, 670), y = brush.Between(60, 1130);
                brush.Line(
                    Outline.Parse(FormattableString.Invariant($"M{x},{y} q7,-5 14,0 q7,5 14,0")), "#e8fbf4", 1.6f, .7f,
                    false);
            }

            string coast = "-60,-60 -60,-60 700,-60 700,-60 700,640 640,668 596,650 548,668 520,700 470,690 430,716 440,770 410,800 420,850 392,900 340,934 288,914 270,860 290,810 250,780 200,800 130,782 80,810 20,780 -60,800 -60,800";
            var land = Outline.Smooth(coast);
            foreach (var (w, o) in new[] { (44f, .22f), (26f, .3f) })
            {
                brush.Line(land, "#e8fbf0", w, o, false);
            }

            brush.Form(land, "#f5e0b0", cast: 10, line: 1.4f);
            // Regions: hills, tea, wood, springs, town.
            foreach (var (s, c) in new[]
            {
                ("-60,-60 240,-60 270,120 250,300 120,330 -60,320", "#d4dc9c"),
                ("240,-60 700,-60 700,330 560,340 420,290 300,200", "#dcc8a4"),
                ("230,290 330,262 420,300 410,380 300,400 216,360", "#bcd488"),
                ("-60,350 90,340 220,400 220,520 120,600 -60,590", "#a4c484"),
                ("470,360 600,340 700,380 700,560 560,560 470,480", "#ecd2b0"),
                ("230,430 420,420 490,520 460,620 300,650 200,580", "#f6d8a8"),
                ("90,620 240,640 260,740 110,760 30,720", "#f0cca4")
            })
            {
                brush.Flat(Outline.Smooth(s), c, .85f, 5);
            }

            for (int i = 0; i < 200; i++)
            {
                float x = brush.Between(-30, 670), y = brush.Between(60, 780);
                if (land.Contains(x, y))
                {
                    brush.Line(
                        Outline.Parse(FormattableString.Invariant($"M{x},{y} l2,-6 M{x + 4},{y} l1,-5")), "#8a9c5c", 1.2f,
                        .45f, false);
                }
            }

            // The river comes from the mountain, passes the town and ends in the harbour.
            var river = Outline.Smooth("560,150 530,230 566,310 500,380 440,400 430,470 470,560 476,640 470,720", false);
            brush.Line(river, "#7a9a8c", 17, .8f, false);
            brush.Line(river, "#8fd0d4", 13.5f, 1, false);
            brush.Line(river, "#e8fbf4", 2, .6f, false);
            foreach (string road in new[]
            {
                "330,500 250,470 120,452", "330,500 316,420 312,330", "312,330 230,290 150,250",
                "312,330 400,290 470,236", "330,500 440,470 536,440", "330,500 260,590 172,672",
                "330,500 400,610 476,716", "476,716 420,790 330,890"
            })
            {
                using var dash = new SKPaint
                {
                    IsAntialias = true,
                    IsStroke = true,
                    StrokeWidth = 6.5f,
                    StrokeCap = SKStrokeCap.Round,
                    Color = SKColor.Parse("#b9785a"),
                    PathEffect = SKPathEffect.CreateDash([1, 15], 0)
                };
                brush.Line(Outline.Smooth(road, false), "#fff3d6", 11, .8f, false);
                brush.Canvas.DrawPath(Outline.Smooth(road, false), dash);
            }
        }),
        new("things", brush =>
        {
            brush.Ink = 1.5f;
            foreach (var (x, y, s) in new[]
            {
                (330f, 152f, .9f), (420f, 150f, 1.2f), (616f, 164f, 1.35f), (512f, 176f, 1.5f), (636f, 250f, 1.1f),
                (378f, 196f, .95f)
            })
            {
                Peak(brush, x, y, s, brush.AnyOf("#b8a490", "#a89484", "#c4b09a"));
            }

            foreach (var (x, y) in new[]
            {
                (30f, 186f), (92f, 170f), (160f, 178f), (226f, 196f), (30f, 262f), (66f, 318f), (232f, 244f)
            })
            {
                Greenery.Bush(brush, x, y, 48, 27, brush.AnyOf("#a9c070", "#b8cc7c", "#9cb868"), .8f);
            }

            // Stone, cut into steps.
            for (int i = 0; i < 3; i++)
            {
                brush.Form(Outline.Rectangle(418 + i * 20, 238 - i * 15, 96 - i * 26, 17, 1), i % 2 == 0 ? "#dccbb2" : "#cfbda4");
            }

            for (int r = 0; r < 5; r++)
            {
                brush.Form(
                    Outline.Smooth([
                        new(244 + r * 6, 300 + r * 17), new(310, 291 + r * 17), new(388 - r * 4, 302 + r * 17),
                        new(384 - r * 4, 312 + r * 17), new(310, 302 + r * 17), new(248 + r * 6, 310 + r * 17)
                    ]),
                    r % 2 == 0 ? "#86ac58" : "#94b864", depth: 2, cast: 3, line: .8f);
            }

            foreach (var (x, y) in Enumerable.Range(0, 52)
                .Select(i => (brush.Between(-24, 208), brush.Between(372, 590)))
                .OrderBy(p => p.Item2))
            {
                if (MathF.Abs(x - 120) + MathF.Abs(y - 444) > 62)
                {
                    Pine(brush, x, y, brush.Between(1.2f, 1.8f), brush.AnyOf("#6f9a58", "#5f8c52", "#7fa862"));
                }
            }

            brush.At(120, 456, 1.5f, () =>
            {
                foreach (float x in new[] { -17f, 13f })
                {
                    brush.Form(Outline.Rectangle(x, -34, 5, 36), "#d9573f");
                }

                brush.Form(Outline.Rectangle(-22, -28, 44, 4), "#d9573f");
                brush.Form(
                    Outline.Smooth("-30,-42 -30,-42 0,-37 30,-42 30,-42 30,-34 30,-34 0,-30 -30,-34 -30,-34"), "#d9573f");
            });
            // Town.
            foreach (var (x, y) in Enumerable.Range(0, 34)
                .Select(i => (brush.Between(228, 436), brush.Between(440, 618)))
                .OrderBy(p => p.Item2))
            {
                if (MathF.Abs(x - 330) + MathF.Abs(y - 506) > 62)
                {
                    Hut(
                        brush, x, y, brush.Between(1.15f, 1.5f), brush.AnyOf("#fff0d0", "#f3c49a", "#f6dfae", "#eab2a0"),
                        brush.AnyOf("#c4694e", "#2f8a84", "#6f7f92", "#c4694e"));
                }
            }

            // The theatre, the old one and the new one.
            foreach (var (x, y, s, c) in new[] { (330f, 524f, 1.55f, "#2f8a84"), (168f, 694f, 1.4f, "#a8343f") })
            {
                brush.At(x, y, s, () =>
            {
                brush.Form(
                    Outline.Rectangle(-30, -34, 60, 36), "#f6d49c",
                    Enumerable.Range(0, 4).Select(i => Shape.On(Outline.Rectangle(-25 + i * 14, -26, 7, 28), Town.Cream)));
                brush.Form(Outline.Smooth("-36,-32 -36,-32 -24,-48 0,-60 24,-48 36,-32 36,-32"), c);
                brush.Form(Outline.Oval(0, -42, 6.5f), Town.Cream);
                brush.Form(Outline.Smooth("0,-60 0,-60 0,-76 0,-76 16,-71 16,-71 1,-66 1,-66"), Town.Gold);
            });
            }

            // Springs with steam.
            brush.Form(Outline.Smooth("500,446 536,430 578,446 566,468 520,472"), "#9ad4d4");
            foreach (var (x, y) in new[]
            {
                (494f, 462f), (512f, 476f), (556f, 476f), (582f, 462f), (586f, 442f), (506f, 436f)
            })
            {
                brush.Form(Outline.Oval(x, y, 9, 7), "#b8aca0");
            }

            foreach (float x in new[] { 520f, 540f, 560f })
            {
                brush.Line(
                    Outline.Smooth([new(x, 432), new(x - 7, 418), new(x + 6, 404), new(x - 2, 388)], false), "#ffffff", 7,
                    .85f);
            }

            foreach (var (x, y) in Enumerable.Range(0, 22)
                .Select(i => (brush.Between(500, 690), brush.Between(500, 640)))
                .OrderBy(p => p.Item2))
            {
                if (brush.Dice.Next(3) > 0)
                {
                    Pine(brush, x, y, brush.Between(1, 1.5f), brush.AnyOf("#8fae68", "#7fa05c"));
                }
                else
                {
                    Hut(brush, x, y, 1.2f, "#f3d0a4", "#6f7f92");
                }
            }

            foreach (var (x, y) in new[]
            {
                (44f, 690f), (250f, 690f), (84f, 744f), (216f, 752f), (300f, 690f), (372f, 668f), (350f, 742f)
            })
            {
                Greenery.Bush(brush, x, y, 26, 17, brush.AnyOf("#a4bc6c", "#b4c87c"), .8f);
            }

            Hut(brush, 612, 440, 1.8f, "#f3d0a4", "#6f7f92");
            // Harbour, boats, lighthouse, bell.
            brush.Form(Outline.Polygon(440, 706, 500, 716, 498, 728, 438, 718), "#c99a6c");
            brush.Form(Outline.Polygon(486, 722, 498, 724, 490, 770, 478, 768), "#c99a6c");
            Stages.Boat(brush, 548, 770, .62f, "#d9604c");
            Stages.Boat(brush, 596, 840, .5f, "#2f7f86");
            Stages.Boat(brush, 150, 900, .58f, "#f0b24c");
            brush.Ink = 1.5f;
            brush.At(334, 900, 1.35f, () =>
            {
                brush.Form(
                    Outline.Polygon(-11, 0, -7, -58, 7, -58, 11, 0), Town.Cream,
                    [
                        Shape.On(Outline.Rectangle(-20, -22, 40, 11), Town.Cherry),
                        Shape.On(Outline.Rectangle(-20, -46, 40, 11), Town.Cherry)
                    ]);
                brush.Glow(0, -66, 40, 40, "#fff0a0", .9f);
                brush.Form(Outline.Rectangle(-6, -72, 12, 14, 1), "#ffe9a8");
                brush.Form(Outline.Smooth("-10,-70 -10,-70 0,-84 0,-84 10,-70 10,-70"), Town.Cherry);
            });
            brush.At(150, 262, 1.45f, () =>
            {
                foreach (float x in new[] { -20f, 15f })
                {
                    brush.Form(Outline.Rectangle(x, -40, 5, 42), "#8a5a44");
                }

                brush.Form(Outline.Smooth("-32,-38 -32,-38 0,-58 0,-58 32,-38 32,-38"), "#6f7f92");
                brush.Form(Outline.Smooth("-9,-12 -9,-12 -7,-30 0,-36 7,-30 9,-12 9,-12"), Town.Gold);
            });
            // Compass.
            brush.At(566, 990, 1, () =>
            {
                brush.Flat(Outline.Oval(0, 0, 48), "#fff6e0", .55f);
                brush.Line(Outline.Oval(0, 0, 48), "#7a4e48", 2.4f, .9f, false);
                brush.Line(Outline.Oval(0, 0, 41), "#7a4e48", 1.2f, .7f, false);
                for (int i = 0; i < 4; i++)
                {
                    brush.At(0, 0, 1, () =>
                {
                    brush.Form(
                        Outline.Polygon(0, -40, 8, -8, 0, 0), i == 0 ? Town.Cherry : Town.Gold, depth: 0, cast: 0,
                        line: .7f);
                    brush.Form(Outline.Polygon(0, -40, -8, -8, 0, 0), "#fff6e0", depth: 0, cast: 0, line: .7f);
                }, i * 90);
                }
            });
        }),
        new("clouds", brush =>
        {
            foreach (var (x, y, s) in new[]
            {
                (40f, 140f, 80f), (604f, 110f, 96f), (640f, 620f, 64f), (10f, 900f, 70f)
            })
            {
                Greenery.Cloud(brush, x + 14, y + 46, s, "#5a7a88", "#5a7a88", .12f);
                Greenery.Cloud(brush, x, y, s, "#ffffff", "#f4e4dc", .9f);
            }
        }));
}
