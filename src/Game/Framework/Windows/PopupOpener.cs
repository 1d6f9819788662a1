namespace Quillfen.Game.Framework;

/// <summary>Its button opens a front window.</summary>
public class PopupOpener : Component
{
    [Fill] public Button Button { get; set; } = null!;
    [Fill] public AssetReference Popup { get; set; } = null!;

    protected override void OnStarted() => Button.OnClickAsObservable().Subscribe(_ => OpenPopup()).AddTo(this);

    private void OpenPopup() => Messenger.Publish(WindowMessage.CreateOpenFrontWindow(
        UniUtility.GetSceneName(this), AddressableUtility.GetAddress(Popup)));
}
