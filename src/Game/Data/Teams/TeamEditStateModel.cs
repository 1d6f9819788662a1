using Quillfen.Game.Quest.BoostItem;

namespace Quillfen.Game.TeamEdit;

/// <summary>What was chosen for the quest while its team is edited.</summary>
public class TeamEditStateModel
{
    /// <summary>Null when teams are edited outside a quest.</summary>
    public TeamEditQuestEvent? QuestEvent { get; set; }

    public IEnumerable<BoostItemUseSetting>? BoostItems { get; set; }
    public List<int>? QuestEffectSkillIds { get; set; } = [];
}
