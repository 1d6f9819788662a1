namespace Quillfen.Game.Framework;

/// <summary>
/// Answers a tap on something that tells only while it is held: for two seconds, or until the next touch. A tap that does
/// something else is no question.
/// </summary>
public sealed class ShortTapNote : Component, IDownHandler, IClickHandler
{
    private const float Seconds = 2;

    /// <summary>Seconds. A player who presses for longer has held, and seen what there is.</summary>
    private const double LongestTap = 0.4;

    private double _pressedAt;
    private Tween? _wait;

    public event Action? Shown;
    public event Action? Hidden;

    public bool TakesClicks => false;

    private bool IsTapForButton => Object.Get<Button>() is { IsUsable: true, TakesClicks: true };

    public void OnPointerDown(TouchEvent e) => _pressedAt = GameHost.Current.Time.Now;

    public void OnClick(TouchEvent e)
    {
        if (!IsTapForButton && GameHost.Current.Time.Now - _pressedAt < LongestTap)
        {
            Show();
        }
    }

    public void Hide()
    {
        if (_wait is null)
        {
            return;
        }

        GameHost.Current.Touches.Seen -= HideOnTouch;
        _wait.Cancel();
        _wait = null;
        Hidden?.Invoke();
    }

    protected override void OnDisabled() => Hide();

    private void Show()
    {
        Hide();
        Shown?.Invoke();
        _wait = Tween.Value(this, 0f, 1f, Seconds, _ => { }).Then(Hide);
        GameHost.Current.Touches.Seen += HideOnTouch;
    }

    private void HideOnTouch(TouchInput input)
    {
        if (input.Kind is TouchKind.Down or TouchKind.Wheel)
        {
            Hide();
        }
    }
}
