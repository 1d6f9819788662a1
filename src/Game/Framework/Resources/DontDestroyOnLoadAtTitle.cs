namespace Quillfen.Game.Utility;

/// <summary>
/// Stands in the title scene and makes the application's persistent root, which holds the managers, on the first visit.
/// </summary>
public sealed class DontDestroyOnLoadAtTitle : Component
{
    private static SceneObject? _root;

    /// <summary>The root's template, written inside the title scene.</summary>
    [Fill]
    public Template Root { get; set; } = null!;

    public static bool IsLoaded => _root is { IsAlive: true };

    public void Initialization()
    {
        if (IsLoaded)
        {
            return;
        }

        _root = Root.Create();
        _root.KeepAlive();
    }
}
