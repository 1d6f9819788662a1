/*
 * Shows two skill blocks side by side, before and after a change. Either the skill itself differs
 * and the achieved entries are the same, or the skill is the same and the entries differ. The
 * draws are started without waiting, and the titles are set separately through SetTitle.
 */
using Quillfen.Game.Character.Detail;

namespace Quillfen.Game.UI;

/// <summary>A skill as it is and as it becomes.</summary>
public sealed class SkillChangeView : Component
{
    [Fill]
    public Text BeforeTitleName { get; set; } = null!;

    [Fill]
    public Text AfterTitleName { get; set; } = null!;

    [Fill]
    public SkillBlockView BeforeSkillDetail { get; set; } = null!;

    [Fill]
    public SkillBlockView AfterSkillDetail { get; set; } = null!;

    public void SetTitle(string before, string after) => (BeforeTitleName.Value, AfterTitleName.Value) = (before, after);

    /// <summary>One skill takes the place of another.</summary>
    public void DrawSkills(SkillUpgradeChangeSkill skill, UserHeroCard nowCard)
    {
        // Both skills are needed, so if one is missing neither block is redrawn. When both are
        // missing, only the id of the earlier one is reported.
        if (skill is not { BeforeSkill: { } before, AfterSkill: { } after })
        {
            MissingData.Report<SkillMaster>(skill.BeforeSkill == null ? skill.BeforeSkillId : skill.AfterSkillId);
            return;
        }

        // Both blocks use the card's current entries, because here the change lies in the skill
        // and not in the entries.
        var entries = nowCard.SkillUpgradeStatus.AchievedSkillEntryIds;
        BeforeSkillDetail.Draw(before, entries, 0).Forget();
        AfterSkillDetail.Draw(after, entries, 0).Forget();
    }

    /// <summary>The skill grows by entries of the skill tree.</summary>
    public void DrawSkills(SkillMaster master, UserHeroCard card, List<int> afterAchievedEntryIds)
    {
        // The spread builds a new list, so entries the card gains later don't reach this draw.
        BeforeSkillDetail.Draw(master, [.. card.SkillUpgradeStatus.AchievedSkillEntryIds], 0).Forget();
        AfterSkillDetail.Draw(master, afterAchievedEntryIds, 0).Forget();
    }

    /// <summary>The same with the parts of the text that change in orange.</summary>
    public void DrawOrangeSkills(
        SkillMaster master, UserHeroCard card, List<int> afterAchievedEntryIds,
        List<int> beforeOrangeConditions, List<int> afterOrangeConditions)
    {
        BeforeSkillDetail.DrawWithOrangeDescription(
            master, [.. card.SkillUpgradeStatus.AchievedSkillEntryIds], beforeOrangeConditions).Forget();
        AfterSkillDetail.DrawWithOrangeDescription(master, afterAchievedEntryIds, afterOrangeConditions).Forget();
    }
}
