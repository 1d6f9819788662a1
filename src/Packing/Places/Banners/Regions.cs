using Quillfen.Packing.Drawing;
using SkiaSharp;

namespace Quillfen.Packing.Places;

/// <summary>Where goods are sold, with its landscape.</summary>
internal sealed record Region(string Id, string Name, Action<Brush> Draw);

/// <summary>Landscapes of the sales regions, laid out in 288 x 176.</summary>
internal static class Regions
{
    public static readonly Region[] All =
    [
        new("festival-stalls", "大漁まつりの屋台", FestivalStalls.Draw),
        new("bell-hill", "鐘の丘", DrawBellHill),
        new("quarry", "石切り場", DrawQuarry),
        new("tea-field", "茶畑", DrawTeaField),
        new("shrine", "森の社", brush => DrawPartOf(brush, 320, 150, .72f, ShrineStage.DrawPlace)),
        new("main-street", "大通り", brush => DrawPartOf(brush, 320, 380, .56f, HomeStreet.DrawByDay)),
        new("hot-spring", "湯けむり谷", DrawHotSpring),
        new("old-theatre", "古い劇場", DrawOldTheatre),
        new("harbour", "港", brush => DrawPartOf(brush, 340, 184, .86f, view => HarbourStage.DrawPlace(view, Hour.Day))),
        new("lighthouse", "灯台岬", DrawLighthouse),
    ];

    /// <summary>At twice the size of the layout, which is the size of a region's page.</summary>
    public static SKImage DrawPicture(Action<Brush> draw) => Images.Draw(576, 352, canvas =>
    {
        canvas.Scale(2);
        draw(new Brush(canvas, seed: 3) { Ink = 1.4f });
    });

    // A part of another place, round (x, y).
    private static void DrawPartOf(Brush brush, float x, float y, float zoom, Action<Brush> draw) => brush.At(144, 88, zoom, () =>
    {
        brush.Canvas.Translate(-x, -y);
        brush.Ink *= 1.2f;
        draw(brush);
    });

    // Sunny land below a few clouds.
    private static void DrawLand(Brush brush, string near, string far)
    {
        brush.Wash(null, 0, 120, "#7cc4dc", "#bfe4e4", "#fdf0d4");
        brush.Glow(50, 20, 130, 130, "#fff6d0", .7f);
        Sky.DrawCloud(brush, 70, 56, 40);
        Sky.DrawCloud(brush, 226, 40, 52);
        brush.Haze("#f4ead0", .4f, () => brush.Form(
            Outline.Smooth("-20,180 -20,180 -20,100 60,82 150,98 230,78 310,96 310,180 310,180"), far, line: .6f));
        brush.Form(Outline.Smooth("-20,190 -20,190 -20,128 80,116 180,124 310,112 310,190 310,190"), near);
    }

    private static void DrawBellHill(Brush brush)
    {
        DrawLand(brush, "#a9c878", "#c4d88c");
        brush.Haze("#f4ead0", .25f, () => DrawVillage(brush, 66, 122));
        brush.Haze("#f4ead0", .25f, () => DrawVillage(brush, 236, 118));
        Greenery.DrawBush(brush, 18, 160, 46, 28, "#7fae5c");
        Greenery.DrawBush(brush, 276, 164, 46, 28, "#8fb864");
        brush.At(146, 152, 2, () => Landmarks.DrawBellTower(brush));
    }

    // Five houses in a row.
    private static void DrawVillage(Brush brush, float x, float y)
    {
        for (int i = -2; i < 3; i++)
        {
            float left = x + (i * 17), top = y - brush.Between(10, 18);
            brush.Form(Outline.Rectangle(left, top, 14, y - top), brush.AnyOf("#f6dfae", "#f3c49a", "#fff1d8"), cast: 0, line: .6f);
            brush.Form(
                Outline.Polygon(left - 3, top + 1, left + 7, top - 9, left + 17, top + 1), brush.AnyOf(Town.Terracotta, Town.Slate, Town.Teal),
                cast: 0, line: .6f);
        }
    }

    private static void DrawQuarry(Brush brush)
    {
        DrawLand(brush, "#d8b890", "#e4c8a4");
        DrawTerrace(brush, 96, 44, 220, "#d8c8b4");
        DrawTerrace(brush, 30, 78, 290, "#ccb8a2");
        DrawTerrace(brush, -20, 112, 330, "#d8c4ac");
        brush.At(72, 146, 1.6f, () => Landmarks.DrawCrane(brush));
        brush.At(238, 168, .9f, () => Furniture.DrawCrate(brush, 0, 0, 44, 36));
    }

