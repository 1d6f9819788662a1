using System.Runtime.CompilerServices;
using SkiaSharp;

namespace Quillfen.Packing.Drawing;

/// <summary>Making, measuring and storing pictures.</summary>
internal static class Images
{
    public static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear, SKMipmapMode.Linear);

    /// <summary>
    /// Without it Skia leaves the processor's wide instructions unused. It comes before everything else, since drawings of before and
    /// after differ a little.
    /// </summary>
    [ModuleInitializer]
    public static void StartSkia() => SKGraphics.Init();

    public static SKImage Draw(int width, int height, Action<SKCanvas> draw)
    {
        using var surface = SKSurface.Create(new SKImageInfo(width, height));
        draw(surface.Canvas);
        return surface.Snapshot();
    }

    /// <summary>Brings a point of a drawing to a place of the picture.</summary>
    public static SKMatrix Place(SKPoint to, float scale, SKPoint from) =>
        SKMatrix.CreateTranslation(-from.X, -from.Y).PostConcat(SKMatrix.CreateScale(scale, scale))
            .PostConcat(SKMatrix.CreateTranslation(to.X, to.Y));

    /// <summary>Halves a picture until it is near its size, so that edges stay clean.</summary>
    public static SKImage Shrink(SKImage image, int width, int height)
    {
        while (image.Width >= width * 2)
        {
            image = Resize(image, image.Width / 2, image.Height / 2, new(SKFilterMode.Linear));
        }

        return Resize(image, width, height, new(SKCubicResampler.Mitchell));
    }

    private static SKImage Resize(SKImage image, int width, int height, SKSamplingOptions sampling) =>
        Draw(width, height, canvas => canvas.DrawImage(image, SKRect.Create(width, height), sampling));

    /// <summary>The smallest rectangle that holds everything drawn.</summary>
    /// <param name="above">Up to this opacity, of 255, a pixel counts as empty.</param>
    public static SKRectI Bounds(SKImage image, byte above = 3)
    {
        using var map = Pixels(image);
        var pixels = map.GetPixelSpan();
        int left = map.Width, top = map.Height, right = 0, bottom = 0;
        for (int y = 0; y < map.Height; y++)
        {
            var (first, end) = DrawnIn(pixels.Slice(y * map.RowBytes, map.Width * 4), above);
            if (first < end)
            {
                (left, top, right, bottom) = (Math.Min(left, first), Math.Min(top, y), Math.Max(right, end), y + 1);
            }
        }

        return left < right ? new(left, top, right, bottom) : new(0, 0, 1, 1);
    }

    // The first pixel of a row that is drawn, and the one after the last. The fourth byte of each is its opacity.
    private static (int First, int End) DrawnIn(ReadOnlySpan<byte> row, byte above)
    {
        int first = 0, end = row.Length / 4;
        while (first < end && row[first * 4 + 3] <= above)
        {
            first++;
        }

        while (first < end && row[end * 4 - 1] <= above)
        {
            end--;
        }

        return (first, end);
    }

    /// <summary>What a drawing covers, in its own units; measured on a small picture of everything up to 2000 around its origin.</summary>
    public static SKRect Extent(Action<SKCanvas> draw, byte above = 3)
    {
        const float scale = 0.15f, reach = 2000;
        const int size = (int)(2 * reach * scale);
        using var small = Draw(size, size, canvas =>
        {
            canvas.Scale(scale);
            canvas.Translate(reach, reach);
            draw(canvas);
        });
        var box = Bounds(small, above);
        return new(
            box.Left / scale - reach, box.Top / scale - reach, box.Right / scale - reach, box.Bottom / scale - reach);
    }

    public static void Save(SKImage image, string file)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(file))!);
        File.WriteAllBytes(file, Encode(image, Path.GetExtension(file)));
    }

    /// <summary>Quickly and without loss, for pictures that are packed with others later.</summary>
    public static byte[] Store(SKImage image) => Encode(image, new SKPngEncoderOptions(SKPngEncoderFilterFlags.Sub, 1));

    /// <summary>Small pictures keep every pixel (".png"); large ones are pressed (".webp").</summary>
    public static byte[] Encode(SKImage image, string extension)
    {
        if (extension != ".webp")
        {
            return Encode(image, new SKPngEncoderOptions(SKPngEncoderFilterFlags.AllFilters, 9));
        }

        using var pixels = Pixels(image);
        using var data = pixels.Encode(new SKWebpEncoderOptions(SKWebpEncoderCompression.Lossy, 88));
        return data!.ToArray();
    }

    private static byte[] Encode(SKImage image, SKPngEncoderOptions options)
    {
        using var pixels = Pixels(image);
        using var data = pixels.Encode(options);
        return data!.ToArray();
    }

    private static SKPixmap Pixels(SKImage image) =>
        image.PeekPixels() ?? throw new InvalidOperationException("The picture has no pixels.");
}
