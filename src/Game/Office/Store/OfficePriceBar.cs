namespace Quillfen.Game.Office.OfficeStore;

/// <summary>One currency of a price.</summary>
public sealed class OfficePriceBar : Component
{
    [Fill] public Image Icon { get; set; } = null!;
    [Fill] public Text ValueText { get; set; } = null!;

    /// <summary>Shows a bar for each currency, as far as there are bars.</summary>
    public static Task DrawPrices(List<OfficePriceBar> bars, List<Currency> price)
    {
        foreach (var (index, bar) in bars.Index())
        {
            bar.Object.ActiveSelf = index < price.Count;
        }

        return Task.WhenAll(bars.Zip(price, (bar, currency) => bar.DrawPrice(currency)));
    }

    public Task DrawPrice(Currency currency)
    {
        ValueText.Value = $"{currency.GetName()} × {currency.Value:N0}";
        ValueText.Color = currency.CanPay() ? null : Theme.Current.Color("cherry");
        return UniUtility.SetFigure(Icon, currency.GetIconFilename(), this);
    }
}
