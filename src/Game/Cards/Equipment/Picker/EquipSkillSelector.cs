using Quillfen.Game.Cards;
using Quillfen.Game.TeamEdit;
using Quillfen.Game.UI;

namespace Quillfen.Game.Character.Detail;

/// <summary>The equipment skills of one hero, in the order in which it learned them.</summary>
public sealed class EquipSkillSelector : CardSelector
{
    public EquipSkillSelector() => IconType = IconType.Skill;

    private EquipSkillGridScrollerController Grid => (EquipSkillGridScrollerController)Controller;

    public void OpenSkillSelector(ISelectorFilter filter, UserHeroCard? card, List<int> nowEquipSkillIds)
    {
        Filters = new() { [filter.FilterKind] = filter };
        Datas = [.. (card?.EquipableSkills ?? []).OfType<SkillMaster>().Select(skill => skill.SkillId)];
        Grid.MarkedSkillIds = nowEquipSkillIds;
        SetDatas();
    }

    /// <summary>Moves the "selected" mark to a skill.</summary>
    public void Mark(int skillId)
    {
        Grid.MarkedSkillIds = [skillId];
        SetDatas();
    }
}
