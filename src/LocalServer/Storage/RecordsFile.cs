using System.Globalization;

namespace Quillfen.LocalServer.Storage;

/// <summary>
/// Opens the file with all progress. Every start and every day leave a copy of the sound file beside it. When the file has come to
/// harm, what is left of it is put aside, and the copy takes its place.
/// </summary>
public static class RecordsFile
{
    /// <summary>SQLite keeps the latest changes in files beside the main one.</summary>
    private static readonly string[] Parts = ["", "-wal", "-shm"];

    /// <summary>Opening the records takes a second at most, unless whoever does it was suspended.</summary>
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(10);

    /// <exception cref="DamagedRecordException">The file is damaged, and no copy can take its place.</exception>
    /// <exception cref="StartException">It is damaged, and a game is still using it, or another start keeps hold of it.</exception>
    public static PlayerStore Open(string file)
    {
        using var turn = WaitForTurn(file);
        var copy = new RecordsCopy(file);
        var store = OpenUnlessLost(file, copy, out var damage) ?? Restore(file, copy, damage!);
        copy.Renew(store);
        return store;
    }

    /// <summary>
    /// One start at a time looks at the file, and puts it right: a second one would otherwise replace it by the copy once more, while
    /// the first is played on already.
    /// </summary>
    /// <exception cref="StartException">The other start doesn't get on.</exception>
    public static IDisposable WaitForTurn(string file) => LockFile.Wait(Path.ChangeExtension(file, ".lock"), Patience,
        () => throw new StartException(
            $"Another start of the game is opening the records in {Path.GetFullPath(file)} and doesn't get on. End it, and start this again."));

    /// <returns>Null for a damaged file.</returns>
    public static PlayerStore? OpenSound(string file, out Exception? damage)
    {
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

    /// <summary>
    /// SQLite would take a file that is missing, or was cut to nothing, for a new one. One whose latest changes are gone with the file
    /// beside it can be sound and without players.
    /// </summary>
    private static PlayerStore? OpenUnlessLost(string file, RecordsCopy copy, out Exception? damage)
    {
        var isThere = new FileInfo(file) is { Exists: true, Length: > 0 };
        if (!isThere && copy.Exists)
        {
            damage = new DamagedRecordException(File.Exists(file) ? "The file is empty." : "The file is missing.");
            return null;
        }

        var store = OpenSound(file, out damage);
        if (store?.FindPlayers().Count == 0 && copy.HasPlayers)
        {
            store.Dispose();
            damage = new DamagedRecordException("The file has no players.");
            return null;
        }

        return store;
    }

    private static PlayerStore Restore(string file, RecordsCopy copy, Exception damage)
    {
        if (!copy.HasPlayers)
        {
            throw new DamagedRecordException(
                $"The players' records in {Path.GetFullPath(file)} are damaged: {damage.Message} "
                + $"Put an earlier copy of the file in its place, or take it and {Path.GetFileName(copy.DataFile)} away to begin anew.", damage);
        }

        using var folder = DataFolderLock.Take(Path.GetDirectoryName(Path.GetFullPath(file))!);
        var (saved, sound) = (File.GetLastWriteTime(copy.DataFile), file + ".new");
        File.Copy(copy.DataFile, sound, overwrite: true);
        var aside = PutAside(file);
        File.Move(sound, file, overwrite: true);
        Log.Warning(
            "The players' records were damaged: {0} {1}The copy from {2} has taken their place; what was played since then is missing.",
            damage.Message, aside, saved.ToString("yyyy-MM-dd HH:mm", CultureInfo.InvariantCulture));
        var store = OpenSound(file, out _) ?? throw new DamagedRecordException($"{copy.DataFile} cannot be copied to {file}");
        NoteForPlayers(store, saved);
        return store;
    }

    /// <summary>The main part stays until the copy replaces it: a start that ends here finds the damage again.</summary>
    /// <returns>Where it is, in words.</returns>
    private static string PutAside(string file)
    {
        var left = Parts.Where(part => File.Exists(file + part)).ToList();
        if (left.Count == 0)
        {
            return "";
        }

        var time = File.GetLastWriteTime(file + left[0]).ToString("yyyyMMdd-HHmmss", CultureInfo.InvariantCulture);
        var aside = Path.ChangeExtension(Path.GetFullPath(file), $".damaged-{time}.db");
        foreach (var part in left)
        {
            File.Copy(file + part, aside + part, overwrite: true);
        }

        // Changes of another file must not be added to the copy.
        left.FindAll(part => part != "").ForEach(part => File.Delete(file + part));
        return $"What is left of them is now {aside}. ";
    }

    private static void NoteForPlayers(PlayerStore store, DateTimeOffset saved)
    {
        using var transaction = store.Begin();
        foreach (var player in store.FindPlayers().Select(id => new PlayerData(store, id)))
        {
            var account = player.Account.Value;
            (account.RestoredTo, account.RestoredRequest) = (account.LastSaved == default ? saved : account.LastSaved, null);
            player.Write();
        }

        transaction.Commit();
    }
}
