namespace Quillfen.SceneManagement;

/// <summary>A component on a scene's root that makes the scene's lowest window when the scene has opened.</summary>
public interface IBaseObjectMaker
{
    /// <summary>None when the scene has its lowest window already.</summary>
    Task<SceneObject?> CreateBaseObject();
}
