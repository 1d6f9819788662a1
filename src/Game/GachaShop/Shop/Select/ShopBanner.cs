/*
 * Shows one store as a button and turns a tap into a ShopSelectMessage, which StoreSelectPresenter
 * answers by opening the store. DrawTitle has to run before a tap can count, since it sets the ID
 * that the message carries.
 */
namespace Quillfen.Game.Shop;

/// <summary>A store's banner was tapped.</summary>
public sealed record ShopSelectMessage(int ShopId);

/// <summary>The picture of a store; its name shows where it has none.</summary>
public sealed class ShopBanner : Component
{
    [Fill] public Button Button { get; set; } = null!;
    [Fill] public Text BannerText { get; set; } = null!;
    [Fill] public SceneObject Closed { get; set; } = null!;
    [Fill(Optional = true)] public Image? BannerLogo { get; set; }

    public int ShopId { get; private set; }

    public void DrawTitle(string title, int shopId) => (BannerText.Value, ShopId) = (title, shopId);

    /// <summary>
    /// Without an address or a logo there is nothing to load, so the task is already complete.
    /// </summary>
    public Task LoadImage(string address) =>
        address.Length > 0 && BannerLogo is not null ? UniUtility.SetFigure(BannerLogo, address, this) : Task.CompletedTask;

    public void ButtonInteractable(bool isOpen) => (Button.Interactable, Closed.ActiveSelf) = (isOpen, !isOpen);

    protected override void OnCreated() => Button.OnTap(this, () => Messenger.Publish(new ShopSelectMessage(ShopId)));
}
