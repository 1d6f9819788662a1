namespace Quillfen.Game.UI;

/// <summary>Tells what was exchanged for coins, and how many came.</summary>
public sealed class ItemTradeResultPopup : Component
{
    [Fill] public SceneObject Canvas { get; set; } = null!;
    [Fill] public Text BuyMessage { get; set; } = null!;

    public void OpenPopup(ItemMaster given, int coins)
    {
        Canvas.ActiveSelf = true;
        BuyMessage.Value = GameText.Get("UI_TRADE_DONE", given.Name, coins);
    }
}
