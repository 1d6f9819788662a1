/*
 * Resolves the ids in a window message to the player's cards and hands them to the presenter, the
 * hero only on initialization.
 */
namespace Quillfen.Game.Powerup;

/// <summary>Spends items on the relation of a hero and a sidekick.</summary>
public sealed class LoveIndexupWindow : WindowBase
{
    [Fill] public LoveIndexupPresenter Presenter { get; set; } = null!;

    public override void Initialization(WindowMessage message) =>
        Presenter.Initialization(OwnCards.Hero(message.Read<int>("cardId")), ReadSidekick(message));

    public override void OnEnableAction(WindowMessage message)
    {
        // Without the flag the presenter is called; only a true noReload skips it.
        if (!message.Read("noReload", false))
        {
            Presenter.OnEnableAction(ReadSidekick(message));
        }
    }

    private static UserSidekickCard? ReadSidekick(WindowMessage message) => UserSidekickCard.FindInAnyRank(message.Read("sidekickId", 0));
}
