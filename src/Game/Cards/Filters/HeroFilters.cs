using Quillfen.Game.Cards;
using Quillfen.Game.Character;
using Quillfen.Game.Quest.Bonus;

namespace Quillfen.Game.TeamEdit;

public sealed class HeroCardElementFilter(List<int> removeElementList) : SelectorFilter(FilterKind.HeroCardElementFilter)
{
    /// <summary>The elements to hide.</summary>
    public List<Element> FixElements { get; } = removeElementList.ConvertAll(element => (Element)element);

    protected override bool Hides(UserHeroCard hero) => FixElements.Contains(hero.Element);
}

public sealed class HeroCardRankFilter(List<int> removeRankList) : SelectorFilter(FilterKind.HeroCardRankFilter)
{
    /// <summary>The ranks to hide. A rank is the rarity plus the limit breaks.</summary>
    public List<int> RankList => removeRankList;

    protected override bool Hides(UserHeroCard hero) => RankList.Contains(hero.Rarity + hero.LimitBreakCount);
}

public sealed class HeroBaseRarityFilter(List<int> removeRankList) : SelectorFilter(FilterKind.HeroBaseRarityFilter)
{
    /// <summary>The rarities to hide, of each character's first card.</summary>
    public List<int> RankList => removeRankList;

    protected override bool Hides(UserHeroCard hero) => RankList.Contains(CardMaster.GetBaseRarity(hero.StockId));
}

public sealed class HeroEventItemFilter(List<QuestBonusRewardBase> questBonuses)
    : EventItemFilter(FilterKind.HeroEventItemFilter, questBonuses)
{
    protected override bool Hides(UserHeroCard hero) => EarnsNothing(CardType.Hero, hero.CardId);

    protected override bool Hides(int id) => true;
}

public sealed class HeroSkillFilter(List<int> skillFilterIds) : SelectorFilter(FilterKind.HeroSkillFilter)
{
    /// <summary>A hero stays when one of its skills, as far as it has upgraded them, is of one of these categories.</summary>
    public List<SkillFilter.SkillFilterEnum> SkillList { get; } = skillFilterIds.ConvertAll(SkillFilter.GetEnum);

    protected override bool Hides(UserHeroCard hero)
    {
        var achieved = hero.SkillUpgradeStatus.AchievedSkillEntryIds;
        return !SkillFilter.HasAny(hero.GetSkills(), achieved, SkillList)
            && !SkillFilter.HasAny(hero.GetPassiveSkills(), achieved, SkillList);
    }

    protected override bool Hides(int id) => true;
}
