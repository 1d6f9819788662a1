/*
 * Holds what the lack popups share: a subclass composes two texts in Initialization and passes
 * them to Show, which sets them and opens the window.
 */
namespace Quillfen.Game.Shop;

/// <summary>Tells that a price cannot be paid, and leads to the paid-currency store.</summary>
public abstract class PurchaseInducePopup : WindowBase
{
    [Fill] public Button OKButton { get; set; } = null!;
    [Fill] public Text HaveNumText { get; set; } = null!;
    [Fill] public Text InfoText { get; set; } = null!;

    public void OnClickOKButton()
    {
        // This popup is closed before the store's message is published.
        Close();
        WindowMessage.CreateEtherPurchasePopup(SceneName).Publish();
    }

    protected override void OnCreated() => OKButton.OnTap(this, OnClickOKButton);

    protected void Show(string info, string held)
    {
        (InfoText.Value, HaveNumText.Value) = (info, held);
        OpenWindowAction().Forget();
    }
}
