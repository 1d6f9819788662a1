/*
 * Lists the stores as banners and opens what is tapped. Initialization creates the banners and
 * completes when their pictures have loaded; OnFrame then keeps each one open or closed. Taps come
 * back as ShopSelectMessage rather than through a direct link to the banner.
 */
namespace Quillfen.Game.Shop;

/// <summary>A banner for each store, and the button to the paid-currency store.</summary>
public sealed class StoreSelectPresenter : Component
{
    /// <summary>
    /// Initialization only adds to this list, so a second call would put another set of banners
    /// beside the first.
    /// </summary>
    private readonly List<(ShopBanner Banner, Store Store)> _banners = [];

    [Fill] public Button EtherButton { get; set; } = null!;
    [Fill] public Template StoreBanner { get; set; } = null!;
    [Fill] public SceneObject InstantiateArea { get; set; } = null!;

    public Task Initialization(IEnumerable<Store> stores) => Task.WhenAll(stores.Select(CreateButton));

    public Task CreateButton(Store store)
    {
        var banner = StoreBanner.Create<ShopBanner>(InstantiateArea);
        // Recorded before the picture loads, so OnFrame already governs the button while loading
        // goes on.
        _banners.Add((banner, store));
        banner.DrawTitle(store.Name, store.StoreId);
        return banner.LoadImage(store.StoreBannerAddress);
    }

    public void DisplayPurchaseWindow() => WindowMessage.CreateEtherPurchasePopup(SceneName).Publish();

    public void OpenStore(int storeId) =>
        WindowMessage.CreateStoreWindow(SceneName, ShopMaster.FindStore(storeId)?.StorePrefabAddress, storeId).Publish();

    protected override void OnCreated()
    {
        EtherButton.OnTap(this, DisplayPurchaseWindow);
        Messenger.Receive<ShopSelectMessage>().Subscribe(message => OpenStore(message.ShopId)).AddTo(this);
    }

    // A store closes by the clock as well as by the player's records.
    protected override void OnFrame()
    {
        foreach (var (banner, store) in _banners)
        {
            banner.ButtonInteractable(store.IsActive());
        }
    }
}
