using Quillfen.Packing;
using Quillfen.Packing.Tables;

namespace Quillfen.Tests;

/// <summary>The sample game's data, built once from the sources of this checkout.</summary>
public static class SampleGame
{
    private static readonly Lazy<GameData> Built = new(() => GameData.Build(Sources));

    public static GameData Data => Built.Value;

    /// <summary>What the texts say of each effect.</summary>
    public static IReadOnlyDictionary<string, EffectWords> Effects => Data.Words.Effects;

    public static Sources Sources => Sources.Find(AppContext.BaseDirectory);
    public static string Folder => Sources.Content;

    /// <summary>Loads some of the game's tables, where all of them would take a test long.</summary>
    public static void Deploy(params string[] tables)
    {
        foreach (var table in tables)
        {
            MasterDataLoader.DeployMasterData(table, Data.Tables[table].ToString(Formatting.None));
        }
    }
}
