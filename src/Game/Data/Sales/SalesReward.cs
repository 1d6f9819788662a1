namespace Quillfen.Game.Sales;

/// <summary>A reward of a sales job.</summary>
public sealed class SalesReward : Reward
{
    [JsonProperty("salesId")] public int SalesId { get; set; }
}
