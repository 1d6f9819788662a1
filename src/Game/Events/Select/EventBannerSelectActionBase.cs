namespace Quillfen.Game.Event;

/// <summary>The way into one event.</summary>
public abstract class EventBannerSelectActionBase(EventMaster master)
{
    public EventMaster Master => master;

    /// <summary>Opens the event's screen. An event whose chapter is missing is reported, and the player is told that it is over.</summary>
    /// <param name="fromList">The list of events is open, and makes way for the screen.</param>
    public void MoveEvent(string sceneName, bool fromList)
    {
        if (CreateScreen(sceneName, fromList ? master.QuestSelectPrefabAddress : "") is not { } screen)
        {
            Log.Error("Event {0} has neither a portal nor a chapter", master.EventId);
            WindowMessage.CreateQuestOutOfTermWindow(sceneName).Publish();
            return;
        }

        if (fromList)
        {
            WindowMessage.CreateDestroyWindowMessage(sceneName).Publish();
        }

        screen.PublishWithOverlay();
    }

    /// <param name="questWindow">The event's own quest window, which only its banner opens; empty for none.</param>
    protected abstract WindowMessage? CreateScreen(string sceneName, string questWindow);

    /// <summary>The event's own quest window if it has one; otherwise the common list, on the given chapter.</summary>
    protected WindowMessage? CreateQuestList(string sceneName, string questWindow, ChapterMaster? chapter) => (questWindow, chapter) switch
    {
        ({ Length: > 0 } address, _) => WindowMessage.CreateQuestSelectWindow(sceneName, address, master.ChapterId, fromPortal: false),
        (_, not null) => WindowMessage.CreateQuestSelectWindow(sceneName, chapter, fromPortal: false),
        _ => null,
    };
}

/// <summary>A running event opens its portal, or its quests when it has none.</summary>
public sealed class EventBannerSelectAction(EventMaster master) : EventBannerSelectActionBase(master)
{
    protected override WindowMessage? CreateScreen(string sceneName, string questWindow) => Master switch
    {
        { EventPortalInfo: not null } => WindowMessage.CreateEventPortalWindow(sceneName, Master.EventId, isBack: false),
        { RoguePortalInfo: not null } => WindowMessage.CreateRoguePortalWindow(sceneName, Master.EventId, isBack: false),
        _ => CreateQuestList(sceneName, questWindow, ChapterMaster.Find(Master.ChapterId)),
    };
}

/// <summary>A past event has no portal any more, only its quests.</summary>
public sealed class PastEventBannerSelectAction(EventMaster master) : EventBannerSelectActionBase(master)
{
    protected override WindowMessage? CreateScreen(string sceneName, string questWindow) =>
        CreateQuestList(sceneName, questWindow, Master.LookBackChapter);
}
