namespace Quillfen.Game.Data;

/// <summary>A price.</summary>
public class Currency : ResourceObject
{
    [JsonProperty("currencyType")]
    public override ResourceObjectType Type { get; set; } = ResourceObjectType.Item;
}
