/*
 * Builds the office as a scene of two layers, the room behind the figures and a plant with two
 * lamps in front of them. Scene() hands over DrawRoom and DrawForeground, which run later with a
 * brush for their layer. Things on the floor are placed in metres through the camera High, while
 * the wall's decoration is drawn in centimetres from the foot of the wall. Standing holds the four
 * places in pixels, and the rug takes its marks from the same array.
 */
using Quillfen.Packing.Drawing;
using SkiaSharp;
using static Quillfen.Packing.Places.Furniture;
using static Quillfen.Packing.Places.Interior;
using static Quillfen.Packing.Places.Trinkets;

namespace Quillfen.Packing.Places;

/// <summary>The office with four standing places on its rug.</summary>
internal static class Office
{
    /// <summary>The back wall stands this many metres away.</summary>
    private const float Back = 9;

    /// <summary>The middle of the rug.</summary>
    private const float RugX = .05f, RugZ = 6.15f;

    /// <summary>Looks down, so that nobody hides somebody else.</summary>
    private static readonly Camera High = new(320, 176, 1100, 2.62f);

    /// <summary>
    /// Static fields are set in the order they are written, so High has to stay above this field
    /// and above Standing, which need it too.
    /// </summary>
    private static readonly float FloorEdge = High.OnGround(0, Back).Y;

    /// <summary>Where the soles go and how many pixels a metre has there.</summary>
    public static readonly (float X, float Y, float Metre)[] Standing =
        [StandingPlace(-1.15f, 7.3f), StandingPlace(1.2f, 6.9f), StandingPlace(-.62f, 5.5f), StandingPlace(.86f, 5.05f)];

    public static Scene Scene() => new("office", Hour.Day, new("room", DrawRoom), new("near", DrawForeground, IsInFront: true));

    /// <summary>
    /// The scale is the focal length divided by the distance: a place at 5.05 metres has about 1.45
    /// times as many pixels to the metre as one at 7.3. The rug marks get the rounded values too.
    /// </summary>
    private static (float X, float Y, float Metre) StandingPlace(float x, float z)
    {
        var soles = High.OnGround(x, z);
        return (MathF.Round(soles.X), MathF.Round(soles.Y), MathF.Round(High.FocalLength / z));
    }

    /// <summary>
    /// Later calls paint over earlier ones. The rug's far edge lies at 6.15 + 2 * .92 = 7.99
    /// metres, so the furniture at 8.4 to 8.75 stands between it and the wall at 9.
    /// </summary>
    private static void DrawRoom(Brush brush)
    {
        DrawBackWall(brush);
        DrawFloorboards(brush, High, Back, "#dca67a", "#d49c70", "#e2b086", "#d8a074");
        brush.Wash(Outline.Rectangle(-40, FloorEdge, 720, 60), FloorEdge, FloorEdge + 60, "#668a4a40", "#008a4a40");
        DrawSunlight(brush, High, -2.2f, 8, 1.6f, 3.2f);
        DrawRug(brush);
        Put(brush, High, -2.1f, 8.5f, () => DrawDeskInUse(brush));
        Put(brush, High, 2.05f, 8.4f, () => DrawSofa(brush, Town.Teal));
        Put(brush, High, .35f, 8.75f, () => DrawShelf(brush, 92, 96, 2, (_, x, y) => DrawAwards(brush, x, y)));
    }

    private static void DrawForeground(Brush brush)
    {
        Put(brush, High, .9f, 3.28f, () => DrawPlant(brush, .62f));
        DrawPendantLamp(brush, 190, 0, 138, 40, Town.Velvet);
        DrawPendantLamp(brush, 452, 0, 138, 40, Town.Velvet);
    }

    private static void DrawBackWall(Brush brush)
    {
        brush.Wash(null, 0, FloorEdge, "#f6d6ac", "#fbe6c4");
        // Starts at -40 and goes on to 680, because a layer reaches from -32 to 672.
        for (float x = -40; x < 700; x += 30)
        {
            brush.Flat(Outline.Rectangle(x, 0, 13, FloorEdge), "#f2c896", .4f);
        }

        brush.Wash(Outline.Rectangle(-40, 0, 720, 130), 0, 130, "#66a85a48", "#00a85a48");
        // From here a unit is a centimetre on the wall and up is negative: the glass of the window
        // starts 246 centimetres above the floor.
        brush.At(320, FloorEdge, High.FocalLength / Back / 100, () =>
        {
            brush.Ink = 1.3f;
            new RoomWindow(brush, -214, -246, 168, 148) { Curtains = Town.Teal }.Draw();
            DrawWeekBoard(brush);
            DrawClock(brush, 176, -238);
            DrawFrame(brush, 152, -204, 44, 62, "#ffd9a0", word: "満員", ink: Town.Cherry);
            DrawFrame(brush, 204, -214, 48, 70, "#b8dcd8", word: "御礼", ink: "#14686a");
            // Comes last, as its rail at -97 lies over the lower end of the window frame at -91
            // and the curtain hems at -86.
            DrawWainscot(brush);
        });
    }

