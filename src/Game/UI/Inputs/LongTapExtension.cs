namespace Quillfen.Game.UI;

/// <summary>The long press of the whole game: one second on a control that can be used.</summary>
public static class LongTapExtension
{
    /// <summary>Both roads of a control, for as long as it lives. A press that was long is no click any more.</summary>
    public static void OnLongPress(this Control control, Action clickAction, Action longPressAction)
    {
        control.OnPointerClickAsObservable().Where(_ => IsUsable(control)).Subscribe(_ => clickAction()).AddTo(control);
        control.OnLongPress(longPressAction).AddTo(control);
    }

    /// <summary>The long press alone, until the caller ends it.</summary>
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
