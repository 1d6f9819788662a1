namespace Quillfen.Game.Questselect;

/// <summary>The chapters of a quest group, and the one that is shown. The carousel writes it; everything else follows.</summary>
public sealed class QuestSelectChapterModel
{
    /// <summary>
    /// Starts on the wanted chapter. If that is not listed, the main story starts on its last one and others on their first.
    /// </summary>
    public QuestSelectChapterModel(QuestGroupType questType, int wantedChapterId)
    {
        QuestType = questType;
        CanDisplayChapters = ChapterMaster.GetPlayableGroupChapter(questType).FindAll(chapter => chapter.IsInCommonList);
        var wanted = CanDisplayChapters.FindIndex(chapter => chapter.ChapterId == wantedChapterId && chapter.ExistsPlayableQuest());
        StartIndex = wanted >= 0 ? wanted : questType == QuestGroupType.Main ? CanDisplayChapters.Count - 1 : 0;
    }

    public QuestGroupType QuestType { get; }

    public List<ChapterMaster> CanDisplayChapters { get; }

    public int StartIndex { get; }

    /// <summary>0 until the carousel is built.</summary>
    public ReactiveProperty<int> NowSelectChapterId { get; } = new(0);

    /// <summary>The index wraps round, as the carousel does.</summary>
    public ChapterMaster ChapterAt(int index) => CanDisplayChapters[(index + CanDisplayChapters.Count) % CanDisplayChapters.Count];

    public void SetNowSelectChapterIdFromIndex(int index) => NowSelectChapterId.Value = ChapterAt(index).ChapterId;
}
