using SkiaSharp;

namespace Quillfen.Game.Battle;

/// <summary>The board with the turn and the View gauge. It is dark at rest, and lit while its number moves or is a preview.</summary>
public sealed class ViewCounterView : Component
{
    private const string ViewUpSEAddress = "se_viewUp";
    private const string ViewDownSEAddress = "se_viewDown";
    private const float CountSeconds = 0.5f;
    private const float PreviewSeconds = 0.25f;
    private const float ColorSeconds = 0.25f;
    private const float PopScale = 1.3f;

    // The value that is shown, or being counted to; null before the first.
    private int? _beforeUsable;
    private bool _isPreview;
    private Tween? _count;
    private Tween? _color;

    [Fill] public Panel Board { get; set; } = null!;
    [Fill] public Text UsableViewText { get; set; } = null!;
    [Fill] public Text NowTurnText { get; set; } = null!;

    public void DrawNowTurn(int turn)
    {
        NowTurnText.Value = CounterText.Turn(turn);

        // Nothing to tell before the curtain has opened.
        NowTurnText.Object.ActiveSelf = turn > 0;
    }

    /// <summary>Counts to the gauge's new value, in the colour of a rise or a fall.</summary>
    public void DrawUsableView(int usable)
    {
        if (_beforeUsable is not { } before)
        {
            _beforeUsable = usable;
            Rest();
            return;
        }

        if (usable == before)
        {
            return;
        }

        _isPreview = false;
        Audio.PlaySE(usable > before ? ViewUpSEAddress : ViewDownSEAddress);
        CounterText.Pop(UsableViewText, PopScale);
        Count(usable, CountSeconds);
        ChangeColor(usable > before ? "battle.board.rise" : "battle.board.fall").Then(Settle);
    }

    /// <param name="set">True to show a preview, false to end it with the gauge's real value.</param>
    public void DrawTemporaryView(int usable, bool set)
    {
        // A skill that was used leaves the gauge at its preview, which still has to settle.
        if (usable == _beforeUsable && (set || !_isPreview))
        {
            return;
        }

        _isPreview = set;
        Count(usable, PreviewSeconds);
        if (set)
        {
            ChangeColor("battle.board.fall");
        }
        else
        {
            Settle();
        }
    }

    private void Count(int goal, float seconds)
    {
        float from = _beforeUsable ?? goal;
        _beforeUsable = goal;
        Board.Look = "boardMoving";
        _count?.Cancel();
        _count = Tween.Value(this, from, goal, seconds, value => Write((int)MathF.Round(value))).With(Ease.Linear).Then(() => Write(goal));
    }

    private void Write(int view) => UsableViewText.Value = CounterText.View(view);

    private Tween ChangeColor(string role)
    {
        var theme = Theme.Current;
        SKColorF from = UsableViewText.Color ?? theme.Color("battle.board.settle");
        _color?.Cancel();
        return _color = Tween.Value<SKColorF>(this, from, theme.Color(role), ColorSeconds, color => UsableViewText.Color = (SKColor)color);
    }

    private void Settle() => ChangeColor("battle.board.settle").Then(Rest);

    private void Rest()
    {
        _count?.Cancel();
        Board.Look = "boardRest";
        UsableViewText.Value = CounterText.RestingView(_beforeUsable ?? 0);
    }
}
