using Quillfen.Engine;

namespace Quillfen.Desktop;

/// <summary>Marks an object that must not exist in a running game: it is destroyed at its start.</summary>
public sealed class DebugUserManager : Component
{
    protected override void OnStarted() => Object.Destroy();
}
