namespace Quillfen.Game.Utility;

/// <summary>
/// On the first visit to the title scene, instantiates the persistent root object that holds the managers.
/// </summary>
public sealed class DontDestroyOnLoadAtTitle : Component
{
    private static SceneObject? _root;

    /// <summary>The root's template, defined inline in the title scene.</summary>
    [Fill] public Template Root { get; set; } = null!;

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
