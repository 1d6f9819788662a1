namespace Quillfen.Game.Questselect;

/// <summary>The strip above a chapter's list: when the chapter ends, and how many plays are left.</summary>
public class QuestSelectOverIndicatorAreaView : Component
{
    [Fill] public QuestChapterTermViewBase TermInformation { get; set; } = null!;
    [Fill] public ChapterExecuteLimitView ExecuteLimit { get; set; } = null!;

    public void Draw(ChapterMaster chapter)
    {
        TermInformation.Draw(GetEndAt(chapter), chapter.ChapterType);
        ExecuteLimit.SetLimit(chapter);
    }

    protected virtual DateTimeOffset? GetEndAt(ChapterMaster chapter) => chapter.EndAt;
}
