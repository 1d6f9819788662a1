namespace Quillfen.Game.Office.OfficeStore;

/// <summary>Asks how many of an office store's product the player wants.</summary>
public sealed class OfficeRewardConfirmWindow : WindowBase
{
    [Fill] public OfficeRewardConfirmPresenter Presenter { get; set; } = null!;

    public override void Initialization(WindowMessage message) => OpenWindowAction().Forget();

    public override Task InitializationAsync(WindowMessage message) => Presenter.InitializationAsync(message.Read<OfficeReward>("reward"));
}
