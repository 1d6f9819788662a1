using System.Globalization;
using Microsoft.Data.Sqlite;

namespace Quillfen.LocalServer.Storage;

/// <summary>
/// Opens the file with all progress. Every start leaves a copy of the sound file beside it. A file that has come to harm is put
/// aside, and the copy takes its place.
/// </summary>
public static class RecordsFile
{
    /// <summary>SQLite keeps the latest changes in files beside the main one.</summary>
    private static readonly string[] LatestParts = ["-wal", "-shm"];

    /// <exception cref="DamagedRecordException">The file is damaged, and no copy can take its place.</exception>
    /// <exception cref="StartException">It is damaged, and a game is still using it.</exception>
    public static PlayerStore Open(string file)
    {
        var store = OpenSound(file, out var damage) ?? Restore(file, damage!);
        if (store.FindPlayers().Count > 0)
        {
            Copy(store, GetCopy(file));
        }

        return store;
    }

    private static PlayerStore? OpenSound(string file, out Exception? damage)
    {
        // SQLite would take a file that was cut to nothing for a new one.
        if (new FileInfo(file) is { Exists: true, Length: 0 } && HasPlayers(GetCopy(file)))
        {
            damage = new DamagedRecordException("The file is empty.");
            return null;
        }

        PlayerStore? store = null;
        try
        {
            store = PlayerStore.Open(file);
            store.CheckRecords();
            damage = null;
            return store;
        }
        catch (Exception failure) when (StoreFailure.IsDamage(failure))
        {
            store?.Dispose();
            damage = failure;
            return null;
        }
    }

    private static PlayerStore Restore(string file, Exception damage)
    {
        var copy = GetCopy(file);
        if (!HasPlayers(copy))
        {
            throw new DamagedRecordException(
                $"The players' records in {Path.GetFullPath(file)} are damaged: {damage.Message} "
                + "Put an earlier copy of the file in its place, or move it away to begin anew.", damage);
        }

        using var folder = DataFolderLock.Take(Path.GetDirectoryName(Path.GetFullPath(file))!);
        var (saved, sound) = (File.GetLastWriteTime(copy), file + ".new");
        File.Copy(copy, sound, overwrite: true);
        var aside = PutAside(file);
        File.Move(sound, file, overwrite: true);
        Log.Warning(
            "The players' records were damaged: {0} The file is now {1}. The copy from {2} has taken its place; what was played since then is missing.",
            damage.Message, aside, saved.ToString("yyyy-MM-dd HH:mm", CultureInfo.InvariantCulture));
        return OpenSound(file, out _) ?? throw new DamagedRecordException($"{copy} cannot be copied to {file}");
    }

    /// <summary>False also for a copy that is damaged itself, or missing.</summary>
    private static bool HasPlayers(string copy)
    {
        if (!File.Exists(copy))
        {
            return false;
        }

        using var store = OpenSound(copy, out _);
        return store?.FindPlayers().Count > 0;
    }

    /// <summary>The main part stays until the copy replaces it: without any file the next start would begin anew.</summary>
    private static string PutAside(string file)
    {
        var time = File.GetLastWriteTime(file).ToString("yyyyMMdd-HHmmss", CultureInfo.InvariantCulture);
        var aside = Path.ChangeExtension(Path.GetFullPath(file), $".damaged-{time}.db");
        File.Copy(file, aside, overwrite: true);
        foreach (var part in LatestParts.Where(part => File.Exists(file + part)))
        {
            File.Move(file + part, aside + part, overwrite: true);
        }

        return aside;
    }

    /// <summary>The game can be played without a copy, so a failure is only noted.</summary>
    private static void Copy(PlayerStore store, string copy)
    {
        try
        {
            store.CopyTo(copy + ".new");
            File.Move(copy + ".new", copy, overwrite: true);
        }
        catch (Exception failure) when (failure is SqliteException or IOException or UnauthorizedAccessException)
        {
            Log.Warning("The players' records cannot be copied to {0}: {1}", copy, failure.Message);
            File.Delete(copy + ".new");
        }
    }

    private static string GetCopy(string file) => Path.ChangeExtension(file, ".copy.db");
}
