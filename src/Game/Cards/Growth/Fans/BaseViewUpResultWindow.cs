/*
 * Hands the hero's id and earlier fan count from the message to the presenter, whose task it
 * returns.
 */
namespace Quillfen.Game.Powerup;

public sealed class BaseViewUpResultWindow : WindowBase
{
    [Fill] public BaseViewUpResultPresenter Presenter { get; set; } = null!;

    public override Task InitializationAsync(WindowMessage message) =>
        Presenter.InitializationAsync(message.Read<int>("cardId"), message.Read<int>("beforeNumber"));
}
