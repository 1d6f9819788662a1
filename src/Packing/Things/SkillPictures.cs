/*
 * Turns a skill's SVG drawing, or the tool that a hero holds, into a square picture. Draw and
 * DrawTool differ in the emblem callback that they pass to DrawOnGround, which lights the emblem,
 * has DrawGround paint the backdrop, joins the two and shrinks them. The ground is looked up in
 * Colours and the kind in SkillPatterns.ByKind, and an unknown name throws while the picture is
 * drawn.
 */
using Quillfen.Packing.Characters;
using Quillfen.Packing.Drawing;
using SkiaSharp;

namespace Quillfen.Packing.Things;

/// <summary>Pictures of skills: a drawing on a ground, whose colour tells the element and whose pattern the kind of skill.</summary>
internal static class SkillPictures
{
    /// <summary>Pictures are drawn at this size and then shrunk.</summary>
    private const int Fine = 384;

    /// <summary>Side of the ground in the units of the drawings.</summary>
    private const float Side = 128;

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

    public static IReadOnlyCollection<string> Grounds => Colours.Keys;

    /// <summary>
    /// Taken once from the patterns, so a kind added there appears here too.
    /// </summary>
    public static IReadOnlyCollection<string> Kinds { get; } = [.. SkillPatterns.ByKind.Keys];

    public static SKImage Draw(string drawing, string ground, string kind, int size = 128) =>
        DrawOnGround(ground, kind, size, canvas => new Painter(canvas, new Palette(), .92f).Draw(SvgShapes.Read(drawing)));

    /// <summary>The plain blow of a hero shows the tool that the hero carries.</summary>
    public static SKImage DrawTool(Kit kit, FigureRecipe hero, int size = 128)
    {
        var name = hero.Hold.Values.First();
        // A part with no "held" group or an empty one is refused here, which also guarantees
        // Aggregate below at least one shape; without a seed it throws on none.
        var shapes = kit.Part("hold/" + name)["held"] is { Count: > 0 } held ? held
            : throw new SourcePlace($"content/characters/parts/hold/{name}.svg", 1).Refuse("what is held lies in a group \"held\"");
        var box = shapes.Select(shape => shape.Path.TightBounds).Aggregate(SKRect.Union);
        // Long tools show their business end.
        float shownHeight = box.Height > 760 ? MathF.Max(400, box.Width * 1.25f) : MathF.Min(box.Height, 620);
        return DrawOnGround(hero.ElementName, "blow", size, canvas =>
        {
            var swing = Outline.Parse("M14 92C10 40 60 8 112 26C70 24 34 46 36 92C30 100 18 102 14 92Z");
            new Brush(canvas).Flat(swing, "#ffffff", .75f);
            // These steps apply to the shapes from last to first: the centre of the shown part
            // moves to the origin, is scaled and turned there, and only then goes to (64, 66).
            canvas.Translate(64, 66);
            canvas.RotateDegrees(38);
            canvas.Scale(MathF.Min(124 / shownHeight, 112 / box.Width));
            canvas.Translate(-box.MidX, -(box.Top + shownHeight / 2));
            new Painter(canvas, new Palette(hero.Colours), 1.5f).Draw(shapes);
        });
    }

    private static SKImage DrawOnGround(string ground, string kind, int size, Action<SKCanvas> emblem)
    {
        using var raw = Images.Draw(Fine, Fine, canvas =>
        {
            canvas.Scale(Fine / Side);
            canvas.Translate(8, 8);
            canvas.Scale(.875f);
            emblem(canvas);
        });
        using var lit = StageLight.Finish(raw, ground is "heal" or "cheer" ? "none" : ground, Fine / 520f);
        using var whole = Images.Draw(Fine, Fine, canvas =>
        {
            canvas.Save();
            canvas.Scale(Fine / Side);
            DrawGround(new Brush(canvas), ground, kind);
            canvas.Restore();
            // The shadow is given in pixels of the fine picture: an offset of 8 at 384 is under 3
            // at 128.
            using var shadow = new SKPaint
            {
                ImageFilter = SKImageFilter.CreateDropShadow(4, 8, 9, 9, new SKColor(40, 10, 40, 130)),
            };
            canvas.DrawImage(lit, 0, 0, SKSamplingOptions.Default, shadow);
        });
        return Images.Shrink(whole, size, size);
    }

    private static void DrawGround(Brush brush, string ground, string kind)
    {
        var (top, bottom) = Colours[ground];
        brush.Wash(null, 0, Side, top, bottom);
        SkillPatterns.ByKind[kind](brush);
        var gleam = Outline.Parse("M-8 -8L26 -8L136 72L136 118Z");
        brush.Flat(gleam, "#ffffff", .20f, blur: 5);
        brush.Glow(64, 66, 62, 62, "#ffffff", .35f, SKBlendMode.SoftLight);
        // Both colours are the same but for their leading alpha, so the foot darkens from nothing
        // at 88 to about a quarter at 128.
        brush.Wash(null, 88, Side, "#00200a20", "#40200a20");
    }
}
