namespace Quillfen.Game.Data;

/// <summary>One version of a master file.</summary>
public sealed class MasterDataVersion
{
    [JsonProperty("name")] public string Name { get; set; } = "";

    [JsonProperty("version")] public int Version { get; set; }

    /// <summary>In bytes.</summary>
    [JsonProperty("size")] public int Size { get; set; }

    [JsonProperty("hash")] public string HashCode { get; set; } = "";
}
