/*
 * Sends the entered code and password, then shows one of two result panels over the form. The
 * transfer button is enabled while neither field is empty. Confirming a success hides the whole
 * window, while confirming a failure only removes the panel, so the player can correct the input
 * and try again.
 */
using Quillfen.Game.AccountTransfer;

namespace Quillfen.Game.Startup;

/// <summary>Transfers an account from another device, using its code and password.</summary>
public sealed class DataTransferWindow : WindowBase
{
    [Fill] public TextField TransferCode { get; set; } = null!;
    [Fill] public TextField PasswordCode { get; set; } = null!;
    [Fill] public Button TransferButton { get; set; } = null!;
    [Fill] public Button CancelButton { get; set; } = null!;
    [Fill] public Button SuccessButton { get; set; } = null!;
    [Fill] public Button FailedButton { get; set; } = null!;
    [Fill] public SceneObject SuccessWindow { get; set; } = null!;
    [Fill] public SceneObject FailedWindow { get; set; } = null!;

    public bool CheckInput() => TransferCode.Text.Length > 0 && PasswordCode.Text.Length > 0;

    public async Task Transfer()
    {
        // ForgetAfter awaits the account change before it removes the saved battles, so a request
        // that fails leaves them in place.
        var isGivenUp = await SavedBattles.ForgetAfter(UserAPIConnector.ConfirmPassword(TransferCode.Text, PasswordCode.Text))
            .WasGivenUp().EndWith(this);
        ShowResult(isGivenUp ? FailedWindow : SuccessWindow);
    }

    public void EndTransfer()
    {
        // Cancel only hides the object; without this the success panel would still be there when
        // the window is next enabled.
        ShowResult(null);
        Cancel();
    }

    public void FailedTransfer() => ShowResult(null);

    public void Cancel() => Object.ActiveSelf = false;

    protected override void OnCreated()
    {
        ShowResult(null);
        TransferCode.OnTextChanged.Merge(PasswordCode.OnTextChanged)
            .Subscribe(_ => TransferButton.Interactable = CheckInput()).AddTo(this);
        TransferButton.OnTap(this, Transfer);
        CancelButton.OnTap(this, Cancel);
        SuccessButton.OnTap(this, EndTransfer);
        FailedButton.OnTap(this, FailedTransfer);
    }

    protected override void OnEnabled() => OpenWindowAction().Forget();

    private void ShowResult(SceneObject? result)
    {
        // At most one panel is active, and null matches neither, which hides both.
        SuccessWindow.ActiveSelf = result == SuccessWindow;
        FailedWindow.ActiveSelf = result == FailedWindow;
    }
}
