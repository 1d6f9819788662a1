namespace Quillfen.Game.Shop;

/// <summary>A store with its products. It is drawn anew from the player's records whenever a popup above it closes, and each day.</summary>
public class StoreWindow : WindowBase
{
    private Store _store = null!;

    [Fill] public StorePresenter StorePresenter { get; set; } = null!;
    [Fill] public StoreScrollerPresenter ScrollerPresenter { get; set; } = null!;

    public override void Initialization(WindowMessage message)
    {
        var storeId = message.Read<int>("storeId");
        _store = ShopMaster.FindStore(storeId) ?? throw new ArgumentException($"There is no store {storeId}");
        Messenger.Publish(new BaseBackGroundMessage(false));
    }

    public override async Task InitializationAsync(WindowMessage message)
    {
        await FollowDays();
        DrawAnewWhenOutdated(() => Draw(_store).Forget());
        await Draw(_store);
    }

    public override void OnEnableAction(WindowMessage message) => Draw(_store).Forget();

    protected virtual Task Draw(Store store)
    {
        ScrollerPresenter.Initialization(store);
        return StorePresenter.Initialization(store);
    }
}
