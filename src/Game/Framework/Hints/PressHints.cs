namespace Quillfen.Game.Framework;

public static class PressHints
{
    /// <param name="owner">The hints end with it.</param>
    /// <param name="createHint">Asked at each press; returns null when there is nothing to tell.</param>
    /// <param name="isEnabled">While it returns false, the button neither shows a hint nor hides those of others.</param>
    public static void ShowHintWhilePressed(this Button button, Component owner, Func<HintMessage?> createHint,
        Func<bool>? isEnabled = null)
    {
        isEnabled ??= () => true;
        button.ShowWhilePressed(owner, Show, Hide);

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

    /// <summary>
    /// Shows something while a finger rests there, which a mere scroll doesn't. A short tap shows it for a moment, too, unless it
    /// does something else.
    /// </summary>
    /// <param name="hide">Called after every press, however short.</param>
    public static void ShowWhilePressed(this Component at, Component owner, Action show, Action hide)
    {
        var press = at.Object.GetOrAdd<RestingPress>();
        press.Rested += show;
        press.Left += hide;
        Disposable.Create(() =>
        {
            press.Rested -= show;
            press.Left -= hide;
        }).AddTo(owner);
        at.OnShortTap(owner, show, hide);
    }

    /// <summary>See <see cref="ShortTapNote"/>.</summary>
    public static void OnShortTap(this Component at, Component owner, Action shown, Action hidden)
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
