using Quillfen.Purchase;

namespace Quillfen.Game.Shop;

/// <summary>How things that cost money are named and priced on the screen.</summary>
public static class PurchaseTexts
{
    public static string GetName(PurchaseProduct product) => GameText.Get($"PURCHASE_{product.ToString().ToUpperInvariant()}_NAME");

    // The build knows no cultures, so the catalog writes the currency.
    public static string GetYen(int amount) => GameText.Get("UI_YEN", amount);
}
