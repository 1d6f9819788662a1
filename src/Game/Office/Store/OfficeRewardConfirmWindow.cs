namespace Quillfen.Game.Office.OfficeStore;

/// <summary>Asks how many of an office store's product the player wants.</summary>
public sealed class OfficeRewardConfirmWindow : WindowBase
{
    [Fill] public OfficeRewardConfirmPresenter Presenter { get; set; } = null!;

    /// <summary>When its offer turns out to be outdated it makes way for the store, which has the true one.</summary>
    public override void Initialization(WindowMessage message)
    {
        DrawAnewWithTrueRecords(() => Close());
        OpenWindowAction().Forget();
    }

    public override Task InitializationAsync(WindowMessage message) => Presenter.InitializationAsync(message.Read<OfficeReward>("reward"));
}
