namespace Quillfen.Game.Gacha;

/// <summary>One way of paying for a draw.</summary>
public class GachaPrice
{
    [JsonProperty("gachaPriceId")]
    public int PriceId { get; set; }

    [JsonProperty("gachaPriceIdPriority")]
    public int PricePriority { get; set; }

    [JsonProperty("gachaPriceType")]
    public GachaPriceType PriceType { get; set; }

    [JsonProperty("currencyObjectType")]
    public ResourceObjectType ObjectType { get; set; }

    [JsonProperty("objectId")]
    public int ObjectId { get; set; }

    [JsonProperty("objectValue")]
    public int Price { get; set; }

    [JsonProperty("drawCount")]
    public int DrawCount { get; set; }

    /// <summary>The window to open when the player can't afford the draw; empty for none.</summary>
    [JsonProperty("onCurrencyLack")]
    public string OnCurrencyLackWindowAddress { get; set; } = "";
}
