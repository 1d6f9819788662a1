namespace Quillfen.Game.Data;

/// <summary>One class of an effect's chain with its arguments.</summary>
[JsonObject(MemberSerialization.OptIn)]
public class EffectsClassJsonBase
{
    [JsonProperty("class")]
    public string ClassName { get; set; } = "";

    [JsonProperty("parameter")]
    public JToken? Parameter { get; set; }
}
