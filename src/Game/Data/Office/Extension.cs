namespace Quillfen.Game.Data;

/// <summary>An extension of the office.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class Extension
{
    [JsonProperty("officeExtensionId")] public int OfficeExtensionId { get; set; }
}
