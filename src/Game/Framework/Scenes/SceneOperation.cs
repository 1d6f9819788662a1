namespace Quillfen.SceneManagement;

/// <summary>What happens to a scene; the links of one chain run in this order.</summary>
public enum SceneOperation
{
    None = 0,

    /// <summary>Opens the scene, replacing the main scene and all additive ones.</summary>
    Move = 1,

    /// <summary>Opens the scene on top of the open ones.</summary>
    Add = 2,

    Unload = 3,
}
