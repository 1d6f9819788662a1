using Quillfen.Packing.Drawing;
using SkiaSharp;

namespace Quillfen.Packing.Characters;

/// <summary>The finished pictures of a character: standing figure and icon.</summary>
public sealed class Portraits(Kit kit)
{
    private static readonly Dictionary<string, (string Top, string Bottom)> Backdrops = new()
    {
        ["fire"] = ("#ffcf8f", "#e8694a"),
        ["water"] = ("#bfeaf2", "#4f9fc4"),
        ["earth"] = ("#dcebaa", "#7fa85a"),
        ["light"] = ("#fff2c0", "#eebb55"),
        ["shadow"] = ("#cdb8e8", "#7a5ea6"),
        ["none"] = ("#f3e2cf", "#c9a384"),
    };

    /// <summary>The icon of one way to appear. Behind the great ones the light breaks into rays.</summary>
    public SKImage Icon(Look look, int size) => Icon(look.Recipe, size, look.Face, look.IsDamaged, look.Great);

    /// <summary>The bust in a square; the smaller the icon, the heavier its lines.</summary>
    public SKImage Icon(
        Recipe recipe, int size, string look = "neutral", bool damaged = false, bool rays = false)
    {
        using var bust = Bust(recipe, size * 2, Math.Clamp(200f / size, 1, 2), look, damaged);
        return Images.Draw(size, size, canvas =>
        {
            Backdrop(canvas, recipe.ElementName, size);
            if (rays)
            {
                Rays(canvas, size);
            }

            // A soft dark edge parts fair hair from a bright ground.
            using var lift = new SKPaint
            {
                ImageFilter = SKImageFilter.CreateDropShadow(
                    size * 0.008f, size * 0.012f, size * 0.03f, size * 0.03f, new SKColor(90, 40, 40, 120)),
            };
            canvas.DrawImage(bust, new SKRect(0, 0, bust.Width / 2f, bust.Height / 2f), Images.Smooth, lift);
        });
    }

    private SKImage Bust(Recipe recipe, int size, float ink, string look, bool damaged)
    {
        if (!recipe.IsHero)
        {
            var creature = new Creature(kit, recipe);
            var box = creature.Portrait is { } p
                ? new(p.X - p.Z, p.Y - p.Z, p.X + p.Z, p.Y + p.Z)
                : Images.Extent(canvas => creature.Draw(canvas), 128);
            float fill = creature.Portrait == null ? 0.86f : 1, z = size * fill / MathF.Max(box.Width, box.Height);
            return Lit(size, recipe.ElementName, z, At(size / 2f, size / 2f, z, box.MidX, box.MidY), canvas =>
                creature.Draw(canvas, damaged ? "hurt damage" : look, null, ink));
        }

        var bare = recipe with { Pose = "portrait", Lean = null, Hold = [] };
        var figure = new Figure(kit, bare, look, damaged) { InkScale = ink };
        float unit = size / 520f / figure.HeadSize;
        var place = At(size * 0.48f, size * 0.80f, unit, figure.HeadAt.X, figure.HeadAt.Y);
        // Larger than the icon, so that the light from behind does not end at its edge.
        return Lit(size * 5 / 4, recipe.ElementName, unit, place, figure.Draw);
    }

    private static void Backdrop(SKCanvas canvas, string element, int size)
    {
        var (top, bottom) = Backdrops[element];
        using var sky = new SKPaint
        {
            Shader = SKShader.CreateLinearGradient(
                new(0, 0), new(0, size), [SKColor.Parse(top), SKColor.Parse(bottom)], SKShaderTileMode.Clamp),
        };
        canvas.DrawPaint(sky);
        // The beam of a stage lamp.
        using var beam = new SKPaint
        {
            IsAntialias = true,
            Color = SKColors.White.WithAlpha(70),
            MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, size * 0.03f),
        };
        using var path = SKPath.ParseSvgPathData("M-0.1,-0.1 L0.18,-0.1 L1.1,0.62 L0.72,1.1 Z");
        path.Transform(SKMatrix.CreateScale(size, size));
        canvas.DrawPath(path, beam);
    }

    private static void Rays(SKCanvas canvas, int size)
    {
        using var white = new SKPaint { IsAntialias = true, Color = SKColors.White.WithAlpha(105) };
        SKPoint middle = new(size * 0.5f, size * 0.58f);
        SKPoint At(float turn) => new(middle.X + MathF.Cos(turn) * size, middle.Y + MathF.Sin(turn) * size);
        for (int i = 0; i < 14; i++)
        {
            float turn = i * MathF.Tau / 14;
            using var ray = Outline.Polygon([middle, At(turn), At(turn + 0.2f)]);
            canvas.DrawPath(ray, white);
        }
    }

    /// <summary>One part by itself, in the colours of nobody.</summary>
    public SKImage Alone(Part part, int width, int height)
    {
        var shapes = new[] { "under", "held", "over" }.SelectMany(l => part[l]).ToList();
        void Draw(SKCanvas canvas) => new Painter(canvas, new Palette()).Draw(shapes);
        var box = Images.Extent(Draw);
        float unit = MathF.Min(width * 0.9f / box.Width, height * 0.94f / box.Height);
        using var raw = Images.Draw(width, height, canvas =>
        {
            canvas.Concat(At(width / 2f, height / 2f, unit, box.MidX, box.MidY));
            Draw(canvas);
        });
        return StageLight.Finish(raw, "none", unit);
    }

    private static SKImage Lit(int size, string element, float unit, SKMatrix place, Action<SKCanvas> draw)
    {
        using var raw = Images.Draw(size, size, canvas =>
        {
            canvas.Concat(place);
            draw(canvas);
        });
        return StageLight.Finish(raw, element, unit);
    }

    private static SKMatrix At(float x, float y, float scale, float fromX, float fromY) =>
        Images.Place(new(x, y), scale, new(fromX, fromY));
}
