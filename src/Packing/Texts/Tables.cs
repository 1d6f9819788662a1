/*
 * Reads each JSON file of the tables folder and rewrites it as compact UTF-8 bytes, keyed by its
 * file name without extension.
 */
using System.Text.Encodings.Web;
using System.Text.Json;

namespace Quillfen.Packing.Texts;

/// <summary>The master tables, without comments and blanks.</summary>
public static class Tables
{
    static readonly JsonDocumentOptions Options = new()
    {
        CommentHandling = JsonCommentHandling.Skip,
        AllowTrailingCommas = true,
    };

    /// <summary>
    /// Two files of the same name in different subfolders would clash here and throw.
    /// </summary>
    public static Dictionary<string, byte[]> Read(Sources sources) =>
        sources.Files("tables", "*.json").ToDictionary(f => Path.GetFileNameWithoutExtension(f), Compact);

    static byte[] Compact(string file)
    {
        using var compact = new MemoryStream();
        try
        {
            using var table = JsonDocument.Parse(File.ReadAllText(file), Options);
            using var writer = new Utf8JsonWriter(compact, new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping });
            table.WriteTo(writer);
        }
        catch (JsonException e)
        {
            // The parser counts lines from 0, editors from 1.
            throw new InvalidDataException($"{file}({e.LineNumber + 1}): {e.Message}", e);
        }
        // Only after the try block has disposed the writer is its buffer flushed into the stream.
        return compact.ToArray();
    }
}
