using SkiaSharp;

namespace Quillfen.Engine;

/// <summary>
/// Runs a full-screen shader without a GPU: at half resolution, in bands that are rendered in parallel. At full
/// resolution on one thread it would take several frames.
/// </summary>
internal sealed class BandPainter
{
    private const int Width = (int)Screen.Width / 2;
    private const int Height = (int)Screen.Height / 2;
    private const int BandHeight = 36;

    private readonly SKBitmap _picture = new(new SKImageInfo(Width, Height));

    /// <summary>The shader's coordinates are those of the reference screen.</summary>
    public void Draw(SKCanvas canvas, SKShader shader)
    {
        var (pixels, stride) = (_picture.GetPixels(), _picture.RowBytes);
        Parallel.For(0, (Height + BandHeight - 1) / BandHeight, band =>
        {
            var top = band * BandHeight;
            var info = new SKImageInfo(Width, Math.Min(BandHeight, Height - top));
            using var surface = SKSurface.Create(info, pixels + (top * stride), stride);
            using var paint = new SKPaint { Shader = shader };
            surface.Canvas.Translate(0, -top);
            surface.Canvas.Scale(0.5f);
            surface.Canvas.DrawRect(0, top * 2, Screen.Width, info.Height * 2, paint);
        });

        using var image = SKImage.FromPixels(_picture.PeekPixels());
        canvas.DrawImage(image, SKRect.Create(Screen.Width, Screen.Height), new SKSamplingOptions(SKFilterMode.Linear), null);
    }
}
