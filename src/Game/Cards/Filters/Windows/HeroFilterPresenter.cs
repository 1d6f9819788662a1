/*
 * Adds toggles for bonus items to the hero filter window. Initialization creates them and then has
 * the base class pass each remembered filter to Restore; on OK, CreateReply reads the toggles back
 * into the closing message.
 */
using Quillfen.Game.Cards;
using Quillfen.Game.Quest.Bonus;

namespace Quillfen.Game.TeamEdit;

public class HeroFilterPresenter : HeroFilterPresenterBase
{
    [Fill] public EventFilterToggleGroup EventToggles { get; set; } = null!;

    public override void Initialization(List<QuestBonusRewardBase> rewardBases)
    {
        // Comes before the base call, because restoring can only switch on item toggles that
        // already exist.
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

    protected override WindowMessage CreateReply() => WindowMessage.CreateHeroFilterCloseMessage(
        SceneName, ElementToggles.OffValues, RarityToggles.OffValues, EventToggles.ChosenBonuses, SkillToggles.OnValues);
}
