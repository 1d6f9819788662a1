using System.Globalization;
using Microsoft.Data.Sqlite;

namespace Quillfen.LocalServer.Storage;

/// <summary>The copy beside the file with all progress, which takes its place when that has come to harm.</summary>
public sealed class RecordsCopy(string records)
{
    public string DataFile { get; } = Path.ChangeExtension(records, ".copy.db");

    public bool Exists => File.Exists(DataFile);

    public bool HasPlayers => FindPlayers().Count > 0;

    /// <summary>
    /// Copies sound records. An earlier copy with players who are missing in them, or have come further than in them, is the last that
    /// is left of that, and stays under another name. The game can be played without a copy, so a failure is only noted.
    /// </summary>
    public void Renew(PlayerStore store)
    {
        var (players, made) = (FindPlayers(store), DataFile + ".new");
        if (players.Count == 0)
        {
            return;
        }

        try
        {
            store.CopyTo(made);
            if (FindPlayers().Any(player => !(players.TryGetValue(player.Key, out var progress) && progress >= player.Value)))
            {
                var earlier = GetNameOfEarlier();
                File.Move(DataFile, earlier, overwrite: true);
                Log.Warning("The last copy has progress that is missing in the records. It is now {0}.", earlier);
            }

            File.Move(made, DataFile, overwrite: true);
        }
        catch (Exception failure) when (failure is SqliteException or IOException or UnauthorizedAccessException)
        {
            Log.Warning("The players' records cannot be copied to {0}: {1}", DataFile, failure.Message);
            File.Delete(made);
        }
    }

    /// <summary>None when the copy is damaged itself, or missing.</summary>
    private Dictionary<string, DateTimeOffset> FindPlayers()
    {
        if (!Exists)
        {
            return [];
        }

        using var store = RecordsFile.OpenSound(DataFile, out _);
        return store is null ? [] : FindPlayers(store);
    }

    /// <returns>How far each has come, by their keys: the first player of every file has the same number.</returns>
    private static Dictionary<string, DateTimeOffset> FindPlayers(PlayerStore store) =>
        store.FindPlayers().ToDictionary(store.FindKey, id => new PlayerData(store, id).Account.Value.Progress);

    private string GetNameOfEarlier()
    {
        var time = File.GetLastWriteTime(DataFile).ToString("yyyyMMdd-HHmmss", CultureInfo.InvariantCulture);
        return Path.ChangeExtension(records, $".earlier-{time}.db");
    }
}
