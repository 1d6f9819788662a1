namespace Quillfen.Game.Event.Roguelike;

/// <summary>The run's team, before a node's battle or from the map's menu. The board edits the team inside the run's save data.</summary>
public sealed class RoguelikeTeamEditWindow : WindowBase
{
    [Fill] public RoguelikeTeamEditBoardController TeamEdit { get; set; } = null!;
    [Fill] public RoguelikeTeamEditPresenter Presenter { get; set; } = null!;

    public override void Initialization(WindowMessage message)
    {
        var saveData = ((RogueWindowMessage)message).RogueSaveData;
        var team = saveData.Team ?? throw new InvalidDataException("The run has no team");
        team.RefreshRankUpCharacter();
        var (indexerModel, stateModel) = (new TeamIndexerModel(team), new RoguelikeTeamEditStateModel(saveData));
        TeamEdit.Initialization(indexerModel, stateModel);
        Presenter.Initialization(indexerModel, stateModel, message.Read<RogueBattleEvent?>("battleEvent", null), saveData);
    }

    public override void OnEnableAction(WindowMessage message) => TeamEdit.OnEnableAction(message);
}
