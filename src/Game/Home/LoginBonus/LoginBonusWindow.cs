namespace Quillfen.Game.LoginBonus;

/// <summary>The stamp card of the login bonus. The rewards are in the present box already.</summary>
public sealed class LoginBonusWindow : WindowBase
{
    [Fill] public LoginBonusPresenter Presenter { get; set; } = null!;

    public override void Initialization(WindowMessage message)
    {
        Presenter.Initialization(message.Read<int>("day"));
        OpenWindowAction().Forget();
    }
}
