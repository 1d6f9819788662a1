/*
 * Paints the harbour in two calls: DrawPlace for what lies beyond the pier, DrawFloor for the pier
 * itself. Both paint from back to front, so the order of calls decides what hides what. DrawPlace
 * works in picture coordinates, while DrawFloor mostly places things in metres through
 * StageFloor's OnFloor, Board and MetreAt. Stages makes each a layer of a scene, with the watchers
 * between them.
 */
using Quillfen.Packing.Drawing;
using SkiaSharp;
using static Quillfen.Packing.Places.StageFloor;

namespace Quillfen.Packing.Places;

/// <summary>A battle stage on the pier, with boats and the lighthouse behind it.</summary>
internal static class HarbourStage
{
    /// <summary>
    /// Hour.Day gets the hand-set sky below; other hours, such as Hour.Rain for the storm, go
    /// through Sky.Draw. The sea comes before lighthouse and boats because its wash, from y 196 to
    /// 296, would cover the rock's foot and the hulls.
    /// </summary>
    public static void DrawPlace(Brush brush, Hour hour)
    {
        if (hour == Hour.Day)
        {
            DrawFineSky(brush);
        }
        else
        {
            Sky.Draw(brush, hour, 210);
        }

        DrawSea(brush);
        brush.Haze("#e8f0e0", .22f, () => DrawLighthouse(brush, 92, 196, 20));
        Boat.Draw(brush, 250, 232, 1, "#d9604c");
        Boat.Draw(brush, 556, 242, 1.25f, "#2f7f86");
        Boat.Draw(brush, 408, 214, .6f, "#f0b24c");
    }

    private static void DrawFineSky(Brush brush)
    {
        brush.Wash(null, 0, 210, "#7cc4dc", "#bfe6e4", "#fdf0d4");
        brush.Glow(150, 60, 300, 240, "#fff6d0", .7f);
        Sky.DrawCloud(brush, 500, 130, 90);
        Sky.DrawCloud(brush, 90, 160, 60);
        Sky.DrawCloud(brush, 330, 104, 50);
    }

    /// <summary>
    /// The hills reach down to y 204 and the water starts at 196, so it has to follow them to cut
    /// them off at a level shore.
    /// </summary>
    private static void DrawSea(Brush brush)
    {
        var hills = Outline.Smooth("-60,204 -60,190 40,168 130,186 230,176 330,204 330,204 -60,204");
        brush.Haze("#e8ecd8", .55f, () => brush.Form(hills, "#7fa07a", line: .5f));
        brush.Wash(Outline.Rectangle(-40, 196, 720, 100), 196, 280, "#6fb8c4", "#3f8ea4");
        for (int i = 0; i < 40; i++)
        {
            float y = brush.Between(200, 270), x = brush.Between(-40, 680);
            brush.Flat(Outline.Oval(x, y, brush.Between(6, 26), 1.1f), "#f2fff6", brush.Between(.3f, .8f));
        }
    }

    // On a rock at (x, y); scale: pixels for a metre.
    private static void DrawLighthouse(Brush brush, float x, float y, float scale)
    {
        var rock = Outline.Smooth([
            .. Corner.At(x - 3 * scale, y + 6), new(x - 2 * scale, y - 10), new(x, y - 16),
            new(x + 2.4f * scale, y - 8), .. Corner.At(x + 3.4f * scale, y + 6),
        ]);
        brush.Form(rock, "#a89484");
        var tower = Outline.Polygon(
            x - 1.05f * scale, y - 6, x - .6f * scale, y - 5.4f * scale, x + .6f * scale, y - 5.4f * scale, x + 1.05f * scale, y - 6);
        // The bands are 4 m wide on a tower of at most 2.1 m, so they need no taper of their own
        // as long as Form keeps them inside the outline.
        brush.Form(
            tower, Town.Cream,
            [
                Shape.On(Outline.Rectangle(x - 2 * scale, y - 2.1f * scale, 4 * scale, scale), Town.Cherry),
                Shape.On(Outline.Rectangle(x - 2 * scale, y - 4.3f * scale, 4 * scale, scale), Town.Cherry),
            ]);
        // The upper pieces overlap so that no gap shows: this bar ends 5.36 m up, below the
        // tower's top at 5.4; the lamp room starts at 5.6, inside the bar; the roof starts at 6.5,
        // below the lamp room's top at 6.6.
        brush.Form(Outline.Rectangle(x - .9f * scale, y - 5.7f * scale, 1.8f * scale, .34f * scale, 2), "#2f6a66");
        brush.Form(Outline.Rectangle(x - .5f * scale, y - 6.6f * scale, scale, scale, 2), Town.LampLight);
        var roof = Outline.Polygon(x - .75f * scale, y - 6.5f * scale, x, y - 7.5f * scale, x + .75f * scale, y - 6.5f * scale);
        brush.Form(roof, Town.Cherry);
        brush.Shine(() => brush.Glow(x, y - 6.1f * scale, 60, 60, "#ffe090", 1));
    }

