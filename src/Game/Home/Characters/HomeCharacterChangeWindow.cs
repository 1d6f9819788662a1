namespace Quillfen.Game.Home;

/// <summary>The choice of the reception character, who stands first on the home screen.</summary>
public sealed class HomeCharacterChangeWindow : WindowBase
{
    [Fill] public HomeCharacterChangePresenter ChangePresenter { get; set; } = null!;

    public override void Initialization(WindowMessage message) => ChangePresenter.Initialization();

    public override void OnEnableAction(WindowMessage message)
    {
        Messenger.Publish(new BaseBackGroundMessage(true));
        LoadingOverlay.Lower();
        ChangePresenter.RedrawSelector(message);
        ChangePresenter.RedrawCharacter();
    }
}
