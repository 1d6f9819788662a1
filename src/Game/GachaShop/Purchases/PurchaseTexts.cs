using Quillfen.Purchase;

namespace Quillfen.Game.Shop;

/// <summary>How things that cost money are named and priced on the screen.</summary>
public static class PurchaseTexts
{
    public static string GetName(PurchaseProduct product) => GameText.Get($"PURCHASE_{product.ToString().ToUpperInvariant()}_NAME");

    // The program runs without culture data, so the currency format is a text of the catalog.
    public static string GetYen(int amount) => GameText.Get("UI_YEN", amount);
}
