using Quillfen.Game.Cards;

namespace Quillfen.Game.TeamEdit;

/// <summary>A roguelike run has no bonus items; its heroes are filtered by their first rarity instead.</summary>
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

    protected override WindowMessage CreateReply() => WindowMessage.CreateHeroFilterCloseMessage(
        SceneName, ElementToggles.OffValues, RarityToggles.OffValues, BaseRarityToggles.OffValues, SkillToggles.OnValues);
}
