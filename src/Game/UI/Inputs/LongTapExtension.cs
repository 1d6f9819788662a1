namespace Quillfen.Game.UI;

/// <summary>The game-wide long press: holding an interactable control for one second.</summary>
public static class LongTapExtension
{
    /// <summary>Subscribes to click and long press for the control's lifetime. A long press does not also click.</summary>
    public static void OnLongPress(this Control control, Action clickAction, Action longPressAction)
    {
        control.WatchTaps(clickAction);
        control.OnLongPress(longPressAction).AddTo(control);
    }

    /// <summary>For icons, which tell the screen of a tap: a row on which they lie and to which somebody listens gets it instead.</summary>
    public static void WatchTaps(this Control control, Action action) =>
        control.OnPointerClickAsObservable().Where(_ => IsUsable(control)).Subscribe(_ => action()).AddTo(control);

    /// <summary>Subscribes to the long press only; the caller disposes the subscription.</summary>
    public static IDisposable OnLongPress(this Control control, Action longPressAction)
    {
        var press = control.Object.GetOrAdd<LongPress>();
        press.Held += Act;
        return Disposable.Create(() => press.Held -= Act);

        void Act()
        {
            if (IsUsable(control))
            {
                longPressAction();
            }
        }
    }

    private static bool IsUsable(Control control) => control.IsActive && control.IsUsable;
}
