/*
 * Offers sidekicks for one position of a copied team, with relations drawn for HeroId, the hero in
 * that position. OpenSelector runs once the base has read the team and position, and a choice goes
 * out as a close message without changing the copy.
 */
using Quillfen.Game.Cards;
using Quillfen.Game.Powerup;
using Quillfen.Game.Quest.Bonus;

namespace Quillfen.Game.TeamEdit;

/// <summary>Picks the sidekick of a team position, showing each one's relation to the position's hero.</summary>
public partial class TeamSidekickSelectWindow : TeamMemberSelectWindow
{
    [Fill] public SidekickLoveindexSelector Selector { get; set; } = null!;

    public SidekickSelectorOption Option { get; private set; } = new();

    public override void OnEnableAction(WindowMessage message)
    {
        base.OnEnableAction(message);
        Selector.RedrawSidekickCardSelector(message);
    }

    protected override void OpenSelector(WindowMessage message, List<QuestBonusRewardBase> rewards)
    {
        Option = message.Read("option", Option);
        var filters = CreateFilters(
            new SidekickSelectFilter(TemporaryTeam, SidekickId, HeroId), Position.Constraint?.SidekickCardFilter(TemporaryTeam));
        // With no hero in the position HeroId is 0, which the selector stores as null.
        Selector.OpenSidekickLoveindexSelector(filters, HeroId, isRemoval: SidekickId != 0, rewards, Option);
        Selector.OnCard(OnClickSidekickAction, OpenSidekickDetailWindow);
    }

    private void OnClickSidekickAction(int cardId) =>
        WindowMessage.CreateTeamSidekickSelectCloseMessage(SceneName, NowSelectPositionId, cardId).Publish();

    /// <summary>
    /// Without a hero the details open at relation 1, as there is no pair to look up.
    /// </summary>
    private void OpenSidekickDetailWindow(int cardId) => WindowMessage.CreateSidekickDetailWindow(
        SceneName, cardId, HeroId == 0 ? 1 : UserFavorability.GetFavorabilityFromCardId(HeroId, cardId)).PublishWithOverlay();
}
