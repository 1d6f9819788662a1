/*
 * Shows the results of one draw in either the ten-slot or the single-slot area, and offers the
 * same price again if the result carries one. Initialization wires the buttons and starts the
 * icons; its task ends when they are drawn. RedrawOffer can be called again later to bring price
 * and button state up to date, and a tap on the button opens a confirmation, or the popup for a
 * price that can't be paid. Tapped icons arrive as messages and open the detail of the card.
 */
using Quillfen.Game.Cards;
using Quillfen.Game.UI;

namespace Quillfen.Game.Gacha;

/// <summary>The icons of a draw, and the offer to draw again.</summary>
public sealed class GachaResultListPresenter : Component
{
    /// <summary>
    /// Set only together with the price of ContinueButton. RedrawOffer returns early without a
    /// price, so it never looks one up with an unset id.
    /// </summary>
    private int _gachaId;

    [Fill] public Button BackButton { get; set; } = null!;
    [Fill] public GachaButtonPresenter ContinueButton { get; set; } = null!;
    [Fill] public SceneObject TenGachaArea { get; set; } = null!;
    [Fill] public SceneObject OneGachaArea { get; set; } = null!;
    [Fill] public List<GachaResultIconDrawer> TenGachaIcon { get; set; } = [];
    [Fill] public GachaResultIconDrawer OneResultIcon { get; set; } = null!;

    public Task Initialization(GachaResult result)
    {
        BackButton.OnTap(this, () => WindowMessage.CreateDestroyAllWindowMessage(SceneName).Publish());
        // Icons elsewhere may send the same message, so it is ignored while this list is inactive.
        Messenger.Receive<IconSelectMessage>().Where(_ => IsActive).Subscribe(OpenDetail).AddTo(this);
        ContinueButton.Object.ActiveSelf = result.Price is not null;
        if (result.Price is { } price)
        {
            _gachaId = result.GachaId;
            ContinueButton.Initialization(price);
            ContinueButton.Button.OnTap(this, ContinueExecute);
            RedrawOffer();
        }

        return StartDrawIcon(result);
    }

    /// <summary>The header sells ether while this list is open, and items that pay in its place.</summary>
    public void RedrawOffer()
    {
        if (ContinueButton.Price is not { } shown)
        {
            return;
        }

        // The button is filled anew only if the current price is found and costs something else.
        // Otherwise the price on show stays.
        if (ServerDataCacher.FindGachaPrice(_gachaId, shown.PriceId) is { } now && !now.CostsTheSame(shown))
        {
            ContinueButton.Initialization(now);
        }

        // Runs even if the price is unchanged, because what the player holds may have changed and
        // with it whether the price can be paid.
        ContinueButton.DrawEnabled();
    }

    /// <summary>Slots without a result are hidden, and results beyond the last slot are not shown.</summary>
    private Task StartDrawIcon(GachaResult result)
    {
        TenGachaArea.ActiveSelf = result.IsTenGacha;
        OneGachaArea.ActiveSelf = !result.IsTenGacha;
        var slots = result.IsTenGacha ? TenGachaIcon : [OneResultIcon];
        // Results without an icon address are dropped before pairing, so they leave no gap: with
        // ten results and one of them dropped, the first nine slots are filled and the tenth is
        // hidden.
        var known = result.Results.FindAll(entity => entity.IconAddress.Length > 0);
        foreach (var (index, slot) in slots.Index())
        {
            slot.Object.ActiveSelf = index < known.Count;
        }

        // Zip stops at the shorter list and keeps the order, so the slots made visible above are
        // the ones that get drawn.
        return Task.WhenAll(slots.Zip(known, (slot, entity) => slot.DrawResultIcon(entity)));
    }

    private void ContinueExecute()
    {
        // Read at the tap rather than captured in Initialization, since RedrawOffer may have
        // replaced the price.
        var price = ContinueButton.Price!;
        // The arm for a price that can't be paid must stay first, or the type arms would ask for a
        // confirmation the player can't meet. Types not named here fall to the last arm.
        var question = price.PriceType switch
        {
            _ when !price.CanPay() => WindowMessage.CreateGachaLackPopup(SceneName, price),
            GachaPriceType.FriendPoint => WindowMessage.CreateFriendGachaContinueConfirmMessage(SceneName, _gachaId, price),
            GachaPriceType.TicketGacha or GachaPriceType.OtherItem =>
                WindowMessage.CreateTicketGachaContinueConfirmMessage(SceneName, _gachaId, price),
            _ => WindowMessage.CreateGachaContinueConfirmMessage(SceneName, _gachaId, price),
        };
        // Null when there is no popup for what is missing; the tap then opens nothing.
        question?.Publish();
    }

    /// <summary>Opens the character at the rank that the player owns, not at the one that was drawn.</summary>
    private void OpenDetail(IconSelectMessage icon) => (icon.Type switch
    {
        IconType.Hero when UserHeroCard.FindInAnyRank(icon.Id) is { } hero =>
            WindowMessage.CreateHeroDetailWindow(SceneName, hero.CardId, null),
        IconType.Sidekick when UserSidekickCard.FindInAnyRank(icon.Id) is { } sidekick =>
            WindowMessage.CreateSidekickDetailWindow(SceneName, sidekick.CardId, relation: 1),
        _ => null,
    })?.PublishWithOverlay();
}
