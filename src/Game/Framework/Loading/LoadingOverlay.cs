namespace Quillfen.Game.Framework;

/// <summary>
/// Covers the screen while a long step runs.
/// <code>
/// using var overlay = LoadingOverlay.Raise();
/// </code>
/// The overlay goes when the last scope ends, whichever way that is. To keep it up for what opens next, use
/// <see cref="WindowMessage.PublishWithOverlay"/> or <see cref="RaiseForScene"/>.
/// </summary>
public sealed class LoadingOverlay : IDisposable
{
    private static readonly List<LoadingOverlay> Scopes = [];

    private LoadingOverlay() { }

    public static bool IsRaised => Scopes.Count > 0;

    public static LoadingOverlay Raise(bool withTips = false)
    {
        var scope = new LoadingOverlay();
        Scopes.Add(scope);
        Messenger.Publish(new LoadMessage(isComplete: false, withTips));
        return scope;
    }

    /// <summary>Stays up until the scene that opens next calls <see cref="Lower"/>, or the scene change fails.</summary>
    public static void RaiseForScene(bool withTips = false) => Raise(withTips);

    /// <summary>A scene is ready: whatever covered the way to it is over.</summary>
    public static void Lower()
    {
        Scopes.Clear();
        Messenger.Publish(new LoadMessage(isComplete: true, displayTips: false));
    }

    public void Dispose()
    {
        if (Scopes.Remove(this) && Scopes.Count == 0)
        {
            Lower();
        }
    }
}
