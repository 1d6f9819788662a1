/*
 * Opens the growth menu for the cards named in the message, and redraws it whenever the window is
 * enabled, since a window opened from it may have ranked up either character. Initialization has
 * to run first, because it gives the presenter its cards and notes whether the supports opened the
 * menu.
 */
using Quillfen.Game.Character;

namespace Quillfen.Game.Powerup;

/// <summary>The growth menu of one member of a team or of the supports.</summary>
public sealed class TeamCharacterPowerUpWindow : WindowBase
{
    private bool _isOpenFromSupport;

    [Fill] public TeamCharacterPowerUpPresenter Presenter { get; set; } = null!;
    [Fill] public Button CloseButton { get; set; } = null!;

    public override void Initialization(WindowMessage message)
    {
        _isOpenFromSupport = message.Read<bool>("isSupport");
        // The sidekick id is optional; without it the presenter gets null and turns the sidekick's
        // buttons off.
        var sidekick = message.Has("sidekickId") ? OwnCards.Sidekick(message.Read<int>("sidekickId")) : null;
        Presenter.Initialization(OwnCards.Hero(message.Read<int>("cardId")), sidekick);
        CloseButton.OnTap(this, () => WindowMessage.CreateCloseTeamPowerUpWindow(SceneName).Publish());
        OpenWindowAction().Forget();
    }

    public override void OnEnableAction(WindowMessage message)
    {
        Messenger.Publish(new PopupEnableMessage(SceneName));
        // The message for the full menu is left out when the supports opened this window.
        if (!_isOpenFromSupport)
        {
            Messenger.Publish(new MenuMessage(MenuMessage.MenuType.All, true));
        }

        Presenter.ReSetHero();
    }
}
