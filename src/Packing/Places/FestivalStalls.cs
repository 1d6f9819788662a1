using Quillfen.Packing.Drawing;

namespace Quillfen.Packing.Places;

/// <summary>The stalls of the harbour's festival, in the layout of <see cref="Regions"/>.</summary>
public static class FestivalStalls
{
    public static void Draw(Brush brush)
    {
        brush.Wash(null, 0, 90, "#7f8fc8", "#f0a898", "#ffdca0");
        brush.Wash(Outline.Rectangle(-10, 74, 310, 40), 74, 112, "#5a86a4", "#c89a9a");
        Stages.Boat(brush, 146, 92, .42f, Town.Cherry);
        brush.Form(Outline.Smooth("-20,190 -20,190 -20,112 150,106 310,112 310,190 310,190"), "#d8a880");
        Stall(brush, 74, Town.Cherry, "いか焼き", () => Enumerable.Range(0, 4).ToList().ForEach(i => Squid(brush, -27 + (i * 18))));
        Stall(brush, 216, Town.Velvet, "りんご飴", () => Enumerable.Range(0, 5).ToList().ForEach(i => CandyApple(brush, -28 + (i * 14))));
        Lanterns(brush);
    }

    private static void Stall(Brush brush, float x, string cloth, string name, Action goods) => brush.At(x, 164, 1.28f, () =>
    {
        const int stripes = 7;
        const float stripe = 14, left = -stripes * stripe / 2;
        brush.Ink = 1;
        brush.Flat(Outline.Oval(0, 1, 52, 5), "#5a2c3c", .3f, 3);
        brush.Form(Outline.Rectangle(-43, -74, 86, 50), "#7a4e48", cast: 0);
        brush.Glow(0, -58, 44, 30, "#ffd890", .8f);
        foreach (float post in new[] { -46f, 42f })
        {
            brush.Form(Outline.Rectangle(post, -78, 4, 78), "#a8694a");
        }

        goods();
        brush.Form(Outline.Rectangle(-47, -34, 94, 34, 2), "#fff1d8", [Shape.On(Outline.Rectangle(-47, -34, 94, 5), cloth)]);
        brush.Flat(Lettering.Word(name, 0, -9, 17), cloth);
        for (int i = 0; i < stripes; i++)
        {
            float edge = left + (i * stripe);
            brush.Form(
                Outline.Smooth([
                    new((edge * .86f), -94), new((edge * .86f), -94), new((edge + stripe) * .86f, -94), new((edge + stripe) * .86f, -94),
                    new(edge + stripe, -74), new(edge + stripe, -74), new(edge + (stripe / 2), -67), new(edge, -74), new(edge, -74),
                ]),
                i % 2 == 0 ? cloth : Town.Cream, depth: 1, cast: 2, line: .8f);
        }
    });

    private static void Squid(Brush brush, float x)
    {
        brush.Line(Outline.Polygon(x, -30, x, -46), "#f0dcb8", 1.6f, brush: false);
        foreach (float leg in new[] { -3f, 0f, 3f })
        {
            brush.Line(Outline.Polygon(x + (leg * .6f), -42, x + leg, -35), "#c4694e", 1.8f, brush: false);
        }

        brush.Form(
            Outline.Smooth([
                new(x, -62), new(x, -62), new(x + 6.5f, -55), new(x + 3.6f, -53), new(x + 4, -42), new(x - 4, -42), new(x - 3.6f, -53),
                new(x - 6.5f, -55),
            ]),
            "#e89a6c", depth: 1, cast: 1, line: .7f);
    }

    private static void CandyApple(Brush brush, float x)
    {
        brush.Line(Outline.Polygon(x, -32, x, -44), "#f0dcb8", 1.6f, brush: false);
        brush.Form(Outline.Oval(x, -48, 5.6f), "#d64560", [Shape.On(Outline.Oval(x - 2, -50, 1.8f), "#ffffff", .8f)], 1, 1, .7f);
    }

    private static void Lanterns(Brush brush)
    {
        brush.Line(Outline.Smooth([new(-10, 8), new(70, 24), new(146, 12), new(220, 24), new(300, 8)], false), "#5a3b3a", 1.4f, brush: false);
        foreach (var (x, y) in new[] { (22f, 18f), (70f, 26f), (118f, 18f), (172f, 18f), (220f, 26f), (268f, 18f) })
        {
            Town.Lantern(brush, x, y, 22);
        }
    }
}
