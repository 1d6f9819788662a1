namespace Quillfen.Game.Data;

/// <summary>How often the player has bought a pack.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class UserPurchaseCondition
{
    [JsonProperty("productId")] public int ProductId { get; set; }
    [JsonProperty("purchaseCount")] public int PurchaseCount { get; set; }
}
