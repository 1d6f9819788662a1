using System.Runtime.InteropServices;
using SkiaSharp;

namespace Quillfen.Packing.Drawing;

/// <summary>Making, measuring and storing pictures.</summary>
public static class Images
{
    public static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear, SKMipmapMode.Linear);

    public static SKImage Draw(int width, int height, Action<SKCanvas> draw)
    {
        using var surface = SKSurface.Create(new SKImageInfo(width, height));
        draw(surface.Canvas);
        return surface.Snapshot();
    }

    /// <summary>Halves a picture until it is near its size, so that edges stay clean.</summary>
    public static SKImage Shrink(SKImage image, int width, int height)
    {
        while (image.Width >= width * 2)
        {
            var big = image;
            int w = big.Width / 2, h = big.Height / 2;
            image = Draw(w, h, c => c.DrawImage(big, SKRect.Create(w, h), new SKSamplingOptions(SKFilterMode.Linear)));
        }
        return Draw(width, height, c =>
            c.DrawImage(image, SKRect.Create(width, height), new SKSamplingOptions(SKCubicResampler.Mitchell)));
    }

    /// <summary>The smallest rectangle that holds everything drawn.</summary>
    public static SKRectI Bounds(SKImage image, byte above = 3)
    {
        using var map = SKBitmap.FromImage(image);
        var pixels = map.GetPixelSpan();
        int l = map.Width, t = map.Height, r = 0, b = 0;
        for (int y = 0; y < map.Height; y++)
            for (int x = 0; x < map.Width; x++)
                if (pixels[y * map.RowBytes + x * 4 + 3] > above)
                    (l, t, r, b) = (Math.Min(l, x), Math.Min(t, y), Math.Max(r, x + 1), Math.Max(b, y + 1));
        return l < r ? new(l, t, r, b) : new(0, 0, 1, 1);
    }

    /// <summary>What a drawing covers, in its own units.</summary>
    public static SKRect Extent(Action<SKCanvas> draw, byte above = 3)
    {
        const float probe = 0.15f, half = 2000;
        const int size = (int)(2 * half * probe);
        using var small = Draw(size, size, c =>
        {
            c.Scale(probe);
            c.Translate(half, half);
            draw(c);
        });
        var b = Bounds(small, above);
        return new(b.Left / probe - half, b.Top / probe - half, b.Right / probe - half, b.Bottom / probe - half);
    }

    /// <summary>The part of a picture that differs from another of the same size.</summary>
    public static SKRectI Difference(SKImage from, SKImage to)
    {
        using SKBitmap a = SKBitmap.FromImage(from), b = SKBitmap.FromImage(to);
        var p = MemoryMarshal.Cast<byte, int>(a.GetPixelSpan());
        var q = MemoryMarshal.Cast<byte, int>(b.GetPixelSpan());
        int l = a.Width, t = a.Height, r = 0, u = 0;
        for (int i = 0; i < p.Length; i++)
        {
            if (p[i] == q[i]) continue;
            (l, t) = (Math.Min(l, i % a.Width), Math.Min(t, i / a.Width));
            (r, u) = (Math.Max(r, i % a.Width + 1), Math.Max(u, i / a.Width + 1));
        }
        return l < r ? new(l, t, r, u) : SKRectI.Empty;
    }

    public static void Save(SKImage image, string file)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(file))!);
        File.WriteAllBytes(file, Encode(image, Path.GetExtension(file)));
    }

    /// <summary>Small pictures keep every pixel (".png"); large ones are pressed (".webp").</summary>
    public static byte[] Encode(SKImage image, string extension)
    {
        using var pixels = image.PeekPixels() ?? throw new InvalidOperationException("The picture has no pixels.");
        using var data = extension == ".webp"
            ? pixels.Encode(new SKWebpEncoderOptions(SKWebpEncoderCompression.Lossy, 88))
            : pixels.Encode(new SKPngEncoderOptions(SKPngEncoderFilterFlags.AllFilters, 9));
        return data!.ToArray();
    }
}
