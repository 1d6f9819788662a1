using Newtonsoft.Json.Linq;
using Quillfen.Packing.Drawing;
using Quillfen.Packing.Jobs;
using SkiaSharp;

namespace Quillfen.Packing.Characters;

/// <summary>A figure and its faces in one picture, each face named by its pieces.</summary>
internal sealed class FigureSheet
{
    private const string Kind = "figure";
    private const int Gap = 4;

    /// <summary>The width of every figure's box on the reference screen.</summary>
    private const int BoxWidth = 640;

    private readonly List<(SKImage Image, SKPointI At)> _images = [];
    private readonly Dictionary<string, Patch[]> _patterns = [];
    private readonly SKSizeI _size;
    private readonly SKPoint _face;
    private readonly Patch _body;
    private readonly int _bottom;

    /// <summary>Where the next face goes, in the row below the figure.</summary>
    private int _x;

    /// <param name="face">The middle of the face, in pixels of the picture.</param>
    public FigureSheet(SKImage whole, SKPoint face)
    {
        (_size, _face) = (new(whole.Width, whole.Height), face);
        var box = Images.Bounds(whole, 0);
        _body = new([0, 0, box.Width, box.Height], [box.Left, box.Top]);
        _images.Add((whole.Subset(box), default));
        _bottom = box.Height + Gap;
    }

    /// <summary>
    /// Src is the place in the picture (x, y, width, height), At that of its corner in the figure's box, both in pixels of the picture.
    /// </summary>
    private sealed record Patch(int[] Src, int[] At);

    /// <summary>The faces of all figures that have been drawn, by their addresses, in pixels of the reference screen.</summary>
    public static Dictionary<string, int[]> ReadFaces(IEnumerable<Made> made) =>
        made.SelectMany(job => job.Assets.Where(asset => asset.Kind == Kind), (job, asset) => (
            asset.Address, Face: JObject.Parse(File.ReadAllText(Path.Combine(job.Folder, asset.File)))["face"]!.ToObject<int[]>()!))
        .ToDictionary();

    /// <summary>A pattern that looks like the whole figure.</summary>
    public void Add(string pattern) => _patterns[pattern] = [_body];

    /// <summary>A pattern with another face laid over the figure.</summary>
    public void Add(string pattern, SKImage face, SKPointI at)
    {
        _patterns[pattern] = [_body, new([_x, _bottom, face.Width, face.Height], [at.X, at.Y])];
        _images.Add((face, new(_x, _bottom)));
        _x += face.Width + Gap;
    }

    public void Write(Workbench bench, string address)
    {
        using var all = DrawTogether();
        string picture = bench.Write(address + ".webp", Images.Encode(all, ".webp"));
        float pixels = _size.Width / (float)BoxWidth;
        int[] size = [BoxWidth, (int)(_size.Height / pixels)];
        int[] face = [(int)MathF.Round(_face.X / pixels), (int)MathF.Round(_face.Y / pixels)];
        bench.AddJson(address, Kind, new { picture, size, pixels, face, patterns = _patterns });
    }

    private SKImage DrawTogether()
    {
        int width = _images.Max(one => one.At.X + one.Image.Width), height = _images.Max(one => one.At.Y + one.Image.Height);
        return Images.Draw(width, height, canvas =>
        {
            foreach (var (image, at) in _images)
            {
                canvas.DrawImage(image, at.X, at.Y, SKSamplingOptions.Default);
            }
        });
    }
}
