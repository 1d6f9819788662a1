namespace Quillfen.Game.Gacha;

/// <summary>How much the player has of each thing that a gacha's prices spend.</summary>
public sealed class GachaHoldingsView : Component
{
    // Each value's parent is its whole entry, with the icon.
    [Fill] public Text HaveEtherValue { get; set; } = null!;
    [Fill] public Text HaveTicketValue { get; set; } = null!;
    [Fill] public Text HaveFriendPointValue { get; set; } = null!;
    [Fill] public Text HaveOtherItemValue { get; set; } = null!;

    /// <summary>With both kinds of ether price, ether alone is shown.</summary>
    public void DrawHaveValue(GachaData gacha)
    {
        var prices = gacha.Prices;
        Draw(HaveEtherValue, Find(GachaPriceType.PayStoneOnly) ?? Find(GachaPriceType.AllStoneGacha));
        Draw(HaveTicketValue, Find(GachaPriceType.TicketGacha));
        Draw(HaveFriendPointValue, Find(GachaPriceType.FriendPoint));
        Draw(HaveOtherItemValue, Find(GachaPriceType.OtherItem));

        GachaPrice? Find(GachaPriceType type) => prices.Find(price => price.PriceType == type);
    }

    private void Draw(Text value, GachaPrice? price)
    {
        var entry = value.Object.Parent!;
        entry.ActiveSelf = price?.Currency is not null;
        if (price?.Currency is { } currency)
        {
            value.SetNumber(price.CalcHaving());
            UniUtility.SetFigure(entry.Find<Image>(includeHidden: true)!, currency.GetIconFilename(), this).Forget();
        }
    }
}
