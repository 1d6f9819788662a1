/*
 * Opens the watch view of one sidekick: the sidekickId in the window's message picks the player's
 * card, and the presenter shows it.
 */
namespace Quillfen.Game.Character.Detail;

public sealed class SidekickWatchWindow : WindowBase
{
    [Fill] public WatchSidekickPresenter CharacterPresenter { get; set; } = null!;

    public override Task InitializationAsync(WindowMessage message) =>
        CharacterPresenter.Initialization(OwnCards.Sidekick(message.Read<int>("sidekickId")));
}
