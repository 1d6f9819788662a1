using Quillfen.Game.Character;

namespace Quillfen.Game.Powerup.ParallelWeapon;

/// <summary>Asks whether "value" of the item "itemId" are to be spent on the weapon of the hero "cardId".</summary>
public sealed class ConfirmPWFormChangePopup : WindowBase
{
    [Fill] public ConfirmPWFormChangePresenter Presenter { get; set; } = null!;

    public override void Initialization(WindowMessage message)
    {
        var item = UserItem.Find(message.Read<int>("itemId"));
        Presenter.Initialization(OwnCards.Hero(message.Read<int>("cardId")), item, message.Read<int>("value"));
        OpenWindowAction().Forget();
    }
}
