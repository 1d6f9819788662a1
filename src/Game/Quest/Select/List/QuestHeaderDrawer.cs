/*
 * Writes a chapter's two names at once and returns the task that loads its banner; without a
 * banner name the image is left alone and the task is already finished.
 */
namespace Quillfen.Game.Questselect;

/// <summary>One page of the chapter carousel.</summary>
public sealed class QuestHeaderDrawer : Component
{
    [Fill] public Text Title { get; set; } = null!;
    [Fill] public Text SubTitle { get; set; } = null!;
    [Fill] public Image Image { get; set; } = null!;

    public Task DrawQuestHeader(ChapterMaster chapter)
    {
        Title.Value = chapter.ChapterName;
        SubTitle.Value = chapter.SubName;
        return chapter.BannerResourceName.Length > 0 ? UniUtility.SetFigure(Image, chapter.BannerResourceName, this) : Task.CompletedTask;
    }
}
