using System.Numerics;
using Newtonsoft.Json;
using SkiaSharp;

namespace Quillfen.Engine;

/// <summary>
/// A figure with named patterns, such as its facial expressions. All pieces are in one atlas; a pattern lists its
/// pieces from back to front, positioned in the figure's box.
/// </summary>
public sealed class PictureSet
{
    private readonly Dictionary<string, PicturePiece[]> _patterns;

    public PictureSet(string name, SKImage picture, Vector2 size, Dictionary<string, PicturePiece[]> patterns)
    {
        Name = name;
        Picture = picture;
        Size = size;
        Face = size / 2;
        _patterns = patterns;
    }

    /// <summary>The asset's address.</summary>
    public string Name { get; }

    /// <summary>The figure's box in pixels of the reference screen.</summary>
    public Vector2 Size { get; }

    /// <summary>The middle of the face, or of a whole creature, from the upper left corner of the box.</summary>
    public Vector2 Face { get; init; }

    public IReadOnlyCollection<string> Patterns => _patterns.Keys;

    /// <summary>One pattern for each look, by name: a figure that lacks an expression shows its usual look under that name too.</summary>
    public IEnumerable<string> Looks => _patterns.OrderBy(pattern => pattern.Key, StringComparer.Ordinal)
        .DistinctBy(pattern => string.Join('|', pattern.Value)).Select(pattern => pattern.Key);

    internal SKImage Picture { get; }

    public static PictureSet Read(AssetFile file)
    {
        var figure = file.Json<FigureFile>();
        var patterns = figure.Patterns.ToDictionary(
            pattern => pattern.Key,
            pattern => pattern.Value.Select(piece => piece.Read(figure.Pixels)).ToArray());
        return new PictureSet(
            file.Entry.Address, file.Picture(figure.Picture), new Vector2(figure.Size[0], figure.Size[1]), patterns)
        {
            Face = new Vector2(figure.Face[0], figure.Face[1]),
        };
    }

    /// <summary>The placeholder for a figure that fails to load.</summary>
    internal static PictureSet Missing(string name)
    {
        var (sprite, box) = (Sprite.Missing, SKRect.Create(320, 640));
        return new PictureSet(name, sprite.Image, new Vector2(box.Width, box.Height), new()
        {
            [name] = [new PicturePiece(sprite.Source, box)],
        });
    }

    public bool Has(string pattern) => _patterns.ContainsKey(pattern);

    /// <summary>What a pattern takes of the figure's box; nothing for an unknown one.</summary>
    public SKRect BoundsOf(string pattern) => Pieces(pattern).Select(piece => piece.Target).DefaultIfEmpty().Aggregate(SKRect.Union);

    internal PicturePiece[] Pieces(string pattern) => _patterns.GetValueOrDefault(pattern) ?? [];

    private sealed record FigureFile(
        [property: JsonProperty("picture", Required = Required.Always)] string Picture,
        [property: JsonProperty("size", Required = Required.Always)] float[] Size,
        [property: JsonProperty("face", Required = Required.Always)] float[] Face,
        [property: JsonProperty("patterns", Required = Required.Always)] Dictionary<string, PieceFile[]> Patterns)
    {
        /// <summary>Pixels of the picture for one of the reference screen.</summary>
        [JsonProperty("pixels")] public float Pixels { get; init; } = 1;
    }

    /// <summary>Left, top, width and height in the picture, and left and top in the box, all in pixels of the picture.</summary>
    private sealed record PieceFile(
        [property: JsonProperty("src", Required = Required.Always)] float[] Source,
        [property: JsonProperty("at", Required = Required.Always)] float[] At)
    {
        public PicturePiece Read(float pixels) => new(
            SKRect.Create(Source[0], Source[1], Source[2], Source[3]),
            SKRect.Create(At[0] / pixels, At[1] / pixels, Source[2] / pixels, Source[3] / pixels));
    }
}

/// <summary>A region of the atlas and its position in the figure's box.</summary>
public readonly record struct PicturePiece(SKRect Source, SKRect Target);
