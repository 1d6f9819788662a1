/*
 * Initialises the presenter before the window opens, and redraws through one presenter method,
 * both when the content is outdated and when the window is enabled again.
 */
namespace Quillfen.Game;

/// <summary>The present box.</summary>
public sealed class MessageWindow : WindowBase
{
    [Fill] public MessageBoardPresenter Presenter { get; set; } = null!;

    public override void Initialization(WindowMessage message)
    {
        Presenter.Initialization();
        DrawAnewWhenOutdated(Presenter.OnEnableAction);
        OpenWindowAction().Forget();
    }

    public override Task InitializationAsync(WindowMessage message) => FollowDays();

    public override void OnEnableAction(WindowMessage message) => Presenter.OnEnableAction();
}
