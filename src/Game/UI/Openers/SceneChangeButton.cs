/*
 * Wires the button, given or found on the same object, to raise the loading overlay and then
 * publish a scene message without parameters; with no button, nothing is wired.
 */
namespace Quillfen.Game.UI;

/// <summary>Changes scenes on tap, as configured in the template.</summary>
public sealed class SceneChangeButton : Component
{
    [Fill(Optional = true)] public Button? Button { get; set; }
    [Fill] public new string SceneName { get; set; } = "";
    [Fill] public SceneOperation SceneOperation { get; set; }

    protected override void OnStarted() => (Button ?? Object.Get<Button>())?.OnTap(this, () =>
    {
        LoadingOverlay.RaiseForScene();
        Messenger.Publish(new SceneMessage(SceneName, SceneOperation, (JObject?)null));
    });
}
