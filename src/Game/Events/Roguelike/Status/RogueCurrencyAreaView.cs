namespace Quillfen.Game.Event.Roguelike;

/// <summary>How much of a run's currency the player holds.</summary>
public sealed class RogueCurrencyAreaView : Component
{
    [Fill] public Text CurrencyValueText { get; set; } = null!;

    public void DrawCurrency(int currencyValue) => CurrencyValueText.Value = GameText.Get("UI_ROGUE_CURRENCY_VALUE", currencyValue);
}
