using System.Globalization;

namespace Quillfen.LocalServer.Storage;

/// <summary>A player's records of one kind. They are read when they are first asked for.</summary>
public abstract class Records(PlayerStore store, int player, string name)
{
    private readonly HashSet<string> _changed = [];

    /// <summary>Their key in the client's data.</summary>
    public string Name => name;

    public bool IsChanged => _changed.Count > 0;

    /// <summary>All of them, as a login brings them.</summary>
    public abstract JToken Whole { get; }

    /// <summary>The changes of the current request, as sent in its response.</summary>
    public virtual JToken News => Whole;

    /// <summary>Writes the changes to the store.</summary>
    public void Write()
    {
        foreach (var key in _changed)
        {
            if (Json(key) is { } json)
            {
                store.WriteRecord(player, name, key, json);
            }
            else
            {
                store.RemoveRecord(player, name, key);
            }
        }
    }

    /// <exception cref="DamagedRecordException">One can't be read.</exception>
    public abstract void ReadAll();

    protected IReadOnlySet<string> ChangedKeys => _changed;

    protected IEnumerable<(string Key, T Record)> Read<T>() where T : class =>
        store.ReadRecords(player, name).Select(row => (row.Key, Parse<T>(row.Key, row.Json)));

    protected void Note(string key) => _changed.Add(key);

    /// <summary>A record's JSON; null when it was removed.</summary>
    protected abstract string? Json(string key);

    private T Parse<T>(string key, string json) where T : class
    {
        try
        {
            return DataJson.Read<T>(json);
        }
        catch (Exception failure)
        {
            throw new DamagedRecordException($"The record \"{name} {key}\" of player {player} can't be read.", failure);
        }
    }
}

/// <summary>Records by key.</summary>
public class Table<T>(PlayerStore store, int player, string name) : Records(store, player, name) where T : class
{
    private Dictionary<string, T>? _rows;

    public IReadOnlyCollection<T> All => Rows.Values;

    public IReadOnlyCollection<string> Keys => Rows.Keys;

    public override JToken Whole => ToObject(Rows.Keys);

    public override JToken News => ToObject(ChangedKeys.Where(Rows.ContainsKey));

    private Dictionary<string, T> Rows => _rows ??= Read<T>().ToDictionary(row => row.Key, row => row.Record);

    public override void ReadAll() => _ = Rows;

    public T? Find(int key) => Find(Text(key));

    public T? Find(string key) => Rows.GetValueOrDefault(key);

    public void Save(int key, T record) => Save(Text(key), record);

    /// <summary>Saves a new or changed record.</summary>
    public void Save(string key, T record)
    {
        Rows[key] = record;
        Note(key);
    }

    public void Remove(int key) => Remove(Text(key));

    public void Remove(string key)
    {
        if (Rows.Remove(key))
        {
            Note(key);
        }
    }

    protected override string? Json(string key) => Rows.TryGetValue(key, out var record) ? DataJson.Write(record) : null;

    protected JObject ToObject(IEnumerable<string> keys) => new(keys.Select(key => new JProperty(key, DataJson.ToToken(Rows[key]))));

    protected static string Text(int key) => key.ToString(CultureInfo.InvariantCulture);
}

/// <summary>A table that is always sent in full.</summary>
public sealed class WholeTable<T>(PlayerStore store, int player, string name) : Table<T>(store, player, name) where T : class
{
    public override JToken News => Whole;
}

/// <summary>A record that a player has only one of.</summary>
public sealed class Single<T>(PlayerStore store, int player, string name) : Records(store, player, name) where T : class, new()
{
    private const string Key = "";

    private T? _value;

    public T Value => _value ??= Read<T>().Select(row => row.Record).FirstOrDefault() ?? new T();

    public override JToken Whole => DataJson.ToToken(Value);

    public override void ReadAll() => _ = Value;

    /// <summary>Saves the record after a change, or replaces it.</summary>
    public void Save(T? other = null)
    {
        _value = other ?? Value;
        Note(Key);
    }

    protected override string Json(string key) => DataJson.Write(Value);
}
