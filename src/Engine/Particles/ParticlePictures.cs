/*
 * Collects the frames of a particle effect as rectangles in a single image. One Read takes picture
 * names, finds the sprites of each and uses their rectangles directly if they share an image;
 * otherwise Join draws them into a new atlas. The other Read computes the rectangles from a
 * regular grid. The order of names and frames is kept, so an index into Strips means the same
 * picture whichever way the image came about.
 */
using Newtonsoft.Json;
using SkiaSharp;

namespace Quillfen.Engine;

/// <summary>The frame strips of an effect, in one atlas so that they can be drawn in one batch.</summary>
public sealed class ParticlePictures(SKImage image, SKRect[][] strips, float scale)
{
    public static readonly ParticlePictures None = new(Sprite.Missing.Image, [[Sprite.Missing.Source]], 1);

    public SKImage Image => image;

    /// <summary>The frames of each picture.</summary>
    public SKRect[][] Strips => strips;

    /// <summary>Picture pixels for one pixel of the reference screen.</summary>
    public float Scale => scale;

    internal static ParticlePictures Read(AssetFile file, List<string> names)
    {
        var strips = names.Select(name => Frames(file, name)).ToArray();
        if (strips.Length == 0)
        {
            throw new InvalidDataException("the particles have no pictures");
        }

        // Frames throws rather than return an empty strip, so with at least one name there is a
        // sprites[0] to compare with and to take the image and scale from.
        var sprites = strips.SelectMany(strip => strip).ToArray();
        return sprites.All(sprite => sprite.Image == sprites[0].Image)
            ? new ParticlePictures(
                sprites[0].Image, [.. strips.Select(strip => strip.Select(sprite => sprite.Source).ToArray())], sprites[0].Scale)
            : Join(strips);
    }

    internal static ParticlePictures Read(AssetFile file, Sequence sequence)
    {
        var (width, height) = (sequence.Size[0], sequence.Size[1]);
        // Frames count from left to right, then down: with 4 columns, frame 5 lies in column 5 % 4
        // = 1 and row 5 / 4 = 1. The last row may be incomplete.
        var frames = Enumerable.Range(0, sequence.Frames).Select(frame =>
            SKRect.Create(frame % sequence.Columns * width, frame / sequence.Columns * height, width, height));
        return new ParticlePictures(file.Picture(sequence.Picture), [[.. frames]], 1);
    }

    private static List<Sprite> Frames(AssetFile file, string name)
    {
        if (!name.EndsWith('*'))
        {
            return [Find(file, name) ?? throw new InvalidDataException($"there is no picture '{name}'")];
        }

        var frames = new List<Sprite>();
        // The count so far is the next number to look for: "smoke*" tries smoke0, smoke1 and so
        // on, and the first gap ends the strip, so later numbers are ignored.
        while (Find(file, name[..^1] + frames.Count) is { } next)
        {
            frames.Add(next);
        }

        return frames.Count > 0 ? frames : throw new InvalidDataException($"there are no pictures '{name}'");
    }

    private static Sprite? Find(AssetFile file, string name) =>
        file.Beside(name, "sprite") is { } found ? new Sprite(found.Picture(), found.Entry) : null;

    /// <summary>Packs sprites from several files into one atlas.</summary>
    private static ParticlePictures Join(List<Sprite>[] strips)
    {
        var all = strips.SelectMany(strip => strip).ToArray();
        using var surface = SKSurface.Create(new SKImageInfo(
            (int)all.Sum(sprite => sprite.Size.X + 2), (int)all.Max(sprite => sprite.Size.Y)));
        var left = 0f;
        // The inner selection draws and moves left as it runs, so both ToArray calls are needed:
        // they run it exactly once, in order, and before the snapshot is taken.
        var places = strips.Select(strip => strip.Select(sprite =>
        {
            var place = SKRect.Create(left, 0, sprite.Size.X, sprite.Size.Y);
            surface.Canvas.DrawImage(sprite.Image, sprite.Source, place, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
            // Each sprite starts on a whole pixel with a gap, so that filtering doesn't mix
            // neighbours. A width of 10.5 from 0 puts the next one at 12; a step is never more
            // than the width plus 2, which is what the surface reserves.
            left = MathF.Ceiling(place.Right) + 1;
            return place;
        }).ToArray()).ToArray();
        return new ParticlePictures(surface.Snapshot(), places, 1);
    }

    /// <summary>Frames of one size in rows.</summary>
    internal sealed record Sequence(
        [property: JsonProperty("picture", Required = Required.Always)] string Picture,
        [property: JsonProperty("size", Required = Required.Always)] float[] Size,
        [property: JsonProperty("columns", Required = Required.Always)] int Columns,
        [property: JsonProperty("frames", Required = Required.Always)] int Frames,
        [property: JsonProperty("milliseconds", Required = Required.Always)] int Milliseconds);
}
