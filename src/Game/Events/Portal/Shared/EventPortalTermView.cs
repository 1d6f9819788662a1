/*
 * Writes a title and an end date, and fits the heights to the title's lines.
 */
using Quillfen.Game.Event;

namespace Quillfen.Game.Questselect;

/// <summary>One end date of a portal, under a title of one or two lines.</summary>
public sealed class EventPortalTermView : Component
{
    private const float NoLineBreakSize = 16, LineBreakSize = 38, NoLineAreaSize = 40, LineAreaSize = 60;

    [Fill] public Place AreaRect { get; set; } = null!;
    [Fill] public Text Title { get; set; } = null!;
    [Fill] public Text TermText { get; set; } = null!;

    public void Draw(string title, DateTimeOffset time)
    {
        // A title containing the line break gets a height of 38 in an area of 60, one without it
        // 16 in 40. Only Y is replaced, so the widths stay as laid out.
        var hasBreak = title.Contains(PortalDisplayTerm.LineBreak, StringComparison.Ordinal);
        Title.Place.Size = Title.Place.Size with { Y = hasBreak ? LineBreakSize : NoLineBreakSize };
        AreaRect.Size = AreaRect.Size with { Y = hasBreak ? LineAreaSize : NoLineAreaSize };
        Title.Value = title;
        TermText.Value = Term.GetEndText(time);
    }
}
