using System.ComponentModel;
using Newtonsoft.Json;

namespace Quillfen.Engine;

/// <summary>One line of a bundle's index, as the packer writes it too.</summary>
public record AssetEntry
{
    [JsonProperty("address", Required = Required.Always)]
    public string Address { get; init; } = "";

    [JsonProperty("kind", Required = Required.Always)]
    public string Kind { get; init; } = "";

    [JsonProperty("file", Required = Required.Always)]
    public string File { get; init; } = "";

    /// <summary>The region of the image file: left, top, width, height.</summary>
    [JsonProperty("rect", NullValueHandling = NullValueHandling.Ignore)]
    public int[]? Rect { get; init; }

    /// <summary>Pixels of the picture for one pixel of the reference screen.</summary>
    [JsonProperty("scale", NullValueHandling = NullValueHandling.Ignore, DefaultValueHandling = DefaultValueHandling.Ignore)]
    [DefaultValue(1f)]
    public float Scale { get; init; } = 1;

    /// <summary>Nine-slice borders: left, top, right, bottom.</summary>
    [JsonProperty("border", NullValueHandling = NullValueHandling.Ignore)]
    public int[]? Border { get; init; }
}

public sealed record AssetIndex
{
    [JsonProperty("assets")]
    public List<AssetEntry> Assets { get; init; } = [];
}

public sealed class AssetMissingException(string address, string reason, Exception? cause = null)
    : Exception($"The asset '{address}' {reason}", cause)
{
    public string Address { get; } = address;

    /// <summary>
    /// The message is enough for a missing or corrupt file; any other failure is a bug and keeps its stack trace.
    /// </summary>
    public override string ToString() => InnerException is null or TemplateException ? Message : base.ToString();
}

/// <summary>A reference to an asset from a template or a record.</summary>
public sealed record AssetReference(string Address)
{
    public bool IsValid => Address.Length > 0;

    public override string ToString() => Address;
}
