using Quillfen.Game.TeamEdit;

namespace Quillfen.Game.Event.Roguelike;

/// <summary>The state of the team edit screen inside a roguelike run.</summary>
public class RoguelikeTeamEditStateModel(RogueSaveData saveData) : TeamEditStateModel
{
    public RogueSaveData SaveData { get; } = saveData;
}
