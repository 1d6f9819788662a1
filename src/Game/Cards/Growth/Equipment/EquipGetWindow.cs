/*
 * Opens the presenter for the hero named in the message, and redraws it on enabling, which also
 * clears the chosen item.
 */
using Quillfen.Game.Character;

namespace Quillfen.Game.Powerup.EquipGet;

public sealed class EquipGetWindow : WindowBase
{
    [Fill] public EquipGetPresenter Presenter { get; set; } = null!;

    public override void Initialization(WindowMessage message) => Presenter.Initialization(OwnCards.Hero(message.Read<int>("cardId")));

    public override void OnEnableAction(WindowMessage message) => Presenter.Redraw();
}
