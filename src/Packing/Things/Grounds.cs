/*
 * Paints square skill pictures in which an emblem, lit and with a drop shadow, stands on a
 * coloured and patterned ground. Paint takes the emblem from an SVG drawing and Tool from what a
 * hero holds; both hand it as a callback to Draw. Draw renders the emblem on a layer of its own,
 * calls Ground for the backdrop, lays the one over the other and shrinks the result to the wanted
 * size. Shapes are placed in units of 128 to a side, and Draw sets the scale that turns them into
 * pixels.
 */
using Quillfen.Packing.Characters;
using Quillfen.Packing.Drawing;
using SkiaSharp;

namespace Quillfen.Packing.Things;

/// <summary>A drawing on its ground: the colour tells the element, the pattern what kind of skill it is.</summary>
public static class Grounds
{
    /// <summary>
    /// The keys "heal" and "cheer" are no elements, so Draw lights their emblems as "none".
    /// </summary>
    private static readonly Dictionary<string, (string Top, string Bottom)> Colours = new()
    {
        ["fire"] = ("#ffb070", "#d8402f"),
        ["water"] = ("#8fd4f0", "#2a6fb4"),
        ["earth"] = ("#c8e08a", "#5a8a38"),
        ["light"] = ("#ffe080", "#d88a14"),
        ["shadow"] = ("#b898dc", "#573a8c"),
        ["none"] = ("#c4d0d0", "#66787e"),
        ["heal"] = ("#a8e8c4", "#2f9470"),
        ["cheer"] = ("#ffb4c4", "#c8345a"),
    };

    public static IReadOnlyCollection<string> Names => Colours.Keys;

    /// <summary>Each has a pattern, but for "support".</summary>
    public static IReadOnlyCollection<string> Kinds { get; } = ["blow", "magic", "heal", "guard", "speed", "cheer", "curse", "support"];

    /// <summary>
    /// Paints from back to front: wash, pattern, gleam, glow and a darker foot, so a step moved up
    /// is covered by the later ones. The canvas must already be scaled to 128 units. A ground that
    /// is not in Colours throws at the lookup, before anything is drawn.
    /// </summary>
    public static void Ground(SKCanvas canvas, string ground, string kind)
    {
        var (top, bottom) = Colours[ground];
        var brush = new Brush(canvas);
        brush.Wash(null, 0, 128, top, bottom);
        void Streak(SKPath path, float o) => brush.Flat(path, "#ffffff", o);
        switch (kind)
        {
            case "blow": // speed lines from a corner
                for (int i = 0; i < 9; i++)
                {
                    // The nine angles run from 8 to 84 degrees, and the half width w cycles
                    // through .035, .053 and .071 radians. The length of 220 is more than the 195
                    // or so from (-10, -10) to the far corner, so no line ends inside the picture.
                    float a = (8 + i * 9.5f) * MathF.PI / 180, w = .035f + i % 3 * .018f;
                    Streak(
                        Outline.Polygon(
                            -10, -10, MathF.Cos(a - w) * 220 - 10, MathF.Sin(a - w) * 220 - 10,
                            MathF.Cos(a + w) * 220 - 10, MathF.Sin(a + w) * 220 - 10),
                        .20f);
                }
                break;
            case "magic": // a circle of signs
                brush.Line(Outline.Oval(64, 64, 56), "#ffffff", 3, .34f, false); brush.Line(
                    Outline.Oval(64, 64, 48), "#ffffff", 1.4f, .34f, false);
                for (int i = 0; i < 12; i++)
                {
                    Streak(
                        Outline.Oval(
                            64 + MathF.Cos(i * MathF.Tau / 12) * 52, 64 + MathF.Sin(i * MathF.Tau / 12) * 52, 2.6f),
                        .5f);
                }
                break;
            case "heal":
                foreach (var (x, y, r) in new[]
            {
                (20f, 24f, 15f), (108f, 34f, 11f), (104f, 104f, 18f), (22f, 104f, 10f), (64f, 8f, 8f)
            })
                {
                    Streak(Outline.Oval(x, y, r), .22f);
                }
                break;
            case "guard":
                for (int i = 0; i < 4; i++)
                {
                    for (int k = 0; k < 4; k++)
                    {
                        // Odd rows move right by half a column; i = 1, k = 1 gives the centre (63,
                        // 37). Cells of radius 22 are about 38 wide and stand 42 apart, which
                        // leaves a gap between neighbours.
                        float x = i * 42 + k % 2 * 21, y = k * 37;
                        brush.Line(
                            Outline.Polygon(
                                Enumerable.Range(0, 6)
                                    .Select(q =>
                                        new SKPoint(
                                            x + MathF.Cos((q + .5f) * MathF.Tau / 6) * 22,
                                            y + MathF.Sin((q + .5f) * MathF.Tau / 6) * 22))),
                            "#ffffff", 2.4f, .24f, false);
                    }
                }
                break;
            case "speed":
                for (int i = 0; i < 8; i++)
                {
                    Streak(Outline.Rectangle(i * 53 % 90 - 20, 8 + i * 15, 60 + i * 17 % 40, 3 + i % 3 * 2, 3), .26f);
                }
                break;
            case "cheer":
                for (int i = 0; i < 10; i++)
                {
                    float a = i * MathF.Tau / 10;
                    Streak(
                        Outline.Polygon(
                            64, 70, 64 + MathF.Cos(a) * 130, 70 + MathF.Sin(a) * 130, 64 + MathF.Cos(a + .31f) * 130,
                            70 + MathF.Sin(a + .31f) * 130),
                        .18f);
                }
                break;
            case "curse":
                for (int i = 0; i < 5; i++)
                {
                    float y = 12 + i * 27;
                    brush.Line(
                        Outline.Smooth(
                            [new(-8, y), new(24, y - 9), new(56, y + 9), new(88, y - 9), new(136, y + 6)], false),
                        "#20103a", 7, .18f, false);
                }
                break;
            // "support" comes here, as does any kind without a case of its own.
            default:
                for (int i = 0; i < 7; i++)
                {
                    for (int k = 0; k < 7; k++)
                    {
                        Streak(Outline.Oval(i * 21 + k % 2 * 10, k * 21, 3.2f), .24f);
                    }
                }
                break;
        }

        // The band starts and ends 8 units outside the picture, which keeps its blurred ends out
        // of sight.
        brush.Flat(Outline.Parse("M-8 -8L26 -8L136 72L136 118Z"), "#ffffff", .20f, 5);
        brush.Glow(64, 66, 62, 62, "#ffffff", .35f, SKBlendMode.SoftLight);
        brush.Wash(null, 88, 128, "#00200a20", "#40200a20");
    }

