namespace Quillfen.Game.Gacha;

/// <summary>One way of paying for a draw.</summary>
[JsonObject(MemberSerialization.OptIn)]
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

    public bool IsEther => PriceType is GachaPriceType.PayStoneOnly or GachaPriceType.AllStoneGacha;

    /// <summary>Friend points can't be bought, so they have none.</summary>
    public bool HasLackWindow => OnCurrencyLackWindowAddress.Length > 0 && PriceType != GachaPriceType.FriendPoint;

    /// <summary>The item that stands for the price; 0 for an unknown type.</summary>
    public int CurrencyId => PriceType switch
    {
        GachaPriceType.PayStoneOnly => ItemIds.Ether,
        GachaPriceType.AllStoneGacha => ItemIds.FreeEther,
        GachaPriceType.TicketGacha => ItemIds.GachaTicket,
        GachaPriceType.FriendPoint => ItemIds.FriendPoint,
        GachaPriceType.OtherItem => ObjectId,
        _ => 0,
    };

    public ItemMaster? Currency => ItemMaster.Find(CurrencyId);

    /// <summary>Whether this row goes before those of lower priority. An item's row does only while it can be paid.</summary>
    public bool IsActive() => PricePriority == 0 || (PriceType == GachaPriceType.OtherItem ? CanPay() : CurrencyId != 0);

    public bool CostsTheSame(GachaPrice other) =>
        (CurrencyId, Price, DrawCount) == (other.CurrencyId, other.Price, other.DrawCount);

    public bool CanPay() => CalcHaving() >= Price;

    /// <summary>How much the player holds of what this price takes.</summary>
    public int CalcHaving() =>
        PriceType == GachaPriceType.AllStoneGacha ? UserItem.CountEther() : CurrencyId == 0 ? 0 : UserItem.Find(CurrencyId).Value;
}
