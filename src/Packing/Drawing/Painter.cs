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
        foreach (var s in shapes)
        {
            if (s.Role is Role.Form or Role.Flat)
            {
                Finish(form);
                form = null;
            }

            switch (s.Role)
            {
                case Role.Form:
                    Cast(s);
                    Fill(s);
                    form = s;
                    break;
                case Role.Flat:
                    Fill(s);
                    break;
                case Role.Line:
                    Line(s);
                    break;
                case Role.On:
                    PaintOn(form, s);
                    break;
            }
        }

        Finish(form);
    }

    private void PaintOn(Shape? form, Shape s)
    {
        canvas.Save();
        if (form != null)
        {
            canvas.ClipPath(form.Path, SKClipOperation.Intersect, true);
        }

        if (s.Width > 0)
        {
            Trim(s);
        }
        else
        {
            Fill(s);
        }

        canvas.Restore();
    }

    private void Fill(Shape s)
    {
        using var p = new SKPaint { IsAntialias = true, Color = palette[s.Colour].WithAlpha((byte)(255 * s.Opacity)) };
        if (s.Blur > 0)
        {
            p.MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, s.Blur);
        }

        canvas.DrawPath(s.Path, p);
    }

    // A band sewn or painted on: even width, with a thin line on each side.
    private void Trim(Shape s)
    {
        var c = palette[s.Colour];
        using var p = new SKPaint
        {
            IsAntialias = true,
            IsStroke = true,
            StrokeJoin = SKStrokeJoin.Round,
            StrokeWidth = s.Width + 4.5f * inkScale,
            Color = Palette.Line(c)
        };
        if (s.Width >= 4)
        {
            canvas.DrawPath(s.Path, p);
        }

        (p.StrokeWidth, p.Color) = (s.Width, c.WithAlpha((byte)(255 * s.Opacity)));
        canvas.DrawPath(s.Path, p);
    }

    private void Line(Shape s)
    {
        using var ink = Nib.Ink(s.Path, (s.Width < 0 ? 4 : s.Width) * inkScale, s.Gaps, s.Full);
        using var p = new SKPaint { IsAntialias = true, Color = palette[s.Colour].WithAlpha((byte)(255 * s.Opacity)) };
        canvas.DrawPath(ink, p);
    }

    private void Cast(Shape s)
    {
        float cast = s.Cast >= 0 ? s.Cast : Math.Clamp(Size(s) * 0.06f, 2, 12);
        if (cast == 0)
        {
            return;
        }

        using var p = new SKPaint { IsAntialias = true, Color = CastTint, BlendMode = SKBlendMode.Modulate };
        Shifted(s.Path, cast * 0.45f, cast * 1.05f, p);
    }

    private void Finish(Shape? s)
    {
        if (s == null)
        {
            return;
        }

        float depth = s.Depth >= 0 ? s.Depth : Math.Clamp(Size(s) * 0.075f, 2, 15);
        if (depth > 0)
        {
            Shade(s, depth);
        }

        if (s.Width == 0)
        {
            return;
        }

        using var ink = Nib.Ink(s.Path, (s.Width < 0 ? 4.2f : s.Width) * inkScale, s.Gaps);
        using var p = new SKPaint { IsAntialias = true, Color = Palette.Line(palette[s.Colour]) };
        canvas.DrawPath(ink, p);
    }

    private void Shade(Shape s, float depth)
    {
        var c = palette[s.Colour];
        var tint = Palette.ShadeTint(c);
        var box = s.Path.TightBounds;
        var mid = new SKPoint(box.MidX, box.MidY);
        float reach = MathF.Max(box.Width, box.Height) / 2;
        SKPoint from = new(
            mid.X + Pen.Light.X * reach, mid.Y + Pen.Light.Y * reach), to = new(
                mid.X - Pen.Light.X * reach, mid.Y - Pen.Light.Y * reach);

        canvas.Save();
        canvas.ClipPath(s.Path, SKClipOperation.Intersect, true);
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
        Shifted(s.Path, Pen.Light.X * depth, Pen.Light.Y * depth, core);
        canvas.Restore();
        canvas.Restore();
    }

    private static float Size(Shape s) => Math.Min(s.Path.TightBounds.Width, s.Path.TightBounds.Height);

    private void Shifted(SKPath path, float dx, float dy, SKPaint p)
    {
        canvas.Save();
        canvas.Translate(dx, dy);
        canvas.DrawPath(path, p);
        canvas.Restore();
    }
}
