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
        button.OnRest(owner, Show, () =>
        {
            if (isEnabled())
            {
                Messenger.Publish(HintMessage.CreateHintOffMessage());
            }
        });

        void Show()
        {
            if (isEnabled() && createHint() is { } hint)
            {
                Messenger.Publish(hint);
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
}
