namespace Quillfen.Game.Framework;

public static class PressHints
{
    /// <summary>A short tap shows it for a moment, too, unless the button does something else.</summary>
    /// <param name="owner">The hints end with it.</param>
    /// <param name="createHint">Asked at each press; returns null when there is nothing to tell.</param>
    /// <param name="isEnabled">While it returns false, the button neither shows a hint nor hides those of others.</param>
    public static void ShowHintWhilePressed(this Button button, Component owner, Func<HintMessage?> createHint,
        Func<bool>? isEnabled = null)
    {
        isEnabled ??= () => true;
        button.OnRest(owner, Show, Hide);
        button.OnShortTap(owner, Show, Hide);

        void Show()
        {
            if (isEnabled() && createHint() is { } hint)
            {
                Messenger.Publish(hint);
            }
        }

        void Hide()
        {
            if (isEnabled())
            {
                Messenger.Publish(HintMessage.CreateHintOffMessage());
            }
        }
    }

    /// <param name="rested">A finger stays there, and doesn't merely begin to scroll.</param>
    /// <param name="left">Called after every press, however short.</param>
    public static void OnRest(this Component at, Component owner, Action rested, Action left)
    {
        var press = at.Object.GetOrAdd<RestingPress>();
        press.Rested += rested;
        press.Left += left;
        Disposable.Create(() =>
        {
            press.Rested -= rested;
            press.Left -= left;
        }).AddTo(owner);
    }

    /// <summary>See <see cref="ShortTapNote"/>.</summary>
    public static void OnShortTap(this Button at, Component owner, Action shown, Action hidden)
    {
        var note = at.Object.GetOrAdd<ShortTapNote>();
        note.Shown += shown;
        note.Hidden += hidden;
        Disposable.Create(() =>
        {
            note.Hide();
            note.Shown -= shown;
            note.Hidden -= hidden;
        }).AddTo(owner);
    }
}
