using System.Runtime.InteropServices;
using SkiaSharp;

namespace Quillfen.Packing.Drawing;

/// <summary>What has to be laid over a picture to make it another one of the same size.</summary>
internal static class Difference
{
    /// <summary>How many pixels around a changed one come along.</summary>
    private const int Rim = 3;

    /// <summary>The same edge drawn into a smaller picture may come out a shade different.</summary>
    private const int Tolerance = 12;

    /// <summary>The changed pixels, cut out, with the place of their corner. Nothing when both are the same.</summary>
    public static (SKImage Patch, SKPointI At)? Between(SKImage from, SKImage to)
    {
        using SKBitmap before = SKBitmap.FromImage(from), after = SKBitmap.FromImage(to);
        var old = MemoryMarshal.Cast<byte, int>(before.GetPixelSpan());
        var now = MemoryMarshal.Cast<byte, int>(after.GetPixelSpan());
        var kept = new bool[old.Length];
        var box = MarkChanges(old, now, before.Width, kept);
        if (box.Width <= 0)
        {
            return null;
        }

        ClearOthers(old, now, kept);
        using var cut = SKImage.FromBitmap(after);
        var patch = Images.Draw(
            box.Width, box.Height, canvas => canvas.DrawImage(cut, -box.Left, -box.Top, SKSamplingOptions.Default));
        return (patch, box.Location);
    }

    /// <returns>The box around all that is marked, turned inside out if nothing is.</returns>
    private static SKRectI MarkChanges(ReadOnlySpan<int> old, ReadOnlySpan<int> now, int width, bool[] kept)
    {
        int height = old.Length / width;
        int left = width, top = height, right = 0, bottom = 0;
        for (int i = 0; i < old.Length; i++)
        {
            if (IsAlike(old[i], now[i]))
            {
                continue;
            }

            int x0 = Math.Max(0, i % width - Rim), x1 = Math.Min(width, i % width + Rim + 1);
            int y0 = Math.Max(0, i / width - Rim), y1 = Math.Min(height, i / width + Rim + 1);
            (left, top, right, bottom) = (Math.Min(left, x0), Math.Min(top, y0), Math.Max(right, x1), Math.Max(bottom, y1));
            for (int y = y0; y < y1; y++)
            {
                kept.AsSpan(y * width + x0, x1 - x0).Fill(true);
            }
        }

        return new(left, top, right, bottom);
    }

    // An unchanged soft edge would grow hard if it were laid over itself.
    private static void ClearOthers(ReadOnlySpan<int> old, Span<int> now, bool[] kept)
    {
        for (int i = 0; i < now.Length; i++)
        {
            bool isSoft = (uint)now[i] >> 24 < 255;
            if (!kept[i] || isSoft && IsAlike(old[i], now[i]))
            {
                now[i] = 0;
            }
        }
    }

    private static bool IsAlike(int one, int other)
    {
        if (one == other)
        {
            return true;
        }

        for (int shift = 0; shift < 32; shift += 8)
        {
            if (Math.Abs((one >> shift & 255) - (other >> shift & 255)) > Tolerance)
            {
                return false;
            }
        }

        return true;
    }
}
