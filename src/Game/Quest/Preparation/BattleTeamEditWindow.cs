using Quillfen.Game.Battle;
using Quillfen.Game.TeamEdit;

namespace Quillfen.Game.Questselect;

/// <summary>The team window before a quest: it offers the team of the previous run, and gives the borrowed hero back at the end.</summary>
public class BattleTeamEditWindow : TeamEditWindow
{
    public override void OnEnableAction(WindowMessage message)
    {
        if (message.Has("useBeforeTeam"))
        {
            TeamIndexerModel.SetInitialTeam(StateModel.QuestEvent?.GetInitialTeam());
            InfiniteScrollPresenter.ResetPresenter();
        }

        if (message.Read("setType", "") == "support")
        {
            // The new choice may be an NPC who lends nobody for that element.
            DisableSupportCard();
            ConfirmUseBeforeTeamPopup.AskOnce(SceneName, StateModel);
        }

        base.OnEnableAction(message);
    }

    /// <summary>Of every team: those that were paged past hold the support too.</summary>
    public void DisableSupportCard() => TeamIndexerModel?.Teams.ForEach(team => team.RemoveSupport());

    protected override void OnCreated()
    {
        base.OnCreated();
        DrawAnewWhenOutdated(() => Boards.ForEach(board => board.ReDrawAfterPowerUp()));
    }

    protected override void OnDestroyed() => DisableSupportCard();
}
