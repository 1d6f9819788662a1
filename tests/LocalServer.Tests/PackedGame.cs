using System.Text;
using Quillfen.Packing.Tables;

namespace Quillfen.Tests;

/// <summary>The sample game's tables and rules as a server finds them, without pictures and sounds.</summary>
static class PackedGame
{
    public const string Bundle = "1.0.0/Assetbundle/Android/sample.bundle";

    static readonly Lazy<string> Packed = new(Pack);

    public static string Folder => Packed.Value;

    static string Pack()
    {
        var folder = Directory.CreateTempSubdirectory("starvale-content-").FullName;
        AppDomain.CurrentDomain.ProcessExit += (_, _) => Directory.Delete(folder, recursive: true);
        var data = GameData.Build(Packing.Sources.Find(AppContext.BaseDirectory).Content);
        Write("versions.json", """{ "client": "1.0.0", "master": 1, "term": "2026-01-01 00:00:00" }""");
        Write($"delivery/{Bundle}", "bundle");
        foreach (var (name, table) in data.Tables) Write($"delivery/datas/master/1/{name}", table.ToString());
        foreach (var (name, file) in data.Server) Write($"server/{name}.json", file.ToString());
        return folder;

        void Write(string name, string text)
        {
            var file = Path.Combine(folder, name);
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            File.WriteAllText(file, text, new UTF8Encoding(false));
        }
    }
}
