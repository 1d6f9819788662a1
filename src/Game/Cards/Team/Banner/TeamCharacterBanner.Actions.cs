/*
 * Ties the banner's buttons to the position being drawn and opens their windows. SetCharacter
 * calls SetButtonAction on each draw, and the handlers capture that draw's team, position and
 * state model. The methods that open windows assume a hero is present, which holds because their
 * buttons can be pressed only when the position has a hero of the player's own.
 */
using Quillfen.Game.Cards;
using Quillfen.Game.UI;

namespace Quillfen.Game.TeamEdit;

// What the banner's buttons open. Taps on the player's own cards are published by the icons.
public partial class TeamCharacterBanner
{
    private IDisposable? _actions;

    [Fill] public Button EmptyHeroButton { get; set; } = null!;
    [Fill] public Button EmptySidekickButton { get; set; } = null!;
    [Fill] public Button EquipSkillButton { get; set; } = null!;
    [Fill] public Button PowerUpButton { get; set; } = null!;
    [Fill] public Button ViewControlButton { get; set; } = null!;

    /// <summary>Replaces the actions of the position that was drawn before.</summary>
    protected virtual void SetButtonAction(UserTeam team, TeamPositionInfoBase position, TeamEditStateModel stateModel)
    {
        // Without a hero the comparison of owners gives false, so an empty position disables the
        // three hero buttons as well as the choice of a sidekick. Lent heroes and those of a quest
        // disable only the three.
        var hero = position.GetHeroCard();
        EmptySidekickButton.Interactable = hero is not null;
        EquipSkillButton.Interactable = PowerUpButton.Interactable = ViewControlButton.Interactable = hero?.Owner == CardOwnerType.User;

        // Handlers left over from an earlier draw would also run on a tap and open windows for a
        // position no longer shown.
        _actions?.Dispose();
        _actions = Disposable.Combine(
            EmptyHeroButton.OnTap(this, () => position.SelectHero(SceneName, team, stateModel)),
            EmptySidekickButton.OnTap(this, () => position.SelectSidekick(SceneName, team, stateModel)),
            EquipSkillButton.OnTap(this, () => OpenEquipSkillWindow(position, stateModel)),
            PowerUpButton.OnTap(this, () => OpenPowerUpWindow(position)),
            ViewControlButton.OnTap(this, () => OpenViewControlButton(position)),
            HeroButton.Button.OnLongPress(() => TellSupportHero(position)),
            SidekickIconButton.Button.OnLongPress(() => TellSupportSidekick(position)));
    }

    /// <summary>
    /// A missing sidekick is passed as null here, but as 0 to the equipment window.
    /// </summary>
    protected virtual void OpenPowerUpWindow(TeamPositionInfoBase position) => WindowMessage.CreateTeamCharacterPowerUpWindow(
        SceneName, isSupport: false, position.GetHeroCard()!.CardId, position.GetSidekickCard()?.CardId).Publish();

    /// <summary>
    /// The hero card itself goes along only for a position with a level set by the quest; otherwise
    /// the window gets just the id.
    /// </summary>
    protected virtual void OpenViewControlButton(TeamPositionInfoBase position) => WindowMessage.CreateSkillViewControlWindow(
        SceneName, position.PositionId, position.UseSealSkillEffect, position.UseFanValue, position.GetHeroCard()!.CardId,
        isSupport: false, position is CardLevelFixedCardPositionInfo ? position.GetHeroCard() : null).Publish();

    /// <summary>
    /// Empty slots become 0 instead of being dropped, so each skill keeps its index: 12, none, 7 is
    /// passed as [12, 0, 7].
    /// </summary>
    private void OpenEquipSkillWindow(TeamPositionInfoBase position, TeamEditStateModel stateModel) => position.SelectEquipSkill(
        SceneName, position.GetHeroCard()!.CardId, position.GetSidekickCard()?.CardId ?? 0, position.PositionId,
        [.. (position.GetEquipmentSkills() ?? []).Select(skill => skill?.SkillId ?? 0)], stateModel);

    /// <summary>
    /// The card is read at the press, and one that isn't a SupportHeroCard publishes nothing here.
    /// </summary>
    private static void TellSupportHero(TeamPositionInfoBase position)
    {
        if (position.GetHeroCard() is SupportHeroCard hero)
        {
            Messenger.Publish(new SupportIconSelectMessage(hero, IconType.Hero, longTap: true));
        }
    }

    private static void TellSupportSidekick(TeamPositionInfoBase position)
    {
        if (position.GetSidekickCard() is SupportSidekickCard sidekick)
        {
            Messenger.Publish(new SupportIconSelectMessage(sidekick, IconType.Sidekick, longTap: true));
        }
    }
}
