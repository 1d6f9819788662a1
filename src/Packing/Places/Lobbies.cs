/*
 * Composes two backgrounds as Scenes, each from an Hour and named layers whose callbacks do the
 * painting. Quest is a wooden wall with leaf shadows and notes at the edges; Gacha is a stage with
 * curtain, floor, platform and lights. Both use fixed picture positions, around a middle at x 320
 * and down to y 1136. Within a layer later strokes cover earlier ones, and the stage's light layer
 * repeats the platform's position from the curtain layer.
 */
using Quillfen.Packing.Drawing;
using SkiaSharp;

namespace Quillfen.Packing.Places;

/// <summary>Grounds on which lists and buttons lie.</summary>
public static class Lobbies
{
    public static Scene Quest() => new("quest", Hour.Day,
        new("wall", brush =>
        {
            // A bright wooden wall with the shadows of leaves; quiet, because lists lie on it.
            brush.Wash(null, 0, 1136, "#ffe2b0", "#ffefd2");
            // Eleven boards from -36 to 689 reach past both sides of the picture. Each is 65 wide
            // at a step of 66, so the wash shows as a thin joint.
            for (float x = -36; x < 690; x += 66)
            {
                brush.Form(
                    Outline.Rectangle(x, -10, 65, 1160), brush.AnyOf("#ffe4b6", "#ffe0ae", "#ffe8c0", "#ffe6ba"),
                    [
                        Shape.On(Outline.Rectangle(x + brush.Between(8, 50), brush.Between(0, 900), 1.6f, brush.Between(60, 240)), "#d89a60", .25f),
                        Shape.On(Outline.Rectangle(x + brush.Between(8, 50), brush.Between(0, 900), 1.6f, brush.Between(60, 240)), "#d89a60", .25f)
                    ],
                    1, 0, .45f);
            }

            // Runs over the same steps as the boards, so each gets two nails near the top and two
            // near the bottom. Change both loops together.
            for (float x = -36; x < 690; x += 66)
            {
                foreach (float y in new[] { 170f, 1012f })
                {
                    foreach (float d in new[] { 12f, 53f })
                    {
                        brush.Flat(Outline.Oval(x + d, y, 2.4f), "#c98a5c", .6f);
                    }
                }
            }

            brush.Soften(5, () =>
            {
                for (int i = 0; i < 90; i++)
                {
                    // a leads from the right edge towards the middle, and y shrinks with it. At 0
                    // leaves lie around x 690 and y 60 to 460; at 1 around x 270 and y 36 to 276,
                    // so the shadow narrows as if a branch hung in from the upper right.
                    float a = brush.Between(0, 1), x = 690 - a * 420 + brush.Between(-80, 80), y = brush.Between(60, 460) * (1 - a * .4f);
                    brush.Flat(Greenery.Leaf(x, y, brush.Between(16, 30), brush.Between(0, 360)), "#d89a68", .20f);
                }

                // A second, smaller patch in the lower left corner leaves the middle free.
                for (int i = 0; i < 46; i++)
                {
                    brush.Flat(
                        Greenery.Leaf(brush.Between(-40, 170), brush.Between(780, 1130), brush.Between(16, 30), brush.Between(0, 360)), "#d89a68",
                        .18f);
                }
            });
            Greenery.Beams(brush, 120, -120, 1300, "#fffdf0", .7f, 8, 26);
        }),
        new("near", brush =>
        {
            // Cord, notes and a stamp card at the very edge.
            brush.Ink = 1.3f;
            // The notes are 60 wide and centred near x 0 or 640, so about half of each hangs over
            // the picture's edge and little of the middle is covered.
            foreach (var (x, y, t, c) in new[]
            {
                (-4f, 214f, -7f, "#fff8e8"), (642f, 470f, 6f, "#ffe9b0"), (-2f, 720f, 5f, "#ffd8c0"),
                (640f, 930f, -5f, "#fff8e8")
            })
            {
                brush.At(x, y, 1, () =>
                {
                    // The four written lines get shorter downwards: 44, 37, 30 and 23.
                    brush.Form(
                        Outline.Rectangle(-30, 0, 60, 78, 2), c,
                        Enumerable.Range(0, 4)
                            .Select(i => Shape.On(Outline.Rectangle(-22, 18 + i * 12, 44 - i * 7, 3), "#a8705c", .45f)),
                        2, 5);
                    brush.Form(Outline.Oval(0, 7, 5), Town.Cherry);
                }, t);
            }
        }));

