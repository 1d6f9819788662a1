/*
 * Lets the player choose a hero for one position of a copied team and publishes the choice as a
 * close message with the position and card id. The base's Initialization reads the team and
 * position first and then calls OpenSelector, which relies on both; OnEnableAction redraws the
 * list with the Option stored there.
 */
using Quillfen.Game.Cards;
using Quillfen.Game.Quest.Bonus;

namespace Quillfen.Game.TeamEdit;

/// <summary>Picks the hero of a team position.</summary>
public partial class TeamCharacterSelectWindow : TeamMemberSelectWindow
{
    [Fill] public HeroCardSelector Selector { get; set; } = null!;

    public HeroSelectorOption Option { get; private set; } = new();

    public override void OnEnableAction(WindowMessage message)
    {
        base.OnEnableAction(message);
        Selector.RedrawHeroCardSelector(message, Option);
    }

    protected override void OpenSelector(WindowMessage message, List<QuestBonusRewardBase> rewards)
    {
        Option = message.Read("option", Option);
        // CreateFilters keys the filters by FilterKind, so a quest rule's filter must have another
        // kind than the picker's own, or ToDictionary throws.
        var filters = CreateFilters(CreateOwnFilter(), Position.Constraint?.GetHeroCardFilter(TemporaryTeam));
        // Removal is offered while the position holds a hero.
        Selector.IsRemovable = HeroId != 0;
        Selector.OpenHeroSelector(filters, rewards, Option);
        Selector.OnCard(OnClickHeroAction, OpenHeroDetailWindow);
    }

    protected virtual HeroSelectFilter CreateOwnFilter() => new(TemporaryTeam, HeroId, SidekickId);

    private void OnClickHeroAction(int cardId) =>
        WindowMessage.CreateTeamHeroSelectCloseMessage(SceneName, NowSelectPositionId, cardId).Publish();

    /// <summary>As the hero would fight, and with what it wears if it is in the team already.</summary>
    private void OpenHeroDetailWindow(int cardId)
    {
        var position = TemporaryTeam.FindOwnPosition(OwnCards.Hero(cardId));
        WindowMessage.CreateHeroDetailWindow(SceneName, cardId, TemporaryTeam.TeamId, position, option: Option).PublishWithOverlay();
    }
}
