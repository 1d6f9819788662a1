namespace Quillfen.Game.UI;

/// <summary>Shows an object while a button is pressed.</summary>
public sealed class GeneralPointerDownButton : Component
{
    /// <summary>Defaults to the button on the same object.</summary>
    [Fill(Optional = true)] public Button? Button { get; set; }
    [Fill] public SceneObject PressedObject { get; set; } = null!;

    protected override void OnStarted()
    {
        if ((Button ?? Object.Get<Button>()) is not { } button)
        {
            return;
        }

        button.OnPointerDownAsObservable().Subscribe(_ => PressedObject.ActiveSelf = true).AddTo(this);
        button.OnPointerUpAsObservable().Merge(button.OnPointerExitAsObservable())
            .Subscribe(_ => PressedObject.ActiveSelf = false).AddTo(this);
    }
}
