/*
 * Fills the title, text and payment part of a confirmation from one call of Ask, whose draw action
 * is handed to the payment part; Redraw refreshes that part alone.
 */
namespace Quillfen.Game.Gacha;

/// <summary>What all confirmations of a draw show: a title, what will happen, and the payment.</summary>
public abstract class GachaConfirmPresenterBase : Component
{
    [Fill] public Text TitleText { get; set; } = null!;
    [Fill] public Text InfoText { get; set; } = null!;
    [Fill] public GachaExecuteButtonPresenter Payment { get; set; } = null!;

    public void Redraw() => Payment.Redraw();

    protected void Ask(string title, int gachaId, GachaPrice price, Action draw)
    {
        // Tickets and other items also get the second text, as ether does.
        var isFriend = price.PriceType == GachaPriceType.FriendPoint;
        TitleText.Value = title;
        InfoText.Value = GameText.Get(
            isFriend ? "UI_USING_ITEMS_PERFORM_FRIEND_SEARCH" : "UI_USING_ITEMS_PERFORM_EHTER_SEARCH", price.DrawCount);
        Payment.Initialization(gachaId, price, draw);
    }
}
