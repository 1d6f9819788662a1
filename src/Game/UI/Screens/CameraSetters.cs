namespace Quillfen.Game.UI;

/// <summary>Scales a world-space object to suit the screen's aspect ratio.</summary>
public sealed class AspectSetter : Component
{
    public void SetAspect() => Place.Scale /= ModifyDisplayAspect.GetModifyAspectValue();
}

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

/// <summary>The persistent singleton camera that draws behind all others.</summary>
public sealed class MerginCameraPresenter : SingletonBehaviour<MerginCameraPresenter>
{
    protected override void OnCreated()
    {
        // Any scene may contain one; duplicates are destroyed silently.
        if (HasInstance && Instance != this)
        {
            Object.Destroy();
        }
        else
        {
            base.OnCreated();
        }
    }
}
