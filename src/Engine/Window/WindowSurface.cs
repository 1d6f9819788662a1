namespace Quillfen.Engine;

/// <summary>Brings the game's picture into a window.</summary>
internal abstract class WindowSurface : IDisposable
{
    /// <summary>Draws and shows the picture when it has changed or the window needs it again.</summary>
    public abstract void Show(GameHost host);

    /// <summary>Called when the machine may have slept.</summary>
    public virtual void Renew(GameHost host) { }

    public abstract void Dispose();
}
