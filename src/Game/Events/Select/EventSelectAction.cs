namespace Quillfen.Game.Event;

/// <summary>What the event buttons of the home and of the quest scene do.</summary>
public static class EventSelectAction
{
    /// <summary>Opens the only running event, or else the list of them.</summary>
    public static void OpenEventSelectWindow(string sceneName)
    {
        if (EventMaster.GetInSessionEvents() is [var only])
        {
            new EventBannerSelectAction(only).MoveEvent(sceneName, fromList: false);
        }
        else
        {
            WindowMessage.CreateEventSelectWindow(sceneName, isPast: false).Publish();
        }
    }

    public static void OpenPastEventSelectWindow(string sceneName) =>
        WindowMessage.CreateEventSelectWindow(sceneName, isPast: true).Publish();
}