    /// <summary>
    /// The bollards follow DarkenEnds, so they keep their full colours. They stand in pairs at z 9,
    /// 11.1, 13.2, 15.3 and 17.4.
    /// </summary>
    public static void DrawFloor(Brush brush)
    {
        DrawWater(brush);
        DrawPier(brush);
        DrawEmblem(brush, "#fff6e0", "#fff6e0", .38f);
        DarkenEnds(brush, "#5a4a54", "#fff6dc");
        for (float z = 9; z < Far; z += 2.1f)
        {
            DrawBollard(brush, OnFloor(-2.98f, z), MetreAt(z));
            DrawBollard(brush, OnFloor(2.98f, z), MetreAt(z));
        }

        DrawBulbs(brush, "#7a4e3c");
    }

    // On both sides of the pier, with its shadow.
    private static void DrawWater(Brush brush)
    {
        DrawGround(brush, "#4a9cb0", "#2f7690");
        for (int i = 0; i < 60; i++)
        {
            // An even chance picks the strip left or right of the pier. The pier's edge passes x 0
            // at about z 14.4, so nearer glints end up under the planks, which are painted later.
            float y = brush.Between(FarY + 10, 1130), x = brush.Dice.Next(2) == 0 ? brush.Between(-36, 60) : brush.Between(580, 676);
            brush.Flat(Outline.Oval(x, y, brush.Between(8, 26), brush.Between(1, 2.4f)), "#d8fff4", brush.Between(.25f, .6f));
        }

        // At the far end this reaches about .1 m past the pier on the left and .2 m on the right,
        // which leaves a soft rim once the planks cover the rest.
        var shadow = Outline.Polygon([OnFloor(-3.05f, Far), OnFloor(-2.75f, 8), OnFloor(2.85f, 8), OnFloor(3.15f, Far)]);
        brush.Flat(shadow, "#143a50", .45f, blur: 9);
    }

    // Each row has two planks, which meet somewhere near the middle.
    private static void DrawPier(Brush brush)
    {
        // The last row starts at z 17.22 and ends at 17.64, a little past Far; the bar of
        // DrawBulbs, from y 257 to 270, hides that edge.
        for (float z = 7.98f; z < Far - .1f; z += .42f)
        {
            float left = -2.95f + brush.Between(-.05f, .05f), right = 2.95f + brush.Between(-.05f, .05f);
            float joint = brush.Between(-1.6f, 1.6f);
            DrawPlank(brush, left, joint, z);
            DrawPlank(brush, joint, right, z);
        }
    }

    /// <summary>
    /// Grain picks a start between left and right - .3, so a plank must be longer than .3 m.
    /// DrawPier keeps to that: the shortest is 1.3 m, from -2.9 to a joint at -1.6.
    /// </summary>
    private static void DrawPlank(Brush brush, float left, float right, float z)
    {
        var plank = Board(left, right, z, z + .42f);
        string colour = brush.AnyOf("#dcb088", "#d4a67e", "#e2ba94", "#cf9f78");
        brush.Form(plank, colour, Grain(brush, left, right, z), depth: 1.5f, cast: 0, line: .55f);
        foreach (float x in new[] { left + .1f, right - .1f })
        {
            var nail = OnFloor(x, z + .21f);
            brush.Flat(Outline.Oval(nail.X, nail.Y, 2, 1.5f), "#7a4e42", .7f);
        }
    }

    /// <summary>
    /// Sizes are metres times the scale at the foot, so a post .34 m high is 59 pixels tall at z 9
    /// and 30 at z 17.4.
    /// </summary>
    private static void DrawBollard(Brush brush, SKPoint foot, float metre)
    {
        var (x, y) = (foot.X, foot.Y);
        float top = y - .34f * metre;
        var post = Outline.Smooth([
            .. Corner.At(x - .1f * metre, y), .. Corner.At(x - .09f * metre, top),
            .. Corner.At(x + .09f * metre, top), .. Corner.At(x + .1f * metre, y),
            new(x, y + .04f * metre),
        ]);
        brush.Form(post, "#8f6450");
        brush.Form(Outline.Oval(x, top, .12f * metre, .05f * metre), "#c79670");
        for (int i = 0; i < 2; i++)
        {
            // The turns start .2 and .14 m above the foot and are .055 m high, which leaves a thin
            // gap between them.
            var rope = Outline.Rectangle(x - .115f * metre, y - (.2f - i * .06f) * metre, .23f * metre, .055f * metre, 3);
            brush.Form(rope, "#f0dcb4", cast: 1, line: .6f);
        }
    }
}
