/*
 * Hands the message's text key and extra line to the presenter before the base class initialises
 * the window.
 */
namespace Quillfen.Game.Shop;

/// <summary>Tells why a purchase did not happen.</summary>
public sealed class EtherPurchaseErrorWindow : ResizableWindow
{
    [Fill] public EtherPurchaseErrorPresenter Presenter { get; set; } = null!;

    public override void Initialization(WindowMessage message)
    {
        // A missing "append" becomes empty, which hides the line.
        Presenter.Initialize(message.Read<string>("errorTextKey"), message.Read("append", ""));
        base.Initialization(message);
    }
}
