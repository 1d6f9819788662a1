using Quillfen.Game.Cards;
using Quillfen.Game.TeamEdit;
using Quillfen.Game.UI;

namespace Quillfen.Game.Event.Roguelike;

/// <summary>A grid of support skills that could be equipped.</summary>
public sealed class RogueEquipSkillSelector : CardSelector
{
    public RogueEquipSkillSelector() => IconType = IconType.Skill;

    public void OpenSkillSelector(ISelectorFilter filter, List<RogueEquipSkillInfo> skills)
    {
        Filters = new() { [filter.FilterKind] = filter };
        Datas = skills.ConvertAll(skill => skill.SupportEquipId);
        SetDatas();
    }
}

/// <param name="UseHeroId">The card of the hero who carries the skill, if any.</param>
public sealed record RogueEquipSkillInfo(int SupportEquipId, int? UseHeroId);
