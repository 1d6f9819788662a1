using Quillfen.Packing.Bundles;
using Quillfen.Packing.Tables;
using Quillfen.Packing.Texts;

namespace Quillfen.Tests;

/// <summary>The sample game as it is packed for the server, without pictures and sounds.</summary>
internal static class PackedGame
{
    public const string Bundle = "1.0.0/Assetbundle/Android/sample.bundle";

    private static readonly Lazy<string> Packed = new(Pack);

    public static string Folder => Packed.Value;

    private static string Pack()
    {
        var root = Directory.CreateTempSubdirectory("starvale-content-").FullName;
        AppDomain.CurrentDomain.ProcessExit += (_, _) => Directory.Delete(root, recursive: true);
        Directory.CreateSymbolicLink(Path.Combine(root, "content"), Packing.Sources.Find(AppContext.BaseDirectory).Content);
        var sources = new Packing.Sources(root);
        var (data, delivery) = (GameData.Build(sources.Content), new Delivery(sources));
        delivery.WriteTables(data.Tables.ToDictionary(table => table.Key, table => GameFiles.Write(table.Value)));
        delivery.WriteTexts(GameFiles.Write(data.Texts));
        delivery.WriteServerData(data.Server.ToDictionary(file => file.Key, file => GameFiles.Write(file.Value)));
        delivery.WriteVersions();

        var folder = Path.Combine(sources.Made, "content");
        var bundle = Path.Combine(folder, "delivery", Bundle);
        Directory.CreateDirectory(Path.GetDirectoryName(bundle)!);
        System.IO.File.WriteAllText(bundle, "bundle");
        return folder;
    }
}
