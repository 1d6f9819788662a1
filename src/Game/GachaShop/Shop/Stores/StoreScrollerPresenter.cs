/*
 * Fills a recycling list with the products a store shows, or an empty message when there are none.
 * Rows report taps as ProductSelectMessage, and the presenter opens the current store's
 * confirmation window for that product.
 */
namespace Quillfen.Game.Shop;

/// <summary>The list of a store's products; a tap on one opens the store's confirmation.</summary>
public sealed class StoreScrollerPresenter : Component
{
    /// <summary>
    /// Set by Initialization, which has to run before a tap, because OpenConfirmWindow takes the
    /// window's address from it.
    /// </summary>
    private Store _store = null!;

    [Fill] public RecyclingList List { get; set; } = null!;
    [Fill] public SceneObject EmptyMessage { get; set; } = null!;

    /// <summary>Has a <see cref="ProductBannerBase"/>.</summary>
    [Fill] public Template Row { get; set; } = null!;

    public float CellSize { get; set; } = 116;

    /// <summary>Keeps the scroll position.</summary>
    public void Initialization(Store store)
    {
        _store = store;
        var products = store.GetShownProducts();
        EmptyMessage.ActiveSelf = products.Count == 0;
        List.Show<ProductBannerBase, StoreProduct>(Row, CellSize, products, (row, product) => row.DrawBanner(product).Forget());
    }

    public void OpenConfirmWindow(StoreProduct product) =>
        WindowMessage.CreateStoreConfirmWindow(SceneName, _store.StoreConfirmWindowAddress, product).Publish();

    /// <summary>
    /// The message names no list, so the IsActive filter keeps an inactive one from opening a
    /// second confirmation.
    /// </summary>
    protected override void OnCreated() => Messenger.Receive<ProductSelectMessage>()
        .Where(_ => IsActive).Subscribe(message => OpenConfirmWindow(message.Product)).AddTo(this);
}
