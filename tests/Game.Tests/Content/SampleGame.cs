using Quillfen.Packing.Tables;

namespace Quillfen.Tests;

/// <summary>The sample game's data, built once from the sources of this checkout.</summary>
public static class SampleGame
{
    private static readonly Lazy<GameData> Built = new(() => GameData.Build(Folder));

    public static GameData Data => Built.Value;

    public static string Folder => Find(AppContext.BaseDirectory);

    private static string Find(string folder) => File.Exists(Path.Combine(folder, "Starvale.slnx"))
        ? Path.Combine(folder, "content")
        : Find(Path.GetDirectoryName(folder) ?? throw new DirectoryNotFoundException("content"));
}
