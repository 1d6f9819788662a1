namespace Quillfen.Game.Data;

/// <summary>Where and how large a character's figure stands on a screen.</summary>
public partial class CardPositionMaster : StockRowsMaster<CardPositionMaster>
{
    static CardPositionMaster() => MasterDataFileName = "CardPositionMaster";

    /// <summary>None matches either type.</summary>
    [JsonProperty("cardType")]
    public CardType CardType { get; set; }

    /// <summary>0 matches every skin.</summary>
    [JsonProperty("skinId")]
    public int SkinId { get; set; }

    /// <summary>None matches either picture set.</summary>
    [JsonProperty("visualType")]
    public VisualType VisualType { get; set; }

    [JsonProperty("displayType")]
    public DisplayType DisplayType { get; set; }

    [JsonProperty("xPosition")]
    public float X { get; set; }

    [JsonProperty("yPosition")]
    public float Y { get; set; }

    [JsonProperty("scale")]
    public float Scale { get; set; }

    /// <summary>
    /// The best matching placement, or null. An exact match of the card type takes precedence, then one of
    /// the skin, then one of the picture set.
    /// </summary>
    public static CardPositionMaster? FindPositionInfo(
        int stockId, CardType cardType, int skinId, VisualType visualType, DisplayType displayType) =>
        Find(stockId)
            .Where(row => row.DisplayType == displayType
                && (row.CardType == cardType || row.CardType == CardType.None)
                && (row.SkinId == skinId || row.SkinId == 0)
                && (row.VisualType == visualType || row.VisualType == VisualType.None))
            .OrderByDescending(row => row.CardType)
            .ThenByDescending(row => row.SkinId)
            .ThenByDescending(row => row.VisualType)
            .FirstOrDefault();

    /// <summary>The same for a figure whose address is known.</summary>
    public static CardPositionMaster? FindPositionInfo(ImagePattern shown, DisplayType displayType) => FindPositionInfo(
        GetStockId(0, shown.ResourceName), shown.CardType == "h" ? CardType.Hero : CardType.Sidekick, shown.SkinNo,
        shown.VisualType == "2" ? VisualType.Still : VisualType.Stand, displayType);

    /// <summary>The given stock id or, when it is 0, the stock id of the card with that resource name.</summary>
    public static int GetStockId(int stockId, string resourceName)
    {
        if (stockId > 0)
        {
            return stockId;
        }

        var hero = CardMaster.GetAllDatas().Values.FirstOrDefault(row => row.ResourceName == resourceName);
        if (hero is { StockId: not 0 })
        {
            return hero.StockId;
        }

        var sidekick = SidekickMaster.GetAllDatas().Values.FirstOrDefault(row => row.ResourceName == resourceName);
        return sidekick?.StockId ?? 0;
    }

    public Vector2 GetPositionVector() => new(X, Y);
}
