using Quillfen.Game.Character;

namespace Quillfen.Game.Powerup;

public sealed class LvupWindow : WindowBase
{
    [Fill] public LvupPresenter Presenter { get; set; } = null!;

    public override Task InitializationAsync(WindowMessage message) => Presenter.Draw(OwnCards.Hero(message.Read<int>("cardId")));

    // A result window that fails to open wakes this one without naming a card.
    public override void OnEnableAction(WindowMessage message) =>
        Presenter.Draw(OwnCards.Hero(message.Read("cardId", Presenter.Hero.CardId))).Forget();
}
