namespace Quillfen.Game.Shop;

/// <summary>Opens a store from another screen, whatever the store's term and conditions.</summary>
public sealed class StoreJumpButtonPresenter : Component
{
    /// <summary>The button on its own object when left out.</summary>
    [Fill(Optional = true)] public Button? Button { get; set; }

    /// <summary>0 for none.</summary>
    public int StoreId { get; set; }

    protected override void OnStarted() => (Button ?? Object.Get<Button>()!).OnTap(this, OpenStore);

    private void OpenStore()
    {
        if (StoreId != 0 && ShopMaster.FindStore(StoreId) is { } store)
        {
            WindowMessage.CreateStoreWindow(SceneName, store.StorePrefabAddress, store.StoreId).PublishWithOverlay();
        }
    }
}
