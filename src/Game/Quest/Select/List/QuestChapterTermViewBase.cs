namespace Quillfen.Game.Questselect;

/// <summary>Tells when a chapter ends, in Japan time, or that it changes every day.</summary>
public class QuestChapterTermViewBase : Component
{
    [Fill] public Text TimeUntilText { get; set; } = null!;

    /// <summary>Shown in place of the text for a chapter without a term.</summary>
    [Fill(Optional = true)] public SceneObject? AlwaysOpen { get; set; }

    public virtual void Draw(DateTimeOffset? endAt, ChapterType chapterType)
    {
        var term = chapterType.HasFlag(ChapterType.Daily) ? GameText.Get("UI_SWITCH_AT_MIDNIGHT_EVERY_DAY") : Term.GetEndText(endAt);
        TimeUntilText.Value = term;
        TimeUntilText.Object.ActiveSelf = term.Length > 0;
        AlwaysOpen?.ActiveSelf = term.Length == 0;
    }
}
