/*
 * Answers a tap on a team position with the run's own picker, sending the run's save data along in
 * the window message.
 */
using Quillfen.Game.Quest.Bonus;
using Quillfen.Game.TeamEdit;

namespace Quillfen.Game.Event.Roguelike;

/// <summary>The team board of a run: it opens the roguelike's own pickers.</summary>
public sealed class RoguelikeTeamEditBoardController : TeamEditWindow
{
    /// <summary>
    /// Read from the state model at each access, so it follows a change of model; the model must be
    /// a RoguelikeTeamEditStateModel.
    /// </summary>
    public RogueSaveData SaveData => ((RoguelikeTeamEditStateModel)StateModel).SaveData;

    public override void SelectHero(string sceneName, int pos, UserTeam team, List<QuestBonusRewardBase> rewards) =>
        RogueWindowMessage.CreateRoguelikeTeamCardSelectWindow(sceneName, pos, team, rewards, SaveData,
            CreateHeroOption(team, pos)).Publish();

    public override void SelectSidekick(string sceneName, int pos, UserTeam team, List<QuestBonusRewardBase> rewards) =>
        RogueWindowMessage.CreateRoguelikeTeamSidekickSelectWindow(sceneName, pos, team, rewards, SaveData).Publish();
}
