/*
 * Looks up the pair from the ids in the message and gives it to the view, along with the level
 * from before the raise.
 */
using Quillfen.Game.Character;

namespace Quillfen.Game.Powerup;

public sealed class LoveIndexResultWindow : WindowBase
{
    [Fill] public LoveIndexResultView View { get; set; } = null!;

    public override Task InitializationAsync(WindowMessage message) => View.Initialization(
        OwnCards.Hero(message.Read<int>("cardId")), OwnCards.Sidekick(message.Read<int>("sidekickId")), message.Read<int>("beforeLv"));
}
