/*
 * Filters for sidekick lists, which ask with a card id and so reach the int overload of Hides.
 * Each filter looks the id up or tests it against the quest bonuses. The event and skill filters
 * also answer true for heroes, because the base class would keep them.
 */
using Quillfen.Game.Cards;
using Quillfen.Game.Quest.Bonus;

namespace Quillfen.Game.TeamEdit;

public sealed class SidekickRankFilter(List<int> removeRankList) : SelectorFilter(FilterKind.SidekickRankFilter)
{
    /// <summary>The rarities to hide.</summary>
    public List<int> RankList => removeRankList;

    /// <summary>
    /// An id without a sidekick stays visible here, whereas SidekickSkillFilter hides it.
    /// </summary>
    protected override bool Hides(int id) => SidekickMaster.Find(id) is { } sidekick && RankList.Contains(sidekick.Rarity);
}

public sealed class SidekickEventItemFilter(List<QuestBonusRewardBase> questBonuses)
    : EventItemFilter(FilterKind.SidekickEventItemFilter, questBonuses)
{
    protected override bool Hides(UserHeroCard hero) => true;

    /// <summary>
    /// With no bonus chosen this hides nothing.
    /// </summary>
    protected override bool Hides(int id) => EarnsNothing(CardType.Sidekick, id);
}

public sealed class SidekickSkillFilter(List<int> skillFilterIds, List<int> skillType) : SelectorFilter(FilterKind.SidekickSkillFilter)
{
    /// <summary>A sidekick stays when one of its skills is of one of these categories.</summary>
    public List<SkillFilter.SkillFilterEnum> SkillList { get; } = skillFilterIds.ConvertAll(SkillFilter.GetEnum);

    /// <summary>Which of its skills count.</summary>
    public List<SkillFilter.SidekickSkillType> SkillType { get; } = skillType.ConvertAll(SkillFilter.GetSidekickSkillType);

    protected override bool Hides(UserHeroCard hero) => true;

    /// <summary>
    /// The empty list says that no skill upgrades are achieved. If SkillType is empty, no skills
    /// are left to match.
    /// </summary>
    protected override bool Hides(int id) =>
        SidekickMaster.Find(id) is not { } sidekick
            || !SkillFilter.HasAny(SkillType.SelectMany(type => SkillsOf(sidekick, type)), [], SkillList);

    /// <summary>
    /// Equip joins both equipment lists, so a match in either is enough; a type not named here adds
    /// no skills.
    /// </summary>
    private static IEnumerable<SkillMaster?> SkillsOf(SidekickMaster sidekick, SkillFilter.SidekickSkillType type) => type switch
    {
        SkillFilter.SidekickSkillType.Sidekick => sidekick.GetSkills(),
        SkillFilter.SidekickSkillType.Equip => sidekick.EquipmentSkills.Concat(sidekick.EquipmentAppendSkills),
        _ => [],
    };
}
