namespace Quillfen.Game.Questselect;

/// <summary>The quest scene's controller: takes a player who comes back from a quest to that quest's chapter.</summary>
public sealed class QuestSceneInitializer : SceneBehaviour
{
    [Fill] public SoundSetter SoundSetter { get; set; } = null!;

    public bool IsOpenWindow { get; private set; }

    protected override void Initialization()
    {
        try
        {
            if (Arguments.Read("back", false))
            {
                Reopen(QuestMaster.Find(Arguments.Read("questId", 0))?.Chapter);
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

    private void Reopen(ChapterMaster? chapter)
    {
        if (chapter?.IsInTerm() != true)
        {
            SoundSetter.PlaySound();
        }
        else if (Arguments.Read("fromPortal", false) && EventMaster.GetEventIdFromChapterId(chapter.ChapterId) is { } eventId)
        {
            WindowMessage.CreateEventPortalWindow(SceneName, eventId, isBack: true).Publish();
            MoveQuestSelect(chapter, fromPortal: true);
        }
        else
        {
            SoundSetter.PlaySound();
            MoveQuestSelect(chapter, fromPortal: false);
        }
    }

    // The window takes the overlay over from the scene, so that it also goes when the window fails to open.
    private void MoveQuestSelect(ChapterMaster chapter, bool fromPortal)
    {
        IsOpenWindow = true;
        LoadingOverlay.Lower();
        WindowMessage.CreateQuestSelectWindow(SceneName, chapter, fromPortal).PublishWithOverlay();
    }
}
