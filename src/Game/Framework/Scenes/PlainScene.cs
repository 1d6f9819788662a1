namespace Quillfen.Game.Framework;

/// <summary>The placeholder for a missing scene. Like any scene, it lowers the overlay that was raised for it.</summary>
public sealed class PlainScene : Component
{
    protected override void OnStarted() => LoadingOverlay.Lower();
}
