/*
 * Packs the sample game into a temporary folder that a server can use as its content. Pack copies
 * the sources, lets the caller edit the copied tables, builds and publishes everything, and
 * returns the folder made. Folder does this once without changes and shares the result, while each
 * call of Pack starts from a fresh copy, so a change never reaches the sources or another test's
 * game.
 */
using Quillfen.Packing.Bundles;
using Quillfen.Packing.Tables;
using Quillfen.Packing.Texts;

namespace Quillfen.Tests;

/// <summary>The sample game as it is packed for the server, without pictures and sounds.</summary>
internal static class PackedGame
{
    public const string Bundle = "1.0.0/Assetbundle/Android/sample.bundle";

    private static readonly Lazy<string> Packed = new(() => Pack(_ => { }));

    public static string Folder => Packed.Value;

    /// <summary>The game after somebody has changed its tables, whose folder the change is given.</summary>
    public static string Pack(Action<string> change)
    {
        var root = Directory.CreateTempSubdirectory("starvale-content-").FullName;
        // Deletion waits for the end of the process, since callers use the packed game long after
        // Pack has returned.
        AppDomain.CurrentDomain.ProcessExit += (_, _) => Directory.Delete(root, recursive: true);
        Copy(Packing.Sources.Find(AppContext.BaseDirectory).Content, Path.Combine(root, "content"));
        // The change must come before GameData.Build, or the packed data would not contain it.
        change(Path.Combine(root, "content", "tables"));
        var sources = new Packing.Sources(root);
        var (data, delivery) = (GameData.Build(sources), new Delivery(sources));
        delivery.WriteTables(data.Tables);
        delivery.WriteTexts(data.Texts);
        delivery.WriteServerData(data.Server);
        delivery.WriteVersions();
        delivery.Publish();

        var folder = Path.Combine(sources.Made, "content");
        var bundle = Path.Combine(folder, "delivery", Bundle);
        Directory.CreateDirectory(Path.GetDirectoryName(bundle)!);
        // Nothing above packs bundles, so a short text is written where Bundle points.
        System.IO.File.WriteAllText(bundle, "bundle");
        return folder;
    }

    private static void Copy(string from, string to)
    {
        foreach (var file in Directory.GetFiles(from, "*", SearchOption.AllDirectories))
        {
            var copy = Path.Combine(to, Path.GetRelativePath(from, file));
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            System.IO.File.Copy(file, copy);
        }
    }
}
