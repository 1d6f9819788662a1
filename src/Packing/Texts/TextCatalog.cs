/*
 * Gathers the key and text pairs of all files in the texts folder. Read walks the tokens of each
 * file and yields entries with file and line, duplicates included; Merge puts them into one sorted
 * JSON object and throws at the first key that occurs twice.
 */
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;

namespace Quillfen.Packing.Texts;

/// <summary>The texts of all areas as one catalog of key and text.</summary>
public static class TextCatalog
{
    static readonly JsonSerializerOptions Written = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    public static byte[] Merge(Sources sources)
    {
        // Ordinal order makes the bytes independent of the order of files and of the culture.
        var all = new SortedDictionary<string, string>(StringComparer.Ordinal);
        foreach (var text in Read(sources))
            if (!all.TryAdd(text.Key, text.Text))
                throw new InvalidDataException($"{text.File}({text.Line}): {text.Key} is written twice");
        return JsonSerializer.SerializeToUtf8Bytes(all, Written);
    }

    /// <summary>
    /// Keeps file and line so that a complaint about a key can point to its place.
    /// </summary>
    public sealed record Entry(string File, int Line, string Key, string Text);

    /// <summary>Every text with its place, also those that are written twice.</summary>
    public static IEnumerable<Entry> Read(Sources sources) =>
        sources.Files("texts", "*.json").SelectMany(file => Read(file, File.ReadAllBytes(file)));

    static List<Entry> Read(string file, byte[] content)
    {
        var entries = new List<Entry>();
        var options = new JsonReaderOptions { CommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true };
        // Utf8JsonReader doesn't accept a byte order mark, so its three bytes are skipped.
        var reader = new Utf8JsonReader(content.AsSpan(content is [0xEF, 0xBB, 0xBF, ..] ? 3 : 0), options);
        try
        {
            while (reader.Read())
            {
                if (reader.TokenType != JsonTokenType.PropertyName) continue;
                int line = 1 + content.AsSpan(0, (int)reader.TokenStartIndex).Count((byte)'\n');
                string key = reader.GetString()!;
                // Steps from the name to its value. Only a string is allowed, so a number, null or
                // nested object stops the reading with the key's place.
                reader.Read();
                if (reader.TokenType != JsonTokenType.String)
                    throw new InvalidDataException($"{file}({line}): {key} is no text");
                entries.Add(new(file, line, key, reader.GetString()!));
            }
        }
        catch (JsonException e)
        {
            // LineNumber starts at 0, hence the 1 added.
            throw new InvalidDataException($"{file}({e.LineNumber + 1}): {e.Message}", e);
        }
        return entries;
    }
}
