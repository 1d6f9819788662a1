/*
 * Draws one skill and its cost, which takes in the hero's achieved skill upgrades first and the
 * seal after them.
 */
using Quillfen.Game.Data.Parameter;

namespace Quillfen.Game.TeamEdit;

/// <summary>A skill in one line: icon, name and View cost.</summary>
public sealed class TeamBannerSkillBar : Component
{
    [Fill] public Image Icon { get; set; } = null!;
    [Fill] public Text SkillName { get; set; } = null!;
    [Fill] public Text View { get; set; } = null!;

    public void Draw(SkillMaster skill, int sealLevel, bool useSeal, List<int>? achievedSkillEntryIds)
    {
        ResourceLoader.AsyncSpriteLoad(Icon, skill.GetIconFilename(), this);
        SkillName.Value = skill.Name;
        var cost = skill.GetUseView(achievedSkillEntryIds);
        // The seal works on the upgraded cost. With useSeal off, sealLevel has no influence at
        // all.
        View.SetNumber(useSeal ? HeroCardSealModifier.GetModifiedView(sealLevel, cost, skill.IsHeroSkill) : cost);
    }
}
