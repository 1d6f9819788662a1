using System.Globalization;
using Microsoft.Data.Sqlite;

namespace Quillfen.LocalServer.Storage;

/// <summary>The copy beside the file with all progress, which takes its place when that has come to harm.</summary>
public sealed class RecordsCopy(string records)
{
    public string DataFile { get; } = Path.ChangeExtension(records, ".copy.db");

    /// <summary>
    /// Copies sound records. An earlier copy with players who are missing in them is the last that is left of these, and stays under
    /// another name. The game can be played without a copy, so a failure is only noted.
    /// </summary>
    public void Renew(PlayerStore store)
    {
        var (keys, made) = (store.FindKeys(), DataFile + ".new");
        if (keys.Count == 0)
        {
            return;
        }

        try
        {
            store.CopyTo(made);
            if (FindKeys().Except(keys).Any())
            {
                var earlier = GetNameOfEarlier();
                File.Move(DataFile, earlier, overwrite: true);
                Log.Warning("The last copy has players who are missing in the records. It is now {0}.", earlier);
            }

            File.Move(made, DataFile, overwrite: true);
        }
        catch (Exception failure) when (failure is SqliteException or IOException or UnauthorizedAccessException)
        {
            Log.Warning("The players' records cannot be copied to {0}: {1}", DataFile, failure.Message);
            File.Delete(made);
        }
    }

    /// <summary>The keys of its players; none when the copy is damaged itself, or missing.</summary>
    public List<string> FindKeys()
    {
        if (!File.Exists(DataFile))
        {
            return [];
        }

        using var store = RecordsFile.OpenSound(DataFile, out _);
        return store?.FindKeys() ?? [];
    }

    private string GetNameOfEarlier()
    {
        var time = File.GetLastWriteTime(DataFile).ToString("yyyyMMdd-HHmmss", CultureInfo.InvariantCulture);
        return Path.ChangeExtension(records, $".earlier-{time}.db");
    }
}
