/*
 * Finds the hero by the message's card id and hands it to the presenter, then at each enable
 * either starts the rank up, when the message has "limitBreak", or just redraws.
 */
namespace Quillfen.Game.Powerup;

/// <summary>Raises a hero's rank or, at the last rank, breaks its limit.</summary>
public sealed class RankupWindow : WindowBase
{
    [Fill] public RankupPresenter Presenter { get; set; } = null!;

    public override void Initialization(WindowMessage message) =>
        Presenter.Initialization(UserHeroCard.FindInAnyRank(message.Read<int>("cardId")), message.Read("lvupSequence", false));

    public override void OnEnableAction(WindowMessage message)
    {
        if (message.Has("limitBreak"))
        {
            Presenter.ExecRankUp().Forget();
        }
        else
        {
            Presenter.Redraw();
        }
    }
}
