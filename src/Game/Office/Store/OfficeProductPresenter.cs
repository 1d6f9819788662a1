/*
 * Ties the store's tabs, list, holdings and popups to one store model. A tab's tap changes the
 * model's type, and the subscription to that type redraws the list. Taps on rows and icons arrive
 * as messages, which open a confirmation or a preview. Initialization does this wiring and should
 * run once, while Redraw only refreshes the list and the holdings.
 */
using Quillfen.Game.Cards;
using Quillfen.Game.UI;

namespace Quillfen.Game.Office.OfficeStore;

/// <summary>Follows the store's tabs, and opens a product's confirmation or preview.</summary>
public sealed class OfficeProductPresenter : Component
{
    [Fill] public Toggle ExtensionButton { get; set; } = null!;
    [Fill] public Toggle RewardButton { get; set; } = null!;
    [Fill] public OfficeStoreScrollerView ScrollerView { get; set; } = null!;
    [Fill] public UserItemView UserItemView { get; set; } = null!;

    public OfficeStoreModel StoreModel { get; } = new(OfficeStoreSelectType.Extension, new OfficeStoreGetter());

    public Task Initialization()
    {
        ExtensionButton.OnTap(this, () => StoreModel.ChangeNowSelectType(OfficeStoreSelectType.Extension));
        RewardButton.OnTap(this, () => StoreModel.ChangeNowSelectType(OfficeStoreSelectType.Reward));
        // Subscribing also delivers the current tab, so this draws the list for the first time.
        StoreModel.NowSelectType.Subscribe(_ => ScrollerView.DrawStore(StoreModel)).AddTo(this);
        Messenger.Receive<OfficeProductSelectMessage>().Subscribe(message => OpenConfirmWindow(message.SelectProduct)).AddTo(this);
        // The message does not name its sender, so it counts only while this component is active
        // and the reward tab is chosen.
        Messenger.Receive<IconSelectMessage>()
            .Where(message => IsActive && message.Type == IconType.Item
                && StoreModel.NowSelectType.CurrentValue == OfficeStoreSelectType.Reward)
            .Subscribe(message => ItemPreview(message.Id)).AddTo(this);
        return DrawHoldings();
    }

    public Task Redraw()
    {
        ScrollerView.DrawStore(StoreModel);
        return DrawHoldings();
    }

    /// <summary>
    /// The ids come from the products of both tabs, so changing the tab needs no new drawing here.
    /// </summary>
    private Task DrawHoldings() => UserItemView.Draw(StoreModel.NowSelectStore.GetCurrencyItemIds());

    /// <summary>
    /// A product that is not an extension must be an OfficeReward, or the cast throws.
    /// </summary>
    private void OpenConfirmWindow(OfficeProduct product) => (product is OfficeExtension extension
        ? WindowMessage.CreateOfficeExtensionConfirmWindow(SceneName, extension)
        : WindowMessage.CreateOfficeRewardConfirmWindow(SceneName, (OfficeReward)product)).Publish();

    private void ItemPreview(int itemId)
    {
        var item = ItemMaster.Find(itemId);
        // An unknown item, or one with neither wallpaper nor music, opens nothing.
        if (item?.GetWallpaperInformation() is { } wallpaper)
        {
            WindowMessage.CreateBackGroundPreviewPopup(SceneName, wallpaper.WallpaperTitle, wallpaper.WallpaperAddress).Publish();
        }
        else if (item?.GetBGMInformation() is { } music)
        {
            WindowMessage.CreateBGMPreviewPopup(SceneName, music.BGMTitle, music.BGMAddress).Publish();
        }
    }
}
