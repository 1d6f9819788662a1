using System.Globalization;
using System.Security.Cryptography;
using Microsoft.Data.Sqlite;

namespace Quillfen.LocalServer.Storage;

/// <summary>
/// The file with the records of all players. Every record is a JSON text under its player, its kind and its key. One
/// request at a time uses the file, and everything that it changes is kept together or not at all.
/// </summary>
public sealed class PlayerStore : IDisposable
{
    private const string Layout = """
        PRAGMA journal_mode = WAL;
        PRAGMA synchronous = NORMAL;
        CREATE TABLE IF NOT EXISTS players (id INTEGER PRIMARY KEY AUTOINCREMENT, userKey TEXT NOT NULL UNIQUE);
        CREATE TABLE IF NOT EXISTS records (
            player INTEGER NOT NULL, kind TEXT NOT NULL, key TEXT NOT NULL, json TEXT NOT NULL,
            PRIMARY KEY (player, kind, key)) WITHOUT ROWID;
        CREATE TABLE IF NOT EXISTS answers (
            number INTEGER PRIMARY KEY AUTOINCREMENT, player INTEGER NOT NULL, request TEXT NOT NULL,
            answer TEXT NOT NULL, UNIQUE (player, request));
        """;

    private const int FirstPlayer = 100001, KeyBytes = 24;

    /// <summary>How many responses per player are cached for retries.</summary>
    private const int AnswersKept = 50;

    private readonly SqliteConnection _connection;

    private PlayerStore(SqliteConnection connection, string? file = null) => (_connection, DataFile) = (connection, file);

    /// <summary>Null when the records are kept in memory only.</summary>
    public string? DataFile { get; }

    public static PlayerStore Open(string file)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(file))!);
        var store = new PlayerStore(Connect(file), file);
        try
        {
            store.Execute(Layout);
            store.CheckPages();
            return store;
        }
        catch
        {
            store.Dispose();
            throw;
        }
    }

    /// <summary>A store whose records end with it.</summary>
    public static PlayerStore OpenInMemory()
    {
        var store = new PlayerStore(new SqliteConnection("Data Source=:memory:"));
        store._connection.Open();
        store.Execute(Layout);
        return store;
    }

    public List<int> FindPlayers()
    {
        using var command = Command("SELECT id FROM players");
        using var rows = command.ExecuteReader();
        var players = new List<int>();
        while (rows.Read())
        {
            players.Add(rows.GetInt32(0));
        }

        return players;
    }

    /// <exception cref="DamagedRecordException">The pages of the file are sound, but a record isn't.</exception>
    public void CheckRecords() => FindPlayers().ForEach(id => new PlayerData(this, id).ReadAll());

    public void CopyTo(string file)
    {
        // Otherwise whoever loses the file with the latest changes could be left with less than the copy has.
        Execute("PRAGMA wal_checkpoint");
        File.Delete(file);
        using var copy = Connect(file);
        _connection.BackupDatabase(copy);
    }

    public static string NewKey() => Convert.ToHexStringLower(RandomNumberGenerator.GetBytes(KeyBytes));

    public void Dispose() => _connection.Dispose();

    /// <summary>Starts a transaction, which rolls back unless committed.</summary>
    public SqliteTransaction Begin() => _connection.BeginTransaction(deferred: false);

    public int? FindPlayer(string userKey) =>
        (int?)(long?)Read("SELECT id FROM players WHERE userKey = $0", userKey);

    public string FindKey(int player) => (string)Read("SELECT userKey FROM players WHERE id = $0", player)!;

    public int AddPlayer(string userKey)
    {
        var next = (long?)Read("SELECT max(id) + 1 FROM players") ?? FirstPlayer;
        Execute("INSERT INTO players (id, userKey) VALUES ($0, $1)", next, userKey);
        return (int)next;
    }

    /// <summary>A player's records of one kind by key, numbers in their order.</summary>
    public IEnumerable<(string Key, string Json)> ReadRecords(int player, string kind)
    {
        using var command = Command(
            "SELECT key, json FROM records WHERE player = $0 AND kind = $1 ORDER BY CAST(key AS INTEGER), key", player, kind);
        using var rows = command.ExecuteReader();
        while (rows.Read())
        {
            yield return (rows.GetString(0), rows.GetString(1));
        }
    }

    /// <summary>The player who has such a record; none when nobody has.</summary>
    public int? FindOwner(string kind, string key) =>
        (int?)(long?)Read("SELECT player FROM records WHERE kind = $0 AND key = $1", kind, key);

    public void WriteRecord(int player, string kind, string key, string json) => Execute(
        "INSERT OR REPLACE INTO records (player, kind, key, json) VALUES ($0, $1, $2, $3)", player, kind, key, json);

    public void RemoveRecord(int player, string kind, string key) =>
        Execute("DELETE FROM records WHERE player = $0 AND kind = $1 AND key = $2", player, kind, key);

    /// <summary>The cached response of a retried request; null for a new one.</summary>
    public string? FindAnswer(int player, string request) =>
        (string?)Read("SELECT answer FROM answers WHERE player = $0 AND request = $1", player, request);

    /// <param name="awaited">The requests whose answers are kept however old they are.</param>
    public void KeepAnswer(int player, string request, string answer, string awaited)
    {
        Execute("INSERT INTO answers (player, request, answer) VALUES ($0, $1, $2)", player, request, answer);
        Execute("""
            DELETE FROM answers WHERE player = $0 AND instr($2, request) = 0 AND number <=
                (SELECT number FROM answers WHERE player = $0 ORDER BY number DESC LIMIT 1 OFFSET $1)
            """, player, AnswersKept, awaited);
    }

    private static SqliteConnection Connect(string file)
    {
        var connection = new SqliteConnection(new SqliteConnectionStringBuilder { DataSource = file, Pooling = false }.ToString());
        connection.Open();
        // The file holds the keys to all accounts.
        if (!OperatingSystem.IsWindows())
        {
            File.SetUnixFileMode(file, UnixFileMode.UserRead | UnixFileMode.UserWrite);
        }

        return connection;
    }

    private void Execute(string text, params object[] values)
    {
        using var command = Command(text, values);
        command.ExecuteNonQuery();
    }

    // Opening reads only the head of the file. Damage further in would show as failing requests in the middle of play.
    private void CheckPages()
    {
        const int Corrupt = 11;
        if (Read("PRAGMA quick_check(1)") is not "ok")
        {
            throw new SqliteException("The file is damaged.", Corrupt);
        }
    }

    private object? Read(string text, params object[] values)
    {
        using var command = Command(text, values);
        return command.ExecuteScalar() is { } value and not DBNull ? value : null;
    }

    private SqliteCommand Command(string text, params object[] values)
    {
        var command = _connection.CreateCommand();
        command.CommandText = text;
        for (var i = 0; i < values.Length; i++)
        {
            command.Parameters.AddWithValue(string.Create(CultureInfo.InvariantCulture, $"${i}"), values[i]);
        }

        return command;
    }
}
