/*
 * Open fills in the code and reveals the panel; the close button only hides it, so that the same
 * object can show another code later.
 */
using Quillfen.Game.UI;

namespace Quillfen.Game.AccountTransfer;

/// <summary>Shows the code for transferring the account to another device.</summary>
public sealed class AccountTransferRegistConfirmPresenter : Component
{
    [Fill] public Button CopyButton { get; set; } = null!;
    [Fill] public Text Code { get; set; } = null!;
    [Fill] public Button CloseButton { get; set; } = null!;

    public void Open(string code)
    {
        Code.Value = code;
        Object.ActiveSelf = true;
    }

    protected override void OnCreated()
    {
        // The code is read when the button is tapped, which gives the one last opened.
        CopyButton.OnCopy(this, () => Code.Value);
        CloseButton.OnTap(this, () => Object.ActiveSelf = false);
    }
}
