namespace Quillfen.Game.Home;

/// <summary>A period whose bounds come from the text catalog, in Japan time; a missing text leaves that end open.</summary>
public sealed class TermChecker(string startTextKey, string endTextKey)
{
    public DateTimeOffset? StartAt => Parse(startTextKey);

    public DateTimeOffset? EndAt => Parse(endTextKey);

    public bool IsInPlayableTerm =>
        !(StartAt > WallClock.Instance.NowUTC) && !(EndAt < WallClock.Instance.NowUTC);

    private static DateTimeOffset? Parse(string key) =>
        WallClock.ParseJSTDateString(GameText.Get(key));
}
