/*
 * Routes icon messages to pickers and detail windows. SubscribeToIcons listens while the window is
 * active and passes them to OnHero, OnSidekick or OnSupport. A tap looks in the team from
 * GetUserTeam for a position that holds the card and may be changed, then hands that position and
 * the reward bonuses to SelectHero or SelectSidekick; if none is found, nothing opens. Both are
 * virtual, so a subclass can open other pickers.
 */
using Quillfen.Game.Cards;
using Quillfen.Game.Quest.Bonus;
using Quillfen.Game.UI;

namespace Quillfen.Game.TeamEdit;

// A tap on a card opens its position's picker, a long press the card's details.
public partial class TeamEditWindow
{
    public virtual void SelectHero(string sceneName, int pos, UserTeam team, List<QuestBonusRewardBase> rewards) =>
        WindowMessage.CreateTeamCardSelectWindow(sceneName, pos, team, rewards, CreateHeroOption(team, pos)).Publish();

    public virtual void SelectSidekick(string sceneName, int pos, UserTeam team, List<QuestBonusRewardBase> rewards)
    {
        var option = new SidekickSelectorOption { BattleConditionSkillBonus = StateModel.QuestEvent?.BattleConditionSkillBonus };
        WindowMessage.CreateTeamSidekickSelectWindow(sceneName, pos, team, rewards, option).Publish();
    }

    /// <summary>The details show the equipment of this team and, where a quest or a run changes the card, the changed one.</summary>
    public void OpenHeroDetailWindow(int cardId)
    {
        var team = GetUserTeam();
        var position = team.FindOwnPosition(OwnCards.Hero(cardId));
        // For the player's own team this is null, so no changed card is handed on; for other team
        // types it is the card as the position holds it.
        var hero = team.TeamType == TeamType.UserTeam ? null : position?.GetHeroCard();
        WindowMessage.CreateHeroDetailWindow(SceneName, cardId, team.TeamId, position, hero).PublishWithOverlay();
    }

    public void OpenSidekickWindow(int sidekickId)
    {
        var hero = GetUserTeam().Positions.Find(position => position.SidekickCardId == sidekickId)?.GetHeroCard();
        // A sidekick outside the team, or one without a hero beside it, is shown with relation 1.
        var relation = hero is null ? 1 : UserFavorability.GetFavorabilityFromCardId(hero.CardId, sidekickId);
        WindowMessage.CreateSidekickDetailWindow(SceneName, sidekickId, relation).PublishWithOverlay();
    }

    public void OpenSupportHeroDetailWindow(SupportHeroCard card) =>
        WindowMessage.CreateSupportHeroDetailWindow(SceneName, card, OpenWindowType.OpenWindow).PublishWithOverlay();

    public void OpenSidekickWindow(SupportSidekickCard card) =>
        WindowMessage.CreateSupportSidekickDetailWindow(SceneName, card, card.Level, OpenWindowType.OpenWindow).PublishWithOverlay();

    /// <summary>
    /// The team must have the position pos, since a missing one isn't handled.
    /// </summary>
    protected HeroSelectorOption CreateHeroOption(UserTeam team, int pos) => team.FindPosition(pos)!.CreateHeroOption(StateModel);

    /// <summary>
    /// A second call would make each tap act twice, as every call adds its own subscriptions.
    /// </summary>
    private void SubscribeToIcons()
    {
        var icons = Messenger.Receive<IconSelectMessage>().Where(_ => IsActive);
        icons.Where(icon => icon.Type == IconType.Hero).Subscribe(OnHero).AddTo(this);
        icons.Where(icon => icon.Type == IconType.Sidekick).Subscribe(OnSidekick).AddTo(this);
        // A short tap on a support icon is dropped here, so OnSupport opens details without
        // checking LongTap.
        Messenger.Receive<SupportIconSelectMessage>().Where(icon => IsActive && icon.LongTap).Subscribe(OnSupport).AddTo(this);
    }

    private void OnHero(IconSelectMessage icon)
    {
        if (icon.LongTap)
        {
            OpenHeroDetailWindow(icon.Id);
        }
        else if (GetUserTeam().Positions.Find(position => IsFree(position) && position.GetHeroCard()?.CardId == icon.Id) is { } found)
        {
            SelectHero(SceneName, found.PositionId, GetUserTeam(), TeamPositionInfoBase.GetRewardBonuses(StateModel));
        }
    }

    private void OnSidekick(IconSelectMessage icon)
    {
        if (icon.LongTap)
        {
            OpenSidekickWindow(icon.Id);
        }
        else if (GetUserTeam().Positions.Find(position => HasFreeSidekick(position)
            && position.GetSidekickCard()?.CardId == icon.Id) is { } found)
        {
            SelectSidekick(SceneName, found.PositionId, GetUserTeam(), TeamPositionInfoBase.GetRewardBonuses(StateModel));
        }
    }

    /// <summary>
    /// A message with a hero opens the hero, even if it carries a sidekick too; one with neither
    /// opens nothing.
    /// </summary>
    private void OnSupport(SupportIconSelectMessage icon)
    {
        if (icon.SupportHeroCard is { } hero)
        {
            OpenSupportHeroDetailWindow(hero);
        }
        else if (icon.SupportSidekickCard is { } sidekick)
        {
            OpenSidekickWindow(sidekick);
        }
    }

    private static bool IsFree(TeamPositionInfoBase position) =>
        position.PositionType is PositionType.UserFree or PositionType.UserCardLevelFixed or PositionType.RoguelikeUserCard;

    /// <summary>
    /// In a UserCardFixed position the hero stays but the sidekick may change: a tap on the hero
    /// finds no position, a tap on the sidekick opens its picker.
    /// </summary>
    private static bool HasFreeSidekick(TeamPositionInfoBase position) =>
        IsFree(position) || position.PositionType == PositionType.UserCardFixed;
}
