using SkiaSharp;

namespace Quillfen.Packing.Drawing;

/// <summary>
/// Draws shapes with one light and one line: a shadow on whatever lies beneath, the colour and what is painted on it,
/// shade on the side turned from the light, and ink on top.
/// </summary>
public sealed class Painter(SKCanvas canvas, Palette palette, float inkScale = 1)
{
    private static readonly SKColor CastTint = new(233, 176, 176);

    private static readonly SKColorFilter Threshold = SKColorFilter.CreateColorMatrix([
        1, 0, 0, 0, 0, 0, 1, 0, 0, 0, 0, 0, 1, 0, 0, 0, 0, 0, 9, -3.6f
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
                    Cast(shape);
                    Fill(shape);
                    form = shape;
                    break;
                case Role.Flat:
                    Fill(shape);
                    break;
                case Role.Line:
                    Line(shape);
                    break;
                case Role.On:
                    PaintOn(form, shape);
                    break;
            }
        }

        Finish(form);
    }

    private void PaintOn(Shape? form, Shape shape)
    {
        canvas.Save();
        if (form != null)
        {
            canvas.ClipPath(form.Path, SKClipOperation.Intersect, true);
        }

        if (shape.Width > 0)
        {
            Trim(shape);
        }
        else
        {
            Fill(shape);
        }

        canvas.Restore();
    }

    private void Fill(Shape shape)
    {
        using var paint = new SKPaint { IsAntialias = true, Color = palette[shape.Colour].WithAlpha((byte)(255 * shape.Opacity)) };
        if (shape.Blur > 0)
        {
            paint.MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, shape.Blur);
        }

        canvas.DrawPath(shape.Path, paint);
    }

    // A band sewn or painted on: even width, with a thin line on each side.
    private void Trim(Shape shape)
    {
        var c = palette[shape.Colour];
        using var paint = new SKPaint
        {
            IsAntialias = true,
            IsStroke = true,
            StrokeJoin = SKStrokeJoin.Round,
            StrokeWidth = shape.Width + 4.5f * inkScale,
            Color = Palette.Line(c)
        };
        if (shape.Width >= 4)
        {
            canvas.DrawPath(shape.Path, paint);
        }

        (paint.StrokeWidth, paint.Color) = (shape.Width, c.WithAlpha((byte)(255 * shape.Opacity)));
        canvas.DrawPath(shape.Path, paint);
    }

    private void Line(Shape shape)
    {
        using var ink = Nib.Ink(shape.Path, (shape.Width < 0 ? 4 : shape.Width) * inkScale, shape.Gaps, shape.Full);
        using var paint = new SKPaint { IsAntialias = true, Color = palette[shape.Colour].WithAlpha((byte)(255 * shape.Opacity)) };
        canvas.DrawPath(ink, paint);
    }

    private void Cast(Shape shape)
    {
        float cast = shape.Cast >= 0 ? shape.Cast : Math.Clamp(Size(shape) * 0.06f, 2, 12);
        if (cast == 0)
        {
            return;
        }

        using var paint = new SKPaint { IsAntialias = true, Color = CastTint, BlendMode = SKBlendMode.Modulate };
        Shifted(shape.Path, cast * 0.45f, cast * 1.05f, paint);
    }

    private void Finish(Shape? shape)
    {
        if (shape == null)
        {
            return;
        }

        float depth = shape.Depth >= 0 ? shape.Depth : Math.Clamp(Size(shape) * 0.075f, 2, 15);
        if (depth > 0)
        {
            Shade(shape, depth);
        }

        if (shape.Width == 0)
        {
            return;
        }

        using var ink = Nib.Ink(shape.Path, (shape.Width < 0 ? 4.2f : shape.Width) * inkScale, shape.Gaps);
        using var paint = new SKPaint { IsAntialias = true, Color = Palette.Line(palette[shape.Colour]) };
        canvas.DrawPath(ink, paint);
    }

    private void Shade(Shape shape, float depth)
    {
        var c = palette[shape.Colour];
        var tint = Palette.ShadeTint(c);
        var box = shape.Path.TightBounds;
        var mid = new SKPoint(box.MidX, box.MidY);
        float reach = MathF.Max(box.Width, box.Height) / 2;
        SKPoint from = new(
            mid.X + Outline.Light.X * reach, mid.Y + Outline.Light.Y * reach), to = new(
                mid.X - Outline.Light.X * reach, mid.Y - Outline.Light.Y * reach);

        canvas.Save();
        canvas.ClipPath(shape.Path, SKClipOperation.Intersect, true);
        // A breath of light from above, of shade towards the floor.
        using var glow = new SKPaint
        {
            Shader = SKShader.CreateLinearGradient(
                from, to, [Palette.Light(c).WithAlpha(120), Palette.Light(c).WithAlpha(0)], [0, 0.45f],
                SKShaderTileMode.Clamp)
        };
        canvas.DrawPaint(glow);
        using var dusk = new SKPaint
        {
            BlendMode = SKBlendMode.Modulate,
            Shader = SKShader.CreateLinearGradient(
                from, to, [SKColors.White, Palette.Mix(SKColors.White, tint, 0.6f)], [0.5f, 1], SKShaderTileMode.Clamp)
        };
        canvas.DrawPaint(dusk);
        // The turned-away side: all that lies outside a rounded core, moved towards the light.
        using var multiply = new SKPaint { BlendMode = SKBlendMode.Modulate };
        canvas.SaveLayer(multiply);
        canvas.DrawColor(tint);
        using var core = new SKPaint
        {
            IsAntialias = true,
            Color = SKColors.White,
            ImageFilter = SKImageFilter.CreateColorFilter(
                Threshold, SKImageFilter.CreateBlur(depth * 0.9f, depth * 0.9f)),
        };
        Shifted(shape.Path, Outline.Light.X * depth, Outline.Light.Y * depth, core);
        canvas.Restore();
        canvas.Restore();
    }

    private static float Size(Shape shape) => Math.Min(shape.Path.TightBounds.Width, shape.Path.TightBounds.Height);

    private void Shifted(SKPath path, float dx, float dy, SKPaint paint)
    {
        canvas.Save();
        canvas.Translate(dx, dy);
        canvas.DrawPath(path, paint);
        canvas.Restore();
    }
}
