/*
 * Opens an event's portal: the settings come from the event named in the message, the presenter is
 * filled with them, and only then does the window fade in.
 */
namespace Quillfen.Game.Questselect;

public sealed class EventPortalWindow : PortalWindowBase
{
    [Fill] public EventPortalPresenter Presenter { get; set; } = null!;

    public override async Task InitializationAsync(WindowMessage message)
    {
        var portalInfo = ReadPortal(message, master => master.EventPortalInfo);
        await Presenter.Initialization(portalInfo, message.Read("isBack", false));
        await Reveal(portalInfo);
    }

    protected override void Redraw() => Presenter.Redraw().Forget();
}
