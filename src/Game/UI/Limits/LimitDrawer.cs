using System.Diagnostics.CodeAnalysis;

namespace Quillfen.Game.UI;

/// <summary>
/// Shows the remaining time in its largest whole unit. It does not tick: the caller must redraw it.
/// </summary>
public sealed class LimitDrawer : Component
{
    private const int MostDaysTold = 99;

    [Fill] public Text LimitText { get; set; } = null!;

    /// <summary>The time in the text whose key is <paramref name="keys"/> followed by the unit.</summary>
    public static string Describe(TimeSpan left, string keys) => left switch
    {
        { Days: >= 1 } => GameText.Get(keys + "DAYS", left.Days),
        { Hours: >= 1 } => GameText.Get(keys + "HOURS", left.Hours),
        { Minutes: >= 1 } => GameText.Get(keys + "MINUTES", left.Minutes),
        { Seconds: >= 1 } => GameText.Get(keys + "SECONDS", left.Seconds),
        _ => GameText.Get("UI_END_OF_PERIOD"),
    };

    /// <summary>False without an end, and for one so far away that it is no news.</summary>
    public static bool IsNear([NotNullWhen(true)] TimeSpan? remaining) => remaining is { Days: <= MostDaysTold };

    public void DrawLimitText(TimeSpan remainTime) => LimitText.Value = Describe(remainTime, "UI_LIMIT_");

    public void DrawSimpleLimitText(TimeSpan remainTime) => LimitText.Value = Describe(remainTime, "UI_SIMPLE_LIMIT_");

    public void DrawOutOfTerm() => LimitText.Value = GameText.Get("UI_END_OF_PERIOD");

    public void DrawBeforeTerm() => LimitText.Value = GameText.Get("UI_BEFORE_PERIOD");
}
