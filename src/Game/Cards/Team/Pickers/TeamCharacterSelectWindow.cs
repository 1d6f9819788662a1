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
        var filters = CreateFilters(CreateOwnFilter(), Position.Constraint?.GetHeroCardFilter(TemporaryTeam));
        Selector.IsRemovable = HeroId != 0;
        Selector.OpenHeroSelector(filters, rewards, Option);
        Selector.OnCard(OnClickHeroAction, OpenHeroDetailWindow);
    }

    protected virtual HeroSelectFilter CreateOwnFilter() => new(TemporaryTeam, HeroId, SidekickId);

    private void OnClickHeroAction(int cardId) =>
        WindowMessage.CreateTeamHeroSelectCloseMessage(SceneName, NowSelectPositionId, cardId).Publish();

    private void OpenHeroDetailWindow(int cardId) => (Option.LevelLimit < 1
        ? WindowMessage.CreateHeroDetailWindow(SceneName, cardId, TemporaryTeam.TeamId)
        : WindowMessage.CreateHeroDetailWindow(SceneName, cardId, TemporaryTeam.TeamId, Option.LevelLimit, Option.IsLevelLimitFix))
        .PublishWithOverlay();
}
