/*
 * Fills two skill blocks side by side, the state before an upgrade in one and the state after it
 * in the other. Each drawing method serves one kind of upgrade and starts both draws without
 * waiting, so the blocks may finish in either order. Titles are set separately through SetTitle.
 */
using Quillfen.Game.Character.Detail;

namespace Quillfen.Game.UI;

/// <summary>Shows a skill before and after an upgrade.</summary>
public sealed class SkillChangeView : Component
{
    [Fill] public Text BeforeTitleName { get; set; } = null!;
    [Fill] public Text AfterTitleName { get; set; } = null!;
    [Fill] public SkillBlockView BeforeSkillDetail { get; set; } = null!;
    [Fill] public SkillBlockView AfterSkillDetail { get; set; } = null!;

    public void SetTitle(string before, string after) => (BeforeTitleName.Value, AfterTitleName.Value) = (before, after);

    /// <summary>For an upgrade that replaces one skill with another.</summary>
    public void DrawSkills(SkillUpgradeChangeSkill skill, UserHeroCard nowCard)
    {
        // Both skills must be found; if either is missing, neither block is redrawn.
        if (skill is not { BeforeSkill: { } before, AfterSkill: { } after })
        {
            // Reports one id only: when both skills are missing, it is that of the earlier one.
            MissingData.Report<SkillMaster>(skill.BeforeSkill == null ? skill.BeforeSkillId : skill.AfterSkillId);
            return;
        }

        var entries = nowCard.SkillUpgradeStatus.AchievedSkillEntryIds;
        // Seal level 0 means no cost reduction. DrawSuccessor draws without a seal as well, so the
        // two costs can be compared.
        BeforeSkillDetail.Draw(before, entries, 0).Forget();
        // Both skills are read with the same achieved entries, so the marked differences come from
        // the skills themselves and not from the skill tree.
        AfterSkillDetail.DrawSuccessor(after, before, entries).Forget();
    }

    /// <summary>For an upgrade through skill tree entries.</summary>
    public void DrawSkills(SkillMaster master, UserHeroCard card, List<int> afterAchievedEntryIds)
    {
        // The skill is the same on both sides; only the achieved entries differ, and they alone
        // change its cost and description.
        BeforeSkillDetail.Draw(master, [.. card.SkillUpgradeStatus.AchievedSkillEntryIds], 0).Forget();
        AfterSkillDetail.Draw(master, afterAchievedEntryIds, 0).Forget();
    }

    /// <summary>Draws before and after, with the changed parts of the text in orange.</summary>
    public void DrawOrangeSkills(
        SkillMaster master, UserHeroCard card, List<int> afterAchievedEntryIds,
        List<int> beforeOrangeConditions, List<int> afterOrangeConditions)
    {
        // Each side has its own conditions, since the text to highlight in the old description can
        // depend on other entries than that in the new one.
        BeforeSkillDetail.DrawWithOrangeDescription(
            master, [.. card.SkillUpgradeStatus.AchievedSkillEntryIds], beforeOrangeConditions).Forget();
        AfterSkillDetail.DrawWithOrangeDescription(master, afterAchievedEntryIds, afterOrangeConditions).Forget();
    }
}
