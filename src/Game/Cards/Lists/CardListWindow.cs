/*
 * Initialization opens the list afresh, while OnEnableAction hands its message to the presenter,
 * where the hero list applies a filter or sort reply before it redraws.
 */
namespace Quillfen.Game.CardSelect;

/// <summary>All of the player's heroes, or all sidekicks.</summary>
public sealed class CardListWindow : WindowBase
{
    [Fill] public CardListPresenterBase Presenter { get; set; } = null!;

    public override void Initialization(WindowMessage message)
    {
        Messenger.Publish(new BaseBackGroundMessage(true));
        Presenter.DisplayCardSelector();
    }

    public override void OnEnableAction(WindowMessage message)
    {
        Messenger.Publish(new BaseBackGroundMessage(true));
        Presenter.RedrawCardSelector(message);
    }
}
