/*
 * Paints the home screen's street for a given hour, either as a scene of three layers or, through
 * DrawByDay, straight onto a brush. Both ways share DrawFar and DrawStreet, so a change there
 * shows in both. DrawStreet works from the far end towards the viewer and then lays paving,
 * bunting and light over it. Playhouse, House and ShopSign paint the buildings, while this code
 * decides where they stand and how much haze and ink they get.
 */
using System.Numerics;
using Quillfen.Packing.Drawing;
using SkiaSharp;
using static Quillfen.Packing.Places.RoofKind;
using static Quillfen.Packing.Places.ShopCover;

namespace Quillfen.Packing.Places;

/// <summary>The street of the home screen: two rows of houses that lead to the theatre.</summary>
internal static class HomeStreet
{
    // From the middle of the street to the houses, and where the first ones stand.
    private const float HalfWidth = 3.7f, FirstHouse = 5.2f;

    /// <summary>
    /// The playhouse, walls, paving and light all use this one camera, which is what makes them
    /// meet at the edges of the street.
    /// </summary>
    private static readonly Camera Camera = new(330, 452, 640, 1.35f);

    /// <summary>
    /// Listed from the nearest house to the farthest. Widths add up: the second house stands at
    /// 9.85 and the last ends at 38.3, so there is little room left before the playhouse at 39.
    /// </summary>
    private static readonly Front[] Left =
    [
        new(4.6f, 3, "#f3c49a", Town.Wood, Eave, Awning, Town.Cherry, "傘"),
        new(3.8f, 3, "#f6dfae", "#6f7f5a", Gable, Noren, "#3f5f8c", "湯"),
        new(4.4f, 2, "#eab2a0", Town.DarkWood, Curve, Awning, Town.Velvet, "茶"),
        new(4.0f, 3, "#d8d7b4", Town.Wood, Gable, Awning, "#e08a3c", "刃"),
        new(5.0f, 2, "#f5cfa4", "#6a5a78", Flat, Noren, Town.Cherry, "本"),
        new(5.0f, 3, "#eec0a8", Town.Wood, Gable, Awning, Town.Velvet),
        new(6.0f, 2, "#f3ddb4", Town.Wood, Eave, Awning, Town.Cherry),
    ];

    /// <summary>
    /// This row ends at 37.7. A front without a sign text gets no sign from DrawHouse.
    /// </summary>
    private static readonly Front[] Right =
    [
        new(4.2f, 2, "#f7dcA0", "#7a4e38", Curve, Awning, Town.Velvet, "パン"),
        new(4.0f, 3, "#b9cfc4", "#6a5a4e", Gable, Awning, "#e08a3c", "時"),
        new(4.6f, 3, "#f2b894", Town.Wood, Eave, Noren, Town.Cherry, "飯"),
        new(3.8f, 2, "#f4e2bc", "#5f7f86", Gable, Awning, "#5f86b0", "花"),
        new(4.6f, 3, "#e6b4a4", Town.DarkWood, Flat, Awning, Town.Velvet, "糸"),
        new(5.0f, 2, "#f5d9a8", Town.Wood, Gable, Noren, "#3f5f8c"),
        new(6.0f, 3, "#eab89c", Town.Wood, Eave, Awning, Town.Gold),
    ];

    public static Scene Scene(Hour hour) => new("home-" + hour.Name, hour,
        new("far", brush => DrawFar(brush, hour), IsGraded: false),
        new("street", brush => DrawStreet(brush, hour)),
        new("near", brush =>
        {
            brush.Ink = 1.7f;
            Town.DrawLamp(brush, 44, 812, 118);
        }, IsInFront: true));

    /// <summary>Without the lamp in front.</summary>
    public static void DrawByDay(Brush brush)
    {
        DrawFar(brush, Hour.Day);
        DrawStreet(brush, Hour.Day);
    }

    private static void DrawFar(Brush brush, Hour hour)
    {
        Sky.Draw(brush, hour, 470);
        brush.Haze(hour.Haze, 0.62f, () =>
        {
            // The lower edge at 470 matches the horizon given to Sky.Draw. Changing one without
            // the other would open a gap or bury the hills.
            brush.Form(
                Outline.Smooth("-60,470 -60,400 60,362 180,392 330,350 470,388 600,348 720,392 720,470"), "#8fb07a", line: .5f);
            for (int i = 0; i < 9; i++)
            {
                Greenery.DrawBush(brush, -20 + i * 84, 420, 46, 26, "#7fa568", .5f);
            }
        });
    }

    private static void DrawStreet(Brush brush, Hour hour)
    {
        brush.Haze("#fbe0bc", .34f, () => Playhouse.Draw(brush, Camera, 39));
        DrawHouses(brush, hour, Left, onLeft: true);
        DrawHouses(brush, hour, Right, onLeft: false);
        DrawPaving(brush);
        // DrawHouse sets Ink to suit each house, so the bunting needs a value of its own here.
        brush.Ink = 1.5f;
        Town.DrawBunting(brush, new(-40, 236), new(400, 312), 40, 23);
        Town.DrawBunting(brush, new(300, 296), new(690, 210), 50, 23);
        DrawLightOnStones(brush);
    }

