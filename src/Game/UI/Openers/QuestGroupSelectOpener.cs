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
        var scene = UniUtility.GetSceneName(this);
        switch (ChapterMaster.GetGroupChapter(GroupType))
        {
            case []:
                break;
            case [var chapter]:
                Messenger.Publish(new LoadMessage(false, false));
                Messenger.Publish(WindowMessage.CreateQuestSelectWindow(
                    scene, chapter.GroupType, chapter.ChapterId, FromPortal));
                break;
            case var chapters:
                Messenger.Publish(WindowMessage.CreateChapterSelectWindow(
                    scene, chapters.ConvertAll(chapter => chapter.ChapterId), FromPortal, ""));
                break;
        }
    }

    protected override void OnStarted() =>
        Button?.OnClickAsObservable().Subscribe(_ => OpenChapterSelectWindow()).AddTo(this);
}
