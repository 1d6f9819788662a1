/*
 * Sets up the presenter from the message before the opening starts, so an unknown quest id throws
 * before OpenWindowAction runs.
 */
namespace Quillfen.Game.Battle;

/// <summary>Confirms one more run of a won quest.</summary>
public sealed class BattleRestartWindow : WindowBase
{
    [Fill] public BattleRestartPresenter Presenter { get; set; } = null!;

    public override void Initialization(WindowMessage message)
    {
        Presenter.Initialization(message.Read<int>("questId"), message.Read<List<Reward>>("rewards", []));
        OpenWindowAction().Forget();
    }
}
