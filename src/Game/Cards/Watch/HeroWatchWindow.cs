/*
 * Opens the watch view of one hero: the heroId in the window's message picks the player's card,
 * and the presenter loads it.
 */
namespace Quillfen.Game.Character.Detail;

public sealed class HeroWatchWindow : WindowBase
{
    [Fill] public WatchCharacterPresenter CharacterPresenter { get; set; } = null!;

    public override Task InitializationAsync(WindowMessage message) =>
        CharacterPresenter.Initialization(OwnCards.Hero(message.Read<int>("heroId")));
}
