/*
 * Turns a tap into a WindowMessage that carries this scene's name, so that its window stack lays
 * the popup in front.
 */
namespace Quillfen.Game.Framework;

/// <summary>Its button opens a front window.</summary>
public class PopupOpener : Component
{
    [Fill] public Button Button { get; set; } = null!;
    [Fill] public AssetReference Popup { get; set; } = null!;

    protected override void OnStarted() => Button.OnTap(this, OpenPopup);

    private void OpenPopup() => WindowMessage.CreateOpenFrontWindow(
        SceneName, AddressableUtility.GetAddress(Popup)).Publish();
}
