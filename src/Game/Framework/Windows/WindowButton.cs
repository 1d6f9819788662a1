namespace Quillfen.Game.Framework;

/// <summary>Its button opens a window that covers the scene.</summary>
public class WindowButton : Component
{
    [Fill] public string WindowAddress { get; set; } = "";

    /// <summary>The button on its own object when left out.</summary>
    [Fill(Optional = true)] public Button? Button { get; set; }

    protected override void OnStarted() =>
        (Button ?? Object.Get<Button>()!).OnTap(this, OnClickWindowButton);

    private void OnClickWindowButton() =>
        WindowMessage.CreateOpenWindow(SceneName, WindowAddress).Publish();
}
