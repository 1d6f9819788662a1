namespace Quillfen.Game.Framework;

public static class PressHints
{
    /// <param name="owner">The hints end with it.</param>
    /// <param name="createHint">Asked at each press; returns null when there is nothing to tell.</param>
    /// <param name="isEnabled">While it returns false, the button neither shows a hint nor hides those of others.</param>
    public static void ShowHintWhilePressed(this Button button, Component owner, Func<HintMessage?> createHint, Func<bool>? isEnabled = null)
    {
        isEnabled ??= () => true;
        button.OnPointerDownAsObservable().Where(_ => isEnabled()).Select(_ => createHint()).WhereNotNull()
            .Subscribe(hint => Messenger.Publish(hint)).AddTo(owner);
        button.OnPointerUpAsObservable().Where(_ => isEnabled())
            .Subscribe(_ => Messenger.Publish(HintMessage.CreateHintOffMessage())).AddTo(owner);
    }
}
