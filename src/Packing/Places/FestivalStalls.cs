using Quillfen.Packing.Drawing;

namespace Quillfen.Packing.Places;

/// <summary>The stalls of the harbour's festival, in the layout of <see cref="Regions"/>.</summary>
public static class FestivalStalls
{
    public static void Draw(Brush b)
    {
        b.Wash(null, 0, 90, "#7f8fc8", "#f0a898", "#ffdca0");
        b.Wash(Brush.Rect(-10, 74, 310, 40), 74, 112, "#5a86a4", "#c89a9a");
        Stages.Boat(b, 146, 92, .42f, Town.Cherry);
        b.Form(Brush.Soft("-20,190 -20,190 -20,112 150,106 310,112 310,190 310,190"), "#d8a880");
        Stall(b, 74, Town.Cherry, "いか焼き", () => Enumerable.Range(0, 4).ToList().ForEach(i => Squid(b, -27 + (i * 18))));
        Stall(b, 216, Town.Velvet, "りんご飴", () => Enumerable.Range(0, 5).ToList().ForEach(i => CandyApple(b, -28 + (i * 14))));
        Lanterns(b);
    }

    private static void Stall(Brush b, float x, string cloth, string name, Action goods) => b.At(x, 164, 1.28f, () =>
    {
        const int stripes = 7;
        const float stripe = 14, left = -stripes * stripe / 2;
        b.Ink = 1;
        b.Flat(Brush.Oval(0, 1, 52, 5), "#5a2c3c", .3f, 3);
        b.Form(Brush.Rect(-43, -74, 86, 50), "#7a4e48", cast: 0);
        b.Glow(0, -58, 44, 30, "#ffd890", .8f);
        foreach (float post in new[] { -46f, 42f })
        {
            b.Form(Brush.Rect(post, -78, 4, 78), "#a8694a");
        }

        goods();
        b.Form(Brush.Rect(-47, -34, 94, 34, 2), "#fff1d8", [Brush.On(Brush.Rect(-47, -34, 94, 5), cloth)]);
        b.Flat(Lettering.Word(name, 0, -9, 17), cloth);
        for (int i = 0; i < stripes; i++)
        {
            float edge = left + (i * stripe);
            b.Form(
                Brush.Soft([
                    new((edge * .86f), -94), new((edge * .86f), -94), new((edge + stripe) * .86f, -94), new((edge + stripe) * .86f, -94),
                    new(edge + stripe, -74), new(edge + stripe, -74), new(edge + (stripe / 2), -67), new(edge, -74), new(edge, -74),
                ]),
                i % 2 == 0 ? cloth : Town.Cream, depth: 1, cast: 2, line: .8f);
        }
    });

    private static void Squid(Brush b, float x)
    {
        b.Line(Brush.Poly(x, -30, x, -46), "#f0dcb8", 1.6f, brush: false);
        foreach (float leg in new[] { -3f, 0f, 3f })
        {
            b.Line(Brush.Poly(x + (leg * .6f), -42, x + leg, -35), "#c4694e", 1.8f, brush: false);
        }

        b.Form(
            Brush.Soft([
                new(x, -62), new(x, -62), new(x + 6.5f, -55), new(x + 3.6f, -53), new(x + 4, -42), new(x - 4, -42), new(x - 3.6f, -53),
                new(x - 6.5f, -55),
            ]),
            "#e89a6c", depth: 1, cast: 1, line: .7f);
    }

    private static void CandyApple(Brush b, float x)
    {
        b.Line(Brush.Poly(x, -32, x, -44), "#f0dcb8", 1.6f, brush: false);
        b.Form(Brush.Oval(x, -48, 5.6f), "#d64560", [Brush.On(Brush.Oval(x - 2, -50, 1.8f), "#ffffff", .8f)], 1, 1, .7f);
    }

    private static void Lanterns(Brush b)
    {
        b.Line(Brush.Soft([new(-10, 8), new(70, 24), new(146, 12), new(220, 24), new(300, 8)], false), "#5a3b3a", 1.4f, brush: false);
        foreach (var (x, y) in new[] { (22f, 18f), (70f, 26f), (118f, 18f), (172f, 18f), (220f, 26f), (268f, 18f) })
        {
            Town.Lantern(b, x, y, 22);
        }
    }
}
