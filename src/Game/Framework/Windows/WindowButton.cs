namespace Quillfen.Game.Framework;

/// <summary>Its button opens a window that covers the scene.</summary>
public class WindowButton : Component
{
    [Fill] public string WindowAddress { get; set; } = "";

    protected override void OnStarted() =>
        Object.Get<Button>()!.OnClickAsObservable().Subscribe(_ => OnClickWindowButton()).AddTo(this);

    private void OnClickWindowButton() =>
        Messenger.Publish(WindowMessage.CreateOpenWindow(UniUtility.GetSceneName(this), WindowAddress));
}