    public static Scene Gacha() =>
        new("scout", new("show", ["#0f4f50", "#0f4f50"], ["#c8dcd8", "#ffffff"], "#2c6b6a", "#ffffff", "#ffffff", .7f),
        new("curtain", brush =>
        {
            Curtains.Curtain(brush, -40, 680, -20, 842, 12, "#17706e");
            // Darkens the curtain's top and fades out by y 500. The end colour is the same one
            // with alpha 00, so the hue does not shift on the way.
            brush.Wash(Outline.Rectangle(-40, 0, 720, 842), 84, 500, "#88062a2c", "#00062a2c");
            // Starts at 820, above the curtain's lower end at 842, so the floor covers the hem.
            brush.Wash(Outline.Rectangle(-40, 820, 720, 320), 820, 1136, "#e2a878", "#b8744c");
            // The stage has its own camera instead of Interior.Level. Distance 1.7 lands near y
            // 1162, below the picture, and 3.75 near y 833, where the floor begins.
            SKPoint G(float x, float z) => new Camera(320, 560, 640, 1.6f).At(new(x, 0, z));
            for (float x = -3.6f; x < 3.6f; x += .28f)
            {
                brush.Form(
                    Outline.Polygon([G(x, 1.7f), G(x + .28f, 1.7f), G(x + .28f, 3.75f), G(x, 3.75f)]),
                    brush.AnyOf("#e2a878", "#da9e6e", "#e8b284", "#d69868"), depth: 1, cast: 0, line: .55f);
            }

            // Comes after the boards so that the curtain's shadow falls on them.
            brush.Wash(Outline.Rectangle(-40, 830, 720, 50), 830, 884, "#aa3a1830", "#003a1830");
            // Where the newcomer will stand.
            brush.Form(
                Outline.Oval(320, 946, 176, 40), "#f6d79a",
                [
                    Shape.On(Outline.Oval(320, 946, 158, 34), "#e0a05c"),
                    Shape.On(Outline.Oval(320, 946, 150, 31), "#f2c684")
                ],
                2, 4);
            // A five-pointed star: even steps take the outer radius and odd ones the inner.
            // Heights are much smaller than widths, so it lies flat like the ovals under it. Step
            // 0 gives (320, 928), the point furthest back.
            brush.Flat(
                Outline.Polygon(
                    Enumerable.Range(0, 10)
                        .Select(i =>
                            new SKPoint(
                                320 + MathF.Sin(i * MathF.Tau / 10) * (i % 2 == 0 ? 84 : 34),
                                946 - MathF.Cos(i * MathF.Tau / 10) * (i % 2 == 0 ? 18 : 7.4f)))),
                "#fff3cc", .8f);
        }),
        new("light", brush =>
        {
            // s places a lamp at x 60 or 580, and -s * 14 tilts its beam inwards. Both pass close
            // to x 320 at the platform's height of 946.
            foreach (int s in new[] { -1, 1 })
            {
                Greenery.Beams(brush, 320 + s * 260, -60, 1250, "#fffbe6", .46f, -s * 14);
                // A shorter, weaker beam over the first strengthens the light most near the lamp.
                Greenery.Beams(brush, 320 + s * 260, -60, 1150, "#fff6d0", .26f, -s * 14);
            }

            // Centred on the platform drawn in the curtain layer; move them together.
            brush.Glow(320, 946, 260, 78, "#fff0b8", .8f);
            for (int i = 0; i < 70; i++)
            {
                brush.Flat(Outline.Oval(brush.Between(60, 580), brush.Between(120, 940), brush.Between(.8f, 2.6f)), "#fff6d0", brush.Between(.25f, .8f));
            }

            brush.Ink = 1.6f;
            // Twelve footlights from x -10 to 650. Each shell rises from 1050 to 1022, and its
            // glow is centred on the upper rim.
            for (float x = -10; x < 680; x += 60)
            {
                brush.Form(
                    Outline.Smooth(
                        $"{x - 19},1050 {x - 19},1050 {x - 15},1030 {x},1022 {x + 15},1030 {x + 19},1050 {x + 19},1050"),
                    "#c98a4c");
                brush.Glow(x, 1022, 44, 34, "#ffe9a8", .8f);
            }
        }, false));
}