    private static void DrawWeekBoard(Brush brush)
    {
        brush.Form(Outline.Rectangle(-14, -252, 150, 108, 3), Town.LightWood);
        brush.Form(Outline.Rectangle(-8, -246, 138, 96, 1), "#2f6a66", depth: 1, cast: 0);
        brush.Flat(Lettering.Word("今週の営業", 61, -230, 13), Town.Cream);
        for (int i = 0; i < 12; i++)
        {
            // Whole-number division makes two rows of six: for i = 8 the column is 2 and the row
            // 1, so x is 43 and y is -189.
            float x = i % 6 * 21.5f, y = -222 + i / 6 * 33;
            brush.Form(
                Outline.Rectangle(x, y, 18, 25, 1), brush.AnyOf("#fff6e4", "#ffe08a", "#ffc6a8", "#b5ddf5", "#cfe5a8"),
                [
                    Shape.On(Outline.Rectangle(x + 3, y + 7, 12, 2, 2), "#5a3b3a", .5f),
                    Shape.On(Outline.Rectangle(x + 3, y + 13, 9, 2, 2), "#5a3b3a", .4f),
                ],
                depth: 1, cast: 2, line: .6f);
        }
    }

    private static void DrawClock(Brush brush, float x, float y)
    {
        brush.Form(Outline.Oval(x, y, 20), Town.LightWood);
        brush.Form(
            Outline.Oval(x, y, 16), Town.Cream,
            [
                Shape.On(Outline.Rectangle(x - 1, y - 12, 2, 13), Town.Ink),
                Shape.On(Outline.Rectangle(x - 1, y - 1, 9, 2), Town.Ink),
            ],
            depth: 1, cast: 0);
    }

    private static void DrawWainscot(Brush brush)
    {
        brush.Form(Outline.Rectangle(-330, -92, 660, 92), "#b87a58", cast: 0);
        for (float x = -330; x < 330; x += 44)
        {
            brush.Form(Outline.Rectangle(x + 5, -82, 34, 72, 2), "#c48866", depth: 2, cast: 0, line: .6f);
        }

        brush.Form(Outline.Rectangle(-330, -97, 660, 8), "#d29a72");
    }

    private static void DrawDeskInUse(Brush brush)
    {
        DrawDesk(brush);
        brush.Form(Outline.Rectangle(-50, -112, 34, 22, 2), Town.Cream);
        DrawCup(brush, 14, -84, Town.Cherry, 1.3f);
        DrawBooks(brush, 30, -84, 40);
    }

    private static void DrawAwards(Brush brush, float x, float y)
    {
        DrawTrophy(brush, x + 12, y);
        DrawTrophy(brush, x + 60, y, .8f);
        brush.Form(Outline.Rectangle(x + 26, y - 22, 20, 22, 2), Town.Gold);
    }

    /// <summary>
    /// The rings go from the outside in, as a smaller one covers the middle of those before it: 2
    /// and 1.87 leave a border of 13 centimetres. The leaves sit at 1.55, halfway between 1.76 and
    /// 1.34.
    /// </summary>
    private static void DrawRug(Brush brush)
    {
        brush.Form(
            RugRing(2), "#6f9488",
            [
                Shape.On(RugRing(1.87f), "#f3dfb4"), Shape.On(RugRing(1.76f), "#7fa396"),
                Shape.On(RugRing(1.34f), "#f0dab0", .8f), Shape.On(RugRing(1.29f), "#8aae9f"),
                .. Enumerable.Range(0, 16).Select(RugLeaf),
            ],
            depth: 3, cast: 4);
        foreach (var (x, y, metre) in Standing)
        {
            brush.At(x, y, metre / 100, () =>
            {
                brush.Flat(Outline.Oval(0, 0, 30, 13), "#fff6dc", .28f);
                brush.Line(Outline.Oval(0, 0, 30, 13), "#fff6dc", 1.8f, .75f, brush: false);
            });
        }
    }

    /// <summary>
    /// Points 7.5 degrees apart go through the camera one by one, so the far half comes out
    /// narrower than the near one. The radius is in metres, and .92 squeezes the depth.
    /// </summary>
    private static SKPath RugRing(float radius) => Outline.Smooth([.. Enumerable.Range(0, 48).Select(i => i * MathF.Tau / 48)
        .Select(angle => High.OnGround(RugX + MathF.Cos(angle) * radius, RugZ + MathF.Sin(angle) * radius * .92f))]);

    /// <summary>
    /// 1.43 is about 1.55 * .92, the squeeze of RugRing, so the two have to change together.
    /// </summary>
    private static Shape RugLeaf(int number)
    {
        float angle = number * MathF.Tau / 16;
        var point = High.OnGround(RugX + MathF.Cos(angle) * 1.55f, RugZ + MathF.Sin(angle) * 1.43f);
        return Shape.On(Outline.Leaf(point.X, point.Y, 13, number * 22.5f + 90), "#f3dfb4", .7f);
    }
}
