using Quillfen.Game.TeamEdit;

namespace Quillfen.Game.Event.Roguelike;

/// <summary>The equipment slots of a run's hero, which open by the same rule as outside the run.</summary>
public sealed class RoguelikeTeamBannerEquipDrawer : TeamBannerEquipDrawer
{
    public RogueSaveData? SaveData { get; private set; }

    public void SetSaveData(TeamEditStateModel? stateModel) => SaveData = (stateModel as RoguelikeTeamEditStateModel)?.SaveData ?? SaveData;
}
