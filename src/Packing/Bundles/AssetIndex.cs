/*
 * Turns a bundle's assets and labels into UTF-8 JSON with camel-case property names.
 */
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;
using Quillfen.Packing.Jobs;

namespace Quillfen.Packing.Bundles;

/// <summary>The index of a bundle.</summary>
public sealed record AssetIndex(IReadOnlyList<Asset> Assets, IReadOnlyDictionary<string, string[]> Labels)
{
    public const string File = "index.json";

    private static readonly JsonSerializerOptions Options = new(JsonSerializerDefaults.Web)
    {
        DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingNull,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
    };

    public byte[] Write() => JsonSerializer.SerializeToUtf8Bytes(this, Options);
}