    /// <summary>A step of cut stone, from its upper left corner.</summary>
    private static void DrawTerrace(Brush brush, float x, float y, float width, string colour)
    {
        brush.Form(
            Outline.Rectangle(x, y, width, 70, 1), colour,
            Enumerable.Range(0, 12).SelectMany(i => new[]
            {
                Shape.On(Outline.Rectangle(x + (i * 29) + brush.Between(-4, 4), y + 9, 1.4f, 26), "#8a7468", .5f),
                Shape.On(Outline.Rectangle(x + (i * 29) + 6, y + brush.Between(14, 26), brush.Between(8, 16), 1.2f), "#8a7468", .35f),
            }));
        brush.Form(Outline.Rectangle(x - 3, y - 5, width + 6, 10, 1), "#f0e4d0");
    }

    private static void DrawTeaField(Brush brush)
    {
        DrawLand(brush, "#a8c870", "#bcd884");
        brush.Haze("#dfe8c0", .3f, () => brush.At(222, 92, 1.3f, () =>
        {
            brush.Form(Outline.Rectangle(-14, -20, 28, 22), Town.Cream);
            brush.Form(Outline.Smooth("-20,-18 -20,-18 0,-38 0,-38 20,-18 20,-18"), Town.Terracotta);
        }));
        for (int row = 0; row < 6; row++)
        {
            DrawTeaRow(brush, 96 + row * 16, 1 + row * .2f, row % 2 == 0 ? "#7aa850" : "#8ab85c");
        }
    }

    private static void DrawTeaRow(Brush brush, float y, float scale, string green) => brush.Form(
        Outline.Smooth([
            new(-30, y + 8), new(60, y - 3 * scale), new(150, y - 7 * scale), new(240, y - 1 * scale), new(320, y + 6),
            new(320, y + 16 * scale), new(150, y + 5 * scale), new(-30, y + 18 * scale)
        ]),
        green,
        Enumerable.Range(0, 26).Select(i => Shape.On(
            Outline.Leaf(i * 12 - 10, y + brush.Between(-6, 8), 4, brush.Between(0, 360)), "#b8d880", .7f)));

    private static void DrawHotSpring(Brush brush)
    {
        DrawLand(brush, "#c8c08c", "#dcd09c");
        brush.At(214, 108, 1.9f, () => Landmarks.DrawBathHouse(brush));
        brush.Form(
            Outline.Smooth("16,136 60,116 150,114 206,132 196,160 120,172 44,164"), "#9ad8d8",
            [Shape.On(Outline.Smooth("30,138 70,124 140,122 120,134 60,142"), "#e0f8f4", .7f)]);
        foreach (var (x, y) in new[] { (14, 140), (34, 162), (70, 172), (122, 174), (176, 168), (206, 148), (200, 126), (30, 122) })
        {
            brush.Form(Outline.Oval(x, y, 15, 10), brush.AnyOf("#b8aca0", "#a89c94"));
        }

        foreach (float x in new[] { 70, 108, 146 })
        {
            var steam = Outline.Smooth([new(x, 116), new(x - 12, 92), new(x + 10, 66), new(x - 5, 38)], closed: false);
            brush.Line(steam, "#ffffff", 13, .75f);
        }
    }

    private static void DrawOldTheatre(Brush brush)
    {
        brush.Wash(null, 0, 176, "#7a6aa4", "#d89a98", "#f0c8a0");
        brush.Haze("#e0b0a4", .4f, () =>
        {
            Greenery.DrawBush(brush, 30, 120, 56, 40, "#7a8a5c");
            Greenery.DrawBush(brush, 254, 120, 56, 40, "#7a8a5c");
        });
        brush.Form(Outline.Smooth("-20,180 -20,180 -20,140 150,126 310,140 310,180 310,180"), "#b89478");
        brush.At(144, 148, 2.15f, () => Landmarks.DrawOldTheatre(brush));
        foreach (float x in new[] { 40, 250 })
        {
            brush.At(x, 172, .5f, () =>
            {
                brush.Ink = 2.4f;
                Town.DrawLamp(brush, 0, 0, 46);
            });
        }
    }

    private static void DrawLighthouse(Brush brush)
    {
        brush.Wash(null, 0, 110, "#7cc4dc", "#c8e8e4", "#fdf0d4");
        Sky.DrawCloud(brush, 62, 62, 46);
        Sky.DrawCloud(brush, 240, 44, 34);
        brush.Wash(Outline.Rectangle(-10, 100, 310, 90), 100, 176, "#6fb8c4", "#3f8ea4");
        for (int i = 0; i < 22; i++)
        {
            brush.Flat(
                Outline.Oval(brush.Between(0, 288), brush.Between(106, 174), brush.Between(6, 18), 1.1f), "#f2fff6", .6f);
        }

        Boat.Draw(brush, 62, 132, .5f, "#d9604c");
        brush.Form(
            Outline.Smooth("130,180 130,180 146,140 186,124 240,120 300,130 300,130 300,180 300,180"), "#a9bc78",
            [Shape.On(Outline.Smooth("120,184 150,158 200,160 250,152 310,158 310,190"), "#b89a80")]);
        brush.At(214, 126, 1.55f, () => Landmarks.DrawLighthouse(brush));
    }
}
