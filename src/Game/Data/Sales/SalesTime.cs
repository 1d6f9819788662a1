namespace Quillfen.Game.Sales;

/// <summary>A duration in whole hours and minutes; the hours go beyond 24.</summary>
public record SalesTimeData(int Hour, int Minutes);

/// <summary>A duration made from seconds, with its text. Seconds below a minute are dropped, and a negative time is 0.</summary>
public sealed record SalesTime : SalesTimeData
{
    public SalesTime(int second)
        : base(Math.Max(second, 0) / 3600, Math.Max(second, 0) % 3600 / 60)
    {
    }

    /// <summary>Null for less than a minute.</summary>
    public string? CreateShortenTimeText() => (Hour, Minutes) switch
    {
        (0, 0) => null,
        (0, _) => GameText.Get("UI_MINUTES", Minutes),
        (_, 0) => GameText.Get("UI_HOURS", Hour),
        _ => GameText.Get("UI_HOURS_MINUTES", Hour, Minutes),
    };
}

public static class SalesTimeCreator
{
    public static SalesTimeData CreateTime(int seconds) => new SalesTime(seconds);
}
