/*
 * Hands the run's save data to the equipment drawer before the base fills the position, so the
 * slots have it when they are drawn.
 */
using Quillfen.Game.TeamEdit;

namespace Quillfen.Game.Event.Roguelike;

/// <summary>A position of a run's team.</summary>
public sealed class RoguelikeTeamCharacterBanner : TeamCharacterBanner
{
    public override void SetCharacter(UserTeam team, TeamPositionInfoBase position, TeamEditStateModel stateModel)
    {
        (EquipDrawer as RoguelikeTeamBannerEquipDrawer)?.SetSaveData(stateModel);
        base.SetCharacter(team, position, stateModel);
    }
}
