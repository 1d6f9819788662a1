/*
 * Restores and reads the toggles of two hero filter windows that share their element, rarity and
 * skill groups. The inherited Initialization loads the remembered hero filters and sends them one
 * by one through Restore, where each subclass calls the base and then handles its own extra
 * filter. On OK, CreateReply packs the toggles into the closing message.
 */
using Quillfen.Game.Cards;
using Quillfen.Game.Quest.Bonus;
using Quillfen.Game.UI;

namespace Quillfen.Game.TeamEdit;

/// <summary>The groups that every filter window for heroes has: element, rank and skill.</summary>
public abstract class HeroFilterPresenterBase : FilterWindowPresenterBase
{
    [Fill] public FilterToggleGroup ElementToggles { get; set; } = null!;

    protected override Dictionary<FilterKind, ISelectorFilter> LoadNowFiltering() => CardSelector.FilterSaveData.LoadFilter(IconType.Hero);

    protected override void Restore(ISelectorFilter filter)
    {
        switch (filter)
        {
            case HeroCardElementFilter elements:
                // The filter holds the excluded elements, so a list of two turns those two off and
                // the others on.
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

public class HeroFilterPresenter : HeroFilterPresenterBase
{
    [Fill] public EventFilterToggleGroup EventToggles { get; set; } = null!;

    public override void Initialization(List<QuestBonusRewardBase> rewardBases)
    {
        // The item toggles must exist before the base call restores filters, or a remembered item
        // would find no toggle to switch on.
        EventToggles.CreateQuestRewardBonusToggles(rewardBases);
        base.Initialization(rewardBases);
    }

    protected override void Restore(ISelectorFilter filter)
    {
        base.Restore(filter);
        if (filter is HeroEventItemFilter items)
        {
            EventToggles.TurnOnOnly(items.FilteringItemIds);
        }
    }

    /// <summary>
    /// Elements and rarities are sent as the values switched off, skills as those switched on, and
    /// items as the bonuses that belong to the toggles switched on.
    /// </summary>
    protected override WindowMessage CreateReply() => WindowMessage.CreateHeroFilterCloseMessage(
        SceneName, ElementToggles.OffValues, RarityToggles.OffValues, EventToggles.ChosenBonuses, SkillToggles.OnValues);
}

/// <summary>An expedition has no bonus items; its heroes are filtered by their first rarity instead.</summary>
public class HeroRogueFilterPresenter : HeroFilterPresenterBase
{
    [Fill] public FilterToggleGroup BaseRarityToggles { get; set; } = null!;

    protected override void Restore(ISelectorFilter filter)
    {
        base.Restore(filter);
        if (filter is HeroBaseRarityFilter rarities)
        {
            BaseRarityToggles.TurnOffOnly(rarities.RankList);
        }
    }

    /// <summary>
    /// First rarities are sent as the values switched off, matching the TurnOffOnly in Restore.
    /// </summary>
    protected override WindowMessage CreateReply() => WindowMessage.CreateHeroFilterCloseMessage(
        SceneName, ElementToggles.OffValues, RarityToggles.OffValues, BaseRarityToggles.OffValues, SkillToggles.OnValues);
}
