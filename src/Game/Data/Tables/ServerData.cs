namespace Quillfen.Game.Data;

/// <summary>
/// A record of game data together with the one table that holds all records of its class.
/// Only members marked with <see cref="JsonPropertyAttribute"/> are serialised.
/// Tables are not locked: loading jobs fill one table each, and everything else runs on the main thread.
/// </summary>
[JsonObject(MemberSerialization.OptIn)]
public abstract class ServerData<TKey, TRecord> : ICloneable
    where TKey : notnull
    where TRecord : ServerData<TKey, TRecord>
{
    /// <summary>The table, in the order in which the keys were first stored.</summary>
    protected static Dictionary<TKey, TRecord> Datas { get; set; } = [];

    /// <summary>The record under the key, or null.</summary>
    public static TRecord? Find(TKey key) => Datas.GetValueOrDefault(key);

    /// <summary>A new list of all records in table order.</summary>
    public static List<TRecord> GetAllValues() => [.. Datas.Values];

    /// <summary>The live table.</summary>
    public static Dictionary<TKey, TRecord> GetAllDatas() => Datas;

    /// <summary>
    /// Replaces the table by the members of a JSON object. The member name is the key, whatever the record's own
    /// key says. A text that can't be read leaves the table as it was.
    /// </summary>
    public static void Load(string json) => Datas = ReadTable(json);

    /// <summary>Merges the members of a JSON object into the table, or replaces it when asked.</summary>
    public static void Reload(string json, bool reload)
    {
        var records = ReadTable(json);
        if (reload)
        {
            Datas = records;
            return;
        }

        foreach (var (key, record) in records)
        {
            Datas[key] = record;
        }
    }

    public static void SetData(TRecord record) => Datas[record.GetKey()] = record;

    /// <summary>A deep copy through JSON; members that are not serialised get their defaults.</summary>
    public virtual object Clone() => DataJson.Read(DataJson.Write(this), GetType());

    /// <exception cref="NotSupportedException">The record has no key of its own, only that under which the JSON names it.</exception>
    public abstract TKey GetKey();

    /// <summary>Replaces the table by the rows of a JSON array, each under its own key.</summary>
    /// <exception cref="ArgumentException">Two rows have the same key.</exception>
    protected static void LoadRows(string json) =>
        Datas = DataJson.Read<List<TRecord>>(json).ToDictionary(record => record.GetKey());

    /// <summary>The records of a JSON object; members without a value are left out.</summary>
    protected static Dictionary<TKey, TRecord> ReadTable(string json)
    {
        var records = DataJson.Read<Dictionary<TKey, TRecord>>(json);
        return records.ContainsValue(null!)
            ? records.Where(pair => pair.Value is not null).ToDictionary()
            : records;
    }
}
