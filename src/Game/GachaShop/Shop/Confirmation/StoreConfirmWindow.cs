namespace Quillfen.Game.Shop;

/// <summary>Asks how many of a store's product the player wants.</summary>
public sealed class StoreConfirmWindow : WindowBase
{
    [Fill] public StoreConfirmPresenter Presenter { get; set; } = null!;

    public override void Initialization(WindowMessage message) => OpenWindowAction().Forget();

    public override Task InitializationAsync(WindowMessage message) => Presenter.InitializationAsync(message.Read<StoreProduct>("product"));
}
