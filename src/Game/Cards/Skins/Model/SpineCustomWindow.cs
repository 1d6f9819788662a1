/*
 * Publishes a BaseBackGroundMessage, then has the presenter set up the battle model for the
 * message's "cardId".
 */
namespace Quillfen.Game.Character.Detail;

public sealed class SpineCustomWindow : WindowBase
{
    [Fill] public SpineCustomizePresenter Presenter { get; set; } = null!;

    public override Task InitializationAsync(WindowMessage message)
    {
        Messenger.Publish(new BaseBackGroundMessage(true));
        return Presenter.Initialization(message.Read<int>("cardId"));
    }
}
