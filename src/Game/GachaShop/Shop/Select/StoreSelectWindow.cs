namespace Quillfen.Game.Shop;

/// <summary>The base window of the shop scene: the choice of stores.</summary>
public sealed class StoreSelectWindow : WindowBase
{
    [Fill] public StoreSelectPresenter Presenter { get; set; } = null!;
    [Fill] public WindowUIAnimation WindowUiAnimation { get; set; } = null!;

    /// <summary>Stores that are only reached from elsewhere.</summary>
    [Fill(Optional = true)] public List<int> ExclusionStoreList { get; set; } = [];

    public Task ListStores() => Presenter.Initialization(ShopMaster.GetStores(ExclusionStoreList));

    public override void OnEnableAction(WindowMessage message) => Messenger.Publish(new BaseBackGroundMessage(true));

    protected override void OnCreated() => WindowUiAnimation.SetTransparent();
}
