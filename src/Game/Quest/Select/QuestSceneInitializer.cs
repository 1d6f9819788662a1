namespace Quillfen.Game.Questselect;

/// <summary>The quest scene's controller: takes a player who comes back from a quest to that quest's chapter.</summary>
public sealed class QuestSceneInitializer : SceneBehaviour
{
    [Fill] public SoundSetter SoundSetter { get; set; } = null!;
    [Fill] public WindowManager Windows { get; set; } = null!;

    public bool IsOpenWindow { get; private set; }

    protected override void Initialization()
    {
        try
        {
            if (Arguments.Read("back", false))
            {
                Reopen(QuestMaster.Find(Arguments.Read("questId", 0)));
            }
            else
            {
                SoundSetter.PlaySound();
            }
        }
        finally
        {
            IsCompleteInitialization = true;
        }
    }

    protected override Task InternalStartProcessing()
    {
        if (!IsOpenWindow)
        {
            LoadingOverlay.Lower();
        }

        return Task.CompletedTask;
    }

    private void Reopen(QuestMaster? quest)
    {
        if (quest?.Chapter?.IsInTerm() != true)
        {
            SoundSetter.PlaySound();
        }
        else if (Arguments.Read("fromPortal", false) && EventMaster.GetEventIdFromChapterId(quest.ChapterId) is { } eventId)
        {
            MoveToPortal(eventId, quest).Forget();
        }
        else
        {
            SoundSetter.PlaySound();
            MoveQuestSelect(quest, fromPortal: false);
        }
    }

    // Windows that are asked for together stack in the order of their loads, so the list waits for the portal.
    private async Task MoveToPortal(int eventId, QuestMaster quest)
    {
        IsOpenWindow = true;
        await Windows.OpenWindow(WindowMessage.CreateEventPortalWindow(SceneName, eventId, isBack: true)).EndWith(this);
        MoveQuestSelect(quest, fromPortal: true);
    }

    // The window takes the overlay over from the scene, so that it also goes when the window fails to open.
    private void MoveQuestSelect(QuestMaster quest, bool fromPortal)
    {
        IsOpenWindow = true;
        LoadingOverlay.Lower();
        WindowMessage.CreateQuestReturnWindow(SceneName, quest, fromPortal).PublishWithOverlay();
    }
}
