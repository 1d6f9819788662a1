using System.Globalization;

namespace Quillfen.LocalServer.Storage;

/// <summary>
/// Records by key. Rules read them and change them, and none has to say what is to be stored: whatever a request has read is compared
/// with how it was then. The others, of which a player can have thousands, are not even parsed.
/// </summary>
public class Table<T>(PlayerStore store, int player, string name) : IRecords where T : class
{
    private readonly HashSet<string> _news = [], _removed = [];
    private Dictionary<string, Row>? _rows;

    public string Name => name;

    public IReadOnlyCollection<string> Keys => Rows.Keys;

    public IEnumerable<T> All => Rows.Values.Select(row => row.Record);

    public virtual JToken Whole => ToObject(Keys);

    public JToken? News => _news.Count == 0 ? null : Changes;

    protected virtual JToken Changes => ToObject(_news.Where(Rows.ContainsKey));

    private Dictionary<string, Row> Rows =>
        _rows ??= store.ReadRecords(player, name).ToDictionary(row => row.Key, row => new Row(this, row.Key, row.Json));

    public T? Find(int key) => Find(Text(key));

    public T? Find(string key) => Rows.GetValueOrDefault(key)?.Record;

    /// <summary>The record or, if there is none, the one given, which is stored as soon as it changes.</summary>
    public T FindOr(string key, T other)
    {
        if (!Rows.TryGetValue(key, out var row))
        {
            Rows[key] = row = new Row(this, key, DataJson.Write(other));
        }

        return row.Record;
    }

    public void Put(int key, T record) => Put(Text(key), record);

    /// <summary>Adds a record, or replaces the one with the key. The response tells of it, also when that changes nothing.</summary>
    public void Put(string key, T record)
    {
        (Rows.TryGetValue(key, out var row) ? row : Rows[key] = new Row(this, key)).Record = record;
        _news.Add(key);
    }

    public void Remove(int key) => Remove(Text(key));

    public void Remove(string key)
    {
        if (Rows.Remove(key))
        {
            _removed.Add(key);
            _news.Add(key);
        }
    }

    public bool Write()
    {
        var isChanged = _removed.Count > 0;
        foreach (var key in _removed)
        {
            store.RemoveRecord(player, name, key);
        }

        _removed.Clear();
        foreach (var (key, row) in _rows ?? [])
        {
            if (row.TakeChange() is { } json)
            {
                store.WriteRecord(player, name, key, json);
                _news.Add(key);
                isChanged = true;
            }
        }

        return isChanged;
    }

    public void ReadAll() => _ = All.ToList();

    protected JObject ToObject(IEnumerable<string> keys) => new(keys.Select(key => new JProperty(key, Rows[key].ToToken())));

    protected static string Text(int key) => key.ToString(CultureInfo.InvariantCulture);

    private T Parse(string key, string json)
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

    /// <param name="json">The record as it was when it was read or last stored; null for a new one.</param>
    private sealed class Row(Table<T> table, string key, string? json = null)
    {
        private T? _record;

        public T Record
        {
            get => _record ??= Read();
            set => _record = value;
        }

        /// <summary>This doesn't count as reading it: a login tells of everything and changes hardly anything.</summary>
        public JToken ToToken() => DataJson.ToToken(_record ?? table.Parse(key, json!));

        /// <returns>What is to be stored; null when nothing has changed.</returns>
        public string? TakeChange()
        {
            var now = _record is null ? json : DataJson.Write(_record);
            return now == json ? null : json = now;
        }

        private T Read()
        {
            var record = table.Parse(key, json!);
            // An earlier version may have written the same in another way.
            json = DataJson.Write(record);
            return record;
        }
    }
}

/// <summary>A table that is always sent in full.</summary>
public sealed class WholeTable<T>(PlayerStore store, int player, string name) : Table<T>(store, player, name) where T : class
{
    protected override JToken Changes => Whole;
}

/// <summary>A record that a player has only one of.</summary>
public sealed class Single<T>(PlayerStore store, int player, string name) : Table<T>(store, player, name) where T : class, new()
{
    private const string Key = "";

    public T Value
    {
        get => Find(Key) ?? FindOr(Key, new T());
        set => Put(Key, value);
    }

    public override JToken Whole => DataJson.ToToken(Value);

    protected override JToken Changes => Whole;
}
