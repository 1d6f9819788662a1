/*
 * Fills the shared popup with the name, icon and held number of the item whose id the message
 * carries.
 */
namespace Quillfen.Game.Shop;

public sealed class ItemPurchaseInducePopup : PurchaseInducePopup
{
    private const string InfoKey = "UI_AUTO_OF_ITEM";
    private const string HavingKey = "UI_NUMBER_OF_POSSESSED_ITEM";

    [Fill] public Image Icon { get; set; } = null!;

    public override void Initialization(WindowMessage message) => Initialization(message.Read<int>("itemId"));

    public void Initialization(int itemId)
    {
        var item = UserItem.Find(itemId);
        // Throws before anything is drawn or the window opens.
        var master = item.Master ?? throw new ArgumentException($"There is no item {itemId}");
        Icon.TryPicture(master.GetIconFilename());
        Show(GameText.Get(InfoKey, item.Name), GameText.Get(HavingKey, item.Name, item.Value));
    }
}
