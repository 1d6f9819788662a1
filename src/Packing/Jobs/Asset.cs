using Newtonsoft.Json;
using Quillfen.Engine;

namespace Quillfen.Packing.Jobs;

/// <summary>What the game asks for and where it lies.</summary>
public sealed record Asset : AssetEntry
{
    /// <summary>The file name of the atlas that a small picture goes into with others of its purpose.</summary>
    [JsonProperty(NullValueHandling = NullValueHandling.Ignore)]
    public string? Atlas { get; init; }
}
