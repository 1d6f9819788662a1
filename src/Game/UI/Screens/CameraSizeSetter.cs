namespace Quillfen.Game.UI;

/// <summary>Scales the size of the camera on the same object to suit the screen's aspect ratio.</summary>
public sealed class CameraSizeSetter : Component
{
    protected override void OnCreated()
    {
        if (Object.Get<Camera>() is { } camera)
        {
            camera.Size *= ModifyDisplayAspect.GetModifyAspectValue();
        }
    }
}
