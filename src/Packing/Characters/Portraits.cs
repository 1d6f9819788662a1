using Quillfen.Packing.Drawing;
using SkiaSharp;

namespace Quillfen.Packing.Characters;

/// <summary>Icons of characters, and single parts.</summary>
internal sealed class Portraits(Kit kit)
{
    /// <summary>The icon of one way to appear. Behind the great ones the light breaks into rays.</summary>
    public SKImage DrawIcon(Appearance appearance, int size) =>
        DrawIcon(appearance.Recipe, size, appearance.Face, appearance.IsDamaged, appearance.Great);

    /// <summary>The bust in a square; the smaller the icon, the heavier its lines.</summary>
    public SKImage DrawIcon(
        FigureRecipe recipe, int size, string look = "neutral", bool damaged = false, bool rays = false)
    {
        float ink = Math.Clamp(200f / size, 1, 2);
        using var bust = recipe.IsHero
            ? DrawHero(recipe, size * 2, ink, look, damaged)
            : DrawCreature(recipe, size * 2, ink, damaged ? "hurt damage" : look);
        return Images.Draw(size, size, canvas =>
        {
            IconBackdrop.Draw(canvas, recipe.ElementName, size, rays);
            // A soft dark edge parts fair hair from a bright ground.
            using var lift = new SKPaint
            {
                ImageFilter = SKImageFilter.CreateDropShadow(
                    size * 0.008f, size * 0.012f, size * 0.03f, size * 0.03f, new SKColor(90, 40, 40, 120)),
            };
            canvas.DrawImage(bust, new SKRect(0, 0, bust.Width / 2f, bust.Height / 2f), Images.Smooth, lift);
        });
    }

    /// <summary>One part by itself, in the colours that the palette has without a recipe.</summary>
    public SKImage DrawPart(Part part, int width, int height)
    {
        var shapes = new[] { "under", "held", "over" }.SelectMany(layer => part[layer]).ToList();
        void Draw(SKCanvas canvas) => new Painter(canvas, new Palette()).Draw(shapes);
        var box = Images.Extent(Draw);
        float unit = MathF.Min(width * 0.9f / box.Width, height * 0.94f / box.Height);
        var place = Images.Place(new(width / 2f, height / 2f), unit, new(box.MidX, box.MidY));
        return DrawLit(width, height, "none", unit, place, Draw);
    }

    private SKImage DrawHero(FigureRecipe recipe, int size, float ink, string look, bool damaged)
    {
        var bare = recipe with { Pose = "portrait", Lean = null, Hold = [] };
        var figure = new Figure(kit, bare, look, damaged) { InkScale = ink };
        float unit = size / 520f / figure.HeadSize;
        var place = Images.Place(new(size * 0.48f, size * 0.80f), unit, figure.HeadAt);
        // Larger than the icon, so that the light from behind does not end at its edge.
        int room = size * 5 / 4;
        return DrawLit(room, room, recipe.ElementName, unit, place, figure.Draw);
    }

    // Its drawing may say what the icon shows; otherwise that is everything, with a rim.
    private SKImage DrawCreature(FigureRecipe recipe, int size, float ink, string look)
    {
        var creature = new Creature(kit, recipe);
        var (box, fill) = creature.Portrait is { } portrait
            ? (new SKRect(portrait.X - portrait.Z, portrait.Y - portrait.Z, portrait.X + portrait.Z, portrait.Y + portrait.Z), 1f)
            : (Images.Extent(canvas => creature.Draw(canvas), 128), 0.86f);
        float unit = size * fill / MathF.Max(box.Width, box.Height);
        var place = Images.Place(new(size / 2f, size / 2f), unit, new(box.MidX, box.MidY));
        return DrawLit(size, size, recipe.ElementName, unit, place, canvas => creature.Draw(canvas, look, null, ink));
    }

    private static SKImage DrawLit(int width, int height, string element, float unit, SKMatrix place, Action<SKCanvas> draw)
    {
        using var raw = Images.Draw(width, height, canvas =>
        {
            canvas.Concat(place);
            draw(canvas);
        });
        return StageLight.Finish(raw, element, unit);
    }
}
