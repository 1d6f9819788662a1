namespace Quillfen.Game.Data;

/// <summary>A price.</summary>
public class Currency : ResourceObject
{
    [JsonProperty("currencyType")]
    public override ResourceObjectType Type { get; set; } = ResourceObjectType.Item;

    /// <summary>Whether the player holds as many of the item.</summary>
    public bool CanPay() => UserItem.Find(ObjectId).Value >= Value;
}
