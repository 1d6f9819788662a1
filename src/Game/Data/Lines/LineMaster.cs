namespace Quillfen.Game.Data;

/// <summary>Something that a character says, with its voice and face.</summary>
public abstract class LineMaster<TRecord> : StockRowsMaster<TRecord>
    where TRecord : LineMaster<TRecord>
{
    [JsonProperty("resourceName")]
    public string ResourceName { get; set; } = "";

    [JsonProperty("voiceKind")]
    public VoiceKind VoiceKind { get; set; }

    [JsonProperty("faceType")]
    public string FaceType { get; set; } = "";

    [JsonProperty("serifKey")]
    public string SerifKey { get; set; } = "";

    /// <summary>The voice's address; when empty it is derived from the resource name.</summary>
    [JsonProperty("voiceFilename")]
    public string VoiceFilename { get; set; } = "";

    public string GetSerifTextKey() => SerifKey;

    public string GetFacePrefix() => FaceType;

    public string GetVoiceFilename() =>
        VoiceFilename.Length > 0 ? VoiceFilename : ResourceAddressBuilder.GetVoiceFilename(ResourceName, VoiceKind);

    public SerifData ToSerifData() => new(SerifKey, GetVoiceFilename(), FaceType);
}
