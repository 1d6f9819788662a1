/*
 * Lets the player compare a weapon's present values with those of a tapped form. Initialization
 * takes the present form as the first choice, wires the buttons and draws; after that a
 * FormSelectMessage from an icon leads through Select to DrawChoice. ReDraw brings the whole view
 * up to date and keeps the chosen form. The change is not sent from here: the button publishes the
 * message for a confirmation, which does the sending.
 */
using Quillfen.Game.Character;

namespace Quillfen.Game.Powerup.ParallelWeapon;

/// <summary>Previews a weapon in the form that is tapped, at its present level, and asks before changing or leaving.</summary>
public sealed class PWPowerUpFormChangePresenter : Component
{
    /// <summary>The items of the other forms follow, in the forms' order.</summary>
    public const int NormalFormItemId = 60;
    public const int UseItemValue = 1;

    [Fill] public PWPowerUpCharacterBanner PwPowerUpCharacterBanner { get; set; } = null!;
    [Fill] public List<FormIcon> Forms { get; set; } = [];
    [Fill] public FormInfoView FormInfoView { get; set; } = null!;
    [Fill] public Image ChangedFormIcon { get; set; } = null!;
    [Fill] public Text ChangedFormName { get; set; } = null!;
    [Fill] public PWPowerUpStatusView BeforeValue { get; set; } = null!;
    [Fill] public PWPowerUpStatusView StatusView { get; set; } = null!;
    [Fill] public Button ChangeButton { get; set; } = null!;
    [Fill] public List<Button> CloseButtons { get; set; } = [];

    public int NowSelectHeroId { get; private set; }

    public ParallelWeaponForm NowSelectForm { get; private set; }

    /// <summary>
    /// Looked up by id at each access, so that a redraw does not depend on the card object that was
    /// passed to Initialization.
    /// </summary>
    private UserHeroCard Card => OwnCards.Hero(NowSelectHeroId);

    public Task Initialization(UserHeroCard card)
    {
        (NowSelectHeroId, NowSelectForm) = (card.CardId, card.ParallelWeapon.Form);
        // Taps that are published while this component is inactive are ignored and leave the
        // choice as it was.
        Messenger.Receive<FormSelectMessage>().Where(_ => IsActive).Subscribe(message => Select(message.Form)).AddTo(this);
        ChangeButton.OnTap(this, OpenChangeConfirmWindow);
        CloseButtons.ForEach(button => button.OnTap(this, CloseConfirm));
        return ReDraw();
    }

    public Task ReDraw()
    {
        var card = Card;
        BeforeValue.Initialization(card);
        Forms.ForEach(icon => icon.Draw(GetItem(icon.Form), card));
        return Task.WhenAll(PwPowerUpCharacterBanner.Draw(card), DrawChoice(card));
    }

    private void Select(ParallelWeaponForm form)
    {
        NowSelectForm = form;
        DrawChoice(Card).Forget();
    }

    private Task DrawChoice(UserHeroCard card)
    {
        var (weapon, form) = (card.ParallelWeapon, NowSelectForm);
        ChangedFormName.Key = form.GetTextKey();
        StatusView.Draw(card, weapon.Level, form, dontColorChange: false);
        // The change needs a form other than the present one, an entry in the form's item list and
        // enough of the first item there. A missing or empty list fails the pattern, so the button
        // stays off and no item is looked up.
        ChangeButton.Interactable = form != weapon.Form
            && ItemMaster.GetParallelWeaponFormChangeItems(form) is [var item, ..] && UserItem.Find(item.ItemId).Value >= UseItemValue;
        return Task.WhenAll(FormInfoView.Draw(form), UniUtility.SetFigure(ChangedFormIcon, form.GetIconAddress(), this));
    }

    private void OpenChangeConfirmWindow() =>
        WindowMessage.CreatePWPowerUpFormChangeConfirmWindow(SceneName, NowSelectHeroId, GetItem(NowSelectForm).ItemId,
            UseItemValue).Publish();

    private void CloseConfirm()
    {
        // With the present form chosen there is no choice to lose, so the window closes at once;
        // otherwise the player is asked first.
        var window = NowSelectForm == Card.ParallelWeapon.Form
            ? WindowMessage.CreateDestroyWindowMessage(SceneName)
            : WindowMessage.CreatePWPowerUpFormChangeCloseConfirmWindow(SceneName);
        window.Publish();
    }

    /// <summary>
    /// The item ids run parallel to the enum's numbers: a form with the value 2 uses item 60 + 2 =
    /// 62. Renumbering the forms would therefore change which item is shown and spent.
    /// </summary>
    private static UserItem GetItem(ParallelWeaponForm form) => UserItem.Find(NormalFormItemId + (int)form);
}
