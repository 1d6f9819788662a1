using Microsoft.Data.Sqlite;

namespace Quillfen.LocalServer.Storage;

/// <summary>Tells the failures that the player can do something about: a full disk and a damaged file.</summary>
public static class StoreFailure
{
    // SQLite's codes.
    private const int InputOutput = 10, Corrupt = 11, Full = 13, NotADatabase = 26;

    /// <summary>With less than this, SQLite cannot even write what a change needs on the way, and calls that an I/O error.</summary>
    private const long LeastFreeBytes = 1 << 20;

    public static bool IsDamage(Exception failure) =>
        failure is DamagedRecordException or SqliteException { SqliteErrorCode: Corrupt or NotADatabase };

    /// <param name="file">The file with the records; null when they are kept in memory.</param>
    public static bool IsFullDisk(Exception failure, string? file) => failure is SqliteException { SqliteErrorCode: Full }
        || (failure is SqliteException { SqliteErrorCode: InputOutput } && file is not null && GetFreeBytes(file) < LeastFreeBytes);

    private static long GetFreeBytes(string file) => new DriveInfo(Path.GetDirectoryName(Path.GetFullPath(file))!).AvailableFreeSpace;
}
