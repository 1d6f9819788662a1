namespace Quillfen.Game.UI;

/// <summary>Opens the chapters of a kind of quests, or at once the quests of the only chapter.</summary>
public sealed class QuestGroupSelectOpener : Component
{
    public QuestGroupType GroupType { get; set; }

    [Fill(Optional = true)]
    public Button? Button { get; set; }

    /// <summary>Opened from the entrance of an event.</summary>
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
