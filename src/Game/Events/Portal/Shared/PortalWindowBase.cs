using Quillfen.Game.Event;

namespace Quillfen.Game.Questselect;

/// <summary>The window of an event's portal. Its arguments are "eventId" and, on the way back from a quest, "isBack".</summary>
public abstract class PortalWindowBase : WindowBase
{
    [Fill] public WindowUIAnimation WindowUiAnimation { get; set; } = null!;
    [Fill(Optional = true)] public EventHelpPresenter? EventHelpPresenter { get; set; }

    public override void OnEnableAction(WindowMessage message)
    {
        Redraw();
        Messenger.Publish(new MenuMessage(MenuMessage.MenuType.Over, true));
        Messenger.Publish(new MenuMessage(MenuMessage.MenuType.Under, false));
        Messenger.Publish(new BaseBackGroundMessage(true));
        LoadingOverlay.Lower();
    }

    protected static T ReadPortal<T>(WindowMessage message, Func<EventMaster, T?> portalOf)
        where T : PortalInfoBase
    {
        var eventId = message.Read<int>("eventId");
        return (EventMaster.Find(eventId) is { } master ? portalOf(master) : null)
            ?? throw new ArgumentException($"Event {eventId} has no {typeof(T).Name}", nameof(message));
    }

    protected async Task Reveal(PortalInfoBase portalInfo)
    {
        await WindowUiAnimation.FadeIn();
        EventHelpPresenter?.Initialization(portalInfo);
    }

    /// <summary>Brings up to date what may have changed in the windows above.</summary>
    protected abstract void Redraw();
}
