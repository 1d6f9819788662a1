namespace Quillfen.Game.UI;

/// <summary>
/// Shows an object between two dates from the text catalog, in Japan time. Checked once, on start.
/// </summary>
public sealed class TermObject : Component
{
    private DateTimeOffset? _startAt;
    private DateTimeOffset? _endAt;

    [Fill] public SceneObject Target { get; set; } = null!;

    public string StartTextKey { get; set; } = "";

    public string EndTextKey { get; set; } = "";

    /// <summary>Null when the text is empty or not a date.</summary>
    public DateTimeOffset? StartAt => _startAt ??= Read(StartTextKey);

    public DateTimeOffset? EndAt => _endAt ??= Read(EndTextKey);

    public bool IsInPlayableTerm() => Term.IsOpen(StartAt, EndAt);

    protected override void OnStarted() => Target.ActiveSelf = IsInPlayableTerm();

    private static DateTimeOffset? Read(string key) =>
        GameText.Get(key) is { Length: > 0 } text ? WallClock.ParseJSTDateString(text) : null;
}
