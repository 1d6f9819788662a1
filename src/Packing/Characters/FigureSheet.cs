using Quillfen.Packing.Drawing;
using Quillfen.Packing.Jobs;
using SkiaSharp;

namespace Quillfen.Packing.Characters;

/// <summary>A figure and its faces in one picture, each face named by its pieces.</summary>
public sealed class FigureSheet
{
    private const int Gap = 4;

    /// <summary>The width of every figure's box on the reference screen.</summary>
    private const int BoxWidth = 640;

    private readonly List<(SKImage Image, SKPointI At)> _pieces = [];
    private readonly Dictionary<string, Piece[]> _patterns = [];
    private readonly SKSizeI _size;
    private readonly Piece _body;
    private int _x, _bottom;

    public FigureSheet(SKImage whole)
    {
        _size = new(whole.Width, whole.Height);
        var box = Images.Bounds(whole, 0);
        _body = new([0, 0, box.Width, box.Height], [box.Left, box.Top]);
        _pieces.Add((whole.Subset(box), default));
        _bottom = box.Height + Gap;
    }

    /// <summary>
    /// Src is the place in the picture (x, y, width, height), At that of its corner in the figure's box, both in pixels of the picture.
    /// </summary>
    public sealed record Piece(int[] Src, int[] At);

    /// <summary>A pattern that looks like the whole figure.</summary>
    public void Add(string pattern) => _patterns[pattern] = [_body];

    /// <summary>A pattern with another face laid over the figure.</summary>
    public void Add(string pattern, SKImage face, SKPointI at)
    {
        _patterns[pattern] = [_body, new([_x, _bottom, face.Width, face.Height], [at.X, at.Y])];
        _pieces.Add((face, new(_x, _bottom)));
        _x += face.Width + Gap;
    }

    public void Write(Workbench bench, string address)
    {
        int width = _pieces.Max(p => p.At.X + p.Image.Width), height = _pieces.Max(p => p.At.Y + p.Image.Height);
        using var all = Images.Draw(width, height, c =>
        {
            foreach (var (image, at) in _pieces)
            {
                c.DrawImage(image, at.X, at.Y, SKSamplingOptions.Default);
            }
        });
        string picture = bench.Write(address + ".webp", Images.Encode(all, ".webp"));
        float pixels = _size.Width / (float)BoxWidth, tall = _size.Height / pixels;
        int[] feet = [BoxWidth / 2, (int)(tall * 0.972f)];
        bench.Json(
            address, "figure", new { picture, size = new[] { BoxWidth, (int)tall }, pixels, origin = feet, patterns = _patterns });
    }
}
