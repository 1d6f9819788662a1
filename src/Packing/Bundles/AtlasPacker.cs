using Quillfen.Packing.Drawing;
using Quillfen.Packing.Jobs;
using SkiaSharp;

namespace Quillfen.Packing.Bundles;

/// <summary>Puts small pictures together into atlases.</summary>
internal static class AtlasPacker
{
    private const int Side = 2048;

    /// <summary>
    /// Room between pictures, which begin at multiples of it, so that none shines through at the edge of its neighbour: one that is
    /// shown at an eighth of its size is read in blocks of eight pixels.
    /// </summary>
    private const int Gap = 8;

    /// <summary>Writes the atlas, which may need several pages, and returns the sprites with their places on them.</summary>
    public static IReadOnlyList<Asset> Pack(
        string atlas, IReadOnlyList<(Made From, Asset Asset)> sprites, Action<string, byte[]> write)
    {
        // Several addresses may share a picture.
        var files = sprites.Select(sprite => Path.Combine(sprite.From.Folder, sprite.Asset.File)).Distinct().ToList();
        SKImage[] images = [.. files.AsParallel().AsOrdered().Select(file => SKImage.FromEncodedData(file))];
        var shelves = new Shelves(images, Room, Side, Side);
        var (spots, sizes) = (shelves.Spots, shelves.Pages);

        string Page(int page) =>
            page == 0 ? atlas : $"{Path.GetFileNameWithoutExtension(atlas)}-{page + 1}{Path.GetExtension(atlas)}";
        Parallel.For(0, sizes.Count, page =>
        {
            using var whole = Images.Draw(sizes[page].Width, sizes[page].Height, canvas =>
            {
                for (int i = 0; i < images.Length; i++)
                {
                    if (spots[i].Page == page)
                    {
                        canvas.DrawImage(images[i], spots[i].At.X, spots[i].At.Y, SKSamplingOptions.Default);
                    }
                }
            });
            write(Page(page), Images.Encode(whole, Path.GetExtension(atlas)));
        });

        var index = files.Index().ToDictionary(file => file.Item, file => file.Index);
        return
        [
            .. sprites.Select(sprite =>
            {
                int i = index[Path.Combine(sprite.From.Folder, sprite.Asset.File)];
                int[] rect = [spots[i].At.X, spots[i].At.Y, images[i].Width, images[i].Height];
                return sprite.Asset with { File = Page(spots[i].Page), Rect = rect, Atlas = null };
            }),
        ];
    }

    private static int Room(int size) => ((size + Gap - 1) / Gap + 1) * Gap;
}
