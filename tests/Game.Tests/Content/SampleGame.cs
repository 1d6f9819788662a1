using Quillfen.Packing;
using Quillfen.Packing.Tables;

namespace Quillfen.Tests;

/// <summary>The sample game's data, built once from the sources of this checkout.</summary>
public static class SampleGame
{
    private static readonly Lazy<GameData> Built = new(() => GameData.Build(Folder));

    private static readonly Lazy<IReadOnlyDictionary<string, EffectWords>> Read = new(ReadEffects);

    public static GameData Data => Built.Value;

    /// <summary>What the texts say of each effect.</summary>
    public static IReadOnlyDictionary<string, EffectWords> Effects => Read.Value;

    public static string Folder => Find(AppContext.BaseDirectory);

    /// <summary>Loads some of the game's tables, where all of them would take a test long.</summary>
    public static void Deploy(params string[] tables)
    {
        foreach (var table in tables)
        {
            MasterDataLoader.DeployMasterData(table, Data.Tables[table].ToString(Formatting.None));
        }
    }

    private static IReadOnlyDictionary<string, EffectWords> ReadEffects()
    {
        var problems = new Problems();
        return new Words(new TableSources(Folder, problems), problems).Effects;
    }

    private static string Find(string folder) => File.Exists(Path.Combine(folder, "Starvale.slnx"))
        ? Path.Combine(folder, "content")
        : Find(Path.GetDirectoryName(folder) ?? throw new DirectoryNotFoundException("content"));
}
