/*
 * Builds the opening scene from four layers: two layers of the home street as a backdrop with
 * boards before it, a front of curtains and bulbs, and rows of an audience. Scene only sets up
 * callbacks; the painting happens when a layer is given a brush, and the private methods then draw
 * one piece each. Within a layer, the order of calls decides what covers what. The layout is
 * centred on x = 320, so strips from -40 to 680 reach equally far to both sides.
 */
using Quillfen.Packing.Drawing;

namespace Quillfen.Packing.Places;

/// <summary>The opening: a stage that stands in the street. Heroes go between "boards" and "front".</summary>
internal static class Title
{
    private const string Curtain = "#17706e", DarkCurtain = "#125c5c";

    // The swags hang side by side, with a tassel between each two.
    private const float FirstSwag = -48, SwagWidth = 147.2f;

    private static readonly Hour Opening = Hour.Evening with { Name = "title", Lit = .85f };

    private static readonly Camera Camera = new(320, 430, 640, 1.5f);

    public static Scene Scene()
    {
        // Built once and kept by the closures of the first two layers. They pick layers 0 and 1 by
        // position, so reordering the street's layers changes this backdrop.
        var street = HomeStreet.Scene(Opening);
        return new("title", Opening,
            new("far", brush => brush.At(0, 20, 1, () => street.Layers[0].Draw(brush)), IsGraded: false),
            new("boards", brush =>
            {
                brush.At(0, 20, 1, () => street.Layers[1].Draw(brush));
                brush.Ink = 1.6f;
                Town.DrawBunting(brush, new(40, 300), new(330, 330), 40, 21, true);
                Town.DrawBunting(brush, new(310, 330), new(600, 296), 40, 21, true);
                DrawBoards(brush);
            }),
            new("front", brush =>
            {
                brush.Ink = 1.8f;
                Curtains.DrawDrape(brush, -40, 1, 40, 960, 150, 76, Curtain);
                Curtains.DrawDrape(brush, 680, -1, 40, 960, 150, 76, Curtain);
                // Swags come after the drapes so that they lie over them, and tassels after the
                // swags so that they hide the joints.
                DrawSwags(brush);
                DrawTassels(brush);
                DrawEdgeOfStage(brush);
            }, IsInFront: true),
            new("audience", brush =>
            {
                // From the farthest row to the nearest: each is lower, larger and darker than the
                // last and is painted over it.
                Audience.DrawRow(brush, -30, 690, 1000, 78, "#123f48", "#f0b070");
                Audience.DrawRow(brush, -40, 700, 1048, 92, "#0e343e", "#c88a68");
                Audience.DrawRow(brush, -30, 700, 1106, 108, "#0a2a34", "#8a6a64");
            }, IsGraded: false, IsInFront: true));
    }

    // They lie from y = 760 to 930.
    private static void DrawBoards(Brush brush)
    {
        const float width = .24f, front = 1.92f, back = 2.9f;
        brush.Flat(Outline.Rectangle(-40, 752, 720, 20), "#6a3040", .4f, blur: 6);
        // A point on the ground at distance z falls at y = 430 + 640 * 1.5 / z, so front = 1.92
        // gives 930 and back = 2.9 gives about 761. Changing the camera moves the boards away from
        // the glow and the edge, which have fixed pixels.
        for (float x = -3.4f; x < 3.4f; x += width)
        {
            brush.Form(
                Camera.RectangleOnGround(x, x + width, front, back), brush.AnyOf("#f0b888", "#e8ae7c", "#f4c092", "#e4a876"), depth: 1,
                cast: 0, line: .55f);
        }

        brush.Glow(320, 850, 330, 80, "#fff0c0", .5f);
        brush.Shine(() => brush.Glow(320, 850, 360, 110, "#ffd490", .5f));
    }

    private static void DrawSwags(Brush brush)
    {
        brush.Form(Outline.Rectangle(-40, -20, 720, 60), DarkCurtain, cast: 0);
        for (int i = 0; i < 5; i++)
        {
            float left = FirstSwag + i * SwagWidth;
            DrawFold(brush, left, 3, Town.Gold, 9);
            // The longest goes first: gold reaches down to 95, then the folds to 78, 61 and 44.
            // Each shorter one leaves a hem of the last in sight, and of the gold only a trim.
            for (int fold = 2; fold >= 0; fold--)
            {
                DrawFold(brush, left, fold, Curtain, 2);
            }
        }
    }

    // Each fold hangs a little lower than the one before it.
    private static void DrawFold(Brush brush, float left, int fold, string colour, float cast)
    {
        float depth = 44 + fold * 17, right = left + SwagWidth;
        brush.Form(
            Outline.Smooth([
                .. Corner.At(left, -10), .. Corner.At(right, -10), new(right - fold * 1.5f, 20),
                new(left + SwagWidth * .75f, depth * .86f), new(left + SwagWidth * .5f, depth), new(left + SwagWidth * .25f, depth * .86f),
                new(left + fold * 1.5f, 20)
            ]),
            colour, depth: 7, cast: cast, line: .9f);
    }

    private static void DrawTassels(Brush brush)
    {
        // Five swags have six ends, so there is a tassel at both outer ends too, from x = -48 to
        // 688.
        for (int i = 0; i < 6; i++)
        {
            float x = FirstSwag + i * SwagWidth;
            brush.Form(Outline.Oval(x, 16, 13), Town.Gold);
            brush.Form(
                Outline.Smooth([.. Corner.At(x - 7, 30), .. Corner.At(x + 7, 30), .. Corner.At(x + 12, 74), .. Corner.At(x - 12, 74)]),
                "#ffcf6a",
                Enumerable.Range(-1, 3).Select(thread => Shape.On(Outline.Rectangle(x + thread * 6 - 1, 34, 2, 44), "#a8642c", .5f)));
            brush.Form(Outline.Rectangle(x - 8, 28, 16, 7, 3), "#e09a34");
        }
    }

    // With a row of bulbs that light what lies below.
    private static void DrawEdgeOfStage(Brush brush)
    {
        brush.Form(Outline.Rectangle(-40, 926, 720, 30), DarkCurtain, cast: 0);
        brush.Form(Outline.Rectangle(-40, 920, 720, 9), Town.Gold, depth: 2, cast: 0);
        for (int x = -26; x < 680; x += 26)
        {
            // A for loop has a single x for all its rounds. The closure needs a copy of its own,
            // or a callback run after the loop would find x at 702 for every bulb.
            float middle = x;
            var bulb = Outline.Oval(middle, 942, 5.5f);
            brush.Form(bulb, "#fff0b8", depth: 1, cast: 0, line: .6f);
            brush.Shine(() =>
            {
                brush.Glow(middle, 942, 26, 26, "#ffc860", .8f);
                brush.Flat(bulb, "#fff8dc");
            });
        }

        brush.Flat(Outline.Rectangle(-40, 956, 720, 200), "#0c3f44");
        brush.Wash(Outline.Rectangle(-40, 956, 720, 120), 956, 1076, "#66ffc070", "#00ffc070");
    }
}
