namespace Quillfen.Game.UI;

/// <summary>Opens the chapter list of a quest type, or the quest list directly when there is only one chapter.</summary>
public sealed class QuestGroupSelectOpener : Component
{
    public QuestGroupType GroupType { get; set; }

    [Fill(Optional = true)] public Button? Button { get; set; }

    /// <summary>True when opened from an event's portal.</summary>
    public bool FromPortal { get; set; }

    public void SetGroupType(QuestGroupType type) => GroupType = type;

    /// <summary>Opens nothing when no chapter is open now.</summary>
    public void OpenChapterSelectWindow()
    {
        switch (ChapterMaster.GetGroupChapter(GroupType))
        {
            case []:
                break;
            case [var chapter]:
                WindowMessage.CreateQuestSelectWindow(SceneName, chapter, FromPortal)
                    .PublishWithOverlay();
                break;
            case var chapters:
                WindowMessage.CreateChapterSelectWindow(
                    SceneName, chapters.ConvertAll(chapter => chapter.ChapterId), FromPortal, "").Publish();
                break;
        }
    }

    protected override void OnStarted() =>
        Button?.OnTap(this, OpenChapterSelectWindow);
}
