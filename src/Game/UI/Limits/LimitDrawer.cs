using System.Globalization;

namespace Quillfen.Game.UI;

/// <summary>
/// Shows the remaining time in its largest whole unit. It does not tick: the caller must redraw it.
/// </summary>
public sealed class LimitDrawer : Component
{
    [Fill] public Text LimitText { get; set; } = null!;

    public void DrawLimitText(TimeSpan remainTime) => Draw(remainTime, "UI_LIMIT_");

    public void DrawSimpleLimitText(TimeSpan remainTime) => Draw(remainTime, "UI_SIMPLE_LIMIT_");

    public void DrawOutOfTerm() => LimitText.Value = GameText.Get("UI_END_OF_PERIOD");

    private static string Fill(string text, int value) => string.Format(CultureInfo.InvariantCulture, text, value);

    private void Draw(TimeSpan left, string keys)
    {
        var (unit, value) = left switch
        {
            { Days: >= 1 } => ("DAYS", left.Days),
            { Hours: >= 1 } => ("HOURS", left.Hours),
            { Minutes: >= 1 } => ("MINUTES", left.Minutes),
            { Seconds: >= 1 } => ("SECONDS", left.Seconds),
            _ => ("", 0),
        };
        if (value == 0)
        {
            DrawOutOfTerm();
        }
        else
        {
            LimitText.Value = Fill(GameText.Get(keys + unit), value);
        }
    }
}
