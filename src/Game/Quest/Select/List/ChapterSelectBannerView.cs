/*
 * Creates one header per listed chapter and hands them to the scroll, whose index then drives the
 * model. Each index change renames the two edges and writes the chosen chapter id. The returned
 * task covers the drawing of the headers, not their creation.
 */
using Quillfen.Game.UI;

namespace Quillfen.Game.Questselect;

/// <summary>The carousel of chapters, with the names of the two neighbours at its edges.</summary>
public sealed class ChapterSelectBannerView : Component
{
    [Fill] public InfiniteScroll InfiniteScroll { get; set; } = null!;
    [Fill] public Template QuestHeader { get; set; } = null!;
    [Fill] public SceneObject HeaderInstantiateArea { get; set; } = null!;
    [Fill] public Text LeftPeeping { get; set; } = null!;
    [Fill] public Text RightPeeping { get; set; } = null!;

    public Task Initialization(QuestSelectChapterModel model)
    {
        var headers = model.CanDisplayChapters.ConvertAll(_ => QuestHeader.Create<QuestHeaderDrawer>(HeaderInstantiateArea));
        InfiniteScroll.Initialization(headers.ConvertAll(header => header.Object));
        InfiniteScroll.SetInitIndex(model.StartIndex);
        if (headers.Count == 1)
        {
            InfiniteScroll.DisappearArrows();
        }

        InfiniteScroll.NowDisplayOriginalyIndex.Subscribe(index => Choose(model, index)).AddTo(this);
        return Task.WhenAll(headers.Zip(model.CanDisplayChapters, (header, chapter) => header.DrawQuestHeader(chapter)));
    }

    private void Choose(QuestSelectChapterModel model, int index)
    {
        // The model wraps the index: at 0 of three chapters, -1 becomes 2, the last one. With a
        // single chapter both edges show its own name.
        LeftPeeping.Value = TopToBottom(model.ChapterAt(index - 1).PeepingName);
        RightPeeping.Value = TopToBottom(model.ChapterAt(index + 1).PeepingName);
        model.SetNowSelectChapterIdFromIndex(index);
    }

    /// <summary>
    /// Splitting by runes keeps a surrogate pair whole, where splitting by char would break it over
    /// two lines.
    /// </summary>
    private static string TopToBottom(string name) => string.Join('\n', name.EnumerateRunes());
}
