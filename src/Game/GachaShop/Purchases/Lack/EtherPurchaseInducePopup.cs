/*
 * Fills the shared popup with the ether count at the time of opening, as the message carries no
 * arguments.
 */
using Quillfen.Game.Home;

namespace Quillfen.Game.Shop;

public sealed class EtherPurchaseInducePopup : PurchaseInducePopup
{
    private const string InfoKey = "UI_AUTO_OF_ETHER";
    private const string HavingKey = "UI_NUMBER_OF_POSSESSED_ETHER";

    public override void Initialization(WindowMessage message) =>
        Show(GameText.Get(InfoKey), GameText.Get(HavingKey, UserItem.CountEther()));
}
