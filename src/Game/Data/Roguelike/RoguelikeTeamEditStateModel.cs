using Quillfen.Game.TeamEdit;

namespace Quillfen.Game.Event.Roguelike;

/// <summary>The state of the team edit screen inside a roguelike run, which has a single team.</summary>
public class RoguelikeTeamEditStateModel : TeamEditStateModel
{
    public RoguelikeTeamEditStateModel(RogueSaveData saveData) => (SaveData, SystemTeam) = (saveData, true);

    public RogueSaveData SaveData { get; }

    /// <summary>The support skills won so far act on everybody.</summary>
    public override IEnumerable<SkillMaster> GetGrantedSkills(TeamPositionInfoBase position) =>
        SaveData.ObserverSkillIds.FindExistingRows(SkillMaster.Find);
}
