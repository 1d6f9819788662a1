/*
 * Reads the roguelike's settings, lets the presenter fetch and draw the player's record, and fades
 * the window in under a loading overlay.
 */
using Quillfen.Game.Event;

namespace Quillfen.Game.Questselect;

/// <summary>The entrance of the roguelike. On a player's first visit the opening story plays over it.</summary>
public sealed class RoguePortalWindow : PortalWindowBase
{
    [Fill] public RoguePortalPresenter Presenter { get; set; } = null!;

    public override async Task InitializationAsync(WindowMessage message)
    {
        using var overlay = LoadingOverlay.Raise();
        var portalInfo = ReadPortal(message, master => master.RoguePortalInfo);
        var playScenario = portalInfo.CanPlayStartScenario();
        Messenger.Publish(new MenuMessage(MenuMessage.MenuType.Over, !playScenario));
        // A first visit is passed on as a return, so that the character does not speak its
        // greeting just before the story.
        await Presenter.Initialization(portalInfo, playScenario || message.Read("isBack", false), playScenario);
        await Reveal(portalInfo);
        if (playScenario)
        {
            Presenter.OpenAdvWindow(portalInfo.StartScenarioLabel);
            // Set only after the story was asked for, so an opening that fails earlier leaves the
            // flag alone.
            RoguePortalInfo.SetScenarioFlag();
        }
    }

    protected override void Redraw() => Presenter.Redraw();
}
