namespace Quillfen.Game.Shop;

/// <summary>The base window of the shop scene: the choice of stores, and who keeps the shop.</summary>
public sealed class StoreSelectWindow : WindowBase
{
    [Fill] public StoreSelectPresenter Presenter { get; set; } = null!;
    [Fill] public ShopKeeperView Keeper { get; set; } = null!;
    [Fill] public WindowUIAnimation WindowUiAnimation { get; set; } = null!;

    /// <summary>Stores that are only reached from elsewhere.</summary>
    [Fill(Optional = true)] public List<int> ExclusionStoreList { get; set; } = [];

    public Task ListStores() => Task.WhenAll(Presenter.Initialization(ShopMaster.GetStores(ExclusionStoreList)), Keeper.Greet());

    public override void OnEnableAction(WindowMessage message) => Messenger.Publish(new BaseBackGroundMessage(true));
}