    public static SKImage Paint(string drawing, string ground, string kind, int size = 128) =>
        Draw(ground, kind, size, canvas => new Painter(canvas, new Palette(), .92f).Draw(SvgShapes.Read(drawing)));

    /// <summary>
    /// The emblem draws in the same 128 units as the ground, whatever the final size. The layers in
    /// between are disposed here; the returned image is the caller's to dispose.
    /// </summary>
    public static SKImage Draw(string ground, string kind, int size, Action<SKCanvas> emblem)
    {
        const int fine = 384;
        using var raw = Images.Draw(fine, fine, canvas =>
        {
            canvas.Scale(fine / 128f);
            // Moving before shrinking keeps the margin at 8 full units: 128 * .875 is 112, so the
            // emblem fills 8 to 120.
            canvas.Translate(8, 8);
            canvas.Scale(.875f);
            emblem(canvas);
        });
        using var lit = StageLight.Finish(raw, ground is "heal" or "cheer" ? "none" : ground, fine / 520f);
        using var all = Images.Draw(fine, fine, canvas =>
        {
            canvas.Save();
            canvas.Scale(fine / 128f);
            Ground(canvas, ground, kind);
            // The lit emblem is already 384 pixels wide, so the scale has to be gone before it is
            // drawn, or it would come out three times too large.
            canvas.Restore();
            using var lift = new SKPaint
            {
                ImageFilter = SKImageFilter.CreateDropShadow(4, 8, 9, 9, new SKColor(40, 10, 40, 130))
            };
            canvas.DrawImage(lit, 0, 0, SKSamplingOptions.Default, lift);
        });
        return Images.Shrink(all, size, size);
    }

    /// <summary>The plain blow of a hero shows the tool that the hero carries.</summary>
    public static SKImage Tool(Kit kit, Recipe hero, int size = 128)
    {
        var name = hero.Hold.Values.First();
        var shapes = kit.Part("hold/" + name)["held"] is { Count: > 0 } held ? held
            : throw new Place($"content/characters/parts/hold/{name}.svg", 1).Refuse("what is held lies in a group \"held\"");
        var box = shapes.Select(shape => shape.Path.TightBounds).Aggregate(SKRect.Union);
        // Long tools show their business end.
        float tall = box.Height > 760 ? MathF.Max(400, box.Width * 1.25f) : MathF.Min(box.Height, 620);
        // With a box 900 high and 80 wide, tall is 400 and k is .31; cy then lies 200 below the
        // top, so the upper 400 units fill the picture and the rest hangs past them.
        float k = MathF.Min(124 / tall, 112 / box.Width);
        float cy = box.Top + tall / 2;
        return Draw(hero.ElementName, "blow", size, canvas =>
        {
            var brush = new Brush(canvas);
            brush.Flat(Outline.Parse("M14 92C10 40 60 8 112 26C70 24 34 46 36 92C30 100 18 102 14 92Z"), "#ffffff", .75f);
            canvas.Translate(64, 66);
            canvas.RotateDegrees(38);
            canvas.Scale(k);
            canvas.Translate(-box.MidX, -cy);
            new Painter(canvas, new Palette(hero.Colours), 1.5f).Draw(shapes);
        });
    }
}
