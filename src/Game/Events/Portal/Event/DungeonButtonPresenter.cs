namespace Quillfen.Game.Event;

/// <summary>The portal's way to the event's score attack; hidden while that chapter is closed.</summary>
public sealed class DungeonButtonPresenter : Component
{
    [Fill] public Button Button { get; set; } = null!;

    public int ChapterId { get; set; }

    private ChapterMaster? OpenedChapter => ChapterMaster.Find(ChapterId) is { } chapter && chapter.IsInTerm() ? chapter : null;

    /// <param name="chapterId">0 keeps the chapter that the template names.</param>
    public void Initialization(int chapterId)
    {
        ChapterId = chapterId == 0 ? ChapterId : chapterId;
        var chapter = OpenedChapter;
        Object.ActiveSelf = chapter is not null;
        Button.Interactable = chapter?.ExistsPlayableQuest() == true;
    }

    protected override void OnCreated() => Button.OnTap(this, OpenChapter);

    private void OpenChapter()
    {
        Audio.StopVoice();
        if (OpenedChapter is { } chapter)
        {
            WindowMessage.CreateQuestSelectWindow(SceneName, chapter, fromPortal: true).PublishWithOverlay();
        }
    }
}
