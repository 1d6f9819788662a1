using Newtonsoft.Json;

namespace Quillfen.Engine;

/// <summary>One line of a bundle's index.</summary>
public sealed record AssetEntry
{
    [JsonProperty("address", Required = Required.Always)]
    public string Address { get; init; } = "";

    [JsonProperty("kind", Required = Required.Always)]
    public string Kind { get; init; } = "";

    [JsonProperty("file", Required = Required.Always)]
    public string File { get; init; } = "";

    /// <summary>The part of a picture file that is meant: left, top, width, height.</summary>
    [JsonProperty("rect")]
    public float[]? Rect { get; init; }

    /// <summary>Pixels of the picture for one pixel of the reference screen.</summary>
    [JsonProperty("scale")]
    public float Scale { get; init; } = 1;

    /// <summary>Edges that keep their size when the picture is stretched: left, top, right, bottom.</summary>
    [JsonProperty("border")]
    public float[]? Border { get; init; }
}

public sealed record AssetIndex
{
    [JsonProperty("assets")]
    public List<AssetEntry> Assets { get; init; } = [];

    [JsonProperty("labels")]
    public Dictionary<string, List<string>> Labels { get; init; } = [];
}

public sealed class AssetMissingException(string address, string reason, Exception? cause = null)
    : Exception($"The asset '{address}' {reason}", cause)
{
    public string Address { get; } = address;

    /// <summary>For a missing or faulty file the message says everything; other failures lie in the code and tell where.</summary>
    public override string ToString() => InnerException is null or TemplateException ? Message : base.ToString();
}

/// <summary>A place in a template or a record that names an asset.</summary>
public sealed record AssetReference(string Address)
{
    public bool IsValid => Address.Length > 0;

    public override string ToString() => Address;
}
