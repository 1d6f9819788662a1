namespace Quillfen.Game.UI;

/// <summary>Shows the items received from an exchange.</summary>
public sealed class ItemTradeResultPopup : Component
{
    [Fill] public SceneObject Canvas { get; set; } = null!;
    [Fill] public Text BuyMessage { get; set; } = null!;

    public void OpenPopup(ItemMaster getItem, int value)
    {
        Canvas.ActiveSelf = true;
        BuyMessage.Value = GameText.Get("UI_EXCHANGED_FOR_ANY_PRICES", getItem.Name, value);
    }
}
