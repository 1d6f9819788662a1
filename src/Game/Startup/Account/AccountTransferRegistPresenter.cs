namespace Quillfen.Game.AccountTransfer;

/// <summary>Asks for a password and issues the code for transferring the account to another device.</summary>
public sealed class AccountTransferRegistPresenter : Component
{
    /// <summary>What has to go along to another device: a server of one's own keeps its records there, too.</summary>
    [Fill] public Text Folder { get; set; } = null!;
    [Fill] public Button OKButton { get; set; } = null!;

    /// <summary>Shows the code.</summary>
    [Fill] public AccountTransferRegistConfirmPresenter Presenter { get; set; } = null!;
    [Fill] public TextField FirstPassword { get; set; } = null!;
    [Fill] public TextField ConfirmPassword { get; set; } = null!;

    public bool CheckInput() => FirstPassword.Text.Length > 0 && FirstPassword.Text == ConfirmPassword.Text;

    public async Task RegistPassword()
    {
        if (!CheckInput())
        {
            return;
        }

        Presenter.Open(await UserAPIConnector.RegistPassword(ConfirmPassword.Text).EndWith(this));
    }

    protected override void OnStarted()
    {
        Folder.Value = ConstantsHolder.STORAGE_PATH;
        FirstPassword.OnTextChanged.Merge(ConfirmPassword.OnTextChanged)
            .Subscribe(_ => OKButton.Interactable = CheckInput()).AddTo(this);
        OKButton.OnTap(this, RegistPassword);
    }
}
