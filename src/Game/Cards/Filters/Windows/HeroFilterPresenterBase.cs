/*
 * Carries remembered hero filters over to the element, rarity and skill toggles. The inherited
 * Initialization passes each filter from LoadNowFiltering to Restore, which subclasses extend with
 * their own groups.
 */
using Quillfen.Game.Cards;
using Quillfen.Game.UI;

namespace Quillfen.Game.TeamEdit;

/// <summary>The groups that every filter window for heroes has: element, rank and skill.</summary>
public abstract class HeroFilterPresenterBase : FilterWindowPresenterBase
{
    [Fill] public FilterToggleGroup ElementToggles { get; set; } = null!;

    protected override Dictionary<FilterKind, ISelectorFilter> LoadNowFiltering() => CardSelector.FilterSaveData.LoadFilter(IconType.Hero);

    protected override void Restore(ISelectorFilter filter)
    {
        // Element and rank filters list what is switched off, the skill filter what is switched
        // on. A filter of another type changes nothing here and is left to an override.
        switch (filter)
        {
            case HeroCardElementFilter elements:
                ElementToggles.TurnOffOnly(elements.FixElements.Select(element => (int)element));
                break;
            case HeroCardRankFilter ranks:
                RarityToggles.TurnOffOnly(ranks.RankList);
                break;
            case HeroSkillFilter skills:
                SkillToggles.TurnOnOnly(skills.SkillList.Select(category => (int)category));
                break;
        }
    }
}
