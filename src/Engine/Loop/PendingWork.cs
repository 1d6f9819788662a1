using R3;

namespace Quillfen.Engine;

/// <summary>What has begun and will end without the player: requests, opening windows, scene changes. Tools wait for it.</summary>
public sealed class PendingWork
{
    private readonly List<string> _names = [];

    public IReadOnlyList<string> Names => _names;

    /// <summary>Counts as pending until it is disposed. Only work on the frame thread counts.</summary>
    public static IDisposable Begin(string name)
    {
        if (!GameHost.IsRunning || !GameHost.Current.Thread.IsCurrent)
        {
            return Disposable.Empty;
        }

        var names = GameHost.Current.Pending._names;
        names.Add(name);
        return Disposable.Create(() => names.Remove(name));
    }
}
