namespace Quillfen.Game.Shop;

/// <summary>Asks how many of a store's product the player wants.</summary>
public sealed class StoreConfirmWindow : WindowBase
{
    [Fill] public StoreConfirmPresenter Presenter { get; set; } = null!;

    /// <summary>When its offer turns out to be outdated it makes way for the store, which has the true one.</summary>
    public override void Initialization(WindowMessage message)
    {
        DrawAnewWithTrueRecords(() => Close());
        OpenWindowAction().Forget();
    }

    public override Task InitializationAsync(WindowMessage message) => Presenter.InitializationAsync(message.Read<StoreProduct>("product"));
}
