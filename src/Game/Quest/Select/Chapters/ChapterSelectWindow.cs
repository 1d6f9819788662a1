/*
 * Builds the list of chapters from the ids in the window message. An id that finds no chapter is
 * dropped, as is a chapter that has not started, and what remains fills the rows or brings up the
 * empty notice. The window opens after that.
 */
namespace Quillfen.Game.Questselect.ChapterSelect;

/// <summary>Lets the player choose among the chapters of a group or an event. Ended chapters stay listed, locked.</summary>
public sealed class ChapterSelectWindow : WindowBase
{
    private const string DefaultLogo = "titleLogo";

    [Fill] public RecyclingList List { get; set; } = null!;
    [Fill] public Template Row { get; set; } = null!;
    [Fill] public float CellSize { get; set; }
    [Fill] public SceneObject NoChapter { get; set; } = null!;
    [Fill(Optional = true)] public Image? Logo { get; set; }

    public override void Initialization(WindowMessage message)
    {
        var fromPortal = message.Read("fromPortal", false);
        // The end passed to the term check is null, so that only the start counts: a chapter over
        // since yesterday still gets its row.
        var chapters = DataJson.Read<List<int>>(message.Read<string>("chapterIds"))
            .Select(ChapterMaster.Find).OfType<ChapterMaster>()
            .Where(chapter => Term.IsOpen(chapter.StartAt, null)).ToList();
        List.Show<ChapterSelectCellView, ChapterMaster>(Row, CellSize, chapters, (row, chapter) => row.SetData(chapter, fromPortal));
        ShrinkPopupAround(List);
        NoChapter.ActiveSelf = chapters.Count == 0;
        Logo?.Picture = message.Read("logo", "") is { Length: > 0 } logo ? logo : DefaultLogo;
        OpenWindowAction().Forget();
    }
}
