using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Quillfen.Packing.Drawing;

/// <summary>Making, measuring and storing pictures.</summary>
public static class Images
{
    public static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear, SKMipmapMode.Linear);

    /// <summary>
    /// Without it Skia leaves the processor's wide instructions unused. It comes before everything else, since drawings of before and
    /// after differ a little.
    /// </summary>
    [ModuleInitializer]
    internal static void StartSkia() => SKGraphics.Init();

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
            var big = image;
            int w = big.Width / 2, h = big.Height / 2;
            image = Draw(w, h, canvas => canvas.DrawImage(big, SKRect.Create(w, h), new SKSamplingOptions(SKFilterMode.Linear)));
        }

        return Draw(width, height, canvas =>
            canvas.DrawImage(image, SKRect.Create(width, height), new SKSamplingOptions(SKCubicResampler.Mitchell)));
    }

    /// <summary>The smallest rectangle that holds everything drawn.</summary>
    public static SKRectI Bounds(SKImage image, byte above = 3)
    {
        using var map = Pixels(image);
        var pixels = map.GetPixelSpan();
        int l = map.Width, t = map.Height, r = 0, b = 0;
        for (int y = 0; y < map.Height; y++)
        {
            var row = pixels.Slice(y * map.RowBytes, map.Width * 4);
            int from = 0, to = map.Width;
            while (from < to && row[from * 4 + 3] <= above)
            {
                from++;
            }

            if (from == to)
            {
                continue;
            }

            while (row[to * 4 - 1] <= above)
            {
                to--;
            }

            (l, t, r, b) = (Math.Min(l, from), Math.Min(t, y), Math.Max(r, to), y + 1);
        }

        return l < r ? new(l, t, r, b) : new(0, 0, 1, 1);
    }

    /// <summary>What a drawing covers, in its own units.</summary>
    public static SKRect Extent(Action<SKCanvas> draw, byte above = 3)
    {
        const float probe = 0.15f, half = 2000;
        const int size = (int)(2 * half * probe);
        using var small = Draw(size, size, canvas =>
        {
            canvas.Scale(probe);
            canvas.Translate(half, half);
            draw(canvas);
        });
        var b = Bounds(small, above);
        return new(b.Left / probe - half, b.Top / probe - half, b.Right / probe - half, b.Bottom / probe - half);
    }

    /// <summary>
    /// What has to be laid over a picture to make it another one of the same size: the changed pixels and a few around
    /// them, cut out, with the place of their corner. Nothing when both are the same.
    /// </summary>
    public static (SKImage Patch, SKPointI At)? Patch(SKImage from, SKImage to)
    {
        const int rim = 3;
        using SKBitmap before = SKBitmap.FromImage(from), after = SKBitmap.FromImage(to);
        var old = MemoryMarshal.Cast<byte, int>(before.GetPixelSpan());
        var now = MemoryMarshal.Cast<byte, int>(after.GetPixelSpan());
        int w = before.Width, h = before.Height, l = w, t = h, r = 0, u = 0;
        var keep = new bool[w * h];
        for (int i = 0; i < old.Length; i++)
        {
            if (old[i] == now[i] || Alike(old[i], now[i]))
            {
                continue;
            }

            int x0 = Math.Max(0, i % w - rim), x1 = Math.Min(w - 1, i % w + rim);
            int y0 = Math.Max(0, i / w - rim), y1 = Math.Min(h - 1, i / w + rim);
            (l, t, r, u) = (Math.Min(l, x0), Math.Min(t, y0), Math.Max(r, x1 + 1), Math.Max(u, y1 + 1));
            for (int y = y0; y <= y1; y++)
            {
                keep.AsSpan(y * w + x0, x1 - x0 + 1).Fill(true);
            }
        }

        if (l >= r)
        {
            return null;
        }

        // An unchanged soft edge would grow hard if it were laid over itself.
        for (int i = 0; i < now.Length; i++)
        {
            if (!keep[i] || (uint)now[i] >> 24 < 255 && Alike(old[i], now[i]))
            {
                now[i] = 0;
            }
        }

        using var cut = SKImage.FromBitmap(after);
        return (Draw(r - l, u - t, canvas => canvas.DrawImage(cut, -l, -t, SKSamplingOptions.Default)), new(l, t));
    }

    // The same edge drawn into a smaller picture may come out a shade different.
    private static bool Alike(int a, int b)
    {
        for (int shift = 0; shift < 32; shift += 8)
        {
            if (Math.Abs((a >> shift & 255) - (b >> shift & 255)) > 12)
            {
                return false;
            }
        }

        return true;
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
