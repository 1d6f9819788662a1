/*
 * Passes the sidekick's card ids from before and after the rank up to the presenter, whose task
 * the window returns as its own.
 */
namespace Quillfen.Game.Powerup;

public sealed class RankUpSidekickResultWindow : WindowBase
{
    [Fill] public RankUpSidekickResultPresenter Presenter { get; set; } = null!;

    public override Task InitializationAsync(WindowMessage message) =>
        Presenter.Initialization(message.Read<int>("beforeId"), message.Read<int>("sidekickId"));
}
