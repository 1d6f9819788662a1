using SkiaSharp;

namespace Quillfen.Packing.Drawing;

/// <summary>
/// Draws shapes with one light and one line: a shadow on whatever lies beneath, the colour and what is painted on it,
/// shade on the side turned from the light, and ink on top.
/// </summary>
/// <param name="inkScale">How heavy all lines are, 1 for a standing figure.</param>
internal sealed class Painter(SKCanvas canvas, Palette palette, float inkScale = 1)
{
    /// <summary>The direction in which the one light lies, for everything that is drawn.</summary>
    public static readonly SKPoint Light = new(-0.60f, -0.80f);

    private const float OutlineWidth = 4.2f, LineWidth = 4;

    private static readonly SKColor ShadowTint = new(233, 176, 176);

    /// <summary>Makes a blurred edge hard again, so that its corners come out round.</summary>
    private static readonly SKColorFilter Harden = SKColorFilter.CreateColorMatrix([
        1, 0, 0, 0, 0,
        0, 1, 0, 0, 0,
        0, 0, 1, 0, 0,
        0, 0, 0, 9, -3.6f
    ]);

    public void Draw(IEnumerable<Shape> shapes)
    {
        Shape? form = null;
        foreach (var shape in shapes)
        {
            if (shape.Role is Role.Form or Role.Flat)
            {
                Finish(form);
                form = null;
            }

            switch (shape.Role)
            {
                case Role.Form:
                    DrawShadow(shape);
                    Fill(shape);
                    form = shape;
                    break;
                case Role.Flat:
                    Fill(shape);
                    break;
                case Role.Line:
                    DrawLine(shape);
                    break;
                case Role.On:
                    PaintOn(form, shape);
                    break;
            }
        }

        Finish(form);
    }

    /// <summary>What is drawn inside shows only within a path.</summary>
    public void Inside(SKPath clip, Action draw)
    {
        canvas.Save();
        canvas.ClipPath(clip, SKClipOperation.Intersect, true);
        draw();
        canvas.Restore();
    }

    /// <summary>What is drawn inside is moved, turned or enlarged as a whole, its lines and shade too.</summary>
    public void At(SKMatrix matrix, Action draw)
    {
        canvas.Save();
        canvas.Concat(matrix);
        draw();
        canvas.Restore();
    }

    // Falls on whatever has been drawn before.
    private void DrawShadow(Shape shape)
    {
        float reach = shape.Cast >= 0 ? shape.Cast : Math.Clamp(SizeOf(shape) * 0.06f, 2, 12);
        if (reach == 0)
        {
            return;
        }

        using var paint = new SKPaint { IsAntialias = true, Color = ShadowTint, BlendMode = SKBlendMode.Modulate };
        DrawShifted(shape.Path, reach * 0.45f, reach * 1.05f, paint);
    }

    private void Fill(Shape shape)
    {
        using var paint = new SKPaint { IsAntialias = true, Color = ColourOf(shape) };
        if (shape.Blur > 0)
        {
            paint.MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, shape.Blur);
        }

