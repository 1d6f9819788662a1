namespace Quillfen.Game.Questselect;

/// <summary>The plays that are left in a chapter; hidden for a chapter without a limit.</summary>
public sealed class ChapterExecuteLimitView : Component
{
    [Fill] public Text ExecuteCount { get; set; } = null!;

    public void SetLimit(ChapterMaster chapter)
    {
        Object.ActiveSelf = chapter.ChapterExecuteLimit != ExecuteLimitInformation.NoLimit;
        ExecuteCount.Value = GameText.Get("UI_CHAPTER_EXECUTE_LIMIT_REST", chapter.RestExecuteCount);
    }
}
