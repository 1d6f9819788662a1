using Quillfen.Packing.Drawing;

namespace Quillfen.Packing.Places;

/// <summary>The stalls of the harbour's festival, in the layout of <see cref="Regions"/>.</summary>
internal static class FestivalStalls
{
    private const string Stick = "#f0dcb8";

    public static void Draw(Brush brush)
    {
        brush.Wash(null, 0, 90, "#7f8fc8", "#f0a898", "#ffdca0");
        brush.Wash(Outline.Rectangle(-10, 74, 310, 40), 74, 112, "#5a86a4", "#c89a9a");
        Boat.Draw(brush, 146, 92, .42f, Town.Cherry);
        brush.Form(Outline.Smooth("-20,190 -20,190 -20,112 150,106 310,112 310,190 310,190"), "#d8a880");
        DrawStall(brush, 74, Town.Cherry, "いか焼き", DrawSquids);
        DrawStall(brush, 216, Town.Velvet, "りんご飴", DrawCandyApples);
        DrawLanterns(brush);
    }

    private static void DrawStall(Brush brush, float x, string cloth, string name, Action<Brush> goods) => brush.At(x, 164, 1.28f, () =>
    {
        brush.Ink = 1;
        brush.Flat(Outline.Oval(0, 1, 52, 5), "#5a2c3c", .3f, blur: 3);
        brush.Form(Outline.Rectangle(-43, -74, 86, 50), Town.DarkWood, cast: 0);
        brush.Glow(0, -58, 44, 30, "#ffd890", .8f);
        brush.Form(Outline.Rectangle(-46, -78, 4, 78), Town.LightWood);
        brush.Form(Outline.Rectangle(42, -78, 4, 78), Town.LightWood);
        goods(brush);
        brush.Form(Outline.Rectangle(-47, -34, 94, 34, 2), "#fff1d8", [Shape.On(Outline.Rectangle(-47, -34, 94, 5), cloth)]);
        brush.Flat(Lettering.Word(name, 0, -9, 17), cloth);
        DrawAwning(brush, cloth);
    });

    // Its stripes are narrower above.
    private static void DrawAwning(Brush brush, string cloth)
    {
        const int stripes = 7;
        const float width = 14, narrow = .86f;
        for (int i = 0; i < stripes; i++)
        {
            float left = (i * width) - (stripes * width / 2), right = left + width;
            brush.Form(
                Outline.Smooth([
                    .. Corner.At(left * narrow, -94), .. Corner.At(right * narrow, -94), .. Corner.At(right, -74),
                    new(left + (width / 2), -67), .. Corner.At(left, -74),
                ]),
                i % 2 == 0 ? cloth : Town.Cream, depth: 1, cast: 2, line: .8f);
        }
    }

    // Grilled, on sticks.
    private static void DrawSquids(Brush brush)
    {
        foreach (float x in new[] { -27, -9, 9, 27 })
        {
            brush.Line(Outline.Polygon(x, -30, x, -46), Stick, 1.6f, brush: false);
            foreach (float leg in new[] { -3, 0, 3 })
            {
                brush.Line(Outline.Polygon(x + (leg * .6f), -42, x + leg, -35), Town.Terracotta, 1.8f, brush: false);
            }

            var body = new ScaledOutline(x, 0, 1).Smooth("0,-62 0,-62 6.5,-55 3.6,-53 4,-42 -4,-42 -3.6,-53 -6.5,-55");
            brush.Form(body, "#e89a6c", depth: 1, cast: 1, line: .7f);
        }
    }

    private static void DrawCandyApples(Brush brush)
    {
        foreach (float x in new[] { -28, -14, 0, 14, 28 })
        {
            brush.Line(Outline.Polygon(x, -32, x, -44), Stick, 1.6f, brush: false);
            brush.Form(
                Outline.Oval(x, -48, 5.6f), "#d64560", [Shape.On(Outline.Oval(x - 2, -50, 1.8f), "#ffffff", .8f)], depth: 1, cast: 1,
                line: .7f);
        }
    }

    private static void DrawLanterns(Brush brush)
    {
        brush.Line(Outline.Smooth("-10,8 70,24 146,12 220,24 300,8", closed: false), "#5a3b3a", 1.4f, brush: false);
        foreach (var (x, y) in new[] { (22, 18), (70, 26), (118, 18), (172, 18), (220, 26), (268, 18) })
        {
            Town.DrawLantern(brush, x, y, 22);
        }
    }
}
