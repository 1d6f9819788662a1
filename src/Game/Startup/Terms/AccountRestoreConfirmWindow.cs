namespace Quillfen.Game.Title;

/// <summary>The account is marked as deleted and can be had back.</summary>
public sealed class AccountRestoreConfirmWindow : CommonPopupMessageWindow
{
    [Fill]
    public Button OKButton { get; set; } = null!;

    /// <summary>Restores the account and logs in to it.</summary>
    public async Task StartLogin()
    {
        Object.ActiveSelf = false;
        var isRestored = await UserAPIConnector.RestoreAccount();
        Close();
        if (isRestored)
        {
            Messenger.Publish(new LoginStartMessage());
        }
    }

    protected override void OnStarted() =>
        OKButton.OnClickAsObservable().Subscribe(_ => StartLogin().Forget()).AddTo(this);
}