    private static void DrawHouses(Brush brush, Hour hour, Front[] fronts, bool onLeft)
    {
        // A stack gives back the last house first, so distances can be added up from the near end
        // while painting starts at the far end.
        var houses = new Stack<(Front Front, float Distance)>();
        float distance = FirstHouse;
        foreach (var front in fronts)
        {
            houses.Push((front, distance));
            distance += front.Width + 0.05f;
        }

        // Far houses first, each paler than the one before it.
        foreach (var house in houses)
        {
            // The strength rises by 1 in 42 m, counted from 6 m, and is held within limits: .04
            // for the first house at 5.2, about .29 at 18.15, and .6 for the last on the left, at
            // 32.3.
            brush.Haze(hour == Hour.Day ? "#fbe6c4" : "#ffe9d0", Math.Clamp((house.Distance - 6) / 42, 0.04f, 0.6f), () =>
                DrawHouse(brush, house.Front, house.Distance, onLeft));
        }
    }

    private static void DrawHouse(Brush brush, Front front, float distance, bool onLeft)
    {
        // Nearer houses get more ink: 14 / 5.2 is held at 1.7, 14 / 18.15 gives about .77, and far
        // ones don't fall below .5.
        brush.Ink = Math.Clamp(14 / distance, 0.5f, 1.7f);
        // On the left the wall runs away from the eye, on the right towards it.
        var wall = onLeft
            ? new Wall(brush, Camera, new(-HalfWidth, 0, distance), Vector3.UnitZ, Vector3.UnitX)
            : new Wall(brush, Camera, new(HalfWidth, 0, distance + front.Width), -Vector3.UnitZ, -Vector3.UnitX);
        House.Draw(wall, 0, front);
        if (front.Sign != "")
        {
            // The wall on the right begins at its far end, so .2 there and .8 on the left both put
            // the sign near the far end.
            ShopSign.Draw(wall, onLeft ? front.Width * 0.8f : front.Width * 0.2f, front);
        }
    }

    // Rows of stones, each next one shifted by half a stone and longer the farther it is away.
    private static void DrawPaving(Brush brush)
    {
        const int stones = 14;
        const float near = 1.05f, far = 60, width = 2 * HalfWidth / stones;
        brush.Wash(Ground(near, far), Camera.Y, 1136, "#f3d8b0", "#e2b88e");
        int row = 0;
        // z advances after the row is laid, by that row's own depth, so the next row begins
        // exactly where this one ends.
        for (float z = near; z < far; row++)
        {
            float depth = 0.12f + z * 0.032f;
            for (int i = 0; i < stones; i++)
            {
                // The gap between stones widens slightly with distance and comes from the full
                // width, so a cut stone has the same joints as its neighbours.
                float x = -HalfWidth + (i + (row % 2) * .5f) * width, gap = 0.03f * width + z * 0.0012f;
                // Only the last stone of an odd row is cut, to half its width. The .01 allows for
                // rounding in even rows, whose last stone ends on the edge.
                bool isCut = x + width > HalfWidth + .01f;
                DrawStone(brush, x, z, isCut ? HalfWidth - x : width, depth, gap);
            }

            z += depth;
        }
    }

    private static SKPath Ground(float near, float far) => Camera.RectangleOnGround(-HalfWidth, HalfWidth, near, far);

    private static void DrawStone(Brush brush, float x, float z, float width, float depth, float gap)
    {
        // Eight points, four near the corners and four at the middle of the sides. The middles lie
        // farther out than the corners, which gives the stone its rounded shape.
        var stone = Outline.Smooth([
            Camera.OnGround(x + gap, z + gap), Camera.OnGround(x + width * .5f, z + gap * .6f),
            Camera.OnGround(x + width - gap, z + gap), Camera.OnGround(x + width - gap * .5f, z + depth * .5f),
            Camera.OnGround(x + width - gap, z + depth - gap), Camera.OnGround(x + width * .5f, z + depth - gap * .6f),
            Camera.OnGround(x + gap, z + depth - gap), Camera.OnGround(x + gap * .5f, z + depth * .5f)
        ]);
        string colour = brush.AnyOf("#f0cfa6", "#e8c098", "#f3d9b4", "#e4bd9c", "#eac6a4");
        brush.Flat(stone, "#a8705c", 0.55f);
        // Shifts the same path up and to the left, so the dark copy painted before it shows as an
        // edge. The highlight below also uses the shifted path.
        stone.Transform(SKMatrix.CreateTranslation(-0.8f, -1.6f));
        brush.Flat(stone, colour);
        if (brush.Dice.Next(4) == 0)
        {
            brush.Flat(stone, "#fff6dc", 0.25f);
        }
    }

    // Of the sky by day, and of the shops at night.
    private static void DrawLightOnStones(Brush brush)
    {
        // A pale light that is strongest at 462, near the horizon, and has faded out at 640.
        brush.Wash(Ground(2, 60), 462, 640, "#99ffeed0", "#00ffeed0");
        foreach (int side in new[] { -1, 1 })
        {
            // Five pools of light on each side, from 6.5 to 24.1, flattened to about a third of
            // their width because they lie on the ground.
            for (float z = 6.5f; z < 26; z += 4.4f)
            {
                var place = Camera.OnGround(side * 2.6f, z);
                float radius = 1500 / z;
                brush.Shine(() => brush.Glow(place.X, place.Y, radius, radius * .34f, "#ffb058", .55f));
            }
        }
    }
}
