namespace Quillfen.Game.Gacha;

/// <summary>A character that can be exchanged for accumulated draws.</summary>
public class GachaLimitCharacter : Reward
{
    [JsonProperty("gachaId")]
    public int GachaId { get; set; }

    [JsonProperty("price")]
    public int Price { get; set; }
}
