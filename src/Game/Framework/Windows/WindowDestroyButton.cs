namespace Quillfen.Game.Framework;

/// <summary>
/// Its button closes windows of its own scene: the close button for any window that returns no result.
/// </summary>
public class WindowDestroyButton : Component
{
    [Fill(Optional = true)] public int DestroyNum { get; set; } = 1;

    protected override void OnStarted() =>
        Object.Get<Button>()!.OnTap(this, CloseWindows);

    private void CloseWindows() =>
        WindowMessage.CreateDestroyWindowMessage(SceneName, DestroyNum).PublishFrom(this);
}
