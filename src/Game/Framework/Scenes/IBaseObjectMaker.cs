namespace Quillfen.SceneManagement;

/// <summary>A component on a scene's root that creates the scene's base window once the scene has opened.</summary>
public interface IBaseObjectMaker
{
    /// <summary>Null when the scene already has its base window.</summary>
    Task<SceneObject?> CreateBaseObject();
}
