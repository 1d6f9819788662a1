namespace Quillfen.Game.Title;

/// <summary>Offers to restore an account that is marked as deleted.</summary>
public sealed class AccountRestoreConfirmWindow : CommonPopupMessageWindow
{
    [Fill] public Button OKButton { get; set; } = null!;

    /// <summary>Restores the account and logs in to it.</summary>
    public async Task StartLogin()
    {
        Object.ActiveSelf = false;
        var isGivenUp = await UserAPIConnector.RestoreAccount().WasGivenUp().EndWith(this);
        Close();
        if (!isGivenUp)
        {
            Messenger.Publish(new LoginStartMessage());
        }
    }

    protected override void OnStarted() =>
        OKButton.OnTap(this, StartLogin);
}