        canvas.DrawPath(shape.Path, paint);
    }

    private void DrawLine(Shape shape)
    {
        using var ink = Stroke.Ink(shape.Path, (shape.Width < 0 ? LineWidth : shape.Width) * inkScale, shape.Gaps, shape.Full);
        using var paint = new SKPaint { IsAntialias = true, Color = ColourOf(shape) };
        canvas.DrawPath(ink, paint);
    }

    private void PaintOn(Shape? form, Shape shape)
    {
        Action<Shape> paint = shape.Width > 0 ? DrawBand : Fill;
        if (form == null)
        {
            paint(shape);
        }
        else
        {
            Inside(form.Path, () => paint(shape));
        }
    }

    // Sewn or painted on: even width, with a thin line on each side unless it is a mere thread.
    private void DrawBand(Shape shape)
    {
        using var paint = new SKPaint
        {
            IsAntialias = true,
            IsStroke = true,
            StrokeJoin = SKStrokeJoin.Round,
            StrokeWidth = shape.Width + 4.5f * inkScale,
            Color = Palette.Line(palette[shape.Colour])
        };
        if (shape.Width >= 4)
        {
            canvas.DrawPath(shape.Path, paint);
        }

        (paint.StrokeWidth, paint.Color) = (shape.Width, ColourOf(shape));
        canvas.DrawPath(shape.Path, paint);
    }

    // Shade and outline lie over all that has been painted on the form.
    private void Finish(Shape? form)
    {
        if (form == null)
        {
            return;
        }

        float depth = form.Depth >= 0 ? form.Depth : Math.Clamp(SizeOf(form) * 0.075f, 2, 15);
        if (depth > 0)
        {
            Shade(form, depth);
        }

        if (form.Width != 0)
        {
            DrawOutline(form);
        }
    }

    private void DrawOutline(Shape form)
    {
        using var ink = Stroke.Ink(form.Path, (form.Width < 0 ? OutlineWidth : form.Width) * inkScale, form.Gaps);
        using var paint = new SKPaint { IsAntialias = true, Color = Palette.Line(palette[form.Colour]) };
        canvas.DrawPath(ink, paint);
    }

    private void Shade(Shape form, float depth)
    {
        var colour = palette[form.Colour];
        var tint = Palette.ShadeTint(colour);
        canvas.Save();
        canvas.ClipPath(form.Path, SKClipOperation.Intersect, true);
        DrawSoftLight(form.Path.TightBounds, Palette.Light(colour), tint);
        DrawTurnedAwaySide(form.Path, tint, depth);
        canvas.Restore();
    }

    // A breath of light from above, of shade towards the floor.
    private void DrawSoftLight(SKRect box, SKColor light, SKColor tint)
    {
        float reach = MathF.Max(box.Width, box.Height) / 2;
        SKPoint from = new(box.MidX + Light.X * reach, box.MidY + Light.Y * reach);
        SKPoint to = new(box.MidX - Light.X * reach, box.MidY - Light.Y * reach);
        using var bright = new SKPaint
        {
            Shader = SKShader.CreateLinearGradient(
                from, to, [light.WithAlpha(120), light.WithAlpha(0)], [0, 0.45f], SKShaderTileMode.Clamp)
        };
        canvas.DrawPaint(bright);
        using var dusk = new SKPaint
        {
            BlendMode = SKBlendMode.Modulate,
            Shader = SKShader.CreateLinearGradient(
                from, to, [SKColors.White, Palette.Mix(SKColors.White, tint, 0.6f)], [0.5f, 1], SKShaderTileMode.Clamp)
        };
        canvas.DrawPaint(dusk);
    }

    // All that lies outside a rounded core, moved towards the light.
    private void DrawTurnedAwaySide(SKPath path, SKColor tint, float depth)
    {
        using var multiply = new SKPaint { BlendMode = SKBlendMode.Modulate };
        canvas.SaveLayer(multiply);
        canvas.DrawColor(tint);
        using var core = new SKPaint
        {
            IsAntialias = true,
            Color = SKColors.White,
            ImageFilter = SKImageFilter.CreateColorFilter(Harden, SKImageFilter.CreateBlur(depth * 0.9f, depth * 0.9f)),
        };
        DrawShifted(path, Light.X * depth, Light.Y * depth, core);
        canvas.Restore();
    }

    private void DrawShifted(SKPath path, float dx, float dy, SKPaint paint)
    {
        canvas.Save();
        canvas.Translate(dx, dy);
        canvas.DrawPath(path, paint);
        canvas.Restore();
    }

    private SKColor ColourOf(Shape shape) => palette[shape.Colour].WithAlpha((byte)(255 * shape.Opacity));

    private static float SizeOf(Shape shape) => Math.Min(shape.Path.TightBounds.Width, shape.Path.TightBounds.Height);
}
