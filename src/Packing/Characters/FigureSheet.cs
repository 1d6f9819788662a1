using Quillfen.Packing.Drawing;
using Quillfen.Packing.Jobs;
using SkiaSharp;

namespace Quillfen.Packing.Characters;

/// <summary>A figure and its faces in one picture, each face named by its pieces.</summary>
public sealed class FigureSheet
{
    const int Gap = 4;

    readonly List<(SKImage Image, SKPointI At)> pieces = [];
    readonly Dictionary<string, Piece[]> patterns = [];
    readonly SKSizeI size;
    readonly Piece body;
    int x, bottom;

    public FigureSheet(SKImage whole)
    {
        size = new(whole.Width, whole.Height);
        var box = Images.Bounds(whole, 0);
        body = new([0, 0, box.Width, box.Height], [box.Left, box.Top]);
        pieces.Add((whole.Subset(box), default));
        bottom = box.Height + Gap;
    }

    /// <summary>
    /// Src is the place in the picture (x, y, width, height), At that of its corner in the figure's box.
    /// </summary>
    public sealed record Piece(int[] Src, int[] At);

    /// <summary>A pattern that looks like the whole figure.</summary>
    public void Add(string pattern) => patterns[pattern] = [body];

    /// <summary>A pattern with another face laid over the figure.</summary>
    public void Add(string pattern, SKImage face, SKPointI at)
    {
        patterns[pattern] = [body, new([x, bottom, face.Width, face.Height], [at.X, at.Y])];
        pieces.Add((face, new(x, bottom)));
        x += face.Width + Gap;
    }

    public void Write(Workbench bench, string address)
    {
        int width = pieces.Max(p => p.At.X + p.Image.Width), height = pieces.Max(p => p.At.Y + p.Image.Height);
        using var all = Images.Draw(width, height, c =>
        {
            foreach (var (image, at) in pieces) c.DrawImage(image, at.X, at.Y, SKSamplingOptions.Default);
        });
        string picture = bench.Write(address + ".webp", Images.Encode(all, ".webp"));
        int[] feet = [size.Width / 2, (int)(size.Height * 0.972f)];
        bench.Json(
            address, "figure", new { picture, size = new[] { size.Width, size.Height }, origin = feet, patterns });
    }
}
