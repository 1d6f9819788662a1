/*
 * Reads the scene's arguments and publishes the windows that a returning player should see again,
 * trying the event first and the quest second. Initialization must run before
 * InternalStartProcessing, as reopening a portal sets the flag that the home window then receives
 * and that keeps it from starting its music.
 */
namespace Quillfen.Game.Home;

/// <summary>The home scene's controller: reopens the screen that a returning player came from.</summary>
public sealed class HomeSceneInitializer : SceneBehaviour
{
    private bool _isBackFromPortalQuest;

    [Fill] public HomeWindow HomeWindow { get; set; } = null!;

    protected override void Initialization()
    {
        if (Flag("back"))
        {
            Reopen();
        }

        IsCompleteInitialization = true;
    }

    protected override Task InternalStartProcessing() => HomeWindow.InitializationAsync(_isBackFromPortalQuest);

    private void Reopen()
    {
        var fromPortal = Flag("fromPortal");
        // An event that is missing, unknown or out of session falls through to the quest below,
        // and so does a running one with neither portal flag.
        if (Number("eventId") is { } eventId && EventMaster.Find(eventId) is { } master && master.IsInSessionEvent())
        {
            if (fromPortal)
            {
                OpenPortal(eventId);
                return;
            }

            if (Flag("fromRoguePortal"))
            {
                WindowMessage.CreateRoguePortalWindow(SceneName, eventId, isBack: false).Publish();
                return;
            }
        }

        // Without a questId the lookup uses 0. A quest with no chapter gives null here, which is
        // not true, so nothing reopens.
        if (QuestMaster.Find(Number("questId") ?? 0) is { } quest && quest.Chapter?.IsInTerm() == true)
        {
            ReopenChapter(quest, fromPortal);
        }
    }

    private void ReopenChapter(QuestMaster quest, bool fromPortal)
    {
        if (!fromPortal)
        {
            WindowMessage.CreateQuestReturnWindow(SceneName, quest, fromPortal: false).Publish();
        }
        else if (EventMaster.GetEventIdFromChapterId(quest.ChapterId) is { } eventId)
        {
            // Published before the quest window, so the portal's message goes out first.
            OpenPortal(eventId);
            WindowMessage.CreateQuestReturnWindow(SceneName, quest, fromPortal: true).Publish();
        }
    }

    private void OpenPortal(int eventId)
    {
        _isBackFromPortalQuest = true;
        WindowMessage.CreateEventPortalWindow(SceneName, eventId, isBack: true).Publish();
    }

    private bool Flag(string key) => Arguments.Read(key, false);

    private int? Number(string key) => Arguments.Read<int?>(key, null);
}
