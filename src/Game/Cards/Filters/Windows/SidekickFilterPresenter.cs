/*
 * Restores and reads the filter window for sidekicks, with groups for rarity, bonus items, skill
 * category and skill type. Initialization creates the item toggles and then lets the base class
 * feed the remembered sidekick filters to Restore. On OK, CreateReply turns the toggles into the
 * closing message.
 */
using Quillfen.Game.Cards;
using Quillfen.Game.Quest.Bonus;
using Quillfen.Game.UI;

namespace Quillfen.Game.TeamEdit;

public sealed class SidekickFilterPresenter : FilterWindowPresenterBase
{
    [Fill] public EventFilterToggleGroup EventToggles { get; set; } = null!;
    [Fill] public FilterToggleGroup SkillTypeToggles { get; set; } = null!;

    public override void Initialization(List<QuestBonusRewardBase> rewardBases)
    {
        // Has to precede the base call, since a remembered item filter acts on these toggles.
        EventToggles.CreateQuestRewardBonusToggles(rewardBases);
        base.Initialization(rewardBases);
    }

    protected override Dictionary<FilterKind, ISelectorFilter> LoadNowFiltering() =>
        CardSelector.FilterSaveData.LoadFilter(IconType.Sidekick);

    protected override void Restore(ISelectorFilter filter)
    {
        switch (filter)
        {
            case SidekickRankFilter ranks:
                RarityToggles.TurnOffOnly(ranks.RankList);
                break;
            case SidekickEventItemFilter items:
                EventToggles.TurnOnOnly(items.FilteringItemIds);
                break;
            case SidekickSkillFilter skills:
                // One filter holds both category and skill type, so both groups are set together.
                SkillToggles.TurnOnOnly(skills.SkillList.Select(category => (int)category));
                SkillTypeToggles.TurnOnOnly(skills.SkillType.Select(type => (int)type));
                break;
        }
    }

    protected override WindowMessage CreateReply() => WindowMessage.CreateSidekickFilterCloseMessage(
        SceneName, RarityToggles.OffValues, EventToggles.ChosenBonuses, SkillTypeToggles.OnValues, SkillToggles.OnValues);
}
