/*
 * Passes the card id and the earlier level from the message to the presenter and returns its task.
 */
namespace Quillfen.Game.Powerup;

public sealed class LvupResultWindow : WindowBase
{
    [Fill] public LvupResultPresenter Presenter { get; set; } = null!;

    public override Task InitializationAsync(WindowMessage message) =>
        Presenter.InitializationAsync(message.Read<int>("cardId"), message.Read<int>("beforeLv"));
}
