using Newtonsoft.Json.Linq;
using Quillfen.Game.Data;

namespace Quillfen.Packing.Tables;

/// <summary>The rows made so far, each with the place of the source it came from.</summary>
public sealed class TableSet(Problems problems)
{
    private readonly Dictionary<string, JToken> _tables = [];
    private readonly Dictionary<string, SourcePlace> _addresses = [];
    private readonly SortedDictionary<string, string> _texts = new(StringComparer.Ordinal);

    public IReadOnlyDictionary<string, JToken> Tables => _tables;
    public IReadOnlyDictionary<string, string> Texts => _texts;

    /// <summary>Every picture, sound, window or scenario that a row names, and where it is first named.</summary>
    public IReadOnlyDictionary<string, SourcePlace> Addresses => _addresses;

    /// <summary>Adds a row to a table of rows by key.</summary>
    public void Add(string table, int key, JObject row, SourcePlace at)
    {
        var rows = Table<JObject>(table);
        if (rows.ContainsKey(key.ToString()))
        {
            problems.Add(at, $"{table} has a row {key} already");
        }

        rows[key.ToString()] = row.From(at);
    }

    /// <summary>Adds a row to the list that a table keeps under a key.</summary>
    public void AddTo(string table, int key, JObject row, SourcePlace at)
    {
        var rows = Table<JObject>(table);
        if (rows[key.ToString()] is not JArray list)
        {
            rows[key.ToString()] = list = [];
        }

        list.Add(row.From(at));
    }

    /// <summary>Adds a row to a table that is a list.</summary>
    public void Append(string table, JObject row, SourcePlace at) => Table<JArray>(table).Add(row.From(at));

    public void Set(string table, JToken whole) => _tables[table] = whole;

    public void Text(string key, string text, SourcePlace at)
    {
        if (key != key.ToUpperInvariant())
        {
            problems.AddSlip(at, $"the text key {key} must be upper-case");
        }

        if (!_texts.TryAdd(key, text))
        {
            problems.Add(at, $"the text {key} is written twice");
        }
    }

    /// <summary>Notes that something needs this address, and returns it.</summary>
    public string Needs(string address, SourcePlace at)
    {
        _addresses.TryAdd(address, at);
        return address;
    }

    /// <summary>Notes that the game shows somebody in this way, as an icon and as a figure.</summary>
    public void NeedsFigure(string resource, ResourceCardType card, VisualType visual, int skin, SourcePlace at)
    {
        Needs(ResourceAddressBuilder.GetIconFilename(resource, card, visual, skin), at);
        Needs(ResourceAddressBuilder.GetFigureFilename(resource, card, visual, null, skin), at);
    }

    public T Table<T>(string name) where T : JToken, new()
    {
        if (_tables.TryGetValue(name, out var table))
        {
            return (T)table;
        }

        var made = new T();
        _tables[name] = made;
        return made;
    }
}
